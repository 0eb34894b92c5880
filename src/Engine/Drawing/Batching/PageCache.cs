using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Owns all baked art, and lets go of what was longest unseen when there is too much.</summary>
[ProcessWide]
internal static class PageCache
{
    // The world's view is 1000 px of art high. Steps keep a window that is being resized from baking at every size.
    private const float ViewHeightInArt = 1000;
    private const float HeightStep = 90;

    private const long BudgetAtFullSize = 64 << 20;

    // What is around the view is looked at only now and then, and should not be forgotten meanwhile.
    private const int FramesToForget = 2 * Foresight.Turns;

    // A screen of the UI comes as a whole: no pan brings its backdrop back into view.
    private const int FramesToKeepScreens = 60;

    private static readonly List<Page> Pages = [];
    private static long _bytes;
    private static int _lastAtlasOpened;
    private static int _lastRetirement;

    /// <summary>The thread that runs the game, and draws it.</summary>
    public static int Thread { get; set; } = Environment.CurrentManagedThreadId;

    /// <summary>Real pixels to a pixel of art at its natural size.</summary>
    public static float Density { get; private set; } = 1.08f;

    public static int Frame { get; private set; }

    /// <summary>Whether what is baked now is for the UI.</summary>
    public static bool IsForScreens { get; set; }

    /// <summary>How many pictures and tiles have been baked so far.</summary>
    public static int BakeCount { get; private set; }

    public static void BeginFrame(float screenHeight)
    {
        Frame++;
        Thread = Environment.CurrentManagedThreadId;
        Gpu.DisposeOfOrphans();
        var density = MathF.Max(1, MathF.Ceiling(screenHeight / HeightStep)) * HeightStep / ViewHeightInArt;
        if (density != Density)
        {
            Density = density;
            ReleaseAll();
        }
        ReleaseLeftScreens();
        var budget = BudgetAtFullSize * MathF.Max(0.5f, density * density);
        while (_bytes > budget && FindStalest() is { } stalest)
        {
            Release(stalest);
        }
        if (_bytes > budget && _lastAtlasOpened == Frame - 1)
        {
            RetireOldestAtlas();
        }
    }

    public static void Release(Page? page)
    {
        if (page is not null && Pages.Remove(page))
        {
            page.Release();
            _bytes -= page.Bytes;
        }
    }

    public static void ReleaseAll() => ReleaseWhere(static _ => true);

    /// <summary>Lets go of all but whole pictures on the screen: the cover of a load would only be painted again.</summary>
    public static void ReleaseUnused() => ReleaseWhere(static page => !page.IsWhole || page.LastUse < Frame);

    /// <summary>Takes over an image as a page by itself.</summary>
    public static Page Keep(SKImage image, bool isOpaque = false, bool isWhole = false)
    {
        CountBake();
        return Track(
            new Page(Gpu.Upload(image))
            {
                IsOpaque = isOpaque,
                IsWhole = isWhole,
                IsForScreens = IsForScreens,
            }
        );
    }

    /// <summary>Takes over an image for an atlas, and tells where it is within its gutter.</summary>
    public static (Page Page, SKRectI Place) Pack(SKImage image)
    {
        CountBake();
        if (Gpu.Context is null)
        {
            // The processor gains nothing from an atlas, and would have to copy the pixels.
            return (Track(new Page(image)), SKRectI.Inflate(image.Info.Rect, -AtlasPage.Gutter, -AtlasPage.Gutter));
        }
        var (page, place) = FindRoom(new(image.Width - 2 * AtlasPage.Gutter, image.Height - 2 * AtlasPage.Gutter));
        page.Write(image, place);
        image.Dispose();
        return (page, place);
    }

    /// <summary>Sets room for a picture aside on an atlas.</summary>
    public static (AtlasPage Page, SKRectI Place) FindRoom(SKSizeI size)
    {
        // Only the newest atlas is filled: what is seen together then stays together, and old ones can fall idle.
        var newest = (AtlasPage?)Pages.FindLast(HasRoom);
        if (newest?.Reserve(size) is { } place)
        {
            return (newest, place);
        }
        _lastAtlasOpened = Frame;
        var fresh = Track(newest is null ? AtlasPage.OpenFirst() : AtlasPage.OpenNext(size));
        return (fresh, fresh.Reserve(size)!.Value);
    }

    /// <summary>Whether it is an atlas, and not the kind that is just large enough for one picture.</summary>
    private static bool HasRoom(Page page) => page is AtlasPage { IsFull: false };

    private static void ReleaseLeftScreens()
    {
        for (var i = Pages.Count - 1; i >= 0; i--)
        {
            if (Pages[i] is { IsForScreens: true } page && page.LastUse < Frame - FramesToKeepScreens)
            {
                Release(page);
            }
        }
    }

    private static void ReleaseWhere(Predicate<Page> isDone)
    {
        Foresight.Forget();
        Pages.FindAll(isDone).ForEach(Release);
        Gpu.FreeUnused();
    }

    private static void CountBake()
    {
        // The card's bookkeeping breaks, sooner or later and without a word, if another thread touches it.
        if (Environment.CurrentManagedThreadId != Thread)
        {
            throw new InvalidOperationException("Only the thread that draws may put art on pages.");
        }
        BakeCount++;
    }

    /// <summary>
    /// One button is enough to keep a whole atlas in use. What is still seen of the oldest is copied to the newest.
    /// </summary>
    private static void RetireOldestAtlas()
    {
        // An atlas that the last retirement opened shows that they are all needed.
        if (_lastRetirement != _lastAtlasOpened && Pages.FindAll(HasRoom) is [var oldest, _, _, ..])
        {
            _lastRetirement = Frame;
            foreach (var picture in ((AtlasPage)oldest).Pictures)
            {
                if (picture.LastUse >= Frame - FramesToForget)
                {
                    picture.MoveToNewest();
                }
            }
            Release(oldest);
        }
    }

    private static T Track<T>(T page)
        where T : Page
    {
        page.LastUse = Frame;
        Pages.Add(page);
        _bytes += page.Bytes;
        return page;
    }

    private static Page? FindStalest()
    {
        Page? stalest = null;
        foreach (var page in Pages)
        {
            if (page.LastUse < (stalest?.LastUse ?? Frame - FramesToForget))
            {
                stalest = page;
            }
        }
        return stalest;
    }
}
