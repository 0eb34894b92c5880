using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.WorldMap;

/// <summary>Leads a grown-up to the game's store page. It has no rule for finding an update, so it never reports one.</summary>
public class UpdateChecker : AdvancedBehaviour_Old
{
    public const string CURRENT_VERSION_ANDROID = "CurrentVersionAndroid";
    public const string CURRENT_VERSION_IOS = "CurrentVersionIOS";

    public static UpdateChecker Instance = null!;

    public string m_AndroidPage = StudioLinks.StorePage;
    public bool m_UpdateAvailable;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void Initialize() => RemoteConfig.instance.GetStringUnreliable(CURRENT_VERSION_ANDROID);

    public bool IsUpdateAvailable() => m_UpdateAvailable;

    public void OpenPage() => KidLock.Guard(() => App.OpenURL(m_AndroidPage));
}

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

/// <summary>What the update button does.</summary>
public class UpdateCheckerButton : Component
{
    public void OpenUpdatePage() => UpdateChecker.Instance.OpenPage();
}
