namespace Marrowvale.Game.Islands.GardenCreatures.Butterflies;

/// <summary>The saved state of a butterfly.</summary>
public class ButterflyBehaviourModelMicroSaveData : BehaviourModelBaseMicroSaveData
{
    public Vec3 m_HomePosition;
}
