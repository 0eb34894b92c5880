namespace Marrowvale.Content.Building;

/// <summary>An island's scene as it is being built. It comes with managers, camera, buttons and tray.</summary>
internal sealed partial class Island
{
    private const float CellSize = 4;
    private const float GridMargin = 12;

    private readonly List<Floor> _floors = [];
    private readonly List<string> _inTray = [];
    private (int Floor, float X) _start;
    private IslandShip? _ship;

    private Island(string name)
    {
        Name = name;
        FirstState = new FirstState(name);

        // Every island has the same root, so that the paths of what travels by ship fit them all.
        Root = new Node("Island");
        Root.Add<WorldRoot>();
        Destinations = Root.Add<DestinationManager>();
        Managers = new Node("Managers", Root);
        Registers = new Node("Register", Root);
        Rig = new Node("Rig", Root);
        Camera = AddCamera();
        World = Destinations.m_GameWorldRoot = Destinations.m_GameWorldTransform = new Node("World", Root);
        Tops = new Node("Tops", World);
        Ship = Destinations.m_Ship = new Node("Ship", World);
        Hud = new Hud(Camera.Node);
        Tray = TrayBuilder.AddTo(this);
        AddManagers();
    }

    /// <summary>Raised once all floors are there.</summary>
    public event Action? Finishing;

    /// <summary>The islands that are registered, each with its builder.</summary>
    public static OrderedDictionary<string, Action<Island>> Known { get; } = [];

    public string Name { get; }
    public Node Root { get; }
    public DestinationManager Destinations { get; }

    /// <summary>For managers that live and die with the island.</summary>
    public Node Managers { get; }

    /// <summary>Has one of every registrator already.</summary>
    public Node Registers { get; }
    public Node Rig { get; }
    public Camera Camera { get; }
    public Hud Hud { get; }
    public CharacterSelection Tray { get; }

    /// <summary>The parent of the floors, and of whatever moves between them.</summary>
    public Node World { get; }

    /// <summary>
    /// The parent of scenery that shows only while the camera rides between floors or makes room for the tray.
    /// </summary>
    public Node Tops { get; }

    /// <summary>The parent of everything that travels from island to island.</summary>
    public Node Ship { get; }
    public IReadOnlyList<Floor> Floors => _floors;
    public FirstState FirstState { get; }

    /// <summary>Registers an island's scene, which is built at every visit.</summary>
    public static void Register(string world, Action<Island> build)
    {
        var name = App.TruncateIfNeededName(world);
        Stage.Register(name, () => Build(name, build), adoptsNewNodes: true);
        Known[name] = build;
    }

    /// <summary>Adds a floor above the others. A part named "Above" also shows from the floor above.</summary>
    public Floor AddFloor(ArtSheet drawing)
    {
        var index = _floors.Count;
        var whole = new Node($"Floor{index}", World) { LocalPosition = new(0, index * Floor.Spacing) };
        _floors.Add(new Floor(this, index, drawing, whole));
        return _floors[index];
    }

    /// <summary>The colour behind everything.</summary>
    public void Sky(string hex) => Camera.Background = Rgba.Hex(hex);

    /// <summary>Sounds that are heard on every floor.</summary>
    public void Sounds(Soundscape sounds) => sounds.AddTo(Camera.Node);

    /// <summary>The people and toys that wait in the tray on the first visit, from left to right.</summary>
    public void InTray(params Func<Toy>[] toys) => InTray([.. toys.Select(Toys.NameOf)]);

    /// <inheritdoc cref="InTray(Func{Toy}[])"/>
    public void InTray(params string[] toys)
    {
        foreach (var toy in toys)
        {
            var placement = FirstState.Add(toy, Destinations.m_CharacterSelectPanel, floor: null);
            _inTray.Add(placement.Held().Shifted(_inTray.Count).InState(PlacementStates.Selector).Id);
        }
    }

    public IslandShip ShipAt(Floor floor, float x) => _ship ??= new(this, floor, x);

    public void StartAt(Floor floor, float x) => _start = (floor.Index, x);

    private static void Build(string name, Action<Island> build)
    {
        var island = new Island(name);
        build(island);
        if (island._floors.Count == 0)
        {
            throw new ContentException($"{name} needs a floor.");
        }
        island._floors.ForEach(floor => floor.CutNotches());
        island.Finishing?.Invoke();
        island._floors.ForEach(floor => floor.Finish());
        island.JoinFloors();
        Airspace.AddTo(island);
        Resettling.AddTo(island);
        Swipes.AddTo(island);
        island.LayOutGrid();
        island.CheckIds();
        island.PublishFirstState();
    }

    private void JoinFloors()
    {
        Rig.Get<CameraFloorer>()!.m_FloorRects = _floors.ConvertAll(floor => floor.WholeArea);
        Destinations.m_FloorDynamicObjects = [.. _floors.Select(floor => floor.Things)];
        Managers.Add(() =>
            new FloorsManager
            {
                m_FloorTransforms = [.. _floors.Select(floor => floor.Whole)],
                m_MidFloorTransforms = [.. _floors.SkipLast(1).Select(AddPieceAbove)],
            }
        );
        Tops.SetActive(false);
    }

    private Node AddPieceAbove(Floor floor)
    {
        var piece = new Node($"Mid{floor.Index}", World);
        for (var wing = floor; wing is not null; wing = wing.NextWing)
        {
            wing.Root.Find("Above")?.SetParent(piece);
        }
        return piece;
    }

    private void LayOutGrid()
    {
        var area = _floors.Select(floor => floor.WholeArea).Aggregate((all, next) => all.Union(next)).Grown(GridMargin);
        Managers.Add(() =>
            new PhysicsBroadphase
            {
                Min = Managers.MarkAt("Min", area.Min),
                Max = Managers.MarkAt("Max", area.Max),
                DivisionsX = Maths.CeilToInt(area.Width / CellSize),
                DivisionsY = Maths.CeilToInt(area.Height / CellSize),
            }
        );
    }

    private void CheckIds()
    {
        var objects = Root.GetAllBelow<ObjectBase>(includeInactive: true);
        if (Array.Find(objects, found => found is DynamicObject) is { } movable)
        {
            throw new ContentException($"{movable.Name} stands in the scene, and loading would double it. Use Put.");
        }
        if (objects.CountBy(found => found.Name).FirstOrDefault(id => id.Value > 1).Key is { } twice)
        {
            throw new ContentException($"{Name} has two props named {twice}.");
        }
    }

    private void PublishFirstState()
    {
        var area = _floors[_start.Floor].WholeArea;
        var halfView = Camera.Size * Screen.Aspect;
        var x = MathF.Min(MathF.Max(_start.X, area.Left + halfView), area.Right - halfView);
        FirstState.Floor = Rig.Get<CameraFloorer>()!.m_CurrentFloor = _start.Floor;
        FirstState.CameraPosition = Camera.Node.LocalPosition = new(x, area.Center.Y, Depths.Camera);
        FirstState.Set(Tray, new CharacterSelectionMicroSaveData { Characters = _inTray });

        // Loading switches everything off first.
        foreach (var lit in World.GetAllBelow<Simple2StatesObject>().Where(toggle => toggle.m_On))
        {
            FirstState.Set(lit, new BoolMicroSaveData { ValueB = true });
        }
        FirstState.Publish();
    }
}
