using System.Diagnostics;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>
/// Has the art around the view painted on other threads, and puts it on pages a little in each frame, so that a pan
/// need not wait for it. Nothing shows late: what comes into view sooner is waited for.
/// </summary>
[ProcessWide]
internal static class Foresight
{
    /// <summary>How far around the view it looks, in units.</summary>
    private const float Reach = 4;

    /// <summary>What is around the view takes a while to come into it, so each frame looks at a share of it.</summary>
    public const int Turns = 4;

    // Less than the reach, so that a pan never comes to the end of what has been looked at.
    private const float Stride = 1;

    private static readonly TimeSpan TimeToPlace = TimeSpan.FromMilliseconds(1);
    private static readonly Painter Scout = new(isScout: true);
    private static readonly Queue<Picture> Expected = [];

    public static bool IsBusy => Expected.Count > 0;

    public static void Expect(Picture picture) => Expected.Enqueue(picture);

    /// <summary>Looks at what has just come into a camera's view, and at what is around it.</summary>
    public static void LookAround(Camera camera, SKRect area)
    {
        if (camera.IsPerspective)
        {
            return;
        }
        var pixels = area.Height / (2 * camera.Size);
        Scout.BeginScouting(area, SKRect.Inflate(area, Reach * pixels, Reach * pixels), camera.Projection);
        foreach (var entry in camera.Sight.Seen)
        {
            var isNew = entry.Drawable.LastPictured < PageCache.Frame - 1;
            entry.Drawable.LastPictured = PageCache.Frame;
            if (isNew)
            {
                Look(entry.Drawable);
            }
        }
        var centre = camera.Node.Position.XY;
        var half = new Vec2(camera.Aspect, 1) * camera.Size;
        var view = Rect.FromCorners(centre - half, centre + half);
        var lastStride = camera.Sight.StrideTo(view, Stride);
        for (var i = PageCache.Frame % Turns; i < Cameras.Drawables.Count; i += Turns)
        {
            var drawable = Cameras.Drawables[i];
            // The cache may have no room for it all. Looking again at rest would then have it painted for ever.
            if (
                drawable.LastForeseen < lastStride
                && drawable is SpriteView or MeshView
                && !drawable.IsOnCanvas
                && (camera.LayerMask >> drawable.Node.Layer & 1) != 0
                && drawable.Bounds.XY is var bounds
                && bounds.Overlaps(view.Grown(Reach))
                && !(view.Contains(bounds.Min) && view.Contains(bounds.Max))
            )
            {
                drawable.LastForeseen = PageCache.Frame;
                Look(drawable);
            }
        }
    }

    /// <summary>Puts some of what has been painted on pages.</summary>
    public static void Place()
    {
        var start = Stopwatch.GetTimestamp();
        for (var left = Expected.Count; left > 0 && Stopwatch.GetElapsedTime(start) < TimeToPlace; left--)
        {
            var next = Expected.Dequeue();
            if (next.IsPainted)
            {
                _ = next.Patch;
            }
            else if (next.IsAwaited)
            {
                Expected.Enqueue(next);
            }
        }
    }

    public static void Forget()
    {
        foreach (var picture in Expected)
        {
            picture.Release();
        }
        Expected.Clear();
    }

    private static void Look(Drawable drawable)
    {
        try
        {
            if (drawable is SpriteView or MeshView)
            {
                drawable.Draw(Scout);
            }
        }
        catch (Exception)
        {
            // It will fail again when it is drawn, and be logged there.
        }
    }
}
