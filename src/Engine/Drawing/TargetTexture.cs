using SkiaSharp;

namespace Marrowvale.Engine.Drawing;

/// <summary>A texture that a camera draws into. It keeps its picture until it is cleared or released.</summary>
public sealed class TargetTexture(int width, int height) : PixelTexture(width, height)
{
    private SKSurface? _surface;

    /// <summary>Whether this device can draw into a texture of its size.</summary>
    public bool IsSupported => Gpu.Context is not { } gpu || Math.Max(Width, Height) <= gpu.MaxRenderTargetSize;

    public void Clear(Rgba colour)
    {
        BeginDrawing().Clear(colour.ToSkia());
        EndDrawing();
    }

    public override void Release()
    {
        base.Release();
        _surface?.Dispose();
        _surface = null;
    }

    internal SKCanvas BeginDrawing()
    {
        if (_surface is null)
        {
            _surface = Gpu.Tie(Gpu.CreateSurface(Width, Height), this);
            if (Image is { } loaded)
            {
                _surface.Canvas.DrawImage(loaded, 0, 0, SKSamplingOptions.Default);
            }
        }
        // While a snapshot is alive, drawing would first copy the whole surface.
        Show(null);
        return _surface.Canvas;
    }

    internal void EndDrawing() => Show(_surface?.Snapshot());
}
