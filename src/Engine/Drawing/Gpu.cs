using Marrowvale.Engine.Drawing.Batching;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing;

/// <summary>The graphics card, if the window has one; without it everything is drawn by the processor.</summary>
[ProcessWide]
public static class Gpu
{
    private static readonly List<(WeakReference Owner, SKObject Thing)> Tied = [];

    /// <summary>Set by the host before it draws, and to null before it disposes of the context.</summary>
    public static GRContext? Context
    {
        get;
        set
        {
            if (field != value)
            {
                PageCache.ReleaseAll();
                AtlasPage.DropSpare();
                field = value;
            }
        }
    }

    /// <summary>How pixels are kept. The processor draws fastest from those in its own order.</summary>
    internal static SKColorType ColourType => Context is null ? SKImageInfo.PlatformColorType : SKColorType.Rgba8888;

    /// <summary>Gives the address of an OpenGL function. Set by the host together with <see cref="Context"/>.</summary>
    public static Func<string, nint> FindFunction { get; set; } = static _ => 0;

    /// <summary>
    /// Has something that may live on the card disposed of on this thread once its owner is gone. The collector would do
    /// that on its own thread, which breaks the card's bookkeeping.
    /// </summary>
    internal static T Tie<T>(T thing, object owner)
        where T : SKObject?
    {
        if (Context is not null && thing is not null)
        {
            Tied.Add((new(owner), thing));
        }
        return thing;
    }

    internal static void DisposeOfOrphans() =>
        Tied.RemoveAll(static tie =>
        {
            if (!tie.Owner.IsAlive)
            {
                tie.Thing.Dispose();
            }
            return tie.Thing.Handle == 0;
        });

    /// <summary>The driver would hold what was disposed of until the end of the next frame, beside all that it bakes.</summary>
    internal static void FreeUnused()
    {
        DisposeOfOrphans();
        Context?.Flush(submit: true, synchronous: true);
        Context?.PurgeUnlockedResources(scratchResourcesOnly: true);
    }

    /// <summary>A transparent surface, on the card where possible.</summary>
    internal static SKSurface CreateSurface(int width, int height)
    {
        var info = new SKImageInfo(width, height, ColourType);
        var onCard = Context is null ? null : SKSurface.Create(Context, false, info, 0, GRSurfaceOrigin.TopLeft);
        var surface = onCard ?? SKSurface.Create(info);
        surface.Canvas.Clear();
        return surface;
    }

    /// <summary>Moves an image to the card, so that its pixels are not held twice.</summary>
    internal static SKImage Upload(SKImage image)
    {
        if (Context is null || image.ToTextureImage(Context, mipmapped: false, budgeted: false) is not { } uploaded)
        {
            return image;
        }
        image.Dispose();
        return uploaded;
    }
}
