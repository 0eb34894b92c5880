namespace Marrowvale.Game.Kits;

/// <summary>Something on a ship's part that runs in flight and idles while the ship is held.</summary>
public class ShipCompositorAnimatorBase : AdvancedBehaviour_Old
{
    public override void OnCreate() => SetStatic(false);

    public virtual void SetStatic(bool isStatic) { }

    /// <summary>Stills a whole ship, or sets it going.</summary>
    public static void SetShipStatic(Component ship, bool isStatic)
    {
        StaticRunChilds<ShipCompositorAnimatorBase>(ship, animator => animator.SetStatic(isStatic));
        StaticRunChilds<ShipCompositorBoardAnimator>(ship, animator => animator.SetStatic(isStatic));
    }
}

/// <summary>Rocks a whole ship in flight. The station's lift leaves it alone.</summary>
public class ShipCompositorBoardAnimator : AdvancedBehaviour_Old
{
    public ClipPlayer m_Animation = null!;

    private bool m_Static;

    public override void OnActivate() => SetStatic(m_Static);

    public void SetStatic(bool isStatic) => ShipClips.FadeTo(m_Animation, m_Static = isStatic);
}

/// <summary>The two clips that a ship and each of its moving parts have.</summary>
public static class ShipClips
{
    public const string Idle = "Idle";
    public const string Run = "Run";

    private const float FadeSeconds = 1.5f;

    public static void FadeTo(ClipPlayer player, bool isStatic) => player.CrossFade(isStatic ? Idle : Run, FadeSeconds);
}

/// <summary>Marks an emitter of a ship's part that goes on while the ship is held.</summary>
public class ConstructableShipParticlesSkip : Component;

/// <summary>Lets a part smoke or flame only while the ship runs.</summary>
public class ShipCompositionParticlesAnimator : ShipCompositorAnimatorBase
{
    public override void SetStatic(bool isStatic) =>
        RunChilds<ParticleEmitter>(emitter =>
        {
            if (!emitter.Node.Has<ConstructableShipParticlesSkip>())
            {
                Misc.EnableEmission(emitter, !isStatic);
            }
        });
}

/// <summary>Beats a part's wings or turns its screw.</summary>
public class ShipCompositorAnimator : ShipCompositorAnimatorBase
{
    public ClipPlayer m_Animation = null!;

    private bool m_Static;

    /// <summary>Clips stop when their floor is switched off.</summary>
    public override void OnActivate() => SetStatic(m_Static);

    public override void SetStatic(bool isStatic) => ShipClips.FadeTo(m_Animation, m_Static = isStatic);
}
