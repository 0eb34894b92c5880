namespace Marrowvale.Game.Scene;

/// <summary>Gives a splash the colour of the pool it comes from.</summary>
public class ParticleWidthWithColor : Component
{
    public ParticleEmitter m_Particles = null!;

    public void SetColor(Rgba c) => Misc.SetStartColor(m_Particles, c);
}
