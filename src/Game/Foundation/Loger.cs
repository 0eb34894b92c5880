namespace Marrowvale.Game.Foundation;

/// <summary>A developer's trace: appends lines to one file a key, for the keys listed in <see cref="Keys"/>.</summary>
public static class Loger
{
    public static readonly List<string> Keys = ["None"];

    /// <summary>Builds the text, which only enabled keys pay for.</summary>
    public delegate string LogerMethod();

    public static void Log(string key, LogerMethod? method)
    {
        if (method is null || !Keys.Contains(key))
        {
            return;
        }

        var frame = AdvancedTime.Instance == null ? 0 : AdvancedTime.Instance.m_Frame;
        LogFile.Log($"Logs/{key}.log", $"{method()}   {frame}");
    }

    /// <summary>Switched off: a ready-made text is never written.</summary>
    public static void Log(string key, string text) { }

    /// <summary>Switched off: traces are never erased.</summary>
    public static void Clear(string key) { }
}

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
