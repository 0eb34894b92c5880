/*
 * Starts the game as a process of its own and waits until its log tells of the first picture.
 * TimeOneStart gives each start a new data folder, and ends the game and deletes the folder even
 * when the start fails. TypicalTime repeats this and takes the median, once for the built assembly
 * and once for the script.
 */
using System.Diagnostics;
using Marrowvale.Desktop;
using Marrowvale.Desktop.Startup;
using LogFile = Marrowvale.Desktop.Startup.LogFile;

namespace Marrowvale.Workbench.Bench;

/// <summary>From starting the real executable, or the script that opens it, on an empty data folder to its first picture.</summary>
internal sealed class StartBenchmark : IBenchmark
{
    private const int Starts = 5;

    public string[] Names => ["start.window", "start.script"];

    public IEnumerable<Figure> Measure()
    {
        var script = Path.Combine(Repository.Root, "play");
        // An untimed run first, so that work the script does only once is not counted.
        Process.Start(script, "--version").WaitForExit();
        yield return new(Names[0], TypicalTime("dotnet", typeof(GameHost).Assembly.Location), "ms");
        yield return new(Names[1], TypicalTime(script), "ms");
    }

    /// <summary>
    /// Of 400, 405, 410, 420 and 900 ms it takes the third, 410, so one slow start does no harm.
    /// </summary>
    private static double TypicalTime(params string[] command) =>
        Enumerable.Range(0, Starts).Select(_ => TimeOneStart(command)).Order().ElementAt(Starts / 2);

    private static double TimeOneStart(string[] command)
    {
        var folder = Directory.CreateTempSubdirectory("marrowvale-").FullName;
        var watch = Stopwatch.StartNew();
        using var game = Process.Start(command[0], [.. command[1..], "--data", folder]);
        try
        {
            while (!HasLogged(Path.Combine(folder, LogFile.Name), GameHost.FirstPictureNote))
            {
                // This wait is also the pause between two looks at the log; it returns true only
                // if the process has ended.
                if (game.WaitForExit(milliseconds: 5))
                {
                    throw new WorkbenchException("The game did not start.");
                }
            }
            return watch.Elapsed.TotalMilliseconds;
        }
        finally
        {
            // The script may run the game as a child, so the whole tree is ended, and before the
            // folder goes.
            game.Kill(entireProcessTree: true);
            game.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    private static bool HasLogged(string path, string text)
    {
        // The game still has the log open for writing, which the sharing mode must allow. A log
        // that isn't there yet reads as empty.
        using var log = File.Exists(path)
            ? new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite))
            : StreamReader.Null;
        return log.ReadToEnd().Contains(text);
    }
}
