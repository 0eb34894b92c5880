using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Recoloured copies of pictures: the processor is slow at recolouring each time that it draws.</summary>
[ProcessWide]
internal static class Recoloured
{
    private static readonly Dictionary<(Page Page, SKRect Place, SKColorFilter Filter), Page> Copies = [];

    /// <summary>The same picture in the colours that a filter gives it.</summary>
    public static Patch Of(in Patch patch, SKColorFilter filter)
    {
        patch.Page!.LastUse = PageCache.Frame;
        var area = SKRectI.Intersect(
            SKRectI.Inflate(SKRectI.Ceiling(patch.Place), AtlasPage.Gutter, AtlasPage.Gutter),
            SKRectI.Create(patch.Page.Size)
        );
        if (!Copies.TryGetValue((patch.Page, patch.Place, filter), out var copy))
        {
            copy = Copies[(patch.Page, patch.Place, filter)] = Copy(patch.Page, area, filter);
        }
        copy.LastUse = PageCache.Frame;
        var place = patch.Place;
        place.Offset(-area.Left, -area.Top);
        return patch with { Page = copy, Place = place };
    }

    /// <summary>Lets go of those that the last frame did not need: a colour that changes makes new ones all the time.</summary>
    public static void Trim()
    {
        foreach (var (key, copy) in Copies)
        {
            if (copy.LastUse < PageCache.Frame - 1 || key.Page.IsReleased)
            {
                copy.Release();
                Copies.Remove(key);
            }
        }
    }

    private static Page Copy(Page page, SKRectI area, SKColorFilter filter)
    {
        using var surface = Gpu.CreateSurface(area.Width, area.Height);
        using var paint = new SKPaint { ColorFilter = filter };
        surface.Canvas.Translate(-area.Left, -area.Top);
        page.DrawOn(surface.Canvas, area, Sampling.PixelForPixel, paint);
        return new Page(surface.Snapshot());
    }
}
