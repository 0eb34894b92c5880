namespace Marrowvale.Desktop.Window;

/// <summary>Whether there is anything for OpenGL to draw with.</summary>
internal static class GraphicsCard
{
    private const string Devices = "/dev/dri";

    /// <summary>
    /// Without a card, OpenGL on Linux is done by the processor, through a compiler that takes 100 MB. Skia by itself is
    /// as fast. The variable is the one by which any program is made to use such an OpenGL.
    /// </summary>
    public static bool IsThere =>
        !OperatingSystem.IsLinux()
        || Environment.GetEnvironmentVariable("LIBGL_ALWAYS_SOFTWARE") is "1" or "true"
        || (Directory.Exists(Devices) && Directory.EnumerateFiles(Devices, "renderD*").Any())
        || HasOwnKindOfDevice;

    // Some drivers bring their own, as does the Linux within Windows.
    private static bool HasOwnKindOfDevice => File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");
}
