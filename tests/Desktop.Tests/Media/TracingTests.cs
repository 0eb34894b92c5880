using Marrowvale.Learning.Hub;

namespace Marrowvale.Desktop.Tests.Media;

public sealed class TracingTests
{
    private const string Landed = "brindlewebview://BrindleTracingPageLanded";
    /// <summary>
    /// Left open at the end so that a test can add the value: true, false, or something that is
    /// neither.
    /// </summary>
    private const string Exit = "brindlewebview://ExitFromWebView?EventName=Bye&question_attempted=";

    /// <summary>
    /// Looked up anew on each use, so it follows the bridge of the game that the running test has
    /// started.
    /// </summary>
    private static BrindleEngineJSBridge Bridge => BrindleEngineJSBridge.instance;

    [Fact]
    public void A_letter_traced_in_the_real_browser_earns_the_ride()
    {
        // The floor must still be 0 once the page is up: the ride waits for the break to end.
        using var play = BeforeABreak();
        play.UseRealMedia();
        play.Tap("UpButton");
        play.AwaitTracingPage();
        Assert.Equal(0, play.Floor);

        OnPage(new(1539, 706), until: "Tracing_Started");
        ((TestWorld)play).Drag(Flipped(new(960, 175)), Flipped(new(960, 835)), 1);
        ((TestWorld)play).Drag(Flipped(new(722, 175)), Flipped(new(1198, 175)), 1);
        // The real browser does not follow the stepped clock, so real time has to pass before the
        // tracing arrives. The two drags above draw the stem and the bar of a T.
        play.RunInRealTimeUntil(() => play.Services.Tracings.Count > 0);
        Assert.Equal("T", play.Services.Tracings.Single().Character);

        OnPage(new(1780, 910), until: "InGameScreen_Reached");
        play.RunUntil(() => play.Floor == 1);

        static Vec2 Flipped(Vec2 fromTopLeft) => new(fromTopLeft.X, Screen.Height - fromTopLeft.Y);

        void OnPage(Vec2 place, string until)
        {
            // Counted before the tap, so that an earlier event of the same name cannot end the
            // wait at once.
            var before = play.Events.Count(name => name == until);
            ((TestWorld)play).Tap(Flipped(place));
            play.RunInRealTimeUntil(() => play.Events.Count(name => name == until) > before);
        }
    }

