/*
 * Keeps one particle effect on a vessel in step with its contents. ProcessLiquidParameters
 * compares the sign of the recipe's Type with the last one and swaps the effect only when that
 * sign changes or no effect is present. Liquids that aren't magic, and null, remove it.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Makes a vessel sparkle while it holds a potion, and in another way for the one that turns animals back.</summary>
public class MagicLiquidParameterHandler : LiquidContainerParameterHandler
{
    public const string Mark = "ParticlePosition";

    private const float SecondsToFade = 1;

    public ParticleType m_ParticleType = ParticleType.FRS_MagicLiquid;
    public ParticleType m_ParticleTypeBack = ParticleType.FRS_MagicLiquidRevert;

    private Node? m_Particle;
    private int m_LastParticleIndex = -9;

    /// <summary>A flask that starts out full is never handed its contents.</summary>
    public override void OnFirstFrame() =>
        Run<LiquidContainer>(vessel => ProcessLiquidParameters(vessel.GetLiquidParameters()));

    public override void ProcessLiquidParameters(LiquidParameters? parameters)
    {
        if (parameters is not MagicLiquidParameters { Type: var type })
        {
            RemoveSparkle();
            return;
        }

        var reverts = type < 0;
        // Going from type 3 to 5 keeps the effect, while 3 to -1 replaces it. With no effect, the
        // remembered index doesn't matter.
        if (m_Particle == null || reverts != m_LastParticleIndex < 0)
        {
            RemoveSparkle();
            AddSparkle(reverts ? m_ParticleTypeBack : m_ParticleType);
        }

        m_LastParticleIndex = type;
    }

    private void AddSparkle(ParticleType effect)
    {
        // Searches level by level, so the mark nearest the vessel's root wins. Without a mark,
        // m_Particle stays null and the next call searches again.
        for (IReadOnlyList<Node> level = [Node]; level.Count > 0; level = [.. level.SelectMany(node => node.Children)])
        {
            if (level.FirstOrDefault(node => node.Name == Mark) is { } place)
            {
                m_Particle = ParticleManager.CreateEffect(effect, Vec3.Zero, Vec3.One, place, destroy: 0);
                return;
            }
        }
    }

    private void RemoveSparkle()
    {
        if (m_Particle != null)
        {
            // Emission stops first and the effect is left to its lifetime component, rather than
            // being destroyed on the spot.
            StaticRunChilds<ParticleEmitter>(m_Particle, sparkle => sparkle.Emitting = false);
            m_Particle.Add<ParticlesLifetime>().Set(0, SecondsToFade);
        }

        m_Particle = null;
    }
}
