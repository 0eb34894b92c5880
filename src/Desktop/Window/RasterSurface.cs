using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marrowvale.Desktop.Window;

/// <summary>Skia drawing into memory on every core, copied to the window: for machines without a graphics driver.</summary>
internal sealed unsafe class RasterSurface(SDL_Window* window) : IWindowSurface
{
    // Some are quickly done, and their core takes another.
    private static readonly int Strips = 2 * Environment.ProcessorCount;

    private readonly StripThreads _threads = new();
    private readonly SKPictureRecorder _recorder = new();
    private SKBitmap _pixels = new();

    public GRContext? GpuContext => null;

    public SKCanvas CanvasOf(int width, int height)
    {
        if (_pixels.Width != width || _pixels.Height != height)
        {
            _pixels.Dispose();
            _pixels = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        }
        return _recorder.BeginRecording(_pixels.Info.Rect);
    }

    public void Present()
    {
        using (var picture = _recorder.EndRecording())
        {
            _threads.Run(Strips, strip => Draw(picture, strip));
        }
        var shown = SDL_GetWindowSurface(window);
        if (shown == null)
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
        _threads.Dispose();
        _recorder.Dispose();
        _pixels.Dispose();
    }

    private void Draw(SKPicture picture, int strip)
    {
        var (top, bottom) = (_pixels.Height * strip / Strips, _pixels.Height * (strip + 1) / Strips);
        if (bottom > top)
        {
            var info = _pixels.Info.WithSize(_pixels.Width, bottom - top);
            using var surface = SKSurface.Create(info, _pixels.GetAddress(0, top), _pixels.RowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.DrawPicture(picture);
        }
    }
}
