namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Nesting;

/// <summary>The saved state of a nesting bird.</summary>
public class NesterBirdBehaviourModelMicroSaveData : HogBehaviourModelMicroSaveData
{
    public Vec3 HomePosition;
}
