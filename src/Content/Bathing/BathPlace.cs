using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Bathing;

/// <summary>A place in a shower's tub. Its bathers splash where the water is, not at their feet behind the tub's wall.</summary>
internal sealed class BathPlace : BathtubSH
{
    /// <summary>How high the water is above the place.</summary>
    private const float Water = 0.9f;

    public override Node? PlayDefaultParticles(Node snapper) =>
        ParticleManager.CreateEffect(
            Parameters.m_Effect,
            snapper.Position.WithY(Node.Position.Y + Water) + Vec3.Back,
            EffectSeconds
        );
}
