using SkiaSharp;

namespace Marrowvale.Engine.Art.Svg;

/// <summary>A piece of a drawing with all its styles and transforms worked out, in the pixels of the sheet.</summary>
internal abstract class Ink
{
    /// <summary>What it paints on; empty if it paints nothing.</summary>
    public abstract SKRect Bounds { get; }

    public abstract void Paint(SKCanvas canvas);
}

/// <summary>A filled area. Strokes are turned into these too.</summary>
internal sealed class InkFill(SKPath path, SKColor colour, SKShader? shader) : Ink
{
    // Art is painted on several threads at once.
    [ThreadStatic, ProcessWide]
    private static SKPaint? brush;

    public SKPath Path => path;
    public override SKRect Bounds { get; } = path.TightBounds is { Width: > 0, Height: > 0 } bounds ? bounds : default;

    public override void Paint(SKCanvas canvas)
    {
        brush ??= new() { IsAntialias = true };
        brush.Color = colour;
        brush.Shader = shader;
        canvas.DrawPath(path, brush);
    }

    public Rgba ColourAt(SKPoint point)
    {
        var found = colour;
        if (shader is not null)
        {
            using var pixel = new SKBitmap(1, 1);
            using var canvas = new SKCanvas(pixel);
            using var paint = new SKPaint
            {
                Color = colour,
                Shader = shader,
                BlendMode = SKBlendMode.Src,
            };
            canvas.Translate(0.5f - point.X, 0.5f - point.Y);
            canvas.DrawPaint(paint);
            found = pixel.GetPixel(0, 0);
        }
        return Rgba.FromBytes(found.Red, found.Green, found.Blue, found.Alpha);
    }
}

/// <summary>A shape that paints nothing and is there for its outline.</summary>
internal sealed class InkTrace(SKPath path) : Ink
{
    public SKPath Path => path;
    public override SKRect Bounds => default;

    public override void Paint(SKCanvas canvas) { }
}
