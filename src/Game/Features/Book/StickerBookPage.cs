/*
 * Lifts a page's pictures and stickers in the drawing order and later puts them back. OnCreate
 * records the orders of four layers, RenderSortingUp adds to the current ones, and
 * RenderSortingRestore writes the recorded ones back.
 */
namespace Marrowvale.Game.Features;

/// <summary>One page of the sticker book, which is drawn over the others while it turns.</summary>
public class StickerBookPage : Component
{
    public Drawable[] backgroundRnd = [];
    public Drawable[] backgroundImgRnd = [];
    public Drawable[] pageContentRnd = [];
    public Drawable[] pageTopContentRnd = [];

    private readonly List<Sticker> stickers = [];
    private int[] backgroundRndSortingOrder = [];
    private int[] backgroundImgSortingOrder = [];
    private int[] pageContentSortingOrder = [];
    private int[] pageTopContentSortingOrder = [];

    public override void OnCreate()
    {
        backgroundRndSortingOrder = backgroundRnd.SortingOrders();
        backgroundImgSortingOrder = backgroundImgRnd.SortingOrders();
        pageContentSortingOrder = pageContentRnd.SortingOrders();
        pageTopContentSortingOrder = pageTopContentRnd.SortingOrders();
    }

    public void StickerAdd(Sticker sticker) => stickers.Add(sticker);

    public void RenderSortingUp()
    {
        // Layers that all start at 0 end at 1, 2, 3 and 4, so they stay stacked. Raises add up if
        // no restore comes between.
        backgroundRnd.Raise(1);
        backgroundImgRnd.Raise(2);
        pageContentRnd.Raise(3);
        pageTopContentRnd.Raise(4);
        stickers.ForEach(sticker => sticker.RenderSortingUp());
    }

    public void RenderSortingRestore()
    {
        // Orders are matched by position, so the arrays must keep the views and sequence they had
        // in OnCreate.
        backgroundRnd.Restore(backgroundRndSortingOrder);
        backgroundImgRnd.Restore(backgroundImgSortingOrder);
        pageContentRnd.Restore(pageContentSortingOrder);
        pageTopContentRnd.Restore(pageTopContentSortingOrder);
        stickers.ForEach(sticker => sticker.RenderSortingRestore());
    }
}
