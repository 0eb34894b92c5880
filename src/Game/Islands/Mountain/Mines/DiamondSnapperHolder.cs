namespace Marrowvale.Game.Islands.Mountain.Mines;

/// <summary>A holder that takes diamonds and nothing else.</summary>
public class DiamondSnapperHolder : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper.Node.Has<Diamond>();
}
