namespace Marrowvale.Engine.Storage;

/// <summary>The folder that holds everything the game keeps between runs.</summary>
public static class DataFolder
{
    private static string? _root;

    /// <summary>The full path, without a separator at its end.</summary>
    public static string Root => _root ?? throw new InvalidOperationException("The host has opened no data folder.");

    /// <summary>Called once by the host, before anything is read or stored.</summary>
    public static void Open(string path) =>
        _root = Path.TrimEndingDirectorySeparator(Directory.CreateDirectory(path).FullName);

    public static string PathOf(string name) => Path.Combine(Root, name);

    /// <summary>Whether a name from outside can be joined to a folder without leading anywhere else, on any system.</summary>
    public static bool IsPlainName(string? name) =>
        !string.IsNullOrWhiteSpace(name)
        && !name.Contains("..")
        && name != "."
        && !name.Any(letter => char.IsControl(letter) || "/\\:*?\"<>|".Contains(letter));
}
