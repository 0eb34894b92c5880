namespace Marrowvale.Game.Kits;

/// <summary>A ship's part on a finger, whose slot gets a ghost at once.</summary>
public class ShipCompositorInputPlacementModel : CompositorObjectDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        SceneObjectHelper
            .GetParent<ShipConstructorSH>(GetTransform())
            ?.RecreatePart(Part, Part.Get<ShipObjectType>()!.m_Type, check: false);
    }
}
