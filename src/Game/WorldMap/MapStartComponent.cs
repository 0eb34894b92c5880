using System.Globalization;
using Marrowvale.Game.Features;

namespace Marrowvale.Game.WorldMap;

/// <summary>The root of the world map: it moors the ship, starts the camera's entries and sails to a tapped island.</summary>
public class MapStartComponent : AdvancedBehaviour_Old
{
    /// <summary>The zoom at which the map rests.</summary>
    public const float NormalZoom = 0.23f;

    public static MapStartComponent Instance = null!;

    /// <summary>Where the camera goes from the title while the tutorial is still to be passed.</summary>
    public Node m_CenterPositionTransform = null!;
    public Node m_IntroPositionTransform = null!;
    public Node m_NormalPositionTransform = null!;

    /// <summary>The island at which the back button puts the ship.</summary>
    public int m_ShipIndex;
    public float m_FromIntroZoom = 1;

    private int m_CurShipIndex;

    private static MapCameraControll Rig => MapCameraControll.Instance;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        // The routes are not measured yet, so mooring the ship is left to the first entry.
        Node.SetActive(false);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void SetActive(bool active)
    {
        if (Node.IsActiveSelf == active)
        {
            return;
        }
        if (!active)
        {
            SetShipPositionIndex(m_CurShipIndex);
        }
        Node.SetActive(active);
    }

    public void MoveInFromIntro(int index)
    {
        SetShipPositionIndex(index);
        SetLabels(true);
        Rig.ChangeMover<MapCameraIntroMover1>().StartMoving(LookAt(m_IntroPositionTransform), m_FromIntroZoom);
        if (TutorialManagerTumbo.Instance.IsTutorialPassed(TutorialManagerTumbo.MapTutorial))
        {
            Rig.ChangeMover<MapCameraIntroMover2>().StartMoving(LookAt(m_NormalPositionTransform));
        }
        else
        {
            Rig.ChangeMover<MapCameraIntroMoverTutorial>().StartMoving(LookAt(m_CenterPositionTransform));
        }
    }

    public void MoveInFromIsland(int index)
    {
        GuiElementsManager.Instance.SetElementStatus(GuiKeys.MapReload, "MapShip", false);
        if (GetIslandShipPosition(index) is not { } position)
        {
            return;
        }
        Rig.ChangeMover<MapCameraFromGameMapMover>().StartMoving(position);
        SetShipPositionIndex(index);
        SetLabels(true);
    }

    /// <summary>Moors the ship at an island, and leaves only that island's routes active.</summary>
    public void SetShipPositionIndex(int index)
    {
        m_CurShipIndex = index;
        RunChilds<MapIslandButtonBase>(button => button.SetShipPaths(button.GetProjectIndex() == index));
        foreach (var mooring in RoutesTo(index))
        {
            GetShip().SetPosition(mooring.GetPosition(0), mooring.GetHeight(0));
        }
    }

    public void MoveTonIsland(int index, MapIslandButtonPass? fastPass)
    {
        Log.Debug("Here MapIsland");
        foreach (var route in RoutesTo(index))
        {
            Rig.ChangeMover<MapCameraFollowShipMover>().StartMoving(route, GetShip(), () => Arrive(index));
        }
    }

    public void OnLevel(int index, int floor, float side)
    {
        if (GetIslandPosition(index) is not { } position)
        {
            return;
        }
        Rig.ChangeMover<MapZoomInToLevelMover>().StartMoving(position);
        TutorialManagerTumbo.Instance.A_Stop();
        GuiSounds.Click();
        MapLoader.Instance.OnLevel(index, floor, side);
    }

    /// <summary>Whether the map has dealt with the press itself.</summary>
    public bool OnBackButton()
    {
        if (Rig.Mover is MapCameraIslandZoomInMover)
        {
            SetShipPositionIndex(m_ShipIndex);
            Rig.ChangeMover<MapCameraIslandZoomOutMover>().StartMoving();
            return true;
        }
        Rig.ChangeMover<MapCameraBackToIntroMapMover>().StartMoving();
        return false;
    }

    public MapIslandButtonBase? GetButton(int index) =>
        Array.Find(Stage.FindAll<MapIslandButtonBase>(), button => button.GetProjectIndex() == index);

    public Vec3? GetIslandPosition(int index) =>
        GetButton(index) is { } button ? LookAt(button.GetCenterTransform()) : null;

    public Vec3? GetIslandShipPosition(int index) =>
        GetButton(index) is { } button ? Rig.GetLookAtLocalPosition(button.GetShipTransformPosition()) : null;

    public MapShip GetShip() => GetAllBelow<MapShip>()[^1];

    public void SetLabels(bool enabled) => RunChilds<MapLabel>(label => label.Enable(enabled));

    public void UnpressButtons() => RunChilds<MapClickCollider>(button => button.UnPress());

    public void AutoDestroy() => Node.DestroyNow();

    private static Vec3 LookAt(Node node) => Rig.GetLookAtLocalPosition(node.Position);

    /// <summary>The routes from the ship's island to an island; to its own, that is the mooring.</summary>
    private MapTrack[] RoutesTo(int index) =>
        Array.FindAll(
            GetButton(m_CurShipIndex)?.GetPaths()?.GetAllBelow<MapTrack>() ?? [],
            route => route.GetProjectIndex() == index
        );

    private void Arrive(int index)
    {
        TutorialManagerTumbo.Instance.A_Stop();
        if (GetButton(index) is not { } button)
        {
            return;
        }
        MapLoader.Instance.OnLevel(index, button.GetShipFloor(), button.GetShipX());
        Rig.ChangeMover<MapCameraIslandZoomInMover>().StartMoving(LookAt(GetShip().Node), audio: false, index);
    }
}

/// <summary>How the map's camera movers show and hide the buttons.</summary>
public static class MapGui
{
    public const string IslandButtonsKey = "MapButton1";

    public static string LevelButtonsKey(int islandIndex) =>
        "MapButton2_" + islandIndex.ToString(CultureInfo.InvariantCulture);

    internal static void ShowZoomButton(bool shown) => Show(GuiKeys.MapZoom, "Movers", shown);

    internal static void ShowReloadButton(bool shown) => Show(GuiKeys.MapReload, "MapZoomIn", shown);

    internal static void ShowStateElements(bool shown) =>
        StateManager.Current?.SetGuiElementsVisible(shown, "MapAnimation");

    // Movers also call this as they are torn down, when the manager may be gone.
    internal static void Show(string key, string owner, bool shown) =>
        GuiElementsManager.Instance.OrNull()?.SetElementStatus(key, owner, !shown);
}
