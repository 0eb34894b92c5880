using System.Text;

namespace Marrowvale.Desktop.Startup;

/// <summary>The log in the data folder. A full file becomes the one older file that is kept, so the two never grow.</summary>
internal sealed class LogFile(string path, int mostBytes = 1 << 20) : IDisposable
{
    public const string Name = "game.log";

    private readonly Lock _gate = new();
    private FileStream? _file;

    public void Write(string message)
    {
        var line = Encoding.UTF8.GetBytes(
            FormattableString.Invariant($"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {message}\n")
        );
        lock (_gate)
        {
            try
            {
                Append(line.AsSpan(0, Math.Min(line.Length, mostBytes)));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                // A full disk must not stop the game, and there is nowhere left to say so.
            }
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _file?.Dispose();
            _file = null;
        }
    }

    private void Append(ReadOnlySpan<byte> line)
    {
        _file ??= Open();
        if (_file.Length + line.Length > mostBytes)
        {
            Dispose();
            File.Move(path, path + ".old", overwrite: true);
            _file = Open();
        }
        _file.Write(line);
    }

    // Unbuffered, so that the last line before a crash is on disk.
    private FileStream Open() => new(path, FileMode.Append, FileAccess.Write, FileShare.Read, bufferSize: 0);
}
