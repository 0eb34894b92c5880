/*
 * Keeps the flames and the baking loop in step with what the holder contains. Loading, a silent
 * snap and a release end in SyncParticles, which reads the contents afresh, so no separate count
 * of logs has to be kept.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A fireplace with a flame for each log in it.</summary>
public class VikingsFireplaceSnapperHolder : SnapperHolder
{
    private const float FadeSeconds = 1.5f;
    private const float Loudness = 0.4f;

    public ParticleEmitter[] m_Particles = [];

    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(
            CastleSounds.Floor2.BakingLoop,
            new PauseStopTime(FadeSeconds),
            new Volume(Loudness)
        );
    }

    public override void PostLoad()
    {
        base.PostLoad();
        SyncParticles();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        SyncParticles();
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        SyncParticles();
    }

    public void SyncParticles()
    {
        // Zip pairs flame 0 with spot 0 and so on, stopping at the shorter sequence; a null entry
        // puts its flame out.
        foreach (var (flame, log) in m_Particles.Zip(GetSnappedSnappers()))
        {
            Misc.EnableEmission(flame, log != null);
        }

        m_Audio?.Pause(GetAnySnappedSnapper() == null);
    }
}