    [Fact]
    public void The_page_is_loaded_once_obeys_only_whole_messages_and_is_reloaded_after_a_pause()
    {
        using var play = LearningPlaytest.SignedIn(subject: "preschool");
        var page = OpenWithBalloon(play);
        Assert.EndsWith("/tracing_letters_numbers/landscape/index.html", page.Loads.Single());
        Assert.Matches(
            """^TracingMainScreen\({"Title":"What shall we learn today\?","LangCode":"en","MascotName":"Duck","Subjects":\["ABC","123"\],"balloonClicked":true,"GameData":\[.*\]}\);$""",
            page.Scripts[0]
        );
        Assert.Equal("ShowMascotAnim();", page.Scripts[1]);

        // The first three messages are unknown, incomplete or have an unreadable value, and must
        // neither close the page nor reach the solution service. The two after them are whole and
        // take effect, extra attributes included.
        page.Send("brindlewebview://NoSuchPath");
        page.Send("brindlewebview://CallBrindleAPI?subject=preschool&sub_subject=ABC");
        page.Send(Exit + "perhaps");
        page.Send("brindlewebview://SendAnalytics?EventName=Hello&who=me");
        page.Send("brindlewebview://PlayGrownUpPrompt?EventName=Prompt");
        play.Run(0.2f);
        Assert.True(Bridge.IsWebviewVisible());
        Assert.Equal(0, play.CallsTo("/toddler/solution"));
        Assert.Equal("me", AnalyticsJournal.Events.First(entry => entry.Name == "Hello").Attributes["who"]);
        Assert.Contains("Prompt", play.Events);

        // Coming back from a pause loads the page a second time while the overlay stays up. The
        // new load has to report that it landed before the exit is sent; "False" with a capital
        // counts too.
        GameLoop.ReportPause(true);
        GameLoop.ReportPause(false);
        play.RunUntil(() => page.Loads.Count == 2);
        Assert.True(play.OverlayIsUp);
        page.Send(Landed);
        page.Send(Exit + "False");
        play.Run(0.5f);

        play.TapUi("Balloon");
        play.RunUntil(Bridge.IsWebviewVisible);
        // Opening again reuses the loaded page: a restart script is sent and the number of loads
        // stays at 2.
        Assert.StartsWith("TracingRestart({", page.Scripts[^2]);
        Assert.Equal(2, page.Loads.Count);

        BrindleHomeGameScreen.Instance.SendDataTowebAtRuntime();
        play.RunUntil(() => page.Scripts[^1].StartsWith("TracingRestart({", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("no browser")]
    [InlineData("never lands")]
    [InlineData("script fails")]
    [InlineData("no address")]
    [InlineData("not JSON")]
    public void A_break_whose_page_does_not_come_gives_a_message_and_the_game(string trouble)
    {
        using var play = BeforeABreak();
        // Short patience is for the page that never lands. Elsewhere 1000 seconds keep a timeout
        // from being what brings up the message.
        Bridge.patienceSeconds = trouble == "never lands" ? 2 : 1000;
        play.Browser.Failure = trouble == "no browser" ? "There is no browser." : null;
        play.Browser.RunScript = _ => trouble != "script fails";
        Bridge.webpath = trouble == "no address" ? "" : Bridge.webpath;
        // Closes the object too early, so the cached data no longer parses as JSON.
        BrindleHomeGameScreen.Instance.cachePreshoolJSON += trouble == "not JSON" ? "});alert({" : "";

        play.Tap("UpButton");
        play.RunUntil(() => play.ShowsMessage);
        play.Run(0.5f);
        Assert.Empty(play.ClippedTexts());
        play.TapUi("OK");

        // After OK nothing of the break may linger, and the ride that it held up must work.
        Assert.False(BrindleUI.uienabled || play.OverlayIsUp);
        Assert.Empty(Bridge.rectTransform.Node.Children);
        Assert.Equal(0, play.Floor);
        play.RideToFloor(1);
    }

    /// <summary>
    /// A crash is noticed within half a second. Without one, the hidden page is closed by the time
    /// 61 seconds have passed.
    /// </summary>
    [Theory]
    [InlineData(true, 0.5f)]
    [InlineData(false, 61)]
    public void A_browser_that_crashes_or_is_closed_between_breaks_is_replaced_and_gets_the_new_data(
        bool crashes,
        float seconds
    )
    {
        using var play = LearningPlaytest.SignedIn(subject: "preschool");
        var page = OpenWithBalloon(play);
        page.Send(Exit + "false");
        if (crashes)
        {
            page.Crash();
        }
        play.Run(seconds);
        Assert.True(page.IsClosed);
        // The child is not looking at the page between breaks, so its loss must pass without a
        // message.
        Assert.False(play.ShowsMessage);

        play.PressPlay();
        BrindleHomeGameScreen.Instance.RaiseWebTracingContent();
        play.Run(0.5f);
        // Single shows that the new page got one script, the full start and not a restart. The
        // flag is false because this opening did not come from the balloon.
        Assert.NotSame(page, play.Browser.Page);
        Assert.Matches("^TracingMainScreen.*\"balloonClicked\":false", play.Browser.Page!.Scripts.Single());
    }

    [Fact]
    public void A_page_from_elsewhere_is_not_obeyed()
    {
        using var play = LearningPlaytest.SignedIn(subject: "preschool");
        // Set before the page is opened, so the messages that follow come from an address outside
        // the game's own.
        Bridge.webpath = "https://example.org/index.html";
        var page = OpenWithBalloon(play);
        page.Send(Exit + "true");
        play.Run(0.5f);

        // A hidden page could also mean that the exit was obeyed; the missing Bye event rules that
        // out.
        Assert.False(Bridge.IsWebviewVisible());
        Assert.DoesNotContain("Bye", play.Events);
    }

    [Fact]
    public void The_channel_tells_its_hosts_from_last_to_first_even_when_one_leaves()
    {
        using var world = new TestWorld();
        var channel = new BrindleEngineJSEventListener();
        var heard = new List<string>();
        foreach (var name in new[] { "A", "B" })
        {
            var host = new Node(name).Add(() => new BrindleEngineJSEventHost { brindleEngineJS = channel });
            host.intEvent.Add(number =>
            {
                heard.Add(name + number);
                // B switches itself off while the channel is still going through its hosts. Going
                // from last to first, 1 still reaches A after B, and 2 reaches A alone. The text
                // raised before them must not reach a number event.
                host.Enabled = name == "A";
            });
        }

        channel.Raise("not a number");
        channel.Raise(1);
        channel.Raise(2);
        Assert.Equal(["B1", "A1", "A2"], heard);
    }

    private static LearningPlaytest BeforeABreak()
    {
        var play = LearningPlaytest.SignedInOn(PracticeIsland.World, grade: 100, "preschool");
        // Stores the full question frequency as the count so far, which makes the next ride due
        // for a break.
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.COM_FREQ, SdkGameManager.Instance.GameQuestionFrequency());
        return play;
    }

    /// <summary>
    /// Landed is sent once the bridge has cached the page, and the short run lets the game react.
    /// Keep the returned page: after a crash or a reopening, play.Browser.Page may be another one.
    /// </summary>
    private static TestPage OpenWithBalloon(LearningPlaytest play)
    {
        play.Run(1);
        play.TapUi("Balloon");
        play.RunUntil(() => Bridge.isCached);
        play.Browser.Page!.Send(Landed);
        play.Run(0.2f);
        return play.Browser.Page;
    }
}
