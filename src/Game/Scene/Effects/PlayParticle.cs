namespace Marrowvale.Game.Scene;

/// <summary>Lets a clip's event strike sparks.</summary>
public class PlayParticle : Component
{
    private const float Lifetime = 2;

    public Node m_Position = null!;

    /// <summary>Not read: the effect is always sparks.</summary>
    public ParticleType m_Type;

    public void PlayParticleEffect() =>
        ParticleManager.CreateEffect(ParticleType.SparksHit, m_Position.Position, Vec3.One, null, Lifetime);
}
