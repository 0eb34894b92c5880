using System.Runtime.InteropServices;

namespace Marrowvale.Desktop.Startup;

/// <summary>Makes the C library of Linux give the memory of dropped pictures back to the system.</summary>
internal static partial class NativeHeap
{
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    public static void Tune()
    {
        if (!OperatingSystem.IsLinux() || RuntimeInformation.RuntimeIdentifier.Contains("musl"))
        {
            return;
        }
        // Left alone, it raises this limit past the size of an atlas, and then keeps the holes that atlases leave.
        SetOption(MapThreshold, 128 << 10);
        SetOption(MostArenas, 2);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
