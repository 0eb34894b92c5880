namespace Marrowvale.Game.Islands.Castle;

/// <summary>The top of a piece of metal, which takes another piece unless it lies in the hearth or on the anvil.</summary>
public class MetalSnapperHolder : SnapperHolder
{
    public override bool CanSnap(Snapper snapper) =>
        Get<Snapper>() is { } own && own.GetSnapperHolder() is null or MetalSnapperHolder && base.CanSnap(snapper);
}
