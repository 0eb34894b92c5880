namespace Marrowvale.Game.Kits;

/// <summary>The states of a part of a dragon house.</summary>
public class DragonHouseCompositorObjectBehaviourModel : CompositorObjectBehaviourModel
{
    public DragonHouseCompositorObjectBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(DragonHouseCompositorInputPlacementModel));
        Add(PlacementStates.PostDrag, typeof(DragonHouseCompositorPostDragPlacementModel));
    }
}
