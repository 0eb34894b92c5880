namespace Marrowvale.Game.Islands.Castle;

/// <summary>The toilet's bowl, in which small things vanish while the lid is open and the seat is free.</summary>
public class ToiletTrashCan : TrashCan
{
    public Toilet m_Toilet = null!;

    /// <summary>The seat.</summary>
    public SnapperHolder m_SnapperHolder = null!;

    public override bool CanSnap(Snapper snapper) =>
        m_Toilet.IsOpen() && m_SnapperHolder.GetAnySnappedSnapper() == null && base.CanSnap(snapper);
}
