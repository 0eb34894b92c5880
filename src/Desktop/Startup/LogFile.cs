using System.Text;

namespace Marrowvale.Desktop.Startup;

/// <summary>The log in the data folder. A full file becomes the one older file that is kept, so the two never grow.</summary>
/// <remarks>It names the family, so it is its owner's alone.</remarks>
internal sealed class LogFile(string path, int mostBytes = 1 << 20, TimeProvider? clock = null) : IDisposable
{
    public const string Name = "game.log";

    private readonly Lock _gate = new();
    private readonly RepeatedEntries _repeats = new(clock ?? TimeProvider.System);
    private FileStream? _file;

    /// <returns>False when the entry was only counted, as one that has just been written.</returns>
    public bool Write(string message)
    {
        lock (_gate)
        {
            _repeats.TakeCounts().ForEach(Append);
            var isNew = _repeats.IsNew(message);
            if (isNew)
            {
                Append(message);
            }
            return isNew;
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _repeats.TakeCounts(all: true).ForEach(Append);
            Close();
        }
    }

    private void Append(string message)
    {
        var line = Encoding.UTF8.GetBytes(
            FormattableString.Invariant($"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {message}\n")
        );
        try
        {
            Append(line.AsSpan(0, Math.Min(line.Length, mostBytes)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // A full disk must not stop the game, and there is nowhere left to say so.
        }
    }

    private void Append(ReadOnlySpan<byte> line)
    {
        _file ??= Open();
        if (_file.Length + line.Length > mostBytes)
        {
            Close();
            File.Move(path, path + ".old", overwrite: true);
            _file = Open();
        }
        _file.Write(line);
    }

    private void Close()
    {
        _file?.Dispose();
        _file = null;
    }

    private FileStream Open()
    {
        // Unbuffered, so that the last line before a crash is on disk.
        var file = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.Read, bufferSize: 0);
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(file.SafeFileHandle, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
        return file;
    }
}
