using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>A piece of art at one resolution, which can be painted on another thread before it is needed.</summary>
/// <param name="paint">Paints it in plain memory, on any thread.</param>
/// <param name="place">Puts it on a page. That may touch the card, so only the drawing thread does it.</param>
internal sealed class Picture(Func<Painting> paint, Func<Painting, Patch> place)
{
    private Lazy<Painting>? _ahead;
    private Patch _patch;
    private bool _isPlaced;

    public bool IsAwaited => _ahead is not null;
    public bool IsPainted => _ahead is { IsValueCreated: true };

    /// <summary>Where to draw it from. If nobody foresaw it, it is painted now; if it is half done, it is waited for.</summary>
    public Patch Patch
    {
        get
        {
            if (!IsPlaced)
            {
                Place();
            }
            LastUse = PageCache.Frame;
            return _patch;
        }
    }

    /// <summary>The last frame that drew it or foresaw that it may be drawn.</summary>
    public int LastUse { get; private set; }

    // A clear one has no page, and stays placed.
    private bool IsPlaced => _isPlaced && _patch.Page is not { IsReleased: true };

    /// <summary>Has it painted on another thread, unless that is done or under way.</summary>
    public void Foresee()
    {
        if (IsPlaced)
        {
            LastUse = PageCache.Frame;
            _patch.Page?.LastUse = PageCache.Frame;
        }
        else if (!IsAwaited)
        {
            _ahead = new(paint);
            Painters.Paint(_ahead);
            Foresight.Expect(this);
        }
    }

    /// <summary>Leaves an old atlas for the newest one.</summary>
    public void MoveToNewest()
    {
        var old = (AtlasPage)_patch.Page!;
        var there = SKRectI.Round(_patch.Place);
        var (page, here) = PageCache.FindRoom(there.Size);
        page.Copy(old, there, here);
        page.Pictures.Add(this);
        _patch = _patch with { Page = page, Place = here };
    }

    public void Release()
    {
        if (IsPainted)
        {
            _ahead!.Value.Image?.Dispose();
        }
        _ahead = null;
        PageCache.Release(_patch.Page);
    }

    private void Place()
    {
        var ahead = _ahead;
        _ahead = null;
        _patch = place(ahead is null ? paint() : ahead.Value);
        _isPlaced = true;
        (_patch.Page as AtlasPage)?.Pictures.Add(this);
    }
}

/// <summary>Art in plain memory, on its way to a page. Without an image it is clear.</summary>
/// <param name="Image">The pixels, which whoever places them takes over.</param>
/// <param name="Corner">Where their top left corner is in the whole texture.</param>
/// <param name="Covers">The texture coordinates that are worth drawing.</param>
/// <param name="IsOpaque">Whether they hide all that is behind them.</param>
internal readonly record struct Painting(SKImage? Image, SKPointI Corner, Rect Covers, bool IsOpaque);
