using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Marrowvale.Desktop.Window;

/// <summary>
/// While a window closes, SDL may ask X11 about the frame around it just after the window manager has taken that away.
/// Left alone, X11's library would end the program for it, as if the game had failed.
/// </summary>
internal static unsafe class ClosingErrors
{
    public static void Ignore()
    {
        if (
            OperatingSystem.IsLinux()
            && SDL_GetCurrentVideoDriver() == "x11"
            && NativeLibrary.TryLoad("libX11.so.6", out var library)
            && NativeLibrary.TryGetExport(library, "XSetErrorHandler", out var setHandler)
        )
        {
            ((delegate* unmanaged<delegate* unmanaged<nint, nint, int>, nint>)setHandler)(&GoOn);
        }
    }

    [UnmanagedCallersOnly]
    private static int GoOn(nint display, nint error) => 0;
}
