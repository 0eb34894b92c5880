namespace Marrowvale.Game.Runtime;

/// <summary>The application object: the switches and island names that the whole game reads.</summary>
public class App : AdvancedBehaviour_Old
{
    private const float LowMemoryQuietTime = 10;

    public static App Instance = null!;

    /// <summary>Off, the game opens <see cref="DefaultWorld"/> at once, in its default state, and saves nothing.</summary>
    public bool PlayMode;
    public string DefaultWorld = "";

    /// <summary>Island scene names by map index; several entries can share a scene through a "#" suffix.</summary>
    public List<string> AllWorldNames = [];
    public string SaveFileVersion = "";
    public bool FrameControl;
    public bool ShowFps;
    public bool Services;
    public bool Vibration;
    public bool ObjectsToGUI;

    private float lastTimeCalled;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnFirstFrame() => RunChilds<StateManager>(manager => manager.SetState(new InitialState()));

    public override void OnLowMemory()
    {
        if (Clock.RealTime > lastTimeCalled + LowMemoryQuietTime)
        {
            lastTimeCalled = Clock.RealTime;
            Log.Error("Low memory callback was called by the system.");
        }
    }

    /// <summary>Opens a web page. Many addresses come from a server, so any other kind is refused.</summary>
    public static void OpenURL(string url)
    {
        Log.Info("Opening url " + url);
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
        {
            Opener.Open(url);
        }
        else
        {
            Log.Warning("Refused to open url " + url);
        }
    }

    public int GetIndexOfWorld(string world) => AllWorldNames.IndexOf(world);

    /// <summary>The scene name of a world name, which is the part before its "#".</summary>
    public static string TruncateIfNeededName(string name) => name.IndexOf('#') is > 0 and var cut ? name[..cut] : name;
}
