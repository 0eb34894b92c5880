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

    /// <summary>By map index.</summary>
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
        Stage.Register(GlobalFader.SceneName, Cover.BuildPreloader);
        Stage.Register(Name, Build, Index, companion: GlobalFader.SceneName);
    }

    private static void Build()
    {
        AddApp();
        SharedMaterials.AddManager();
        var managers = AddManagers();
        var camera = GameWidgets.AddCamera(null, "GuiCamera");
        var gui = AddGui(camera);
        var services = AddServices(gui);
        Menus.AddToScene(gui);
        Cover.BuildFader(camera);
        DeveloperScreens.AddFrameRate();

        managers.Add<GuiTemplatesManager>(templates =>
            (templates.m_IntroParent, templates.m_MapParent) = (gui["IntroParent"], gui["MapParent"])
        );
        managers.Add<GlobalDestinationManager>(places =>
        {
            (places.m_GuiCamera, places.m_Gui, places.m_Services) = (camera, gui, services);
            places.m_EventSystem = new Node("EventSystem").Add<UiEventSystem>();
        });
    }

    private static void AddApp()
    {
        var node = new Node("App");
        node.Add<App>(app =>
        {
            (app.AllWorldNames, app.SaveFileVersion) = ([.. WorldNames], SaveFileVersion);
            app.PlayMode = app.FrameControl = app.Services = app.Vibration = app.ObjectsToGUI = true;
            app.ShowFps = LocalConfig.Get("show_fps") != "";
        });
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
        node.Add<AnalyticsManagerQOX>(analytics => analytics.m_MustStart = true);
        GameSounds.AddManagersTo(node);
        EffectLibrary.AddManagerTo(node);
        Celebrations.AddManagerTo(node);
        AdventCalendar.AddLoaderTo(node);
        new Node("Hints", node).Add<HintsManager>();
        new Node("MapLoader", node).Add<MapLoader>(loader => loader.m_OceanAudio = GameSounds.Ocean);
        return node;
    }

    private static Node AddGui(Camera camera)
    {
        var canvas = Ui.Canvas("Gui", CanvasOrder.Gui);
        (canvas.Camera, canvas.SwallowsTouches) = (camera, false);
        foreach (
            var holder in (string[])
                ["MapParent", "IntroParent", "CheckUpdatesIcon", "Calendar", "MapCleanPanel", "BackPanel"]
        )
        {
            canvas.AddLayer(holder);
        }

        return canvas.Node;
    }

    private static Node AddServices(Node gui) =>
        new Node("Services")
            .Add<ServicesInitializer>(services =>
            {
                services.guiParent = gui;
                services.FirebaseAnalytics = new("FirebaseAnalytics", () => new Node().Add<FirebaseAnalytics>().Node);
                services.InitRemoteConfig = new("InitRemoteConfig", () => new Node());
                services.RateAndReviewManager = new(
                    "RateAndReviewManager",
                    () => new Node().Add<RateAndReviewManager>().Node
                );
            })
            .Node;
}
