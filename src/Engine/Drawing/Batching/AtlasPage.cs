using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>A page that small pictures are packed into as they are first seen, on shelves of like height.</summary>
internal sealed class AtlasPage : Page
{
    private const int Side = 1296;
    private const int Gutter = 2;
    private const int ShelfStep = 16;
    private const int MostSpare = 3;

    // The system takes longer to hand out fresh memory of this size than a frame has time for.
    [ProcessWide]
    private static readonly Stack<SKSurface> Spare = [];

    private readonly SKSurface _surface = Spare.TryPop(out var spare) ? spare : Gpu.CreateSurface(Side, Side);

    // The free rest of each shelf.
    private readonly List<SKRectI> _shelves = [];

    public AtlasPage()
        : base(null)
    {
        Size = new(Side, Side);
        _surface.Canvas.Clear();
    }

    public static void DropSpare()
    {
        while (Spare.TryPop(out var surface))
        {
            surface.Dispose();
        }
    }

    /// <summary>Copies a picture in, with a gutter that is clear or repeats its edges. Gives null if it is full.</summary>
    public SKRectI? Add(SKImage picture, bool hardEdges)
    {
        if (Reserve(picture.Width + 2 * Gutter, picture.Height + 2 * Gutter) is not { } slot)
        {
            return null;
        }
        var place = SKRectI.Inflate(slot, -Gutter, -Gutter);
        // While a snapshot is alive, drawing would first copy the whole page.
        DropImage();
        using var shader = picture.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            SKMatrix.CreateTranslation(place.Left, place.Top)
        );
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
        _surface.Canvas.DrawRect(hardEdges ? slot : place, paint);
        return place;
    }

    public override void Release()
    {
        base.Release();
        if (Spare.Count < MostSpare)
        {
            Spare.Push(_surface);
        }
        else
        {
            _surface.Dispose();
        }
    }

    protected override SKImage TakeImage() => _surface.Snapshot();

    private SKRectI? Reserve(int width, int height)
    {
        var index = _shelves.FindIndex(free =>
            free.Width >= width && free.Height >= height && free.Height <= height * 3 / 2 + ShelfStep
        );
        if (index < 0)
        {
            var top = _shelves.Count == 0 ? 0 : _shelves[^1].Bottom;
            var bottom = top + (height + ShelfStep - 1) / ShelfStep * ShelfStep;
            if (bottom > Side)
            {
                return null;
            }
            index = _shelves.Count;
            _shelves.Add(new(0, top, Side, bottom));
        }
        var shelf = _shelves[index];
        _shelves[index] = shelf with { Left = shelf.Left + width };
        return SKRectI.Create(shelf.Left, shelf.Top, width, height);
    }
}
