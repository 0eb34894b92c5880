using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>A page that small pictures are packed into as they are first seen.</summary>
internal sealed class AtlasPage : Page
{
    /// <summary>Around each picture, so that filtering does not mix it with its neighbours.</summary>
    public const int Gutter = 2;

    private static readonly SKSizeI Large = new(1296, 1296);
    private static readonly SKSizeI Small = new(512, 512);

    private const int MostSpare = 1;

    // The system takes longer to hand out fresh memory of the large size than a frame has time for.
    [ProcessWide]
    private static readonly Stack<Sheet> Spare = [];

    private readonly Sheet _sheet;

    // None of them overlap.
    private readonly List<SKRectI> _free;

    private AtlasPage(SKSizeI size)
        : base(null)
    {
        Size = size;
        _free = [SKRectI.Create(size)];
        _sheet = size == Large && Spare.TryPop(out var spare) ? spare : new Sheet(size);
    }

    public bool IsFull => _free.Count == 0;

    /// <summary>All that was ever put on it.</summary>
    public List<Picture> Pictures { get; } = [];

    /// <summary>A large one, for most of what is in view at first.</summary>
    public static AtlasPage OpenFirst() => new(Large);

    /// <summary>
    /// One that costs the frame little: small, or as large as the picture that needs it, if few others would fit beside.
    /// </summary>
    public static AtlasPage OpenNext(SKSizeI picture)
    {
        var size = new SKSizeI(picture.Width + 2 * Gutter, picture.Height + 2 * Gutter);
        return new(2 * Math.Max(size.Width, size.Height) > Small.Width ? size : Small);
    }

    public static void DropSpare()
    {
        while (Spare.TryPop(out var sheet))
        {
            sheet.Dispose();
        }
    }

    /// <summary>Sets room for a picture aside, unless it is full.</summary>
    public SKRectI? Reserve(SKSizeI size) =>
        Reserve(size.Width + 2 * Gutter, size.Height + 2 * Gutter) is { } slot
            ? SKRectI.Inflate(slot, -Gutter, -Gutter)
            : null;

    /// <summary>Writes a picture to its place, together with the gutter that it comes with.</summary>
    public void Write(SKImage picture, SKRectI place)
    {
        using var pixels = picture.PeekPixels();
        _sheet.Write(pixels, SKRectI.Inflate(place, Gutter, Gutter).Location);
    }

    /// <summary>Copies a picture from another atlas, gutter and all.</summary>
    public void Copy(AtlasPage from, SKRectI there, SKRectI here) =>
        _sheet.Copy(
            from._sheet,
            SKRectI.Inflate(there, Gutter, Gutter),
            SKRectI.Inflate(here, Gutter, Gutter).Location
        );

    public override void Release()
    {
        base.Release();
        // What was drawn from it may still be waiting to go to the card.
        Gpu.Context?.Flush();
        if (Size == Large && Spare.Count < MostSpare)
        {
            Spare.Push(_sheet);
        }
        else
        {
            _sheet.Dispose();
        }
    }

    protected override SKImage TakeImage() => _sheet.MakeImage();

    /// <summary>Takes a corner of the free rectangle that fits most closely, and cuts the rest of it in two.</summary>
    private SKRectI? Reserve(int width, int height)
    {
        var closest = -1;
        var least = int.MaxValue;
        for (var i = 0; i < _free.Count; i++)
        {
            var left = Math.Min(_free[i].Width - width, _free[i].Height - height);
            if (left >= 0 && left < least)
            {
                closest = i;
                least = left;
            }
        }
        if (closest < 0)
        {
            return null;
        }
        var free = _free[closest];
        _free.RemoveAt(closest);
        var slot = SKRectI.Create(free.Left, free.Top, width, height);
        // Cut so that the larger piece stays as large as it can be.
        var cutsDown = free.Width - width > free.Height - height;
        Keep(new(slot.Right, free.Top, free.Right, cutsDown ? free.Bottom : slot.Bottom));
        Keep(new(free.Left, slot.Bottom, cutsDown ? slot.Right : free.Right, free.Bottom));
        return slot;
    }

    private void Keep(SKRectI piece)
    {
        if (piece is { Width: > 0, Height: > 0 })
        {
            _free.Add(piece);
        }
    }
}
