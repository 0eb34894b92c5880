namespace Marrowvale.Game.Objects;

/// <summary>A component that knows where a falling thing hides nobody.</summary>
public interface ILandsBesideOthers
{
    Vec3 PlaceNear(Vec3 landing, StandardDynamicPlacementModel fall);
}
