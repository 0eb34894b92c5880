using System.Numerics;
using Marrowvale.Engine.Drawing.Batching;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing;

/// <summary>
/// What everything is drawn through. It gathers triangles and hands them to Skia in as few calls as it can, allocating
/// nothing. Matrices lead to the world under a camera, and to the logical screen in the overlay; y is up in both.
/// </summary>
public sealed partial class Painter
{
    private readonly TriangleBatch _batch = new();
    private readonly SKPaint _keepInside = new() { BlendMode = SKBlendMode.DstIn };
    private readonly SKPaint _keepOutside = new() { BlendMode = SKBlendMode.DstOut };
    private Matrix4x4 _toPixels;
    private SKRect _area;
    private readonly bool _isScout;
    private int _savesAtStart;

    /// <param name="isScout">It draws nothing, and only has the art made ready that it would need.</param>
    internal Painter(bool isScout = false) => _isScout = isScout;

    /// <summary>Fades the sprites and triangles that are drawn while it is below 1.</summary>
    internal float Opacity { get; set; } = 1;

    private SKCanvas Canvas => _batch.Canvas;

    /// <summary>Cuts what follows to a rectangle, until <see cref="PopClip"/>.</summary>
    public void PushClip(Rect rect, in Matrix4x4 matrix, bool inverted = false)
    {
        BeginSkia(matrix).ClipRect(rect.ToSkia(), inverted ? SKClipOperation.Difference : SKClipOperation.Intersect);
        Canvas.ResetMatrix();
    }

    public void PopClip() => Restore();

    /// <summary>Starts something to be masked: draw it, call <see cref="BeginMask"/>, draw the mask, then end.</summary>
    public void BeginMasked()
    {
        _batch.Flush();
        Canvas.SaveLayer();
    }

    /// <summary>What is drawn next is the shape within which (or, inverted, outside of which) the content shows.</summary>
    public void BeginMask(bool inverted = false)
    {
        _batch.Flush();
        Canvas.SaveLayer(inverted ? _keepOutside : _keepInside);
    }

    public void EndMasked()
    {
        Restore();
        Restore();
    }

    /// <summary>Skia's canvas in the space of a matrix (y up), for text and curves, until <see cref="EndSkia"/>.</summary>
    public SKCanvas BeginSkia(in Matrix4x4 matrix)
    {
        _batch.Flush();
        Canvas.Save();
        var m = matrix * _toPixels;
        Canvas.SetMatrix(new SKMatrix(m.M11, m.M21, m.M41, m.M12, m.M22, m.M42, m.M14, m.M24, m.M44));
        return Canvas;
    }

    public void EndSkia() => Restore();

    /// <summary>How long one real pixel is at a point.</summary>
    public float PixelSizeAt(Vec3 point)
    {
        var depth = Vector4.Transform((Vector3)point, _toPixels).W;
        return Maths.DivideOrZero(MathF.Abs(depth), _toPixels.X.AsVector2().Length() + _toPixels.Y.AsVector2().Length())
            * 2;
    }

    /// <summary>Starts on an area of a canvas, with a projection that gives 0 to 1 across it.</summary>
    internal void Begin(SKCanvas canvas, SKRect area, in Matrix4x4 projection)
    {
        _batch.Canvas = canvas;
        _area = area;
        Opacity = 1;
        _toPixels = projection * Fit(area);
        _savesAtStart = canvas.Save();
        canvas.ClipRect(area);
    }

    /// <summary>Starts to look at all that reaches into a wider area around that of the picture.</summary>
    internal void BeginScouting(SKRect area, SKRect reach, in Matrix4x4 projection) =>
        (_area, _toPixels) = (reach, projection * Fit(area));

    internal void End()
    {
        _batch.Flush();
        Canvas.RestoreToCount(_savesAtStart);
    }

    private static Matrix4x4 Fit(SKRect area)
    {
        var fit = Matrix4x4.CreateScale(area.Width, -area.Height, 1);
        fit.Translation = new(area.Left, area.Bottom, 0);
        return fit;
    }

    private Brush BrushOf(Rgba tint, Material? material, Rgba? secondColour = null) =>
        Brush.Of(tint.WithAlpha(tint.A * Opacity), material, secondColour);

    private void Use(ref Patch patch, in Brush brush)
    {
        if (Gpu.Context is null && brush.Filter is not null)
        {
            patch = patch with { Page = Recoloured.Of(patch.Page!, brush.Filter) };
            _batch.Use(patch.Page, brush with { Filter = null });
            return;
        }
        _batch.Use(patch.Page, brush);
    }

    private void Restore()
    {
        _batch.Flush();
        Canvas.Restore();
    }
}
