using Marrowvale.Content.Main;

namespace Marrowvale.Playing;

/// <summary>
/// The real game on one island, played through real touches. Places are points of the world, not of the screen. A
/// save or load that has to skip anything fails the test.
/// </summary>
internal partial class Playtest : TestWorld
{
    private readonly Dictionary<string, Action<Island>> _additions = [];
    private Action<Island>? _everywhere;
    private int _logRead;

    protected Playtest(int seed)
        : base(seed) { }

    /// <summary>The world name of the island that is being played.</summary>
    public string World { get; private set; } = "";

    /// <summary>For tests that damage a save on purpose.</summary>
    public bool ToleratesDamage { get; set; }

    public static CameraControll View => CameraControll.Instance;
    public int Floor => View.Floorer.GetCurrentFloor();

    /// <summary>The middle of the screen, in the world.</summary>
    public Vec2 ViewCentre => View.GetCamera().Node.Position.XY;

    /// <param name="world">One of <see cref="Worlds"/>.</param>
    /// <param name="floor">The floor to begin on, if not the island's first.</param>
    /// <param name="more">Adds props and toys of the test's own, at every visit.</param>
    /// <param name="seed">For everything that is left to chance.</param>
    /// <param name="everywhere">The same as <paramref name="more"/>, on every island.</param>
    public static Playtest OnIsland(
        string world,
        int? floor = null,
        Action<Island>? more = null,
        int seed = 1,
        Action<Island>? everywhere = null
    )
    {
        var play = new Playtest(seed) { _everywhere = everywhere };
        try
        {
            play.Begin(world, floor, more);
            return play;
        }
        catch
        {
            // The caller never gets it, so nobody else would.
            play.Dispose();
            throw;
        }
    }

    /// <summary>Enters an island that was left some time ago: <paramref name="folder"/> holds the saves of that day.</summary>
    public static Playtest FromSaves(string folder, string world)
    {
        var play = new Playtest(seed: 1) { ToleratesDamage = true };
        foreach (var file in Directory.GetFiles(folder))
        {
            File.Copy(file, Path.Combine(play.DataFolder, Path.GetFileName(file)));
        }
        try
        {
            play.Begin(world, floor: null, more: null);
            return play;
        }
        catch
        {
            play.Dispose();
            throw;
        }
    }

    /// <summary>The practice island, whose lowest floor begins with a free stretch for a test to furnish.</summary>
    public static Playtest OnPractice(Action<Floor>? furnish = null) =>
        OnIsland(PracticeIsland.World, more: island => furnish?.Invoke(island.Floors[0]));

    /// <summary>Saves as when the window loses focus, which also ends whatever the fingers do.</summary>
    public void SaveNow()
    {
        StateManager.Instance.OnFocus(false);
        Step();
        CheckLog();
    }

    /// <summary>Goes to the map, which saves, and enters the island again.</summary>
    public void LeaveAndComeBack() => Visit(World);

    /// <summary>Goes by way of the map to another island.</summary>
    public void Visit(string world)
    {
        LiftFingers();
        (StateManager.Current as GamePlayState)?.OnMap();
        RunUntil(() => StateManager.Current is MapStateBase or IntroState);
        Enter(Worlds.Find(world));
    }

    /// <summary>Ends the program, by quitting (which saves) or as if killed, and starts it again on the same island.</summary>
    public void StartAgain(bool killed = false)
    {
        Restart(killed);
        _down.Clear();
        Install();
        Launch();
        Enter(World);
    }

    protected void Begin(string world, int? floor, Action<Island>? more)
    {
        world = Worlds.Find(world);
        if (more is not null)
        {
            _additions[App.TruncateIfNeededName(world)] = more;
        }
        Install();
        Launch();
        Enter(world);
        if (floor is { } wanted)
        {
            JumpToFloor(wanted);
        }
    }

    /// <summary>Starts the game as far as its title screen.</summary>
    protected virtual void Launch()
    {
        Stage.Load(GameScene.Index);
        RunUntil(() => StateManager.Current is IntroState);
    }

    private void Install()
    {
        GameContent.Install();
        PracticeIsland.Install();
        foreach (var (name, build) in Island.Known.ToList())
        {
            Island.Register(name, build + _additions.GetValueOrDefault(name) + _everywhere);
        }
    }

    private void Enter(string world)
    {
        if (!Island.Known.ContainsKey(App.TruncateIfNeededName(world)))
        {
            throw new WorkbenchException($"There is no island {world}, only {string.Join(", ", Island.Known.Keys)}.");
        }
        var state = new GamePlayState(World = world);
        StateManager.Instance.SetState(state);
        RunUntil(() => !state.IsLoading);

        // The buttons slide in last of all.
        var mapButton = Stage.Find<MapButton>()!.Node;
        RunUntil(() => mapButton.GetAbove<GuiPhysicsBasedTweenDock>()!.Node.LocalPosition == Vec3.Zero);
        RunUntil(() => !Fader.Instance.IsOn());
        Step(2);
        CheckLog();
    }

    private void CheckLog()
    {
        var news = Logged.Skip(_logRead).Select(entry => entry.Message).ToList();
        _logRead += news.Count;
        var faults = news.FindAll(line => line.Split(". ")[0] is "Load" or "Save");
        if (faults.Count > 0 && !ToleratesDamage)
        {
            throw new WorkbenchException(string.Join('\n', faults.Prepend("A save or load skipped something:")));
        }
    }
}
