/*
 * Plays the start of the learning shell, from splash and version check to onboarding or the
 * signed-in player, against a scripted web. A test opens a Cold or SignedIn playtest and hands it
 * a callback that sets answers, faults or device settings for that start, then runs the clock,
 * taps buttons and reads the shown texts, calls and events. StartCold begins again in the same
 * playtest, so files stored by one start are met by the next. Network, Device and DataFolder are
 * switched through static members, and a test that needs them normal again switches them back
 * itself.
 */
using Brindle.Core;
using Marrowvale.Content.Main;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Shell;

public class StartUpTests
{
    private const string Status = "/server/status";
    private const string Version = "/game/version";

    [Fact]
    public void A_cold_start_plays_the_splash_and_opens_onboarding_over_the_game()
    {
        using var play = Cold(withGame: true);
        List<string> signals = [];
        LearningPlaytest.Shell.GetStartedFetch += _ => signals.Add("start");
        LearningPlaytest.Shell.PlayerInterestFetch += _ => signals.Add("interests");
        LearningPlaytest.Shell.GradeDataFetch += _ => signals.Add("grades");
        LearningPlaytest.Shell.SignupEmailData += _ => signals.Add("email");

        // At 2.3 seconds the splash is still up and the version has not been asked for, which
        // shows that the check waits for the splash.
        play.Run(2.3f);
        Assert.True(play.ShowsUi("LocalSplash(Clone)"));
        Assert.Equal(0, play.CallsTo(Version));

        play.RunThroughStartUp();
        Assert.False(play.ShowsMessage);
        // The whole list is compared, so a signal that came twice or out of order would fail as
        // well as a missing one.
        Assert.Equal(["start", "interests", "grades", "email"], signals);
        Assert.True(Stage.IsLoaded(GameScene.Name) && BrindleUI.uienabled);
        Assert.Equal(["first_app_open", "SplashLocalAnimationVideo_reached"], play.Events[..2]);
        Assert.DoesNotContain(play.Web.Calls, call => call.Url.Contains(LearningPlaytest.Shell.sessionId));

        // The second start finds what the first one stored. Its events are listed afresh, or the
        // first start's first_app_open would still be among them.
        play.StartCold();
        play.RunThroughStartUp();
        Assert.DoesNotContain("first_app_open", play.Events);
    }

    /// <summary>
    /// Each row names the request to break, whether a player is signed in, and the way it fails.
    /// The flag matters because the two kinds of start ask for different things: the user and
    /// player rows need a signed-in player.
    /// </summary>
    [Theory]
    [InlineData(Status, false, Fault.Hang)]
    [InlineData(Status, false, Fault.Garbage)]
    [InlineData("/locale/converter", false, Fault.ServerError)]
    [InlineData("/locale/converter", false, Fault.Garbage)]
    [InlineData("/config", false, Fault.NoConnection)]
    [InlineData("/game/json", false, Fault.Garbage)]
    [InlineData("/interest", false, Fault.Hang)]
    [InlineData("/grade", false, Fault.Garbage)]
    [InlineData("/subject", false, Fault.ServerError)]
    [InlineData("/v1/user?", true, Fault.Garbage)]
    [InlineData("/config", true, Fault.ServerError)]
    [InlineData("/v1/player?", true, Fault.Hang)]
    [InlineData("/v1/player?", true, Fault.ServerError)]
    [InlineData("/recommendation/game", true, Fault.Hang)]
    internal void A_failed_request_that_start_up_needs_can_be_tried_again_and_leads_into_the_game(
        string request,
        bool signedIn,
        Fault fault
    )
    {
        using var play = signedIn ? SignedIn(before: Spoil, withGame: true) : Cold(Spoil, withGame: true);
        // The limit is long because a request that hangs brings up the notice only once the shell
        // gives up on it.
        play.RunUntil(() => RetryNotice.IsShown, 60);
        // Waiting on shows that no loading overlay settles over the notice later and hides its
        // button.
        play.Run(7);
        Assert.False(play.OverlayIsUp);
        Assert.Empty(play.ClippedTexts());

        // The request has to work again before the tap, and the count is taken between the two, so
        // a higher count can come only from the new try.
        play.Mend(request);
        var calls = play.CallsTo(request);
        play.TapUi("Try again");
        play.RunThroughStartUp();
        Assert.True(play.CallsTo(request) > calls);
        Assert.False(play.ShowsMessage || play.OverlayIsUp);
        // Text lookup must work after the retry too, as some rows break the locale request that
        // start-up needs.
        Assert.Equal("OK", LocalisationHandler.Localise("Generic_Generic_KEY_OK"));
        play.ReachTitle();

        void Spoil(LearningPlaytest play) => play.Break(request, fault);
    }

