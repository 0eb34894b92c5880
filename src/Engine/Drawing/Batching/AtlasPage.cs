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
    private static readonly Stack<Sheet> Spare = [];

    private readonly Sheet _sheet = Spare.TryPop(out var spare) ? spare : Sheet.Create(Side);

    // The free rest of each shelf.
    private readonly List<SKRectI> _shelves = [];

    public AtlasPage()
        : base(null) => Size = new(Side, Side);

    public static void DropSpare()
    {
        while (Spare.TryPop(out var sheet))
        {
            sheet.Dispose();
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
        using var surface = SKSurface.Create(new SKImageInfo(slot.Width, slot.Height, Gpu.ColourType));
        using var shader = picture.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            SKMatrix.CreateTranslation(Gutter, Gutter)
        );
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
        surface.Canvas.Clear();
        surface.Canvas.DrawRect(SKRect.Create(Gutter, Gutter, picture.Width, picture.Height), paint);
        if (hardEdges)
        {
            surface.Canvas.DrawPaint(paint);
        }
        using var pixels = surface.PeekPixels();
        _sheet.Write(pixels, slot.Location);
        return place;
    }

    public override void Release()
    {
        base.Release();
        // What was drawn from it may still be waiting to go to the card.
        Gpu.Context?.Flush();
        if (Spare.Count < MostSpare)
        {
            Spare.Push(_sheet);
        }
        else
        {
            _sheet.Dispose();
        }
    }

    protected override SKImage TakeImage() => _sheet.MakeImage();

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
