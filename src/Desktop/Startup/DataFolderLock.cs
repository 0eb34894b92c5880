namespace Marrowvale.Desktop.Startup;

/// <summary>Keeps a second copy of the game from writing over this one's saves. The system frees it if the game dies.</summary>
internal sealed class DataFolderLock : IDisposable
{
    private const string FileName = "game.lock";

    private readonly FileStream _file;

    /// <summary>Opens the data folder, making it if need be.</summary>
    /// <exception cref="StartFailure">The folder cannot be written, or another copy holds it.</exception>
    public DataFolderLock(string folder)
    {
        try
        {
            DataFolder.Open(folder);
            File.Create(DataFolder.PathOf(Path.GetRandomFileName()), 0, FileOptions.DeleteOnClose).Dispose();
            _file = Acquire();
            BackgroundFiles.Settle();
            BackgroundFiles.Finish();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new StartFailure($"Cannot write to the data folder {folder}: {failure.Message}");
        }
    }

    public void Dispose() => _file.Dispose();

    private static FileStream Acquire()
    {
        try
        {
            return new FileStream(DataFolder.PathOf(FileName), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException)
        {
            throw new StartFailure($"Another copy of the game is running on the data folder {DataFolder.Root}.");
        }
    }
}
