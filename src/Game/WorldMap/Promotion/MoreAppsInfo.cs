namespace Marrowvale.Game.WorldMap;

/// <summary>The studio's other games: a featured one and a list. A picture comes as Base64 or else by its address.</summary>
public class MoreAppsInfo
{
    public string CurAppName = "";
    public string CurOs = "";
    public string MainBannerAppName = "";
    public string MainBannerAppDescriptionKey = "";
    public string RateUrl = "";
    public string MainBannerImageUrl = "";
    public string MainBannerImageBinary = "";
    public string MainBannerIconUrl = "";
    public string MainBannerIconBinary = "";
    public string MainBannerClickUrl = "";

    /// <summary>The id of a video, not its address.</summary>
    public string MainBannerVideoUrl = "";
    public MoreAppsOtherApps[]? AppList;

    /// <summary>An encoded table with the texts of the description keys.</summary>
    public string Languages = "";
}

/// <summary>One game of the list.</summary>
public class MoreAppsOtherApps
{
    public string Name = "";
    public string DescriptionKey = "";
    public string IconUrl = "";
    public string IconBinary = "";
    public string ClickUrl = "";
    public string VideoUrl = "";
}
