using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Pixels that one batch can draw from: an atlas, a tile, or a picture by itself.</summary>
internal class Page(SKImage? image, bool mipmaps = false)
{
    private SKShader? _clamped;
    private SKShader? _repeating;

    public SKImage? Image { get; private set; } = image;
    public SKSizeI Size { get; protected init; } = image is null ? default : new(image.Width, image.Height);
    public bool IsReleased { get; private set; }

    /// <summary>The last frame that drew from it.</summary>
    public int LastUse { get; set; }

    public long Bytes => 4L * Size.Width * Size.Height;

    public SKShader Shader(bool repeats) =>
        repeats ? _repeating ??= MakeShader(SKShaderTileMode.Repeat) : _clamped ??= MakeShader(SKShaderTileMode.Clamp);

    public virtual void Release()
    {
        DropImage();
        IsReleased = true;
    }

    protected virtual SKImage TakeImage() => throw new ObjectDisposedException(nameof(Page));

    protected void DropImage()
    {
        _clamped?.Dispose();
        _repeating?.Dispose();
        Image?.Dispose();
        (_clamped, _repeating, Image) = (null, null, null);
    }

    private SKShader MakeShader(SKShaderTileMode mode)
    {
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, mipmaps ? SKMipmapMode.Linear : SKMipmapMode.None);
        return (Image ??= TakeImage()).ToShader(mode, mode, sampling);
    }
}
