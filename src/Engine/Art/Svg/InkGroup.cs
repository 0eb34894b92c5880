/*
 * Holds ink as a tree, in which painting and measuring recurse through nested groups and pass over
 * hidden ones. A group does not check its own hidden flag, so it can still be painted or measured
 * directly. Bounds are measured on first use and kept, which relies on the items staying as they
 * are.
 */
using SkiaSharp;

namespace Marrowvale.Engine.Art.Svg;

/// <summary>Pieces of a drawing in painting order. One with a name becomes an <see cref="ArtPart"/>.</summary>
internal sealed class InkGroup(IReadOnlyList<Ink> items) : Ink
{
    private SKRect? _bounds;

    public IReadOnlyList<Ink> Items => items;
    public float Opacity { get; init; } = 1;
    public SKPath? Clip { get; init; }

    public string? Name { get; init; }
    public SKPoint Pivot { get; init; }
    public float Angle { get; init; }
    public float? Z { get; init; }
    public SKRect? Frame { get; init; }
    public Vec4 Border { get; init; }
    public bool IsHidden { get; init; }
    public Func<string, string?>? Attributes { get; init; }

    public bool IsPlain => Opacity >= 1 && Clip is null;
    public bool HoldsNames => items.Any(item => item is InkGroup { Name: not null } or InkGroup { HoldsNames: true });
    public IEnumerable<Ink> Shown => items.Where(item => item is not InkGroup { IsHidden: true });
    public override SKRect Bounds => _bounds ??= Measure();

    /// <summary>Puts this group's clip and opacity on a piece that was taken out of it.</summary>
    public Ink Around(Ink ink) => IsPlain ? ink : new InkGroup([ink]) { Clip = Clip, Opacity = Opacity };

    public override void Paint(SKCanvas canvas)
    {
        var saved = canvas.Save();
        if (Clip is not null)
        {
            canvas.ClipPath(Clip, antialias: true);
        }
        // The layer fades the items as one, so overlapping ones do not show through each other.
        // RestoreToCount ends it together with the clip.
        if (Opacity < 1)
        {
            using var fade = new SKPaint { Color = Rgba.White.WithAlpha(Opacity).ToSkia() };
            canvas.SaveLayer(SKRect.Inflate(Bounds, 2, 2), fade);
        }
        var inSight = canvas.LocalClipBounds;
        foreach (var item in Shown.Where(item => item.Bounds.IntersectsWith(inSight)))
        {
            item.Paint(canvas);
        }
        canvas.RestoreToCount(saved);
    }

    private SKRect Measure()
    {
        // Empty bounds are dropped because a union with a zero rectangle reaches to the origin: 10
        // to 20 would become 0 to 20. If none remain, DefaultIfEmpty keeps Aggregate from
        // throwing.
        var all = Shown
            .Select(item => item.Bounds)
            .Where(bounds => !bounds.IsEmpty)
            .DefaultIfEmpty()
            .Aggregate(SKRect.Union);
        return Clip is null ? all : SKRect.Intersect(all, Clip.TightBounds);
    }
}
