namespace Marrowvale.Game.Kits;

/// <summary>A house part on a finger; it has its full size when let go, however soon.</summary>
public class DragonHouseCompositorInputPlacementModel : CompositorObjectDraggingPlacementModel
{
    public override void Destruct()
    {
        GetTransform().LocalScale = Vec3.One;
        base.Destruct();
    }
}
