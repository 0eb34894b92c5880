namespace Marrowvale.Game.Features;

/// <summary>A sticker that was let go: unless its slot takes it at once, it goes back among the waiting ones.</summary>
public class StickerPostDragPlacementModel : StandardStandardPostDragPlacementModel
{
    public override void Construct() => SetProcessing(true);

    public override void Update() =>
        StickerBook.Instance.m_UnusedStickersSH.SnapFalling(m_Parent.Get<Snapper>()!, GetTransform().Position.X);

    /// <summary>A sticker that lay loose would be saved with the island, and be missing from the book.</summary>
    public override void InstantFinalization()
    {
        Update();
        FinalizeSuccessor();
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