    [Fact]
    public void When_the_disk_is_full_the_notice_says_so()
    {
        // On Linux, /proc takes no new files, so writing fails there without a disk having to be
        // filled.
        const string AlwaysFull = "/proc";
        using var play = SignedIn(before: play => play.Break("/v1/user?", Fault.ServerError));
        Assert.Contains("Could not connect to our server", play.ShownTexts());

        // The folder is swapped after the first notice and put back once the second is up, so only
        // the retry meets the failing disk. The server fault is left in place, which shows that
        // the disk message takes over from the connection message.
        DataFolder.Open(AlwaysFull);
        play.TapUi("Try again");
        play.RunUntil(() => RetryNotice.IsShown);
        DataFolder.Open(play.DataFolder);

        Assert.Contains("This computer's disk is full. Please make some room and try again.", play.ShownTexts());
    }

    [Theory]
    [InlineData("/splash", Fault.Garbage)]
    [InlineData(Version, Fault.Hang)]
    [InlineData(Version, Fault.Garbage)]
    [InlineData("/parental/gateway", Fault.ServerError)]
    internal void Start_up_goes_on_without_what_it_can_spare(string request, Fault fault)
    {
        using var play = SignedIn(before: play => play.Break(request, fault));
        Assert.False(play.ShowsMessage);
        // The player's name is there only if start-up got past the broken request and loaded the
        // player.
        Assert.Equal("Ada", SdkGameManager.Instance.CurrentPlayerName());
    }

    [Theory]
    [InlineData("es-ES", "Cerrado")]
    [InlineData("it-IT", "Closed")]
    public void A_closed_server_says_so_in_the_language_of_the_device(string locale, string message)
    {
        using var play = Cold(play =>
        {
            Device.Locale = locale;
            // The answer has texts for en_us and es alone: es-ES finds "Cerrado", while it-IT
            // finds no entry and falls back to "Closed".
            play.Web.Answer(Status, """{"serverstatus":"offline","en_us":"Closed","es":"Cerrado"}""");
        });
        play.Run(1);

        // Any key that the Spanish file lacked would have been reported ahead of it.
        Assert.Contains(message, play.ShownTexts());
        // The status request is the only one, so a closed server ends start-up before anything
        // else is asked.
        Assert.Single(play.Web.Calls);
    }

    [Fact]
    public void Each_loss_of_the_network_is_told_once()
    {
        using var play = SignedIn();
        for (var loss = 1; loss <= 2; loss++)
        {
            Network.ForcedReachability = false;
            play.Run(1);
            play.TapUi("InfoScreen/Layout/CloseButton");
            // The network is still down during this second, so a notice that came back after being
            // closed would be caught.
            play.Run(1);
            Assert.False(play.ShowsMessage);
            // The sounds add up over both rounds, one after the first loss and two after the
            // second.
            Assert.Equal(loss, play.Sounds.Played.Count(name => name == "GeneralError"));
            Network.ForcedReachability = true;
            // One step lets the shell see the network return; without it the next loss would look
            // like the same one going on.
            play.Step();
        }
    }

    [Fact]
    public void The_update_warning_outlives_a_gate_that_does_not_open_and_its_cancel_goes_on()
    {
        using var play = SignedIn(before: play => play.Web.Answer(Version, """{"showWarning":true}"""));
        play.Run(0.5f);
        // One assignment clears both the reachability and the shell's own connection flag, so that
        // the tap on "Update" meets a closed gate.
        Network.ForcedReachability = LearningPlaytest.Shell.isConnectionBack = false;
        play.TapUi("Update");
        Assert.True(BrindlePopUp.instance.parentGO.IsActive);
        Assert.Empty(play.OpenedAddresses);

        Network.ForcedReachability = true;
        // The failed tap has left an error view up, which is closed before the pop-up is used
        // again.
        BrindleErrorView.Instance.CloseErrorView();
        play.TapUi("Cancel");
        play.RunThroughStartUp();
        Assert.Equal(1, SdkGameManager.Instance.PlayerCount());
    }

    [Fact]
    public void A_forced_update_wins_and_start_up_ends_there()
    {
        // Both flags are set, and the missing "Cancel" button tells the forced notice from the
        // warning, which has one.
        using var play = SignedIn(before: play =>
            play.Web.Answer(Version, """{"forceUpdate":true,"showWarning":true}""")
        );
        play.Run(2);
        Assert.Contains("Time to update", play.ShownTexts());
        Assert.False(play.ShowsUi("Cancel") || Stage.IsLoaded(GameScene.Name));
    }

