/*
 * Builds a small but complete game world for tests and offers the moves a test makes in it. The
 * constructor and ComeBack both go through Build, which registers templates, puts up managers,
 * registrators, floors and camera, and then lets the caller furnish the island. A test places
 * things with Put, moves them with Carry or the finger methods inherited from TestWorld, and reads
 * the outcome through the static helpers. Lookups such as Things and Find go through the game's
 * singletons, so they answer for the world that is up now.
 */
namespace Marrowvale.Game.Tests;

/// <summary>
/// A bare island of two floors with everything that dragging and saving need. The ground's top edge lies at
/// <see cref="GroundTop"/>, and the templates are "Ball", "Box" (with a child "Inside") and "Doll" (fits the tray).
/// </summary>
internal sealed class Sandbox : TestWorld
{
    public const string World = "Meadow";
    public const float GroundTop = -3;
    public const float ToyRadius = 0.5f;

    /// <summary>
    /// Distance between the centres of the two floors. Their areas are centred on y = 0 and y = 12,
    /// so they span -5 to 5 and 7 to 17 and leave a gap of 2.
    /// </summary>
    private const float FloorStep = 12;

    private readonly Action<Sandbox>? _furnish;

    /// <param name="furnish">Adds props and templates; it runs again for every visit.</param>
    public Sandbox(Action<Sandbox>? furnish = null)
    {
        _furnish = furnish;
        Build();
    }

    /// <summary>
    /// Build assigns Root, Deck and Book anew, so a node that a test kept from before ComeBack
    /// belongs to the world that was left.
    /// </summary>
    public Node Root { get; private set; } = null!;
    public Node Deck { get; private set; } = null!;
    public Node Book { get; private set; } = null!;
    public static Node Things => DestinationManager.Instance.m_FloorDynamicObjects[0];
    public static RegistryTypeBase Store => RegistryManager.Instance.Registry;
    public static DynamicObject[] Movables => RegisterManager.Find<DynamicObjectsRegistrator>()!.GetObjectsArrayCopy();

    public static Node? Find(string id) => RegisterManager.Find<AllObjectsRegistrator>()!.GetObjectByKey(id)?.Node;

    public static string StateOf(Node thing) => thing.Get<BehaviourModelBase>()!.GetCurModelType();

    public static Vec2 OnScreen(Vec3 point) => CameraControll.Instance.m_Camera.WorldToScreen(point).XY;

    public static void AddToy(string name, Action<Node>? more = null) =>
        AddToy<StandardDynamicBehaviourModel>(name, more);

    public static void AddToy<TBehaviour>(string name, Action<Node>? more = null)
        where TBehaviour : BehaviourModelBase, new() =>
        Catalog.AddTemplate(
            $"Templates/Toys/{name}",
            () =>
            {
                // The extra step runs last, so it finds the behaviour, the bottom and the touch
                // body already on the toy and can change them.
                var toy = new Node(name);
                toy.Add<DynamicObject>();
                toy.Add<TBehaviour>();
                toy.Add<DynamicPosition>();
                toy.Add<ObjectBottom>();
                AddBody(toy, PhysicsBodyType.Click);
                more?.Invoke(toy);
                return toy;
            }
        );

    public static PhysicsSingleCircle AddBody(Node node, PhysicsBodyType role, float radius = ToyRadius) =>
        node.Add(() => new PhysicsSingleCircle { m_BodyType = role, m_Radius = radius });

    public static Node AddGround(Node parent, Rect area)
    {
        var ground = new Node("Ground", parent) { Layer = GroundLayers.Ground };
        ground.Add(() =>
            new PolygonCollider
            {
                Points = [area.Min, new(area.Max.X, area.Min.Y), area.Max, new(area.Min.X, area.Max.Y)],
            }
        );
        return ground;
    }

    public static Node AddProp(string id, Node parent, Vec3 at = default)
    {
        var prop = new Node(id, parent) { Position = at };
        prop.Add<StaticObject>();
        return prop;
    }

    public static void Save() => new SinglePlayerRoutine(World).Save();

    /// <summary>A resting thing, ready to be touched.</summary>
    public Node Put(string id, Vec3 at, Node? parent = null, string state = PlacementStates.IdleGround)
    {
        // The id without its number names the template, so "Ball%1" spawns a "Ball". An id whose
        // template was not added fails here.
        var thing = TemplatesManager
            .Instance.GetTemplate(RegistratorNamesAndIds.TruncateId(id))!
            .Spawn(parent ?? Things);
        thing.Position = at;
        thing.Get<DynamicObject>()!.SetId(id);
        // Created only after position and id are set, so the model starts with the values the test
        // asked for.
        thing.Get<BehaviourModelBase>()!.CreatePlacementModel(state);
        Step();
        return thing;
    }

    /// <summary>Picks a thing up and holds the finger over a point of the world.</summary>
    public void Carry(Node thing, Vec2 to, int finger = 0)
    {
        // The finger goes down where the thing is now, so the thing must be in view with nothing
        // touchable in front of it. The finger is still down when the method returns, and the 0.8
        // seconds give the thing time to follow.
        FingerDown(OnScreen(thing.Position), finger);
        FingerMove(OnScreen(to), finger: finger);
        Run(0.8f);
    }

    /// <summary>Starts the game again on what is stored, without saving first.</summary>
    public void ComeBack(bool killed = false)
    {
        // The order matters: Restart ends the running world, Build puts up templates, managers and
        // props again, and only then does Load have somewhere to put the stored things.
        Restart(killed);
        Build();
        new SinglePlayerRoutine(World).Load();
        Step(5);
    }

    public bool HasLogged(string text) => Logged.Any(entry => entry.Message.Contains(text));

