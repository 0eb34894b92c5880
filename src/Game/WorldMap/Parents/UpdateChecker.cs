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
