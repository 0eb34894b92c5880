namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The middle of a basin, where toys stand as well: for whoever sits down, one goes to its side or out of it.</summary>
internal sealed class BasinSeat : SnapperHolderAnimation
{
    public SnapperHolder m_Toys = null!;

    private Snapper? Toy => GetAnySnappedSnapper() is { } guest && !guest.Node.Has<CharacterBase>() ? guest : null;

    public override int GetFreeSpotIndex(Snapper? snapper) => Toy == null ? base.GetFreeSpotIndex(snapper) : 0;

    public override void Snap(Snapper snapper)
    {
        if (Toy is { } toy)
        {
            if (m_Toys.GetFreeSpotIndex(toy) == NoSpot)
            {
                m_Toys.ReleaseForced(toy);
            }
            else
            {
                m_Toys.Release(toy);
                m_Toys.Snap(toy);
            }
        }
        base.Snap(snapper);
    }
}
