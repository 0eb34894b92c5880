namespace Marrowvale.Game.Kits;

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
