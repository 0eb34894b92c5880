namespace Marrowvale.Game.Islands.Castle;

/// <summary>The forge's fire, which flares up over whatever is thrown into it.</summary>
public class Kalve : SnapperHolderDestroy
{
    private const float LoopVolume = 0.3f;

    public ParticleEmitter m_FlamesBurst = null!;
    public ParticleEmitter m_FlamesTopBurst = null!;
    public ParticleEmitter? m_Sparks;

    /// <summary>Never started: the crackle of the smithy belongs to its floor.</summary>
    [Transient]
    public AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(CastleSounds.FireplaceBurn, new Volume(LoopVolume));
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        BurstFlames();
    }

    public void BurstFlames()
    {
        Node.PlaySound(CastleSounds.FireSnapAdditive);
        m_FlamesBurst.Play();
        m_FlamesTopBurst.Play();
        m_Sparks.OrNull()?.Play();
    }
}
