namespace Marrowvale.Game.Runtime;

/// <summary>The application object: the switches and island names that the whole game reads.</summary>
public class App : AdvancedBehaviour_Old
{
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

    public override void OnCreate() => InstanceStart(ref Instance);

    public int GetIndexOfWorld(string world) => AllWorldNames.IndexOf(world);

    /// <summary>The scene name of a world name, which is the part before its "#".</summary>
    public static string TruncateIfNeededName(string name) => name.IndexOf('#') is > 0 and var cut ? name[..cut] : name;
}
