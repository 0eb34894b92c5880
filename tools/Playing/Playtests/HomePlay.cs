using Marrowvale.Learning.Hub;

namespace Marrowvale.Playing;

/// <summary>Ways through the home screen that pictures and tests share.</summary>
internal static class HomePlay
{
    /// <summary>A family whose player has no name of its own yet, and who has not seen the tutorial.</summary>
    public static LearningPlaytest JustOnboarded(Action<LearningPlaytest>? before = null) =>
        LearningPlaytest.SignedIn(before: play =>
        {
            BrindlePlayerPrefs.DeleteKey([BrindleConstants.AvatarShown, BrindlePlayerPrefs.TutIndex]);
            BrindlePlayerPrefs.SavePrefs(BrindleConstants.DEFAULT_PLAYER, 1);
            before?.Invoke(play);
        });

    /// <summary>Steps at about the pace of the real clock, which ffmpeg and the browser follow.</summary>
    public static void RunInRealTimeUntil(this LearningPlaytest play, Func<bool> condition) =>
        RealTime.Until(
            () =>
            {
                play.Step();
                return condition();
            },
            () => $"Waited in vain.\n{string.Join('\n', play.Logged.TakeLast(20))}"
        );

    public static void OpenVideos(this LearningPlaytest play)
    {
        play.Run(1);
        play.TapUi("Videos");
        play.RunUntil(() => HomeGameScreen.instance.IsVideoContentEnable() || play.ShowsMessage, 60);
        play.Run(1);
    }

    public static void WatchFirstVideo(this LearningPlaytest play, double seconds)
    {
        play.OpenVideos();
        play.TapUi(HomeGameScreen.instance.videoIcons[0].Node["Card"]);
        play.RunInRealTimeUntil(() =>
            play.ShowsMessage || VideoPlayerController.instance.GetAllBelow<VideoPlayer>().Any(p => p.Time >= seconds)
        );
    }

    public static void OpenTracingPage(this LearningPlaytest play)
    {
        play.Run(1);
        play.TapUi("Balloon");
        play.AwaitTracingPage();

        // The first picture is often the bare page.
        var settled = Clock.Time + 2;
        play.RunInRealTimeUntil(() => Clock.Time > settled);
    }

    /// <summary>Waits until the page is shown and its first real picture has come.</summary>
    public static void AwaitTracingPage(this LearningPlaytest play)
    {
        var bridge = BrindleEngineJSBridge.instance;
        play.RunInRealTimeUntil(() =>
            bridge.IsWebviewVisible() && bridge.GetBelow<WebView>()!.Texture.Width > 1 && !play.OverlayIsUp
        );
    }
}
