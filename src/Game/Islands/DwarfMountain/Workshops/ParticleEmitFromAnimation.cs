namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Lets a clip's events throw a handful of particles.</summary>
public class ParticleEmitFromAnimation : Component
{
    public ParticleEmitter[] m_Particles = [];

    /// <summary>One for each emitter.</summary>
    public int[] m_EmitCount = [];

    public void EmitParticle(int nr) => m_Particles.ElementAtOrDefault(nr)?.Emit(m_EmitCount[nr]);
}
