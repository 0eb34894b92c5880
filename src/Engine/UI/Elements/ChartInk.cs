using SkiaSharp;

namespace Marrowvale.Engine.UI.Elements;

/// <summary>The one paint that charts draw with, set up anew for each shape.</summary>
[ProcessWide]
internal static class ChartInk
{
    private static readonly SKPaint Paint = new()
    {
        IsAntialias = true,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    public static SKPaint Fill(Rgba colour)
    {
        Paint.IsStroke = false;
        Paint.Color = colour.ToSkia();
        return Paint;
    }

    public static SKPaint Stroke(Rgba colour, float width)
    {
        Paint.IsStroke = true;
        Paint.Color = colour.ToSkia();
        Paint.StrokeWidth = width;
        return Paint;
    }
}
