namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The saved state of a nesting bird.</summary>
public class NesterBirdBehaviourModelMicroSaveData : HogBehaviourModelMicroSaveData
{
    public Vec3 HomePosition;
}
