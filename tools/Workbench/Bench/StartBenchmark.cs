using System.Diagnostics;
using Marrowvale.Desktop;
using Marrowvale.Desktop.Startup;

namespace Marrowvale.Workbench.Bench;

/// <summary>From starting the real executable on an empty data folder to its first picture.</summary>
internal sealed class StartBenchmark : IBenchmark
{
    private const int Starts = 5;

    public string[] Names => ["start.window"];

    public IEnumerable<Figure> Measure() =>
        [new(Names[0], Enumerable.Range(0, Starts).Select(_ => TimeOneStart()).Order().ElementAt(Starts / 2), "ms")];

    private static double TimeOneStart()
    {
        var folder = Directory.CreateTempSubdirectory("marrowvale-").FullName;
        var watch = Stopwatch.StartNew();
        using var game = Process.Start("dotnet", [typeof(GameHost).Assembly.Location, "--data", folder]);
        try
        {
            while (!HasLogged(Path.Combine(folder, LogFile.Name), GameHost.FirstPictureNote))
            {
                if (game.WaitForExit(milliseconds: 5))
                {
                    throw new WorkbenchException("The game did not start.");
                }
            }
            return watch.Elapsed.TotalMilliseconds;
        }
        finally
        {
            game.Kill(entireProcessTree: true);
            game.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }

    private static bool HasLogged(string path, string text)
    {
        using var log = File.Exists(path)
            ? new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite))
            : StreamReader.Null;
        return log.ReadToEnd().Contains(text);
    }
}
