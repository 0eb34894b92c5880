namespace Marrowvale.Game.Objects;

/// <summary>The states of a thing that hovers where it is let go instead of falling.</summary>
public class StandardLeviathanBehaviourModel : StandardDynamicBehaviourModel
{
    public StandardLeviathanBehaviourModel()
    {
        Add(PlacementStates.PostDrag, typeof(LeviathanPostDragPlacementModel));
        Add(PlacementStates.IdleGround, typeof(StandardIdleLeviathatingPlacementModel));
    }
}
