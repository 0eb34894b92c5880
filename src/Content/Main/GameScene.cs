/*
 * Registers the game's layers, texts, materials and scenes, and builds the scene "Game" out of
 * nodes and managers. Install comes first and only hands Build to Stage as a function, so no node
 * of the scene exists until Stage calls it. Build then follows its dependencies: the camera goes
 * into the GUI, the GUI into the services and menus, and the last two managers take what was made
 * before them. A world's place in WorldNames is its index on the map, so the order of that list
 * matters beyond this class.
 */
using Marrowvale.Content.Features;
using Marrowvale.Content.Title;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Main;

/// <summary>The scene that stays under the title, the map and every island: the managers, the GUI and the cover.</summary>
public static class GameScene
{
    public const string Name = "Game";
    public const int Index = 1;

    /// <summary>Raise it when old saves can no longer be loaded: the next update then resets the islands.</summary>
    private const string SaveFileVersion = "1";

    /// <summary>The islands by their map index.</summary>
    public static IReadOnlyList<string> WorldNames { get; } =
    [
        Worlds.Oakhollow,
        Worlds.DwarfMountain,
        Worlds.WitchHouse,
        Worlds.SkySailorVillage,
        Worlds.DragonPlayground,
        Worlds.SantasWorkshop,
        Worlds.GiantsHarbour,
        Worlds.BunnyGarden,
        Worlds.HalloweenMarket,
    ];

    internal static void Install()
    {
        GameLayers.Define();
        RemoteDefaults.Install();
        GameTexts.Install();
        Menus.Install();
        DeveloperScreens.Install();
        SharedMaterials.Install();
        TemplatesManager.PublishLists();
        // Both registrations must use GlobalFader.SceneName, since the second one names the
        // preloader's scene as its companion.
        Stage.Register(GlobalFader.SceneName, Cover.BuildPreloader);
        Stage.Register(Name, Build, Index, companion: GlobalFader.SceneName);
    }

    private static void Build()
    {
        AddApp();
        SharedMaterials.AddManager();
        var managers = AddManagers();
        // This camera has no parent and draws the GUI layer alone: its mask is 1 << 5, which is
        // 32.
        var camera = GameWidgets.AddCamera(null, "GuiCamera");
        var gui = AddGui(camera);
        var services = AddServices(gui);
        Menus.AddToScene(gui);
        Cover.BuildFader(camera);
        DeveloperScreens.AddFrameRate();

        // The two holders are looked up by the names that AddGui gives its layers, so a rename
        // there has to be repeated here.
        managers.Add(() =>
            new GuiTemplatesManager { m_IntroParent = gui["IntroParent"], m_MapParent = gui["MapParent"] }
        );
        // Comes after the camera, the GUI and the services because it holds references to all
        // three.
        managers.Add(() =>
            new GlobalDestinationManager
            {
                m_GuiCamera = camera,
                m_Gui = gui,
                m_Services = services,
                m_EventSystem = new Node("EventSystem").Add<UiEventSystem>(),
            }
        );
    }

    private static void AddApp()
    {
        // ShowFps is on for any text but the empty one, so a "show_fps" of "0" or "false" turns it
        // on as well.
        var node = new Node("App");
        node.Add(() =>
            new App
            {
                AllWorldNames = [.. WorldNames],
                SaveFileVersion = SaveFileVersion,
                PlayMode = true,
                FrameControl = true,
                Services = true,
                Vibration = true,
                ObjectsToGUI = true,
                ShowFps = LocalConfig.Get("show_fps") != "",
            }
        );
        node.Add<StateManager>();
    }

    private static Node AddManagers()
    {
        var node = new Node("Managers");
        node.Add<RegistryManager>();
        node.Add<StartManager>();
        node.Add<SaveManager>();
        node.Add<TemplatesManager>();
        node.Add<World>();
        node.Add<AdvancedTime>();
        node.Add<FrameManager>();
        node.Add<InputProcess>();
        node.Add<BackManager>();
        node.Add<GuiElementsManager>();
        node.Add<GuiDialogsManager>();
        node.Add<VibrateManager>();
        node.Add<LanguageManager>();
        node.Add<ColliderRefresher>();
        node.Add<UpdateChecker>();
        node.Add(() => new AnalyticsManagerQOX { m_MustStart = true });
        GameSounds.AddManagersTo(node);
        EffectLibrary.AddManagerTo(node);
        Celebrations.AddManagerTo(node);
        AdventCalendar.AddLoaderTo(node);
        // The hints and the map loader get child nodes of their own, while the managers above are
        // components of the one node "Managers".
        new Node("Hints", node).Add<HintsManager>();
        new Node("MapLoader", node).Add(() => new MapLoader { m_OceanAudio = GameSounds.Ocean });
        return node;
    }

    private static Node AddGui(Camera camera)
    {
        var canvas = Ui.Canvas("Gui", CanvasOrder.Gui);
        canvas.Camera = camera;
        canvas.SwallowsTouches = false;
        foreach (
            var holder in (string[])
                ["MapParent", "IntroParent", "CheckUpdatesIcon", "Calendar", "MapCleanPanel", "BackPanel"]
        )
        {
            canvas.AddLayer(holder);
        }

        return canvas.Node;
    }

    /// <summary>
    /// Each service is a name with a function that makes its node, so nothing but the "Services"
    /// node and its initializer is made until such a function is called. The node is returned for
    /// GlobalDestinationManager to hold.
    /// </summary>
    private static Node AddServices(Node gui) =>
        new Node("Services")
            .Add(() =>
                new ServicesInitializer
                {
                    guiParent = gui,
                    FirebaseAnalytics = new("FirebaseAnalytics", () => new Node().Add<FirebaseAnalytics>().Node),
                    InitRemoteConfig = new("InitRemoteConfig", () => new Node()),
                    RateAndReviewManager = new(
                        "RateAndReviewManager",
                        () => new Node().Add<RateAndReviewManager>().Node
                    ),
                }
            )
            .Node;
}
