using System.Text.RegularExpressions;

namespace Marrowvale.Learning.Shell;

/// <summary>Downloads lie beside the saves, so their names and paths are checked before the disk is touched.</summary>
public static partial class DownloadedFiles
{
    /// <summary>An address's last segment if that is a plain picture name, else a name made from its hash.</summary>
    public static string PictureName(string address)
    {
        var segment = address[(address.LastIndexOf('/') + 1)..];
        return PlainPictureName().IsMatch(segment) && DataFolder.IsPlainName(segment)
            ? segment
            : $"picture-{BrindleSetupController.GetStringSha256Hash(address)}.png";
    }

    /// <summary>Null for a file that is missing, unreadable or outside the data folder.</summary>
    public static byte[]? Read(string path)
    {
        byte[]? bytes = null;
        Attempt(path, () => bytes = File.Exists(path) ? File.ReadAllBytes(path) : null);
        return bytes;
    }

    public static bool TryWrite(string path, byte[] bytes) =>
        Attempt(
            path,
            () =>
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                AtomicFile.Write(path, bytes);
            }
        );

    /// <summary>A routine that calls <paramref name="done"/> a frame after the write, unless that failed.</summary>
    public static IEnumerator Write(string path, byte[] bytes, Action? done)
    {
        if (TryWrite(path, bytes))
        {
            yield return Wait.Frame;
            done?.Invoke();
        }
    }

    public static void Delete(string path) => Attempt(path, () => File.Delete(path));

    private static bool Attempt(string path, Action step)
    {
        try
        {
            var folder =
                Path.TrimEndingDirectorySeparator(Path.GetFullPath(DataFolder.Root)) + Path.DirectorySeparatorChar;
            if (!Path.GetFullPath(path).StartsWith(folder, StringComparison.Ordinal))
            {
                return false;
            }

            step();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            EngineLog.Info("Exception= " + failure.Message);
            return false;
        }
    }

    [GeneratedRegex(
        @"\A[\w][\w .%+@-]{0,120}\.(png|jpe?g|webp|gif)\z",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant
    )]
    private static partial Regex PlainPictureName();
}
