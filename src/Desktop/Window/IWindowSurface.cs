using SkiaSharp;

namespace Marrowvale.Desktop.Window;

/// <summary>A way to get Skia's picture into the window.</summary>
internal interface IWindowSurface : IDisposable
{
    GRContext? GpuContext { get; }

    SKCanvas CanvasOf(int width, int height);

    void Present();
}
