namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Lets a clip's events start an effect.</summary>
public class ParticlePlayFromAnimation : Component
{
    public ParticleEmitter[] m_Particles = [];

    public void PlayParticle(int nr) => m_Particles.ElementAtOrDefault(nr)?.Play();
}
