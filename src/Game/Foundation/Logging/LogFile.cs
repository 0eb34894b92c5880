namespace Marrowvale.Game.Foundation;

/// <summary>Writes trace files; a trace that cannot be written is not worth a message.</summary>
public static class LogFile
{
    public static void Log(string path, string line) => Write(path, () => File.AppendAllText(path, line + "\n"));

    public static void Clear(string path) => Write(path, () => File.WriteAllText(path, ""));

    private static void Write(string path, Action write) =>
        AdvancedBehaviour_Old.StaticSafeRun(() =>
        {
            new FileInfo(path).Directory?.Create();
            write();
        });
}
