namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A grill, which smokes and sizzles while anything lies on it.</summary>
public class GrillSnapperHolder : BottomSnapperHolder
{
    private const float FadeSeconds = 1.5f;
    private const float LoopVolume = 0.4f;

    public ParticleEmitter m_Particles = null!;
    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(
            CastleSounds.Floor2.BakingLoop,
            new PauseStopTime(FadeSeconds),
            new Volume(LoopVolume)
        );
    }

    public override void ResetState()
    {
        base.ResetState();
        Sizzle(false);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        Sizzle(true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);

        // Food that is forced off is still in its spot during this call.
        if (GetSnappedSnappers().TrueForAll(other => other == null || other == snapper))
        {
            Sizzle(false);
        }
    }

    private void Sizzle(bool on)
    {
        m_Particles.Node.SetEmitting(on);
        m_Audio?.Pause(!on);
    }
}
