namespace Marrowvale.Game.WorldMap;

/// <summary>The parts of one entry in the list of other games.</summary>
public class MoreAppsButton : Component
{
    public UiLabel m_AppName = null!;
    public LocalizedText m_Description = null!;

    /// <summary>It also carries a button.</summary>
    public UiImage m_Icon = null!;
    public UiButton m_Open = null!;
    public UiButton m_WatchVideo = null!;
}
