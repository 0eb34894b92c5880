using System.Runtime.InteropServices;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Pixels that one batch can draw from: an atlas, a tile, or a picture by itself.</summary>
internal class Page(SKImage? image, bool mipmaps = false)
{
    private readonly SKShader?[] _shaders = new SKShader[Enum.GetValues<Sampling>().Length];

    public SKImage? Image { get; private set; } = image;
    public SKSizeI Size { get; protected init; } = image is null ? default : new(image.Width, image.Height);
    public bool IsReleased { get; private set; }

    /// <summary>Known to hide all that is behind it, which saves blending.</summary>
    public bool IsOpaque { get; init; }

    /// <summary>Baked for the UI.</summary>
    public bool IsForScreens { get; init; }

    /// <summary>It holds one texture, and all of it.</summary>
    public bool IsWhole { get; init; }

    /// <summary>The last frame that drew from it.</summary>
    public int LastUse { get; set; }

    public long Bytes => 4L * Size.Width * Size.Height;

    public SKShader Shader(Sampling sampling) => _shaders[(int)sampling] ??= Gpu.Tie(MakeShader(sampling), this);

    /// <summary>Draws a part of it as a canvas's matrix has it.</summary>
    public void DrawOn(SKCanvas canvas, SKRect part, Sampling sampling, SKPaint paint) =>
        canvas.DrawImage(Image ??= TakeImage(), part, part, OptionsFor(sampling), paint);

    /// <summary>The same in other colours. Its pixels must be in plain memory.</summary>
    public Page Recoloured(ColourEffect effect)
    {
        using var pixels = new SKBitmap(Size.Width, Size.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        Image!.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
        effect.Apply(MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan()));
        pixels.SetImmutable();
        return new(SKImage.FromBitmap(pixels), mipmaps);
    }

    public virtual void Release()
    {
        DropImage();
        IsReleased = true;
    }

    protected virtual SKImage TakeImage() => throw new ObjectDisposedException(nameof(Page));

    private void DropImage()
    {
        Array.ForEach(_shaders, shader => shader?.Dispose());
        Array.Clear(_shaders);
        Image?.Dispose();
        Image = null;
    }

    private SKShader MakeShader(Sampling sampling)
    {
        var edge = sampling == Sampling.Repeating ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
        return (Image ??= TakeImage()).ToShader(edge, edge, OptionsFor(sampling));
    }

    private SKSamplingOptions OptionsFor(Sampling sampling) =>
        new(
            sampling == Sampling.PixelForPixel ? SKFilterMode.Nearest : SKFilterMode.Linear,
            mipmaps ? SKMipmapMode.Linear : SKMipmapMode.None
        );
}

/// <summary>How a page's pixels are read.</summary>
internal enum Sampling
{
    Smooth,
    Repeating,
    PixelForPixel,
}
