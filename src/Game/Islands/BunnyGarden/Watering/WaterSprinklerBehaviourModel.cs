namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a sprinkler, which tells a tap from a drag.</summary>
public class WaterSprinklerBehaviourModel : StandardDynamicBehaviourModel
{
    public WaterSprinklerBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(DelayedDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(WaterSprinklerIdlePlacementModel));
    }
}
