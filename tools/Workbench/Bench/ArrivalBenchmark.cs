namespace Marrowvale.Workbench.Bench;

/// <summary>A first visit to each island, drawing included: the wait behind the fade, and a pan along every floor.</summary>
/// <remarks>Drawings are kept for the life of the process, so this must run before any other figure of the islands.</remarks>
internal sealed class ArrivalBenchmark : IBenchmark
{
    private const float UnitsPerSecond = 15;

    private readonly List<double> _frames = [];

    public string[] Names => ["load.castle", "load.worst", "pan.ratio", "pan.worst"];

    public IEnumerable<Figure> Measure()
    {
        using var window = new BenchWindow();
        using var play = Playtest.OnIsland(PracticeIsland.World);
        GameLoop.Draw = () => window.Show(FrameDrawer.Draw);
        play.Stepped += time => _frames.Add(time.TotalMilliseconds);
        var worlds = Island.Known.Keys.Where(world => !world.StartsWith(PracticeIsland.World)).ToList();
        var visits = worlds.ConvertAll(world => (World: world, Load: TimeLoad(play, world), Pan: PanFloors(play)));

        yield return new(Names[0], visits.Find(visit => visit.World == Worlds.Oakhollow).Load, "ms");
        yield return new(Names[1], visits.Max(visit => visit.Load), "ms");
        yield return new(
            Names[2],
            visits.Max(visit => Timing.Share(visit.Pan, 0.99) / Timing.Share(visit.Pan, 0.5)),
            "x"
        );
        yield return new(Names[3], visits.Max(visit => visit.Pan[^1]), "ms");
    }

    private static double TimeLoad(Playtest play, string world)
    {
        var loading = TimeSpan.Zero;
        var settledFrames = int.MaxValue / 2;
        play.Stepped += AddUp;
        play.Visit(world);
        play.Stepped -= AddUp;
        return loading.TotalMilliseconds;

        void AddUp(TimeSpan time)
        {
            // The two frames after a load wake and bake what it brought, behind the fade.
            settledFrames = StateManager.Current is GamePlayState { IsLoading: true } ? 0 : settledFrames + 1;
            loading += settledFrames <= 2 ? time : TimeSpan.Zero;
        }
    }

    /// <summary>Gives the times of the frames on the way, in order of length.</summary>
    private List<double> PanFloors(Playtest play)
    {
        var panned = new List<double>();
        for (var floor = 0; floor < Playtest.View.Floorer.m_FloorRects.Count; floor++)
        {
            play.JumpToFloor(floor);
            play.LookAt(float.MinValue);
            _frames.Clear();
            Pan(play);
            panned.AddRange(_frames);
        }
        panned.Sort();
        return panned;
    }

    private static void Pan(Playtest play)
    {
        var view = Playtest.View;
        for (var last = float.MinValue; play.ViewCentre.X > last; )
        {
            last = play.ViewCentre.X;
            var next = new Vec2(last + UnitsPerSecond * TestWorld.FrameSeconds, view.Baseline);
            view.SetLocalPosition(view.Floorer.LimitPositionForCamera(next, soft: false));
            play.Step();
        }
    }
}
