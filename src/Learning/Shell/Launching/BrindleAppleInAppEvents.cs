namespace Marrowvale.Learning.Shell;

/// <summary>Notes that the game was opened by a link, such as that of an event in the store.</summary>
public sealed class BrindleAppleInAppEvents : Component
{
    /// <summary>Whoever acts on it clears it.</summary>
    public static bool deepLinkActivated;

    public string deeplinkURL = "";

    public static BrindleAppleInAppEvents Instance { get; private set; } = null!;

    public override void OnCreate()
    {
        if (Instance != null)
        {
            Node.Destroy();
            return;
        }

        Instance = this;
        Launch.LinkOpened += onDeepLinkActivated;
        EngineLog.Info("DeepLink " + Launch.Link);
        deeplinkURL = GamePlayDeepLink.NoLink;
        if (Launch.Link != "")
        {
            onDeepLinkActivated(Launch.Link);
        }

        Stage.Keep(Node);
    }

    public override void OnTearDown() => Launch.LinkOpened -= onDeepLinkActivated;

    public void onDeepLinkActivated(string url)
    {
        deeplinkURL = url;
        EngineLog.Info(url);
        deepLinkActivated = true;
    }
}
