namespace Marrowvale.Engine.Storage;

/// <summary>The folder that holds everything the game keeps between runs.</summary>
public static class DataFolder
{
    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    private const int SmallRoom = 1 << 20;

    private static string? _root;

    /// <summary>The full path, without a separator at its end.</summary>
    public static string Root => _root ?? throw new InvalidOperationException("The host has opened no data folder.");

    /// <summary>Whether the disk has hardly any room left, which may be why something could not be kept.</summary>
    public static bool IsFull
    {
        get
        {
            try
            {
                return new DriveInfo(Root).AvailableFreeSpace < SmallRoom;
            }
            // The last is for a network share on Windows, which is no drive.
            catch (Exception unknown) when (unknown is IOException or UnauthorizedAccessException or ArgumentException)
            {
                return false;
            }
        }
    }

    /// <summary>Called once by the host, before anything is read or stored. A new folder is its owner's alone.</summary>
    public static void Open(string path)
    {
        var folder = OperatingSystem.IsWindows()
            ? Directory.CreateDirectory(path)
            : Directory.CreateDirectory(path, OwnerOnly);
        _root = Path.TrimEndingDirectorySeparator(folder.FullName);
    }

    /// <summary>Takes an older folder away from others too. Not for one that the player named, which may be shared.</summary>
    public static void KeepToOwner()
    {
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(Root, OwnerOnly);
        }
    }

    public static string PathOf(string name) => Path.Combine(Root, name);

    /// <summary>Whether a name from outside can be joined to a folder without leading anywhere else, on any system.</summary>
    public static bool IsPlainName(string? name) =>
        !string.IsNullOrWhiteSpace(name)
        && !name.Contains("..")
        && name != "."
        && !name.Any(letter => char.IsControl(letter) || "/\\:*?\"<>|".Contains(letter));
}
