namespace Marrowvale.Game.WorldMap;

/// <summary>Loads the world map, shows and hides it for the map states, and hands them what the player chose.</summary>
public class MapLoader : AdvancedBehaviour_Old
{
    public const string SceneName = "Map";

    private const float OceanVolume = 0.3f;
    private const float HideDelay = 1.1f;

    public static MapLoader Instance = null!;

    public SoundClip m_OceanAudio = null!;

    private AudioElement? m_Ocean;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        if (Stage.IsRegistered(SceneName))
        {
            Stage.Load(SceneName, additive: true);
        }
    }

    public override void OnTearDown()
    {
        MapStartComponent.Instance.OrNull()?.AutoDestroy();
        Stage.UnloadLater(SceneName);
        InstanceStop(ref Instance);
    }

    public void Enable(string world, bool ship, bool fromIntro)
    {
        StopAllRoutines();
        m_Ocean = SoundManager.Instance.CreateAudioLoop(m_OceanAudio, Node, false, new Volume(OceanVolume));
        m_Ocean.Pause(false);
        MapStartComponent.Instance.OrNull()?.SetActive(true);
    }

    public void DisableDelayed()
    {
        StopAudio();
        StartRoutine(Disable_Method(HideDelay));
    }

    public void StopAudio() => m_Ocean?.Stop();

    public void OnLevel(int index, int floor, float side)
    {
        StopAudio();
        (StateManager.Current as MapStateBase)?.OnLevel(index, floor, side, true);
    }

    public void OnHome() => StateManager.Current?.OnBackButton();

    public void OnReload() => (StateManager.Current as MapStateBase)?.OnReload();

    private static IEnumerator Disable_Method(float delay)
    {
        yield return Wait.Seconds(delay);
        MapStartComponent.Instance.OrNull()?.SetActive(false);
    }
}
