namespace Marrowvale.Game.Props;

/// <summary>The dashes of a ghost part, which fade in and out in a third of a second.</summary>
public abstract class GhostOutline : AdvancedBehaviour_Old
{
    private const float FadePerSecond = 3;
    private const float Nearly = 0.0001f;

    public LineView m_Line = null!;

    private Material m_Material = null!;
    private int m_Direction;
    private float m_Alpha;
    private bool m_Visible = true;

    protected virtual bool IsWanted => m_Visible;

    private bool IsFaded => m_Direction > 0 ? m_Alpha >= 1 - Nearly : m_Alpha <= Nearly;

    public override void OnCreate()
    {
        m_Material = m_Line.OwnMaterial;
        SetAlpha(m_Alpha);
    }

    /// <summary>Starts the first fade, and takes up one that ended when its floor was switched off.</summary>
    public override void OnActivate() => Refresh();

    public void SetVisible(bool visible)
    {
        m_Visible = visible;
        Refresh();
    }

    public void Refresh()
    {
        m_Direction = IsWanted ? 1 : -1;
        StopAllRoutines();
        StartRoutine(Fade());
    }

    private IEnumerator Fade()
    {
        while (true)
        {
            SetAlpha(Maths.Clamp01(m_Alpha + Clock.Delta * m_Direction * FadePerSecond));
            if (IsFaded)
            {
                yield break;
            }

            yield return null;
        }
    }

    private void SetAlpha(float alpha) => m_Material.Colour = Rgba.White.WithAlpha(m_Alpha = alpha);
}