    private void Build()
    {
        GroundLayers.Define();
        AddToy("Ball");
        AddToy("Box", box => _ = new Node("Inside", box));
        AddToy("Doll", doll => doll.Add(() => new ObjectToGuiWithVars { m_SelectionWidth = 2, m_SelectionHeight = 1 }));
        Catalog.AddTemplate(ObjectToGUIBase.SelectionBodyTemplate, SelectionBody);
        TemplatesManager.PublishLists();
        Stage.Build(() =>
        {
            AddManagers(new Node("Game"));
            Root = new Node("Island");
            AddRegistrators(new Node("Register", Root));
            AddIsland();
            // Comes after the island, so the furnishing can rely on managers, registrators, floors
            // and camera and can hang its props under Root.
            _furnish?.Invoke(this);
        });
        Step();
    }

    /// <summary>
    /// A body stretched between two nodes. Neither node is given a position, so both ends start on
    /// one spot and the shape begins as a circle of radius 0.2.
    /// </summary>
    private static Node SelectionBody()
    {
        var root = new Node();
        root.Add(() =>
            new PhysicsSelectionBody
            {
                m_AObject = root,
                m_BObject = new Node("b", root),
                m_Radius = 0.2f,
            }
        );
        return root;
    }

    private static void AddManagers(Node game)
    {
        game.Add(() =>
            new App
            {
                PlayMode = true,
                FrameControl = true,
                ObjectsToGUI = true,
                SaveFileVersion = "7",
                AllWorldNames = [World, "Harbour#2"],
            }
        );
        game.Add<AdvancedTime>();
        game.Add<FrameManager>();
        game.Add<RegistryManager>();
        game.Add<TemplatesManager>();
        game.Add<InputProcess>();
        SoundFixture.Add();
    }

    private static void AddRegistrators(Node register)
    {
        // Movables and Find ask RegisterManager for a registrator by its type, so they fail if
        // theirs is missing from this list.
        register.Add<RegisterManager>();
        register.Add<DynamicObjectsRegistrator>();
        register.Add<StaticObjectsRegistrator>();
        register.Add<AllObjectsRegistrator>();
        register.Add<DragObjectsRegistrator>();
        register.Add<ElevatorsRegistrator>();
        register.Add<ObjectDropRegistrator>();
        register.Add<ZetArrangerRegistrator>();
    }

    private void AddIsland()
    {
        Node[] floors = [new("Floor0", Root), new("Floor1", Root)];
        Rect[] areas = [new(-20, -5, 40, 10), new(-20, FloorStep - 5, 40, 10)];
        var destinations = Root.Add<DestinationManager>();
        destinations.m_FloorDynamicObjects =
        [
            .. floors.Select(floor => new Node("Things", floor).Add<PositionHub>().Node),
        ];
        // A smaller z is nearer to the camera. The camera stands at -400 and the tray at -400 +
        // 100 = -300, so things dragged at -320 pass in front of the tray.
        destinations.m_DraggingFolder = new Node("Dragging", Root) { Position = new(0, 0, -320) };
        destinations.m_DraggingFolder.Add(() => new DragObjectsSorter { ZetIntervals = -1 });
        foreach (var (floor, area) in floors.Zip(areas))
        {
            // Keeps the lower edge of the area and cuts its height to 5 - 3 = 2. The lower ground
            // then spans y = -5 to -3, which is GroundTop, and the upper one 7 to 9.
            AddGround(floor, area with { Height = 5 + GroundTop });
        }

        Root.Add(() => new FloorsManager { m_FloorTransforms = floors });
        Root.Add<GravityManager>();
        Root.Add<TopsManager>();
        Root.Add<PhysicsButtons>();
        // The bounds are 40 wide and 28 high, which holds both floors. Divided by 10 and 7 they
        // give square cells with sides of 4.
        Root.Add(() =>
            new PhysicsBroadphase
            {
                Min = new("Min", Root) { Position = new(-20, -8) },
                Max = new("Max", Root) { Position = new(20, 20) },
                DivisionsX = 10,
                DivisionsY = 7,
            }
        );
        (Deck, Book) = (new Node("Deck", Root), new Node("Book", Root));
        Deck.Add(() => new ProjectShareSaveManager { m_DestinationTransform = Deck });
        Book.Add(() => new StickerBookShareManager { m_DestinationTransform = Book });

        var camera = AddCamera(new Node("Rig", Root), areas);
        // The anchor hangs under the camera, so the tray keeps its place in the view when the
        // camera moves.
        var tray = AddProp("Tray%1", new Node("TrayAnchor", camera) { LocalPosition = new(0, -5, 100) });
        // AddProp sets a world position, which put the tray at the world's origin. This brings it
        // back onto its anchor.
        tray.LocalPosition = Vec3.Zero;
        tray.Add(() => new TweenPositionY_NoOrder { Enabled = false, duration = 0.3f });
        tray.Add<CharacterSelection>();
        destinations.m_CharacterSelectPanel = new Node("Panel", tray) { LocalPosition = new(-6, 0) };
    }

    private static Node AddCamera(Node rig, Rect[] floors)
    {
        var camera = new Node("Camera", new Node("Parent", rig))
        {
            Tag = Camera.MainTag,
            Position = new(0, 0, -400),
        }.Add<Camera>();
        rig.Add(() => new CameraControll { m_Camera = camera });
        // The spread makes a new collection, so a test can add or replace floor areas here without
        // changing the array that the ground was built from.
        rig.Add(() => new CameraFloorer { m_FloorRects = [.. floors] });
        rig.Add<CameraUserMover>();
        return camera.Node;
    }
}
