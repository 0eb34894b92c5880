namespace Marrowvale.Game.Islands.Castle;

/// <summary>A pan, pot or kettle, which sizzles and steams while it stands on a hot plate.</summary>
public class SnapperHeating : Snapper
{
    private const float NoLimit = 0;

    public SoundType m_EffectSound;
    public ParticleType m_EffectParticles;
    public Node m_ParticlePosition = null!;

    protected AudioElement? m_Audio;
    protected Node? m_Particles;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(m_EffectSound);
    }

    public override void OnActivate() => Refresh();

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        Refresh();
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        Refresh();
    }

    public override void ResetState()
    {
        base.ResetState();
        EnableEffects(false);
    }

    public virtual void EnableEffects(bool on)
    {
        m_Audio?.Pause(!on);
        EnableParticles(on);
    }

    public virtual void EnableParticles(bool on)
    {
        if (!on)
        {
            SceneObjectHelper.SafeDestroyObject(m_Particles);
            m_Particles = null;
            return;
        }

        if (m_Particles == null)
        {
            m_Particles = ParticleManager.CreateEffect(m_EffectParticles, Vec3.Zero, m_ParticlePosition, NoLimit);
        }

        if (m_Particles?.Get<ParticleEmitter>() is { } emitter)
        {
            emitter.Loops = true;
            emitter.Play();
        }
    }

    public void Refresh() => EnableEffects(GetSnapperHolder() is Kaitlente plate && plate.IsHot());
}
