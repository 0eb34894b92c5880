using System.Diagnostics;

namespace Marrowvale.Workbench.Bench;

/// <summary>Times actions once the runtime has optimised them. Medians keep a busy machine's stalls out of the figures.</summary>
internal static class Timing
{
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(1.5);

    public static double Milliseconds(Action action, int runs = 300) => Compared([action], runs)[0];

    /// <summary>The median time of each action. They take turns, so that a change of load hits them alike.</summary>
    public static double[] Compared(Action[] actions, int runs)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < WarmUp; )
        {
            Array.ForEach(actions, action => action());
        }
        var times = Array.ConvertAll(actions, _ => new double[runs]);
        for (var run = 0; run < runs; run++)
        {
            for (var i = 0; i < actions.Length; i++)
            {
                var start = Stopwatch.GetTimestamp();
                actions[i]();
                times[i][run] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }
        return Array.ConvertAll(times, each => each.Order().ElementAt(runs / 2));
    }

    /// <summary>The time that this share of the frames stays below.</summary>
    public static double Share(List<double> sorted, double share) => sorted[(int)(sorted.Count * share)];

    /// <summary>What one run allocates on this thread, on average.</summary>
    public static double Bytes(Action action, int runs = 100)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var run = 0; run < runs; run++)
        {
            action();
        }
        return (double)(GC.GetAllocatedBytesForCurrentThread() - before) / runs;
    }
}
