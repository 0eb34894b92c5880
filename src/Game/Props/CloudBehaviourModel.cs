namespace Marrowvale.Game.Props;

/// <summary>The states of a cloud, which is either held or drifting.</summary>
public class CloudBehaviourModel : BehaviourModelBase
{
    public CloudBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(StandardDraggingPlacementModel));
        Add(PlacementStates.PostDrag, typeof(StandardZigZagPlacementModel));
    }
}
