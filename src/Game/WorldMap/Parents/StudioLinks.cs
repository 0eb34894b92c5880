namespace Marrowvale.Game.WorldMap;

/// <summary>The studio's addresses. Unless the local settings name others, they lead to the local services.</summary>
public static class StudioLinks
{
    public static string Website => Setting("studio_website", "/pages/studio");
    public static string StorePage => Setting("store_page", "/pages/store");
    public static string Facebook => Setting("facebook_page", "/pages/studio");
    public static string Instagram => Setting("instagram_page", "/pages/studio");

    /// <summary>A video's id is added to it.</summary>
    public static string VideoPage => Setting("video_page", "/pages/games?v=");

    /// <summary>The base of the cloud functions.</summary>
    public static string Cloud => Setting("studio_cloud", "");

    private static string Setting(string key, string localPath) =>
        LocalConfig.Get(key, Launch.ServicesRoot + localPath);
}
