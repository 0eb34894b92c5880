namespace Marrowvale.Game.Features;

/// <summary>The states of a sticker, which flies into the book and never falls to any ground.</summary>
public class StickerBehaviourModel : StandardDynamicBehaviourModel
{
    public const string StickerFlyIn = "StickerFlyIn";

    public StickerBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(StickerDraggingPlacementModel));
        Add(PlacementStates.PostDrag, typeof(StickerPostDragPlacementModel));
        Add(StickerFlyIn, typeof(StickerFlyInPlacementModel));
    }
}