    [Fact]
    public void A_splash_film_is_fetched_for_the_next_start_and_a_damaged_one_is_dropped()
    {
        using var play = Cold(play =>
        {
            play.Web.Answer(
                "/splash",
                """{"VideoURL":"https://films.example/splash.mp4","Language":"en","Version":3}"""
            );
            play.Web.Answer("films.example", "a film");
        });
        // The file name is made of the language and the version in the answer: "en" and 3 give
        // en3.mp4.
        var file = Path.Combine(play.DataFolder, "Splash", "en3.mp4");
        play.RunThroughStartUp();
        // No film is stored yet, so the first start plays the built-in animation and the fetched
        // film has to wait for the second.
        Assert.Contains("SplashLocalAnimationVideo_reached", play.Events);

        play.StartCold();
        play.RunThroughStartUp();
        Assert.Contains("SplashDownloadedVideo_reached", play.Events);
        Assert.True(File.Exists(file));

        // Without a decoder the stored film cannot be played; start-up must delete it and carry on
        // without a message.
        play.StartCold(_ => Engine.Media.MediaHost.VideoDecoder = null);
        play.RunThroughStartUp();
        Assert.False(File.Exists(file) || play.ShowsMessage);

        // The previous start deleted the film, so a new file is written for this one to find. This
        // time the player hangs instead of failing, which start-up has to notice by itself.
        File.WriteAllText(file, "a film that never gets ready");
        play.StartCold(_ => play.Video.Hangs = true);
        play.RunThroughStartUp();
        Assert.False(File.Exists(file) || play.ShowsMessage);
    }

    [Fact]
    public void The_service_password_comes_only_from_the_local_settings()
    {
        using var play = SignedIn();
        Assert.Equal("", LearningPlaytest.Shell.GetBrindleSettings().BrindleAccountPassword);

        // The setting is made inside the callback so that it belongs to the new start, whose
        // settings are then read.
        play.StartCold(_ =>
            LocalConfig.Set(Marrowvale.Learning.Sdk.SdkSecrets.ServicePasswordKey, "given-at-run-time")
        );
        play.RunThroughStartUp();
        Assert.Equal("given-at-run-time", LearningPlaytest.Shell.GetBrindleSettings().BrindleAccountPassword);
        Assert.DoesNotContain(play.Logged, entry => entry.Message.Contains("given-at-run-time"));
    }

    [Fact]
    public void Registration_callbacks_can_be_stored_while_there_is_no_registration_panel()
    {
        using var play = SignedIn();
        LearningPlaytest.Shell.UnloadRegistrationPanels();
        // The steps give the unloading time to finish, so the call below really finds no panel.
        play.Step(2);
        Assert.Null(Record.Exception(() => LearningPlaytest.Shell.LoadRegistrationPanels(null, null, null)));
    }

    [Fact]
    public void A_splash_film_whose_name_leads_out_of_its_folder_is_not_fetched()
    {
        // The language becomes part of the file name, so "../x" would place the film outside the
        // Splash folder. The film's host must not even be called.
        using var play = Cold(play =>
            play.Web.Answer("/splash", """{"VideoURL":"https://films.example/a.mp4","Language":"../x"}""")
        );
        play.RunThroughStartUp();
        Assert.Equal(0, play.CallsTo("films.example"));
    }

    /// <summary>
    /// A plain refusal leads to one pop-up and a refusal for good to two, each closed with the same
    /// button.
    /// </summary>
    [Theory]
    [InlineData(PermissionAnswer.Denied, 1)]
    [InlineData(PermissionAnswer.DeniedForGood, 2)]
    public void An_older_phone_is_asked_for_storage_and_may_refuse(PermissionAnswer answer, int popUps)
    {
        using var play = Cold(_ =>
        {
            // API level 28 is Android 9, where an app still asks for storage permission at run
            // time.
            Device.AndroidLevel = 28;
            Device.StoragePermission = answer;
            LocalConfig.Set("SHARED_PASS_PHRASE", "for this test");
        });
        play.RunThroughStartUp();
        for (var i = 0; i < popUps; i++)
        {
            // Checked before each tap: the version request must wait until the last pop-up has
            // been answered.
            Assert.Equal(0, play.CallsTo(Version));
            play.Run(0.5f);
            play.TapUi("ButtonOne");
            play.Step(3);
        }

        Assert.Equal(1, play.CallsTo(Version));
    }

    [Fact]
    public void Off_Android_every_start_counts_as_signed_out()
    {
        using var play = SignedIn(before: _ => Device.Kind = DeviceKind.Other);
        // The signed-in start had a token, and it is gone afterwards. Start-up then asks for the
        // interests, as it does for a newcomer, and not for the user.
        Assert.False(BrindlePlayerPrefs.HasKey(Constants.Auth_token));
        Assert.Equal((0, 1), (play.CallsTo("/v1/user?"), play.CallsTo("/v1/interest")));
    }
}
