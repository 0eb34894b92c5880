namespace Marrowvale.Game.Objects;

/// <summary>Lets particles out for as long as the object is held.</summary>
public class EnableParticlesOnDown : InteractableObject
{
    /// <summary>Left empty, the emitter on the same node.</summary>
    public ParticleEmitter m_Particles = null!;

    public override void Init()
    {
        base.Init();
        m_Particles = m_Particles.OrNull() ?? Get<ParticleEmitter>()!;
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Misc.EnableEmission(m_Particles, true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Misc.EnableEmission(m_Particles, false);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Misc.EnableEmission(m_Particles, false);
    }
}
