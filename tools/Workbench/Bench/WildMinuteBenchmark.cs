namespace Marrowvale.Workbench.Bench;

/// <summary>The longest frame without drawing while the monkey plays in the castle for a minute.</summary>
internal sealed class WildMinuteBenchmark : IBenchmark
{
    public string[] Names => ["frame.worst"];

    public IEnumerable<Figure> Measure()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow);
        var (longest, settledFrames) = (TimeSpan.Zero, 0);
        play.Stepped += time =>
        {
            settledFrames = StateManager.Current is GamePlayState { IsLoading: true } ? 0 : settledFrames + 1;
            longest = settledFrames > 2 && !Fader.Instance.IsOn() && time > longest ? time : longest;
        };
        new IslandMonkey(play, seed: 1).Play(minutes: 1);
        yield return new(Names[0], longest.TotalMilliseconds, "ms");
    }
}
