namespace Marrowvale.Learning.Shell;

/// <summary>Where the learning layer keeps its files.</summary>
public static class BrindleDatabase
{
    private static string? _path;

    public static string GetPath() => _path ??= DataFolder.Root;
}
