/*
 * Serves one vector texture at one resolution as pictures, each built from two functions: the
 * first paints the pixels, the second hands them to PageCache and says which part of the texture
 * they cover. A grid whose longer side is small enough can go whole into an atlas; a larger one is
 * cut into tiles, or painted as one image of limited size. Tiles are made at the first request and
 * kept for later ones. Pixel rows count from the top but texture coordinates from the bottom, and
 * UvOfPixels makes that switch.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>A vector texture at one resolution: a patch in an atlas if it is small, else tiles baked as they are seen.</summary>
internal sealed class TileGrid
{
    private const int LargestPacked = 640;
    private const int LargestAlone = 4096;
    /// <summary>
    /// With the rim pixel that PaintTile adds on each side, an inner tile is painted 384 pixels
    /// wide and high.
    /// </summary>
    private const int TileSide = 382;

    private readonly VectorTexture _texture;
    private readonly Dictionary<(int Column, int Row), Picture> _tiles = [];
    private readonly Picture _packed;
    private readonly Picture _alone;

    public TileGrid(VectorTexture texture, float density)
    {
        _texture = texture;
        Size = Scaled(new(texture.Width, texture.Height), density);
        IsSingle = Math.Max(Size.Width, Size.Height) <= LargestPacked;
        _packed = new(() => new(texture.PaintWithGutter(Size, AtlasPage.Gutter), default, default, false), PlacePacked);
        // The longer side is held to LargestAlone and the other shrinks with it: 8192 by 2048 is
        // painted at 4096 by 1024.
        _alone = new(
            () => PaintWhole(Scaled(Size, MathF.Min(1, (float)LargestAlone / Math.Max(Size.Width, Size.Height)))),
            static whole => Patch.Filling(PageCache.Keep(whole.Image!, isWhole: true))
        );
    }

    public SKSizeI Size { get; }
    public bool IsSingle { get; }

    /// <summary>The last frame that asked for this resolution.</summary>
    public int LastUse { get; set; }
    /// <summary>
    /// Rounds up: a width of 1000 gives 3 columns, of which Within cuts the last to 236 pixels.
    /// </summary>
    public int Columns => (Size.Width + TileSide - 1) / TileSide;
    public int Rows => (Size.Height + TileSide - 1) / TileSide;

    public Picture Whole(bool alone) => IsSingle && !alone ? _packed : _alone;

    /// <summary>The tile in a column and a row from the top. A clear one has no page.</summary>
    public Picture Tile(int column, int row) =>
        _tiles.TryGetValue((column, row), out var tile) ? tile : _tiles[(column, row)] = MakeTile(column, row);

    /// <summary>
    /// The entries stay in the dictionary, so Tile returns the same Picture objects afterwards.
    /// </summary>
    public void ReleaseTiles()
    {
        foreach (var tile in _tiles.Values)
        {
            tile.Release();
        }
    }

    /// <summary>The texture coordinates of a range of tiles.</summary>
    public Rect UvOf(SKRectI tiles) => UvOfPixels(PixelsOf(tiles));

    /// <summary>
    /// No side falls below 1 pixel, so UvOfPixels can divide by Size.
    /// </summary>
    private static SKSizeI Scaled(SKSizeI size, float factor) =>
        new(Math.Max(1, Maths.RoundToInt(size.Width * factor)), Math.Max(1, Maths.RoundToInt(size.Height * factor)));

    private SKRectI PixelsOf(SKRectI tiles) =>
        Within(new(tiles.Left * TileSide, tiles.Top * TileSide, tiles.Right * TileSide, tiles.Bottom * TileSide));

    private SKRectI Within(SKRectI pixels) => SKRectI.Intersect(pixels, SKRectI.Create(Size));

    /// <summary>
    /// Swaps top and bottom: at a height of 1000, pixel rows 0 to 382 become v from 0.618 to 1.
    /// </summary>
    private Rect UvOfPixels(SKRectI pixels) =>
        Rect.FromCorners(
            new((float)pixels.Left / Size.Width, 1 - (float)pixels.Bottom / Size.Height),
            new((float)pixels.Right / Size.Width, 1 - (float)pixels.Top / Size.Height)
        );

    private Picture MakeTile(int column, int row)
    {
        var pixels = PixelsOf(SKRectI.Create(column, row, 1, 1));
        return new(() => PaintTile(pixels), PlaceTile);
    }

    private Painting PaintWhole(SKSizeI size) =>
        new(_texture.Paint(size, SKRectI.Create(size)), default, default, false);

    private Patch PlacePacked(Painting whole)
    {
        var (page, place) = PageCache.Pack(whole.Image!);
        // Filtering spreads a soft edge half a pixel into the gutter.
        var margin = _texture.HasHardEdges ? Vec2.Zero : new Vec2(0.5f / Size.Width, 0.5f / Size.Height);
        return new(page, place, Rect.FromCorners(-margin, Vec2.One + margin));
    }

    /// <summary>A tile holds a rim of its neighbours' pixels, so that filtering leaves no seam, and is trimmed to its ink.</summary>
    private Painting PaintTile(SKRectI own)
    {
        var painted = Within(SKRectI.Inflate(own, 1, 1));
        using var image = _texture.Paint(Size, painted);
        if (FindInk(image) is not { } ink)
        {
            return default;
        }
        // Keeps one pixel more around the ink than the covered area below, so that filtering at
        // its edge still finds a neighbour, unless the painted image ends there.
        var kept = SKRectI.Intersect(SKRectI.Inflate(ink, 2, 2), image.Info.Rect);
        using var pixels = image.PeekPixels();
        using var inked = pixels.ExtractSubset(kept);
        var trimmed = SKImage.FromPixelCopy(inked);
        // FindInk counts from the corner of the painted area; from here on both rectangles count
        // from the corner of the whole texture.
        ink.Offset(painted.Location);
        kept.Offset(painted.Location);
        var covers = UvOfPixels(SKRectI.Intersect(own, SKRectI.Inflate(ink, 1, 1)));
        return new(trimmed, kept.Location, covers, IsOpaque(trimmed));
    }

    /// <summary>
    /// The second argument is where the whole texture would lie in the trimmed image's pixels,
    /// hence the negative corner: an image kept from x = 389 puts the texture's left edge at -389.
    /// </summary>
    private Patch PlaceTile(Painting tile) =>
        tile.Image is null
            ? default
            : new(
                PageCache.Keep(tile.Image, tile.IsOpaque),
                SKRect.Create(new(-tile.Corner.X, -tile.Corner.Y), Size),
                tile.Covers
            );

    private static bool IsOpaque(SKImage image)
    {
        using var pixmap = image.PeekPixels();
        return pixmap.ComputeIsOpaque();
    }

    /// <summary>
    /// Returns the bounds of all pixels that are not zero, with right and bottom exclusive, or null
    /// if there are none. Pixels must be four bytes each.
    /// </summary>
    private static SKRectI? FindInk(SKImage image)
    {
        using var pixmap = image.PeekPixels();
        var pixels = MemoryMarshal.Cast<byte, uint>(pixmap.GetPixelSpan());
        SKRectI? ink = null;
        for (var y = 0; y < image.Height; y++)
        {
            // Steps by RowBytes, as rows may be padded, but looks at no more than the image's
            // width.
            var row = pixels.Slice(y * pixmap.RowBytes / sizeof(uint), image.Width);
            if (row.IndexOfAnyExcept(0u) is >= 0 and var first)
            {
                var run = new SKRectI(first, y, row.LastIndexOfAnyExcept(0u) + 1, y + 1);
                ink = SKRectI.Union(ink ?? run, run);
            }
        }
        return ink;
    }
}
