using System.Runtime.InteropServices;

namespace Marrowvale.Desktop.Startup;

/// <summary>Makes the C library of Linux give the memory of dropped pictures back to the system.</summary>
internal static partial class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    public static void Tune()
    {
        if (!OperatingSystem.IsLinux() || RuntimeInformation.RuntimeIdentifier.Contains("musl"))
        {
            return;
        }
        // Left alone, it raises this limit past the size of an atlas, and then keeps the holes that atlases leave.
        // Smaller pictures come and go all the time, and using their memory again is far faster than asking for more.
        SetOption(MapThreshold, 1 << 20);
        SetOption(TrimThreshold, 4 << 20);
        SetOption(MostArenas, 2);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
