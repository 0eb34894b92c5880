using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Marrowvale.Harness;

/// <summary>Waiting for things that a stepped clock cannot hurry: other threads and other programs.</summary>
public static class RealTime
{
    /// <summary>Long, since it only ever runs out in a failing test.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    public static void Until(
        Func<bool> condition,
        Func<string>? explain = null,
        [CallerArgumentExpression(nameof(condition))] string what = ""
    )
    {
        var watch = Stopwatch.StartNew();
        while (!condition())
        {
            if (watch.Elapsed > Patience)
            {
                throw new TimeoutException(explain?.Invoke() ?? $"This never became so: {what}");
            }
            Thread.Sleep(10);
        }
    }
}
