using Marrowvale.Game.Features;

namespace Marrowvale.Game.WorldMap;

/// <summary>Loads the world map, shows and hides it for the map states, and hands them what the player chose.</summary>
public class MapLoader : AdvancedBehaviour_Old
{
    public const string SceneName = "Map";

    /// <summary>The zoom at which the zoom button changes from "further" to "nearer".</summary>
    public const float ZoomRamp = 0.6f;

    private const float OceanVolume = 0.3f;
    private const float HideDelay = 1.1f;

    public static MapLoader Instance = null!;

    public SoundClip m_OceanAudio = null!;

    private readonly Dictionary<Material, Material> m_Materials = [];
    private AudioElement? m_Ocean;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        Stage.Load(SceneName, additive: true);
    }

    public override void OnTearDown()
    {
        MapStartComponent.Instance.OrNull()?.AutoDestroy();
        Stage.UnloadLater(SceneName);
        InstanceStop(ref Instance);
        m_Materials.Clear();
    }

    public void Enable(string world, bool ship, bool fromIntro)
    {
        StopAllRoutines();
        m_Ocean = SoundManager.Instance.CreateAudioLoop(m_OceanAudio, Node, false, new Volume(OceanVolume));
        m_Ocean.Pause(false);

        var index = App.Instance.GetIndexOfWorld(world);
        MapStartComponent.Instance.SetActive(true);
        SetDrawn(true);
        if (fromIntro)
        {
            MapStartComponent.Instance.MoveInFromIntro(index);
        }
        else
        {
            MapStartComponent.Instance.MoveInFromIsland(index);
        }
    }

    /// <summary>Leaves the map up for a moment, so that the camera's last move is seen under the fade.</summary>
    public void DisableDelayed()
    {
        StopAudio();
        StartRoutine(Disable_Method(HideDelay));
    }

    /// <summary>Under an island the map stays up unseen for a moment, and drawing it would slow the island's load.</summary>
    public static void SetDrawn(bool drawn) => MapCameraControll.Instance.OrNull()?.GetCamera().Enabled = drawn;

    public void StopAudio() => m_Ocean?.Stop();

    public void OnLevel(int index, int floor, float side)
    {
        StopAudio();
        (StateManager.Current as MapStateBase)?.OnLevel(index, floor, side, true);
    }

    public void OnHome() => StateManager.Current?.OnBackButton();

    public void OnReload() => (StateManager.Current as MapStateBase)?.OnReload();

    public void OnZoomButton()
    {
        var isNear = MapCameraControll.Instance.GetZoom() < ZoomRamp;
        Log.Info(isNear ? "Map Zoom-Out" : "Map Zoom-In");
        TutorialManagerTumbo.Instance.A_ZoomButton();
        MapCameraControll
            .Instance.ChangeMover<MapZoomingMover>()
            .StartMoving(isNear ? MapCameraControll.FarthestZoom : MapStartComponent.NormalZoom);
    }

    /// <summary>The one copy of a material that the map may change.</summary>
    public Material GetMaterial(Material material) =>
        m_Materials.TryGetValue(material, out var copy) ? copy : m_Materials[material] = material.Copy();

    private static IEnumerator Disable_Method(float delay)
    {
        yield return Wait.Seconds(delay);
        MapStartComponent.Instance.OrNull()?.SetActive(false);
    }
}
