namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a swarm of flies, which stays wherever a finger leaves it.</summary>
public class FliesBehaviourModel : StandardStaticBehaviourModel
{
    public FliesBehaviourModel() => Add(PlacementStates.InputDown, typeof(FliesDragPlacementModel));
}
