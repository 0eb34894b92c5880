/*
 * Keeps a swiped row of pages resting on one of its children and enlarges the matching dot.
 * OnFrame does the work: it refreshes the snap positions, eases towards a tapped page, follows the
 * bar while the pointer is held, pulls it to the nearest page otherwise, and lets MarkCurrent
 * report and resize. Click only sets the shared target, scroll_pos and index, for the following
 * frames to act on. PageDots makes and styles the dots for this and other carousels.
 */
namespace Marrowvale.Learning.Accounts;

/// <summary>Pages that are swiped sideways and snap into place, above dots that can be tapped. They are its children.</summary>
public sealed class EmailCarousel : AccountComponent
{
    private const float TapSeconds = 1;
    private const float CurrentDot = 1.3f;
    private const float OtherDot = 0.9f;

    public UiRect contentPanel = null!;
    public Node scrollbar = null!;
    public Node countersParent = null!;
    public Node counterBtnGO = null!;
    public List<UiImage> counters = [];

    private float[] pos = [];
    private float scroll_pos;
    private int currIndex;
    private int index;
    private UiButton? takeTheBtn;
    private bool isClick;
    private float time;

    private UiScrollBar Bar => scrollbar.Get<UiScrollBar>()!;

    public override void OnFrame()
    {
        // Positions are recomputed only when the number of children changes. Five pages give 0,
        // 0.25, 0.5, 0.75 and 1.
        if (pos.Length != Node.Children.Count)
        {
            pos = SnapPoints.For(Node.Children.Count);
        }
        if (isClick)
        {
            GecisiDuzenle(pos.ElementAtOrDefault(1), pos, takeTheBtn);
            time += Clock.Delta;
            if (time > TapSeconds)
            {
                time = 0;
                isClick = false;
            }
        }
        if (Pointer.IsHeld)
        {
            // Following the bar during a drag means that, on release, the page nearest to where
            // the finger left it becomes the target.
            scroll_pos = Bar.Value;
        }
        // There is no page with fewer than two children, or when scroll_pos lies exactly halfway
        // between two; the bar and the dots then stay as they are.
        if (SnapPoints.Near(pos, scroll_pos) is not { } page)
        {
            return;
        }
        if (!Pointer.IsHeld)
        {
            Bar.Value = Maths.Lerp(Bar.Value, pos[page], SnapPoints.Pull);
        }
        MarkCurrent(page);
    }

    public void SetCarousel(int imageCount)
    {
        Array.ForEach(contentPanel.Node.ChildrenSnapshot(), page => page.Destroy());
        counters = [.. PageDots.Make(imageCount, counterBtnGO, countersParent)];
        isClick = true;
    }

    public void Click(Node dot)
    {
        (index, takeTheBtn) = (dot.SiblingIndex, dot.Get<UiButton>());
        time = 0;
        isClick = true;
        // Near works from scroll_pos, so moving it onto the tapped page makes the ordinary
        // snapping head there too.
        scroll_pos = pos.ElementAtOrDefault(index);
        StartRoutine(resetBool());
    }

    /// <summary>"Arrange the transition": eases towards the page whose dot was tapped.</summary>
    public void GecisiDuzenle(float distance, float[] positions, UiButton? tapped)
    {
        // With five pages the distance is 0.25, so scroll_pos must lie within 0.125 of some
        // position. An empty array fails this test, which keeps positions[index] from being read.
        if (positions.Any(position => MathF.Abs(scroll_pos - position) < distance / 2))
        {
            Bar.Value = Maths.Lerp(Bar.Value, positions[index], Clock.Delta);
        }
    }

    public IEnumerator resetBool()
    {
        yield return Wait.Seconds(TapSeconds);
        isClick = true;
    }

    private void MarkCurrent(int page)
    {
        // currIndex starts at 0, so resting on the first page at the start is not reported, while
        // coming back to it later is.
        if (page != currIndex)
        {
            currIndex = page;
            Report(
                EventName.EnterEmail_CarouselScrolled,
                new() { [BrindleEventParameters.carousel_Screen_Index] = page }
            );
        }
        foreach (var (i, dot) in counters.Index())
        {
            // Each frame covers a tenth of the remaining way: a dot at 0.9 that becomes current
            // goes to 0.94 first.
            var size = Maths.Lerp(dot.Node.LocalScale.X, i == page ? CurrentDot : OtherDot, SnapPoints.Pull);
            dot.Node.LocalScale = new(size, size, 0);
        }
    }
}

/// <summary>The row of dots that tells which page of a carousel is in view.</summary>
internal static class PageDots
{
    public const float DimAlpha = 0.55f;

    /// <summary>
    /// Runs lazily: no dot is copied until the result is enumerated, and a second enumeration would
    /// copy them all again. Callers therefore spread it into a list at once.
    /// </summary>
    public static IEnumerable<UiImage> Make(int count, Node pattern, Node parent)
    {
        for (var i = 0; i < count; i++)
        {
            var dot = pattern.Copy(parent);
            dot.SetActive(true);
            yield return dot.Get<UiImage>()!;
        }
    }

    public static void Show(UiImage dot, Vec2 size, float alpha) =>
        (dot.Rect.Size, dot.Colour) = (size, dot.Colour.WithAlpha(alpha));
}
