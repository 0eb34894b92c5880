namespace Marrowvale.Game.Creatures;

/// <summary>Whether the dome's glass is seen, and whether it keeps fingers out.</summary>
public enum DragonDomeView
{
    VisualAndPhysics = 0,
    OnlyPhysics = 1,
    Nothing = 2,
}

/// <summary>The glass dome over an unfinished dragon, which fades in or out in a second.</summary>
public class DragonDome : AdvancedBehaviour_Old
{
    private const float Faintest = 0.01f;

    public Node m_DomePhysics = null!;
    public Node m_DomeGraphics = null!;

    private float m_Direction = -1;
    private float m_Alpha;
    private float m_PrevAlpha = -1;
    private MeshView[]? m_Glass;

    public override void OnFrame()
    {
        m_Alpha = Maths.Clamp01(m_Alpha + m_Direction * Clock.Delta);
        if (m_Alpha == m_PrevAlpha)
        {
            return;
        }

        m_DomeGraphics.SetActive(m_Alpha > Faintest);
        foreach (var pane in m_Glass ??= m_DomeGraphics.GetAllBelow<MeshView>(includeInactive: true))
        {
            pane.OwnMaterial.Colour = Rgba.White.WithAlpha(m_Alpha);
        }
        m_PrevAlpha = m_Alpha;
    }

    /// <param name="view">What to show.</param>
    /// <param name="fast">Makes no difference: the glass always fades.</param>
    public void SetView(DragonDomeView view, bool fast)
    {
        m_Direction = view == DragonDomeView.VisualAndPhysics ? 1 : -1;
        var bodies = m_DomePhysics.GetAllBelow<PhysicsBody>(includeInactive: true);
        Array.ForEach(bodies, body => body.EnableBy(view != DragonDomeView.Nothing, this.HashKey()));
        Array.ForEach(bodies, body => body.Refresh());
    }
}
