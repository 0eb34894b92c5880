/*
 * Translates the scroll bar's value into one of three steps on every frame and restyles the dots
 * to match, with no state kept between frames.
 */
namespace Marrowvale.Learning.Accounts;

/// <summary>Three dots that tell how far the row of avatars has been scrolled.</summary>
public sealed class PickAvatarScroll : AccountComponent
{
    private const float CurrentDot = 28;
    private const float OtherDot = 14;

    public UiScrollBar horizontalscroll = null!;
    public UiImage[] counters = [];
    public UiScrollView? horizontalRect;

    public override void OnFirstFrame()
    {
        if (!Controller.IsPortraitMode)
        {
            horizontalRect?.HorizontalPosition = 0;
        }
    }

    public override void OnFrame()
    {
        // The bounds belong to the lower step: 0.35 still marks the first dot, 0.36 and 0.8 the
        // second, 0.81 the third.
        var current = horizontalscroll.Value switch
        {
            <= 0.35f => 0,
            <= 0.8f => 1,
            _ => 2,
        };
        foreach (var (i, dot) in counters.Index())
        {
            var (size, alpha) = i == current ? (CurrentDot, 1) : (OtherDot, PageDots.DimAlpha);
            PageDots.Show(dot, Vec2.One * size, alpha);
        }
    }
}
