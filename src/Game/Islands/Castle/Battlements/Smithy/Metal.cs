namespace Marrowvale.Game.Islands.Castle;

/// <summary>A piece of metal, which glows in the forge's hearth and cools down a while after it is taken out.</summary>
public class Metal : Snapper
{
    public const string Tag = "Metal";
    public const string HitTrigger = "Hit";

    private const float SecondsHot = 10;
    private const float FadeSeconds = 1.5f;
    private const float FadeDelay = 1;

    private static readonly string[] Properties = [MaterialKeys.Tint, MaterialKeys.AddedColour];
    private static readonly Rgba[] Hot = [Rgba.Hex("#ff8d8d"), Rgba.Hex("#a32525").WithAlpha(0)];
    private static readonly Rgba[] Cold = [Rgba.White, new(0, 0, 0, 0)];

    public StateAnimator m_Animator = null!;
    public ParticleEmitter m_SteamParticle = null!;
    public Drawable m_Renderer = null!;

    [Transient]
    public bool m_IsRed;

    /// <summary>A change of floors ends the cooling down, so it starts anew.</summary>
    public override void OnActivate()
    {
        if (m_IsRed && GetSnapperHolder() is not KalveSH)
        {
            StartRoutine(ResetTimerMethod());
        }
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        if (snapperHolder is KalveSH)
        {
            StopAllRoutines();
            SetRed();
        }
    }

    public override void OnReleased(SnapperHolder sh)
    {
        if (sh is KalveSH)
        {
            StartRoutine(ResetTimerMethod());
        }
        base.OnReleased(sh);
    }

    public override void ResetState()
    {
        base.ResetState();
        UnsetRed(fast: true);
    }

    public void SetRed()
    {
        if (m_IsRed)
        {
            return;
        }
        m_IsRed = true;
        Misc.EnableEmission(m_SteamParticle, true);
        FadeTo(Hot, FadeSeconds);
    }

    public void UnsetRed(bool fast)
    {
        if (!m_IsRed)
        {
            return;
        }
        m_IsRed = false;
        Misc.EnableEmission(m_SteamParticle, false);
        FadeTo(Cold, fast ? 0 : FadeSeconds);
    }

    public void PlayHitAnimation() => m_Animator.SetTrigger(HitTrigger);

    private IEnumerator ResetTimerMethod()
    {
        yield return Wait.Seconds(SecondsHot);
        UnsetRed(fast: false);
    }

    private void FadeTo(Rgba[] colours, float seconds)
    {
        var current = Array.ConvertAll(Properties, m_Renderer.OwnMaterial.GetColour);
        TweenMaterialPropertyColor.Begin(m_Renderer.Node, Properties, seconds, current, colours, FadeDelay);
    }
}

/// <summary>The top of a piece of metal, which takes another piece unless it lies in the hearth or on the anvil.</summary>
public class MetalSnapperHolder : SnapperHolder
{
    public override bool CanSnap(Snapper snapper) =>
        Get<Snapper>() is { } own && own.GetSnapperHolder() is null or MetalSnapperHolder && base.CanSnap(snapper);
}
