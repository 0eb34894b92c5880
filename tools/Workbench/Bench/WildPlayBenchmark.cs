/*
 * Lets the monkey play on the castle and then on each island, and draws its figures from the
 * recorded frames. PlayOn listens to each step and keeps its time and whether something was let
 * go. Frames that belong to loading or fading are left out, so the figures speak of play alone.
 */
namespace Marrowvale.Workbench.Bench;

/// <summary>Frames without drawing while the monkey plays on each island, loads apart.</summary>
internal sealed class WildPlayBenchmark : IBenchmark
{
    private const int Minutes = 4;
    private const double LateMilliseconds = 8;

    public string[] Names => ["frame.worst", "play.late", "release.frame"];

    public IEnumerable<Figure> Measure()
    {
        // This also gets the compiler's work done before the other figures.
        yield return new(Names[0], PlayOn(Worlds.Oakhollow, minutes: 1).Max(frame => frame.Time), "ms");

        // Worlds that share a folder are played once. The list keeps the frames, as two figures
        // read them and a lazy query would play it all twice.
        var islands = Worlds
            .All.DistinctBy(island => island.Folder)
            .Select(island => PlayOn(island.World, Minutes))
            .ToList();
        yield return new(Names[1], islands.Max(LateInMinute), "a minute");
        yield return new(Names[2], islands.Max(TimeOfRelease), "ms");
    }

    /// <summary>
    /// 30 late frames in 4 minutes give 7.5.
    /// </summary>
    private static double LateInMinute(List<Frame> frames) =>
        (double)frames.Count(frame => frame.Time > LateMilliseconds) / Minutes;

    /// <summary>
    /// Of 50 releases it takes index 47, the third slowest. There must be at least one release, as
    /// an empty list has no such element.
    /// </summary>
    private static double TimeOfRelease(List<Frame> frames) =>
        Timing.Share([.. frames.Where(frame => frame.IsRelease).Select(frame => frame.Time).Order()], 0.95);

    private static List<Frame> PlayOn(string world, int minutes)
    {
        using var play = Playtest.OnIsland(world);
        var frames = new List<Frame>();
        var settledFrames = 0;
        var held = new List<Node>();
        play.Stepped += time =>
        {
            // Loading sets the count back to 0, so the first two frames after it are skipped too.
            settledFrames = StateManager.Current is GamePlayState { IsLoading: true } ? 0 : settledFrames + 1;
            var stillHeld = HeldThings(play);
            if (settledFrames > 2 && !Fader.Instance.IsOn())
            {
                frames.Add(new(time.TotalMilliseconds, IsRelease: held.Except(stillHeld).Any()));
            }
            // Kept up to date in skipped frames as well, or a release during a fade would be put
            // down to a later frame.
            held = stillHeld;
        };
        new IslandMonkey(play, seed: 1).Play(minutes);
        return frames;
    }

    private static List<Node> HeldThings(Playtest play) =>
        InputProcess.Instance == null
            ? []
            :
            [
                .. Enumerable
                    .Range(0, Touches.MaxFingers)
                    .Select(play.HeldBy)
                    .OfType<Node>()
                    .Where(node => node.Has<DynamicObject>()),
            ];

    private readonly record struct Frame(double Time, bool IsRelease);
}
