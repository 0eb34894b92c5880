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
