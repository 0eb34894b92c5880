namespace Marrowvale.Game.Kits.Shipbuilding.Parts;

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

    /// <summary>Lets every part at or below a node fall off its ship.</summary>
    public static void DropAll(Node under)
    {
        foreach (var part in under.GetAllBelow<ShipCompositorObjectBehaviourModel>())
        {
            // A part that is still sliding into its slot would refuse, and hang in the air for good.
            part.InstantFinalization();
            part.Node.SetParent(null);
            part.CreatePlacementModel(PlacementStates.PostDrag);
        }
    }
}
