namespace Marrowvale.Game.WorldMap;

/// <summary>How the game introduces itself to the studio's server.</summary>
public class AppInfo
{
    public string AppName = "Tumbo Marrowvale";
    public string OS = "Android";
}
