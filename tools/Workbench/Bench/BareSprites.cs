/*
 * Draws a fixed scene with plain Skia calls, as a measure for other drawing. The images are baked
 * once at construction, as textures if there is a GPU context, and each Draw then turns the
 * sprites a little and sends them out in a single atlas call. The painters and PlaceOf are static,
 * so the same scene can be made without an instance.
 */
using SkiaSharp;

namespace Marrowvale.Workbench.Bench;

/// <summary>The yardstick for drawing: two backdrops and 600 turning sprites from one atlas, with nothing but Skia.</summary>
internal sealed class BareSprites(GRContext? gpu) : IDisposable
{
    public const int Backdrops = 2;
    public const int Count = 600;
    public const int Kinds = 40;
    public const int Side = 96;

    private const int AtlasColumns = 8;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKImage[] _backdrops =
    [
        .. Enumerable
            .Range(0, Backdrops)
            .Select(layer => Bake(gpu, BenchWindow.Width, BenchWindow.Height, canvas => PaintBackdrop(canvas, layer))),
    ];
    /// <summary>
    /// 768 by 480 pixels: eight columns and five rows of 96. Kinds must stay a multiple of
    /// AtlasColumns, or the whole-number division loses the last row.
    /// </summary>
    private readonly SKImage _atlas = Bake(gpu, AtlasColumns * Side, Kinds / AtlasColumns * Side, PaintAtlas);
    /// <summary>
    /// Runs parallel to the poses: entry i of both belongs to sprite i. The 40 kinds repeat, so
    /// each is drawn 15 times.
    /// </summary>
    private readonly SKRect[] _cells = [.. Enumerable.Range(0, Count).Select(i => CellOf(i % Kinds))];
    private readonly SKRotationScaleMatrix[] _poses = new SKRotationScaleMatrix[Count];
    private int _frame;

    /// <summary>
    /// Depends on the index alone, so a sprite keeps its place from frame to frame; the remainders
    /// keep it within the window.
    /// </summary>
    public static SKPoint PlaceOf(int index) => new(index * 397 % BenchWindow.Width, index * 211 % BenchWindow.Height);

    /// <summary>Each backdrop has paint on every pixel, so none of it can be skipped.</summary>
    public static void PaintBackdrop(SKCanvas canvas, int layer)
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(90), IsAntialias = true };
        // The first layer is opaque and the later one see-through, so both have to be blended to
        // get the picture.
        canvas.DrawColor(layer == 0 ? SKColors.SkyBlue : SKColors.Green.WithAlpha(60));
        canvas.DrawCircle(400 + 500 * layer, 360, 300, paint);
    }

    public static void PaintSprite(SKCanvas canvas, int kind)
    {
        using var paint = new SKPaint { Color = SKColor.FromHsv(360f * kind / Kinds, 70, 90), IsAntialias = true };
        // One pixel stays free on each side, which keeps the smoothed edge out of the neighbouring
        // cell.
        canvas.DrawRoundRect(1, 1, Side - 2, Side - 2, 30, 30, paint);
        paint.Color = SKColors.White;
        canvas.DrawCircle(30, 30, 12, paint);
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        // One degree per call, whatever time has passed.
        _frame++;
        canvas.Clear(SKColors.Black);
        foreach (var backdrop in _backdrops)
        {
            canvas.DrawImage(backdrop, new SKRect(0, 0, width, height), Smooth);
        }
        for (var i = 0; i < Count; i++)
        {
            // The last two arguments make the sprite turn about its middle, which lands on
            // PlaceOf(i).
            _poses[i] = SKRotationScaleMatrix.CreateDegrees(
                1,
                i + _frame,
                PlaceOf(i).X,
                PlaceOf(i).Y,
                Side / 2,
                Side / 2
            );
        }
        canvas.DrawAtlas(_atlas, _cells, _poses, Smooth);
    }

    /// <summary>
    /// The GPU context is left alone, as it belongs to the caller.
    /// </summary>
    public void Dispose() => Array.ForEach([_atlas, .. _backdrops], image => image.Dispose());

    /// <summary>
    /// Kind 10 is in column 2 of row 1, so its cell starts at (192, 96).
    /// </summary>
    private static SKRect CellOf(int kind) =>
        SKRect.Create(kind % AtlasColumns * Side, kind / AtlasColumns * Side, Side, Side);

    private static void PaintAtlas(SKCanvas canvas)
    {
        for (var kind = 0; kind < Kinds; kind++)
        {
            // Sets the matrix anew rather than adding to it, so the offsets of earlier cells don't
            // pile up.
            canvas.SetMatrix(SKMatrix.CreateTranslation(CellOf(kind).Left, CellOf(kind).Top));
            PaintSprite(canvas, kind);
        }
    }

    private static SKImage Bake(GRContext? gpu, int width, int height, Action<SKCanvas> paint)
    {
        // Painted in main memory first, even when it ends up as a texture. A snapshot outlives its
        // surface, so the surface can go at once.
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        paint(surface.Canvas);
        if (gpu is null)
        {
            return surface.Snapshot();
        }
        using var image = surface.Snapshot();
        return image.ToTextureImage(gpu);
    }
}
