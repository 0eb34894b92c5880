using System.Globalization;
using System.Text;

namespace Marrowvale.Game.Foundation;

/// <summary>One measurement, and how far its line of the report is indented.</summary>
public class BenchmarkEntity
{
    public CodeWatch m_Watch = new();
    public int m_Add;
}

/// <summary>Named stopwatches for a developer who wants to know where the time goes.</summary>
public static class Benchmark
{
    private const string Indent = "   ";

    private static readonly BenchmarkEntity m_AppStart = new();
    private static readonly Dictionary<string, BenchmarkEntity> m_Container = [];
    private static string m_Last = "";

    public static void StartChrono() => m_AppStart.m_Watch.Start();

    public static float GetChrono() => m_AppStart.m_Watch.Milliseconds / 1000f;

    public static void Start(string name, int indentation = 0)
    {
        m_Container[name] = new BenchmarkEntity { m_Add = indentation };
        m_Container[name].m_Watch.Start();
        m_Last = name;
    }

    public static void StartNext(string name, int indentation = 0)
    {
        Stop();
        Start(name, indentation);
    }

    public static void Stop() => Stop(m_Last);

    public static void Stop(string name)
    {
        m_Last = m_Last == name ? "" : m_Last;
        WatchOf(name)?.Stop();
    }

    public static long Get(string name) => WatchOf(name)?.Milliseconds ?? 0;

    public static long GetTicks(string name) => WatchOf(name)?.Elapsed.Ticks ?? 0;

    public static string GetResult(long minimumMilliseconds, bool indentByDots)
    {
        var report = new StringBuilder();
        foreach (var (name, entity) in m_Container)
        {
            var elapsed = entity.m_Watch.Milliseconds;
            if (elapsed >= minimumMilliseconds)
            {
                var depth = entity.m_Add + (indentByDots ? name.Split('.').Length : 0);
                report.Insert(report.Length, Indent, depth);
                report.Append(
                    CultureInfo.InvariantCulture,
                    $"   |{elapsed, 5}ms |{elapsed / 1000.0:0.000}s | {name}\n"
                );
            }
        }
        return report.ToString();
    }

    /// <summary>Does nothing: measurements are kept for the whole run.</summary>
    public static void Clear() { }

    /// <summary>Does nothing: memory is not measured.</summary>
    public static void Ram() { }

    /// <inheritdoc cref="Ram"/>
    public static void RamReset() { }

    private static CodeWatch? WatchOf(string name) => m_Container.GetValueOrDefault(name)?.m_Watch;
}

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

/// <summary>Lets a plain object run routines on a component, and stop its own without touching the component's.</summary>
[Transient]
public class Routiner(Component host)
{
    private readonly List<Routine> _started = [];

    public void StartRoutine(IEnumerator routine)
    {
        if (host.StartRoutine(routine) is { } started)
        {
            _started.Add(started);
        }
    }

    public void StopAllRoutines()
    {
        _started.ForEach(routine => host.StopRoutine(routine));
        _started.Clear();
    }
}
