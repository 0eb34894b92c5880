namespace Marrowvale.Game.Kits;

/// <summary>The states of a ship's part: a real one leaves a ghost behind when it is lifted, and a ghost fades.</summary>
public class ShipCompositorObjectBehaviourModel : CompositorObjectBehaviourModel
{
    public override void OnCreate()
    {
        base.OnCreate();
        if (Get<CompositorObjectTypeBase>()?.IsTemplatePart() == true)
        {
            Add(PlacementStates.PostDrag, typeof(ShipCompositorFadeAndDestroyPlacementModel));
        }
        else
        {
            Add(PlacementStates.InputDown, typeof(ShipCompositorInputPlacementModel));
        }
    }
}
