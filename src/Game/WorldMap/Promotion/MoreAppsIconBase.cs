namespace Marrowvale.Game.WorldMap;

/// <summary>The title screen's icon for the studio's other games, as Base64.</summary>
public class MoreAppsIconInfo
{
    public string IconBinary = "";
}

/// <summary>Fetches and stores the icon that leads to the studio's other games.</summary>
public class MoreAppsIconBase()
    : VersionedAdverts<MoreAppsIconInfo>(
        "MoreAppsIconInfo",
        "MoreAppsIconVersion",
        "MoreAppsIconInfoVersion",
        "MoreAppsIconInfo",
        "MoreAppsICON"
    )
{
    protected const string IconName = "Icon";

    protected MoreAppsIconInfo? m_MoreAppsIconInfo;

    /// <summary>The one way to make the icon appear. The game as shipped does not call it.</summary>
    public virtual void Initialize() => StartLoading();

    public virtual void OpenStore() { }

    public override void RequestPngs(MoreAppsIconInfo record)
    {
        if (!IsEmbedded(record.IconBinary))
        {
            Stop();
            return;
        }

        m_PngRequests = [];
        SaveFileFrom64(GetPersistentPath(), record.IconBinary, IconName + Png);
    }

    protected override void Keep(MoreAppsIconInfo description) => m_MoreAppsIconInfo = description;
}
