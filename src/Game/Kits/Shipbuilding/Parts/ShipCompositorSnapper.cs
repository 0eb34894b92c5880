namespace Marrowvale.Game.Kits;

/// <summary>A ship's part, whose layers go behind and before the whole ship.</summary>
public class ShipCompositorSnapper : LayeredCompositorSnapper
{
    protected override (Node Back, Node Front)? RootsOf(ObjectBase carrier) =>
        carrier.Get<ShipCompositorRooting>() is { } ship ? (ship.BackRoot, ship.FrontRoot) : null;
}
