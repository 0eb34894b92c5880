namespace Marrowvale.Game.Kits;

/// <summary>The states of a garment in the kit: a real one leaves a ghost behind when it is lifted, and a ghost fades.</summary>
public class ClothesCompositorObjectBehaviourModel : CompositorObjectBehaviourModel
{
    public override void OnCreate()
    {
        base.OnCreate();
        if (Get<ClothesObjectType>() is { m_Template: true })
        {
            Add(PlacementStates.PostDrag, typeof(ShipCompositorFadeAndDestroyPlacementModel));
            return;
        }

        Add(PlacementStates.InputDown, typeof(ClothesCompositorInputPlacementModel));
    }
}

/// <summary>A garment on a finger; if it came off the mannequin, a ghost takes its place.</summary>
public class ClothesCompositorInputPlacementModel : CompositorObjectDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        SceneObjectHelper
            .GetParent<ClothesCompositorSH>(GetTransform())
            ?.RecreatePart(Part, Part.Get<ClothesObjectType>()!.m_Type, check: false);
    }
}
