using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Marrowvale.Harness;

/// <summary>
/// A fresh world without a window: default statics, an empty data folder, a seed and a stepped clock. An exception
/// that the engine catches and logs is thrown at the end of the frame, or on disposal.
/// </summary>
public partial class TestWorld : IDisposable
{
    public const float FrameSeconds = 1 / 60f;

    private readonly int _seed;
    private readonly SteppedCalendar _calendar = new();
    private readonly ConcurrentQueue<LogEntry> _log = new();
    private readonly ConcurrentQueue<LogEntry> _failures = new();
    private List<Exception>? _expected;

    public TestWorld(int seed = 1)
    {
        _seed = seed;
        DataFolder = Directory.CreateTempSubdirectory("marrowvale-").FullName;
        Begin();
    }

    /// <summary>Raised after each frame, with the real time that it took.</summary>
    public event Action<TimeSpan>? Stepped;

    public string DataFolder { get; }

    public IReadOnlyCollection<LogEntry> Logged => _log;

    /// <summary>The date and time of day. It runs on with the frames from wherever it is set.</summary>
    public DateTime Now
    {
        get => _calendar.Now;
        set => _calendar.Now = value;
    }

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            StepBy(FrameSeconds);
        }
    }

    /// <summary>One frame of a chosen length.</summary>
    public void StepBy(float seconds)
    {
        _calendar.Now += TimeSpan.FromSeconds(seconds);
        Web.BeforeFrame();
        var start = Stopwatch.GetTimestamp();
        GameLoop.Step(seconds);
        Stepped?.Invoke(Stopwatch.GetElapsedTime(start));
        ThrowFailures();
    }

    public void Run(float seconds) => Step(Maths.RoundToInt(seconds / FrameSeconds));

    /// <summary>Steps until the condition holds, and fails if it does not within some seconds of play.</summary>
    public void RunUntil(
        Func<bool> condition,
        float withinSeconds = 30,
        [CallerArgumentExpression(nameof(condition))] string what = ""
    )
    {
        for (var left = withinSeconds; !condition(); left -= FrameSeconds)
        {
            if (left <= 0)
            {
                throw new TimeoutException(
                    $"After {withinSeconds} s this is still not so: {what}\n{string.Join('\n', _log.TakeLast(12))}"
                );
            }
            Step();
        }
    }

    /// <summary>Hands over the exceptions that <paramref name="action"/> makes the engine log, instead of failing.</summary>
    public List<Exception> ExpectExceptions(Action action)
    {
        ThrowFailures();
        _expected = [];
        try
        {
            action();
            ThrowFailures();
            return _expected;
        }
        finally
        {
            _expected = null;
        }
    }

    /// <summary>Ends the program, by quitting or as if killed, and begins an empty world on the same data folder.</summary>
    public void Restart(bool killed = false)
    {
        if (!killed)
        {
            GameLoop.Quit();
        }
        ThrowFailures();
        Begin();
    }

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        try
        {
            GameLoop.Quit();
            ThrowFailures();
        }
        finally
        {
            EngineLog.Written -= Record;
            Directory.Delete(DataFolder, recursive: true);
        }
    }

    private void Begin()
    {
        BackgroundFiles.Finish();
        StaticState.Restore();
        MainThread.Abandon();
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        EngineLog.Written += Record;
        Clock.Calendar = _calendar;
        Rng.Seed(_seed);
        ConnectOutside();
    }

    private void Record(LogEntry entry)
    {
        _log.Enqueue(entry);
        if (entry.Exception is not null)
        {
            _failures.Enqueue(entry);
        }
    }

    private void ThrowFailures()
    {
        while (_failures.TryDequeue(out var failure))
        {
            if (_expected is null)
            {
                _failures.Clear();
                throw new InvalidOperationException(
                    $"The engine caught an exception in {failure.Context ?? "a call"}.",
                    failure.Exception
                );
            }
            _expected.Add(failure.Exception!);
        }
    }

    private sealed class SteppedCalendar : TimeProvider
    {
        public DateTime Now { get; set; } = new(2027, 5, 12, 10, 0, 0);

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => new(Now.Ticks, TimeSpan.Zero);
    }
}
