using Marrowvale.Engine.Drawing.Batching;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing;

/// <summary>Vector art as a texture: it is baked when first seen, at about the size at which it is seen.</summary>
public sealed class VectorTexture : Texture
{
    // Each level has twice the resolution of the one before; level 0 suits art at its natural size.
    private const int LowestLevel = -2;
    private const int HighestLevel = 3;
    private const int LevelCount = HighestLevel - LowestLevel + 1;

    // Small art turns and moves between pixels, which blurs it unless it has pixels to spare.
    // Large art cannot afford them, and may even be stretched a little.
    private const int LargestSmallArea = 420 * 420;
    private const float SmallOversampling = 1.4f;
    private const float LargeStretch = 1.15f;

    private const int PixelsPerCell = 10;

    private readonly Action<SKCanvas> _paint;
    private SKBitmap? _solidCells;
    private TileGrid?[]? _levels;
    private float _levelsDensity;

    /// <param name="width">The natural width in pixels.</param>
    /// <param name="height">The natural height in pixels.</param>
    /// <param name="paint">Draws the art, with the origin at the top left and y down.</param>
    /// <param name="hardEdges">The art runs up to its edges and must meet its neighbours without a seam.</param>
    public VectorTexture(int width, int height, Action<SKCanvas> paint, bool hardEdges = false)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
        _paint = paint;
        HasHardEdges = hardEdges;
    }

    internal bool HasHardEdges { get; }

    public override Rgba ColourAt(Vec2 uv)
    {
        var x = Maths.Clamp((int)(uv.X * Width), 0, Width - 1);
        var y = Maths.Clamp((int)((1 - uv.Y) * Height), 0, Height - 1);
        using var image = Paint(new SKSizeI(Width, Height), SKRectI.Create(x, y, 1, 1));
        using var pixels = image.PeekPixels();
        var colour = pixels.GetPixelColor(0, 0);
        return Rgba.FromBytes(colour.Red, colour.Green, colour.Blue, colour.Alpha);
    }

    public override bool IsSolidAt(Vec2 uv)
    {
        var cells = _solidCells ??= FindSolidCells();
        var x = Maths.Clamp((int)(uv.X * cells.Width), 0, cells.Width - 1);
        var y = Maths.Clamp((int)((1 - uv.Y) * cells.Height), 0, cells.Height - 1);
        return cells.GetPixelSpan()[y * cells.RowBytes + x] > 128;
    }

    internal override TileGrid Tiles(float scale)
    {
        if (_levels is null || _levelsDensity != PageCache.Density)
        {
            _levels = new TileGrid[LevelCount];
            _levelsDensity = PageCache.Density;
        }
        var isSmall = Width * Height <= LargestSmallArea;
        var density = _levelsDensity * (isSmall ? SmallOversampling : 1) / (1 << -LowestLevel);
        var wanted = isSmall ? scale : scale / LargeStretch;
        var level = 0;
        for (; density < wanted && level < LevelCount - 1; level++)
        {
            density *= 2;
        }
        var grid = _levels[level] ??= new TileGrid(this, density);
        if (grid.LastUse < PageCache.Frame - 1)
        {
            // A zoom passes through the levels of whole backdrops at once, faster than the cache's budget can follow.
            foreach (var other in _levels)
            {
                if (other != grid && other?.LastUse < PageCache.Frame)
                {
                    other.ReleaseTiles();
                }
            }
        }
        grid.LastUse = PageCache.Frame;
        return grid;
    }

    internal override Patch Whole(float scale, bool alone) => Tiles(scale).Whole(alone).Patch;

    internal override void Foresee(float scale, bool alone) => Tiles(scale).Whole(alone).Foresee();

    /// <summary>Paints a part of the art as it would be at a size in pixels, in plain memory and on any thread.</summary>
    internal SKImage Paint(SKSizeI size, SKRectI part)
    {
        using var surface = SKSurface.Create(new SKImageInfo(part.Width, part.Height, Gpu.ColourType));
        surface.Canvas.Clear();
        surface.Canvas.Translate(-part.Left, -part.Top);
        PaintOn(surface.Canvas, size);
        return surface.Snapshot();
    }

    /// <summary>The same for all of it, in a gutter that is clear or repeats its edges.</summary>
    internal SKImage PaintWithGutter(SKSizeI size, int gutter)
    {
        var whole = SKRectI.Create(size);
        var info = new SKImageInfo(size.Width + 2 * gutter, size.Height + 2 * gutter, Gpu.ColourType);
        using var surface = SKSurface.Create(info);
        var canvas = surface.Canvas;
        canvas.Clear();
        canvas.Translate(gutter, gutter);
        if (HasHardEdges)
        {
            using var picture = Paint(size, whole);
            using var shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
            canvas.DrawPaint(paint);
        }
        else
        {
            canvas.ClipRect(whole);
            PaintOn(canvas, size);
        }
        return surface.Snapshot();
    }

    private void PaintOn(SKCanvas canvas, SKSizeI size)
    {
        canvas.Scale((float)size.Width / Width, (float)size.Height / Height);
        _paint(canvas);
    }

    private SKBitmap FindSolidCells()
    {
        var width = Math.Max(1, Width / PixelsPerCell);
        var height = Math.Max(1, Height / PixelsPerCell);
        var cells = new SKBitmap(width, height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(cells);
        canvas.Scale((float)width / Width, (float)height / Height);
        _paint(canvas);
        return cells;
    }
}
