namespace Marrowvale.Learning.Shell;

/// <summary>One picture in the download queue.</summary>
public sealed class DownloadManager(
    string path,
    string key,
    int version,
    string url,
    BrindleImageCache imageCache,
    Action<Texture> texture2D
)
{
    public readonly string path = path;

    /// <summary>The file's name, which is also the stored setting that holds its version.</summary>
    public readonly string key = key;
    public readonly int version = version;
    public readonly BrindleImageCache imageCache = imageCache;
    public readonly Action<Texture> texture2D = texture2D;

    /// <summary>The address, or the file's path once the copy on disk is known to be current.</summary>
    public string url = url;

    public Action? Failed { get; init; }
}
