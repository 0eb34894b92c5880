/*
 * Rotates a list of pages, one visible at a time, and keeps a row of dots in step with it.
 * Startcorousel ends an earlier rotation, rebuilds the dots from the number of screens and starts
 * PlayImages, which calls ShowOnly and then waits, until isStarted is cleared or the list is
 * empty. UpdateScreens is a separate single step over the same screens and counters, so it needs
 * three of each in place beforehand.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

/// <summary>Shows its pages in turn, five seconds each, above a row of dots.</summary>
public sealed class BrindleCarousel : AccountComponent
{
    private const float PageSeconds = 5;
    private const float CurrentDot = 40;
    private const float OtherDot = 20;

    public List<Node> screens = [];
    public List<UiImage> counters = [];
    public Node countersParent = null!;
    public Node counterImgGO = null!;
    public float timeRemaining = PageSeconds;

    /// <summary>The sizes that <see cref="UpdateScreens"/> gives the current dot and the one before.</summary>
    public Vec2 value1;
    public Vec2 value2;
    public bool isStarted;

    private Routine? _rotation;

    public void Startcorousel()
    {
        Stopcorousel();
        counters.ForEach(dot => dot.Node.Destroy());
        counters = [.. PageDots.Make(screens.Count, counterImgGO, countersParent)];
        isStarted = true;
        // On an inactive node the dots are rebuilt and isStarted is set, but no page turns until
        // another call.
        if (Node.IsActive)
        {
            _rotation = StartRoutine(PlayImages());
        }
    }

    public void Stopcorousel()
    {
        isStarted = false;
        StopRoutine(_rotation);
    }

    public IEnumerator PlayImages()
    {
        // Three screens give 0, 1, 2, 0. Math.Max keeps the remainder from dividing by zero if the
        // list was emptied during the wait; the condition then ends the loop.
        for (var page = 0; isStarted && screens.Count > 0; page = (page + 1) % Math.Max(screens.Count, 1))
        {
            ShowOnly(page);
            yield return Wait.Seconds(PageSeconds);
        }
    }

    /// <summary>Goes one step on among exactly three pages.</summary>
    public void UpdateScreens()
    {
        // Only the first two pages are examined. If neither is active, page 2 counts as shown, and
        // the step goes to (2 + 1) % 3 = 0.
        var from = screens.FindIndex(0, 2, page => page.IsActiveSelf) is >= 0 and var shown ? shown : 2;
        var to = (from + 1) % 3;
        screens[from].SetActive(false);
        screens[to].SetActive(true);
        PageDots.Show(counters[from], value2, PageDots.DimAlpha);
        PageDots.Show(counters[to], value1, 1);
        timeRemaining = PageSeconds;
    }

    private void ShowOnly(int page)
    {
        foreach (var (i, (screen, dot)) in screens.Zip(counters).Index())
        {
            screen.SetActive(i == page);
            dot.Rect.Size = Vec2.One * (i == page ? CurrentDot : OtherDot);
        }
        LogOnboarding(
            EventName.GetStarted_Carousel_moves,
            new() { [BrindleEventParameters.carousel_Screen_Index] = page.AsText() }
        );
    }
}
