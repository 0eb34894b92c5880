/*
 * Gives the drawing benchmarks a game window whose frames can be timed whole. The constructor sets
 * up native memory before it opens the window, and turns a failed start into the workbench's own
 * exception.
 */
using Marrowvale.Desktop.Startup;
using Marrowvale.Desktop.Window;
using SkiaSharp;

namespace Marrowvale.Workbench.Bench;

/// <summary>The game's own window on OpenGL, which waits for the graphics card but not for the display.</summary>
internal sealed class BenchWindow : IDisposable
{
    /// <summary>
    /// The window itself is given only the height; SpritesBenchmark uses this width to centre its
    /// sprites.
    /// </summary>
    public const int Width = 1280;
    public const int Height = 720;

    private readonly GameWindow _window;

    public BenchWindow(bool? usesOpenGl = null)
    {
        NativeHeap.Tune();
        SpareMemory.Return = NativeHeap.ReturnSpare;
        try
        {
            _window = new GameWindow("Workbench", Height, waitForDisplay: false, usesOpenGl);
        }
        catch (StartFailure failure)
        {
            throw new WorkbenchException(failure.Message);
        }
    }

    public GRContext? Gpu => _window.GpuContext;

    public void Show(Action<SKCanvas, int, int> draw)
    {
        _window.Draw(draw);
        // Waits until the card has finished, or the drawing would run on after the clock stops.
        Gpu?.Flush(submit: true, synchronous: true);
    }

    public void Dispose() => _window.Dispose();
}
