namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The states of a trophy.</summary>
public class RovidavCupBehaviourModel : StandardDynamicBehaviourModel
{
    public RovidavCupBehaviourModel() => Add(PlacementStates.InputDown, typeof(RovidavCupDragPLacementModel));
}
