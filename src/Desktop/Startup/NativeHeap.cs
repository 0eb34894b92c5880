using System.Runtime.InteropServices;

namespace Marrowvale.Desktop.Startup;

/// <summary>Makes the C library of Linux give the memory of dropped pictures back to the system.</summary>
internal static partial class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    private static bool IsKnown => OperatingSystem.IsLinux() && !RuntimeInformation.RuntimeIdentifier.Contains("musl");

    public static void Tune()
    {
        if (!IsKnown)
        {
            return;
        }
        // Left alone, it raises this limit past the size of an atlas, and then keeps the holes that atlases leave.
        // Smaller pictures come and go all the time, and using their memory again is far faster than asking for more.
        SetOption(MapThreshold, 1 << 20);
        SetOption(TrimThreshold, 4 << 20);
        SetOption(MostArenas, 2);
    }

    /// <summary>Closes the gaps in the collector's heap, and gives back those in the other.</summary>
    public static void ReturnSpare()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        // Drawings that were dropped hold on to their native half until then.
        GC.WaitForPendingFinalizers();
        if (IsKnown)
        {
            Trim(0);
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
