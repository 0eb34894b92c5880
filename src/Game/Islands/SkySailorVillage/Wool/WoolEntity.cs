/*
 * Hides a tuft when it is cut, keeps it away for a random wait, then brings it back. Active sets
 * targets for alpha and scale and starts the routines that move towards them. Cutting also starts
 * the wait, which ends by calling Active(true). JumpToTargets skips the movement when the node
 * starts or comes back.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>One tuft of wool, which fades when it is cut and grows back by itself.</summary>
public class WoolEntity : InteractableObject
{
    private const float Opaque = 255;
    private const float FadePerSecond = 300;
    private const float CutScale = 0.5f;
    private const float GrowthPerSecond = 0.7f;

    /// <summary>It is only cut when no ordinary tuft is in reach.</summary>
    public bool m_Minic;

    private SpriteView? m_Sprite;
    private float m_Scale = 1;
    private float m_ScaleTarget = 1;
    private Vec3 m_CurScale = Vec3.One;
    private float m_Alpha = Opaque;
    private float m_AlphaTarget = Opaque;
    private Rgba m_Color = Rgba.White;
    private bool m_On = true;

    public WoolEffect? m_Parent { get; private set; }

    public override void OnFirstFrame()
    {
        m_Sprite = Get<SpriteView>();
        JumpToTargets();
    }

    public override void OnActivate()
    {
        if (m_Sprite != null)
        {
            // A node that comes back shows the end of any fade and begins the wait afresh. For a
            // tuft that is on, that wait ends in Active(true), which returns at once.
            JumpToTargets();
            StartRoutine(AutoUpdateMethod());
        }
    }

    public void Active(bool on)
    {
        if (on == m_On)
        {
            return;
        }

        m_On = on;
        // Ends a fade or wait still under way; two routines moving the same value would double its
        // speed.
        StopAllRoutines();
        (m_AlphaTarget, m_ScaleTarget) = on ? (Opaque, 1f) : (0f, CutScale);
        StartRoutine(AlphaMethod());
        StartRoutine(ScaleMethod());
        Node.PlaySound(ForestSounds.Putos, 0, new AudioPitch(Rng.Range(1.1f, 2f)));
        if (!on)
        {
            StartRoutine(AutoUpdateMethod());
        }
    }

    public bool IsOn() => m_On;

    public bool IsMinic() => m_Minic;

    public void SetParent(WoolEffect parent) => m_Parent = parent;

    public void SetScale(float s)
    {
        m_CurScale = new(s, s, 1);
        RefreshScale();
    }

    public void SetAlpha(byte a)
    {
        m_Color = m_Color.WithAlpha(a / Opaque);
        if (m_Sprite != null)
        {
            m_Sprite.Tint = m_Color;
            m_Sprite.Enabled = a != 0;
        }
    }

    private void RefreshScale() => Node.LocalScale = m_CurScale;

    /// <summary>
    /// m_Alpha keeps the exact float, while the added half rounds the byte: 127.6 shows as 128, and
    /// 255.5 is still cut to 255.
    /// </summary>
    private void ShowAlpha(float alpha) => SetAlpha((byte)((m_Alpha = alpha) + 0.5f));

    private void JumpToTargets()
    {
        ShowAlpha(m_AlphaTarget);
        SetScale(m_Scale = m_ScaleTarget);
    }

    private IEnumerator AlphaMethod()
    {
        // MoveTowards lands exactly on the target, so this test does end: 255 to 0 at 300 a second
        // takes 0.85 seconds.
        while (m_Alpha != m_AlphaTarget)
        {
            ShowAlpha(Maths.MoveTowards(m_Alpha, m_AlphaTarget, FadePerSecond * Clock.Delta));
            yield return null;
        }
    }

    private IEnumerator ScaleMethod()
    {
        while (m_Scale != m_ScaleTarget)
        {
            SetScale(m_Scale = Maths.MoveTowards(m_Scale, m_ScaleTarget, GrowthPerSecond * Clock.Delta));
            yield return null;
        }
    }

    private IEnumerator AutoUpdateMethod()
    {
        yield return Wait.Seconds(m_Minic ? Rng.Range(15, 35) : Rng.Range(12, 45));
        Active(true);
    }
}
