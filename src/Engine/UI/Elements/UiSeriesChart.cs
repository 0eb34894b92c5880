using System.Numerics;
using SkiaSharp;

namespace Marrowvale.Engine.UI.Elements;

/// <summary>One series of a chart, as columns or as a line. Several, laid over one another, make a chart.</summary>
public sealed class UiSeriesChart : UiElement
{
    /// <summary>For each point its position (x) and its value (y).</summary>
    public List<Vec2> Points { get; set; } = [];

    /// <summary>The positions and values that the rectangle spans. Values beyond it stay at its edge.</summary>
    public Rect Range { get; set; } = new(0, 0, 1, 100);

    public bool AsColumns { get; set; }

    /// <summary>The width of a column or of the line.</summary>
    public float Thickness { get; set; } = 10;

    /// <summary>Changes a point's value and keeps its position.</summary>
    public void SetValue(int index, float value) => Points[index] = Points[index].WithY(value);

    /// <summary>Where a point lies in the node's space.</summary>
    public Vec2 PlaceOf(int index)
    {
        var (position, value) = Points[index];
        var shares = new Vec2(
            Maths.InverseLerp(Range.Left, Range.Right, position),
            Maths.InverseLerp(Range.Bottom, Range.Top, value)
        );
        return Rect.Area.Min + Rect.Size * (shares.IsFinite ? shares : shares.WithY(0));
    }

    public override void Draw(Painter painter, in Matrix4x4 matrix, Rgba colour)
    {
        var canvas = painter.BeginSkia(matrix);
        for (var i = 0; i < Points.Count; i++)
        {
            if (AsColumns)
            {
                DrawColumn(canvas, PlaceOf(i), colour);
            }
            else
            {
                var from = PlaceOf(Math.Max(i - 1, 0));
                var to = PlaceOf(i);
                canvas.DrawLine(from.X, from.Y, to.X, to.Y, ChartInk.Stroke(colour, Thickness));
                canvas.DrawCircle(to.X, to.Y, Thickness * 1.3f, ChartInk.Fill(colour));
            }
        }

        painter.EndSkia();
    }

    private void DrawColumn(SKCanvas canvas, Vec2 top, Rgba colour)
    {
        var column = new SKRect(top.X - Thickness / 2, Rect.Area.Bottom, top.X + Thickness / 2, top.Y);
        canvas.DrawRoundRect(column, Thickness / 4, Thickness / 4, ChartInk.Fill(colour));
    }
}
