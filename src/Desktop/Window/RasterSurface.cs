using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marrowvale.Desktop.Window;

/// <summary>Skia drawing into memory on every core, copied to the window: for machines without a graphics card.</summary>
internal sealed unsafe class RasterSurface(SDL_Window* window) : IWindowSurface
{
    // So many that a core which is done early can take another, and that none is long at work on large turned art.
    private const int Columns = 4;
    private const int Rows = 12;

    private readonly StripThreads _threads = new();
    private readonly SKPictureRecorder _recorder = new();
    private readonly SKSurface[] _tiles = new SKSurface[Columns * Rows];
    private SKBitmap _pixels = new();

    public GRContext? GpuContext => null;

    public SKCanvas CanvasOf(int width, int height)
    {
        if (_pixels.Width != width || _pixels.Height != height)
        {
            Release();
            _pixels = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
            for (var i = 0; i < _tiles.Length; i++)
            {
                _tiles[i] = MakeTile(i / Columns, i % Columns);
            }
        }
        return _recorder.BeginRecording(_pixels.Info.Rect, useRTree: true);
    }

    public void Present()
    {
        using (var picture = _recorder.EndRecording())
        {
            _threads.Run(_tiles.Length, tile => _tiles[tile].Canvas.DrawPicture(picture));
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
        Release();
    }

    private SKSurface MakeTile(int row, int column)
    {
        var left = _pixels.Width * column / Columns;
        var right = _pixels.Width * (column + 1) / Columns;
        var top = _pixels.Height * row / Rows;
        var bottom = _pixels.Height * (row + 1) / Rows;
        var info = _pixels.Info.WithSize(right - left, bottom - top);
        var tile = SKSurface.Create(info, _pixels.GetAddress(left, top), _pixels.RowBytes);
        tile.Canvas.Translate(-left, -top);
        return tile;
    }

    private void Release()
    {
        Array.ForEach(_tiles, tile => tile?.Dispose());
        _pixels.Dispose();
    }
}
