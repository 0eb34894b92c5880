namespace Marrowvale.Game.Foundation;

/// <summary>A stopwatch that, unlike the game's clock, also runs within a frame. Play must never depend on it.</summary>
public sealed class CodeWatch
{
    private TimeSpan _banked;
    private long? _startedAt;

    /// <summary>Replaceable in tests.</summary>
    internal static TimeProvider Source { get; set; } = TimeProvider.System;

    public TimeSpan Elapsed => _banked + (_startedAt is { } start ? Source.GetElapsedTime(start) : TimeSpan.Zero);

    public long Milliseconds => (long)Elapsed.TotalMilliseconds;

    public void Start() => _startedAt ??= Source.GetTimestamp();

    public void Stop()
    {
        _banked = Elapsed;
        _startedAt = null;
    }
}
