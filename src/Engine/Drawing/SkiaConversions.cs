/*
 * Converts colours to bytes and rectangles edge by edge, leaving y unflipped.
 */
using SkiaSharp;

namespace Marrowvale.Engine.Drawing;

/// <summary>The engine's values as Skia wants them.</summary>
public static class SkiaConversions
{
    public static SKColor ToSkia(this Rgba colour)
    {
        var (r, g, b, a) = colour.ToBytes();
        return new(r, g, b, a);
    }

    /// <summary>
    /// Bottom fills Skia's top, so the smaller y comes first.
    /// </summary>
    public static SKRect ToSkia(this Rect rect) => new(rect.Left, rect.Bottom, rect.Right, rect.Top);
}
