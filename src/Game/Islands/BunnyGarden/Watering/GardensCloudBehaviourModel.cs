namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of the rain cloud, which stays wherever a finger leaves it.</summary>
public class GardensCloudBehaviourModel : StandardStaticBehaviourModel
{
    public GardensCloudBehaviourModel() => Add(PlacementStates.InputDown, typeof(CloudDragPlacementModel));
}
