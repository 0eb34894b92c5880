using Marrowvale.Workbench.Monkeys;

namespace Marrowvale.Workbench.Bench;

/// <summary>A first visit to the castle: the wait behind the fade, and the longest frame of a wild minute there.</summary>
/// <remarks>Drawings are kept for the life of the process, so this must run before any other figure of the castle.</remarks>
internal sealed class ArrivalBenchmark : IBenchmark
{
    public string[] Names => ["load.castle", "frame.worst"];

    public IEnumerable<Figure> Measure()
    {
        using var window = new BenchWindow();
        using var play = Playtest.OnIsland(Worlds.WitchHouse);
        var (loading, longest, settledFrames) = (TimeSpan.Zero, TimeSpan.Zero, 0);
        play.Stepped += time =>
        {
            // The two frames after a load wake and bake what it brought, behind the fade.
            settledFrames = StateManager.Current is GamePlayState { IsLoading: true } ? 0 : settledFrames + 1;
            loading += settledFrames <= 2 ? time : TimeSpan.Zero;
            longest = settledFrames > 2 && !Fader.Instance.IsOn() && time > longest ? time : longest;
        };
        settledFrames = int.MaxValue / 2;

        GameLoop.Draw = () => window.Show(FrameDrawer.Draw);
        play.Visit(Worlds.Oakhollow);
        yield return new(Names[0], loading.TotalMilliseconds, "ms");

        (GameLoop.Draw, longest) = (null, TimeSpan.Zero);
        new IslandMonkey(play, seed: 1).Play(minutes: 1);
        yield return new(Names[1], longest.TotalMilliseconds, "ms");
    }
}
