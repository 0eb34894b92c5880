using System.Diagnostics;
using static SDL.SDL3;

namespace Marrowvale.Desktop.Window;

/// <summary>Holds the loop to a frame rate, whatever the display's own rate is.</summary>
internal sealed class FramePacer
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private TimeSpan _due;
    private TimeSpan _lastFrame;

    /// <summary>Sleeps until the next frame is due, and gives the seconds since the last one.</summary>
    public float WaitForFrame(int rate)
    {
        _due += TimeSpan.FromSeconds(1.0 / rate);
        var early = _due - _watch.Elapsed;
        if (early > TimeSpan.Zero)
        {
            SDL_DelayNS((ulong)early.TotalNanoseconds);
        }
        else
        {
            // Lost time is not made up for: motion that steps once a frame would race.
            _due -= early;
        }
        var previous = _lastFrame;
        _lastFrame = _watch.Elapsed;
        return (float)(_lastFrame - previous).TotalSeconds;
    }
}
