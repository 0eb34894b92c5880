namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A flower pot, which bursts when its flower is pulled out.</summary>
public class FlowerPotSH : PlantHouseSH
{
    /// <summary>Runs until the flower comes.</summary>
    public ParticleEmitter m_Particles = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Particles.Stop();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ParticleManager
            .CreateEffect(ParticleType.MNT_FlowerPotExplode, Node.Position, EffectSeconds)
            ?.PlaySound(CastleSounds.Floor1.Kirtiklis2);

        // A flower that was forced out, not picked, still hangs in the pot and would go with it.
        if (GetAnySnappedSnapper() == snapper)
        {
            snapper.Node.SetParent(Node.Parent);
        }
        SceneObjectHelper.SafeDestroyObject(Node);
    }
}
