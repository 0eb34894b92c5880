namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A holder that only code puts things into.</summary>
public class SnapperHolderNoSnap : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) => false;
}
