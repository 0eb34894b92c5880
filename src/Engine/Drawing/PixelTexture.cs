using Marrowvale.Engine.Drawing.Batching;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing;

/// <summary>A texture of fixed pixels: a decoded PNG or JPEG, or the latest frame of a video or web page.</summary>
public class PixelTexture : Texture
{
    // A small file can claim a size that would exhaust the memory.
    private const long MostDecodedPixels = 8192 * 8192;

    private Page? _page;

    /// <summary>A transparent texture.</summary>
    public PixelTexture(int width, int height)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
    }

    internal SKImage? Image => _page?.Image;

    /// <summary>The picture in a PNG or JPEG file, or null if the bytes are not one.</summary>
    public static PixelTexture? Decode(ReadOnlySpan<byte> file)
    {
        var texture = new PixelTexture(1, 1);
        return texture.Load(file) ? texture : null;
    }

    /// <summary>Takes the picture and size of a PNG or JPEG file. Bad bytes change nothing and give false.</summary>
    public bool Load(ReadOnlySpan<byte> file)
    {
        using var encoded = file.IsEmpty ? null : SKImage.FromEncodedData(file);
        if (encoded is null || (long)encoded.Width * encoded.Height > MostDecodedPixels)
        {
            return false;
        }
        if (encoded.ToRasterImage(ensurePixelData: true) is not { } decoded)
        {
            return false;
        }
        Release();
        Show(decoded, mipmaps: true);
        return true;
    }

    /// <summary>Takes a new frame: four bytes a pixel (red, green, blue, alpha), the top row first.</summary>
    public void Update(ReadOnlySpan<byte> rgba, int width, int height)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        ArgumentOutOfRangeException.ThrowIfLessThan(rgba.Length, info.BytesSize, nameof(rgba));
        Release();
        Show(SKImage.FromPixelCopy(info, rgba));
    }

    /// <summary>Gives up the pixels, which leaves the texture transparent.</summary>
    public virtual void Release() => Show(null);

    public override Rgba ColourAt(Vec2 uv) =>
        PixelAt((int)(uv.X * Width), Height - 1 - Math.Min((int)(uv.Y * Height), Height - 1));

    /// <summary>The pixel in a column and row, counted from the top left.</summary>
    public unsafe Rgba PixelAt(int x, int y)
    {
        var pixel = stackalloc byte[4];
        var info = new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var column = Maths.Clamp(x, 0, Width - 1);
        var row = Maths.Clamp(y, 0, Height - 1);
        return Image?.ReadPixels(info, (nint)pixel, 4, column, row) == true
            ? Rgba.FromBytes(pixel[0], pixel[1], pixel[2], pixel[3])
            : Rgba.Clear;
    }

    public byte[] ToPng()
    {
        using var copy = SKSurface.Create(new SKImageInfo(Width, Height));
        using var pixels = copy.PeekPixels();
        pixels.Erase(SKColors.Transparent);
        Image?.ReadPixels(pixels);
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 3))!;
        return png.ToArray();
    }

    internal override Patch Whole(float scale, bool alone) => _page is null ? default : Patch.Filling(_page);

    /// <summary>Takes over an image, and lets go of the one before.</summary>
    internal void Show(SKImage? image, bool mipmaps = false)
    {
        _page?.Release();
        _page = null;
        if (image is not null)
        {
            _page = new Page(Gpu.Tie(image, this), mipmaps);
            Width = image.Width;
            Height = image.Height;
        }
    }
}
