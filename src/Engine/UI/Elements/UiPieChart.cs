/*
 * Draws Values as slices of a circle centred in the rectangle. For each value Draw asks SweepOf
 * for the degrees, has DrawSlice paint the slice filled and then outlined, and moves the start
 * angle on. Both paints are ChartInk's one shared object, so each must be used before the next is
 * asked for.
 */
using System.Numerics;
using SkiaSharp;

namespace Marrowvale.Engine.UI.Elements;

/// <summary>A circle shared out among values, clockwise from twelve o'clock.</summary>
public sealed class UiPieChart : UiElement
{
    public List<float> Values { get; set; } = [];

    /// <summary>The colours of the slices, used in turn.</summary>
    public List<Rgba> SliceColours { get; set; } = [Rgba.Grey, Rgba.White];

    public Rgba OutlineColour { get; set; } = Rgba.Grey;

    public float OutlineWidth { get; set; } = 4;

    /// <summary>The degrees that a value's slice takes. Values that are not above 0 get none.</summary>
    public float SweepOf(int index)
    {
        var total = 0f;
        foreach (var value in Values)
        {
            total += Counted(value);
        }

        // Values of 1, 3 and -2 total 4, and so take 90, 270 and 0 degrees.
        return Maths.DivideOrZero(Counted(Values[index]), total) * 360;
    }

    public override void Draw(Painter painter, in Matrix4x4 matrix, Rgba colour)
    {
        var area = Rect.Area;
        // Half the outline falls outside the circle, so a 100-unit square with an outline of 4
        // gets a diameter of 96.
        var circle = Numerics
            .Rect.FromCenter(area.Center, Vec2.One * (MathF.Min(area.Width, area.Height) - OutlineWidth))
            .ToSkia();
        var canvas = painter.BeginSkia(matrix);
        var start = 90f;
        for (var i = 0; i < Values.Count && SliceColours.Count > 0; i++)
        {
            var sweep = SweepOf(i);
            DrawSlice(canvas, circle, start, sweep, ChartInk.Fill(SliceColours[i % SliceColours.Count] * colour));
            DrawSlice(canvas, circle, start, sweep, ChartInk.Stroke(OutlineColour * colour, OutlineWidth));
            start -= sweep;
        }

        painter.EndSkia();
    }

    private static float Counted(float value) => value > 0 && float.IsFinite(value) ? value : 0;

    private static void DrawSlice(SKCanvas canvas, SKRect circle, float start, float sweep, SKPaint paint)
    {
        // An arc with useCenter would outline a spoke from the centre to the rim, which a lone
        // slice must not show.
        if (sweep >= 360)
        {
            canvas.DrawOval(circle, paint);
        }
        else if (sweep > 0)
        {
            canvas.DrawArc(circle, start, -sweep, useCenter: true, paint);
        }
    }
}
