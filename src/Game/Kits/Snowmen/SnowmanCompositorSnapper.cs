namespace Marrowvale.Game.Kits;

/// <summary>A snowman's part, whose layers go behind and before the whole snowman.</summary>
public class SnowmanCompositorSnapper : LayeredCompositorSnapper
{
    protected override (Node Back, Node Front)? RootsOf(ObjectBase carrier) =>
        carrier.Get<SnowmanCompositorRooting>() is { } snowman ? (snowman.BackRoot, snowman.FrontRoot) : null;
}
