using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marrowvale.Desktop.Window;

/// <summary>Skia drawing into memory, copied to the window: slow, but it needs no graphics driver.</summary>
internal sealed unsafe class RasterSurface(SDL_Window* window) : IWindowSurface
{
    private SKBitmap? _pixels;
    private SKSurface? _surface;

    public GRContext? GpuContext => null;

    public SKCanvas CanvasOf(int width, int height)
    {
        if (_surface == null || _pixels?.Width != width || _pixels.Height != height)
        {
            Dispose();
            _pixels = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
            _surface = SKSurface.Create(_pixels.Info, _pixels.GetPixels(), _pixels.RowBytes);
        }
        return _surface.Canvas;
    }

    public void Present()
    {
        var shown = SDL_GetWindowSurface(window);
        if (shown == null || _pixels == null)
        {
            return;
        }
        SDL_ConvertPixels(
            Math.Min(_pixels.Width, shown->w),
            Math.Min(_pixels.Height, shown->h),
            SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888,
            _pixels.GetPixels(),
            _pixels.RowBytes,
            shown->format,
            shown->pixels,
            shown->pitch
        );
        SDL_UpdateWindowSurface(window);
    }

    public void Dispose()
    {
        _surface?.Dispose();
        _pixels?.Dispose();
    }
}
