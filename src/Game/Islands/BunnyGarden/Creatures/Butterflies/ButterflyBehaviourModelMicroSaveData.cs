namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The saved state of a butterfly.</summary>
public class ButterflyBehaviourModelMicroSaveData : BehaviourModelBaseMicroSaveData
{
    public Vec3 m_HomePosition;
}
