using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>
/// The threads that paint ahead. They give way to all others: OpenGL in software draws on every core, and a frame is as
/// late as the core that comes last.
/// </summary>
[ProcessWide]
internal static partial class Painters
{
    private const int LeastUrgent = 19;

    private static readonly BlockingCollection<Lazy<Painting>> Waiting = [];

    static Painters()
    {
        for (var i = 0; i < Environment.ProcessorCount; i++)
        {
            new Thread(Work)
            {
                IsBackground = true,
                Name = "Painter",
                Priority = ThreadPriority.Lowest,
            }.Start();
        }
    }

    public static void Paint(Lazy<Painting> painting) => Waiting.Add(painting);

    private static void Work()
    {
        if (OperatingSystem.IsLinux())
        {
            // The runtime ignores a thread's priority there.
            SetPriority(0, 0, LeastUrgent);
        }
        foreach (var painting in Waiting.GetConsumingEnumerable())
        {
            try
            {
                _ = painting.Value;
            }
            catch (Exception)
            {
                // Whoever draws it meets the same failure, and logs it.
            }
        }
    }

    /// <summary>For the calling thread, if both of the first are 0.</summary>
    [LibraryImport("libc", EntryPoint = "setpriority")]
    private static partial int SetPriority(int kind, int id, int niceness);
}
