/*
 * Checks the services around the game: analytics, push notifications, store review, attribution,
 * sounds and mascot animations. Most tests sign in a play, call the service directly and read what
 * it left in a journal, an event list or a counter. Several services keep their state in statics
 * or stored preferences, so the order of the calls within a test matters: a setting or a script
 * must be in place before the call that reads it.
 */
using Marrowvale.Content.Learning;
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Shell;

public class ServiceTests
{
    [Theory]
    [InlineData(true, "player_name", "user_id")]
    [InlineData(false, "user_id", "player_name")]
    public void An_event_gains_the_common_parameters_and_one_that_clashes_is_dropped(
        bool engagement,
        string present,
        string absent
    )
    {
        using var play = SignedIn();
        // The flag decides which parameters are added: player_name with engagement on, user_id
        // with it off.
        LearningPlaytest.Shell.GetBrindleSettings().EnabledWebEngage = engagement;
        Dictionary<string, object?> own = new() { ["colour"] = "red" };
        AnalyticsHandler.instance.LogBrindleEvent("Painted", own);
        // session_id is one of the common parameters, so this event is dropped whole and Painted
        // remains the last in the journal.
        AnalyticsHandler.instance.LogBrindleEvent("Clashed", new() { ["session_id"] = "mine" });

        var sent = AnalyticsJournal.Events.Last();
        Assert.Equal("Painted", sent.Name);
        Assert.Superset(
            new HashSet<string> { "colour", "session_id", "dID", present },
            sent.Attributes.Keys.ToHashSet()
        );
        Assert.DoesNotContain(absent, sent.Attributes.Keys);
        // The handler empties the dictionary it is given, so a caller cannot use it again after
        // logging.
        Assert.Empty(own);
    }

    [Fact]
    public void Notifications_name_a_screen_or_stop_the_game_for_an_update()
    {
        using var play = SignedIn();
        List<string> screens = [];
        // Four clicks lead to two entries, and the text that is not JSON must not throw. The name
        // of the update screen is matched without regard to case.
        BrindleWebEngageController.brindleWebEngageNotificationHandler += screen => screens.Add($"{screen}");
        Engagement.ReportPushClick("not JSON");
        Engagement.ReportPushClick("{}");
        Push("Video");
        Push("softgameforceupdatescreen");
        Assert.Equal(["none", "SoftGameForceUpdateScreen"], screens);
        // A scale of 0 stops game time for as long as the update message is up; Cancel sets it
        // back to 1.
        Assert.Equal(0, Clock.Scale);

        play.Run(0.5f);
        play.TapUi("Cancel");
        Assert.Equal((1, false), (Clock.Scale, play.ShowsMessage));

        static void Push(string screen) =>
            Engagement.ReportPushClick(
                $$$"""{"userData":{"customData":[{"key":"ScreenName","value":"{{{screen}}}"}]}}"""
            );
    }

    [Fact]
    public void The_store_review_is_offered_after_enough_sessions_and_only_once()
    {
        using var play = SignedIn();
        var rating = new AndroidInAppRating();
        // One session short of the limit: 9 is too few, and the count made below brings it to 10,
        // which is enough.
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.ANDROID_SESSION_COUNT, 9);
        Assert.False(rating.CanShowRatingPopUp());
        rating.SetAndroidSessionCount();
        Assert.True(rating.CanShowRatingPopUp());

        LearningPlaytest.Shell.ShowRateMeAndroid();
        play.Step(3);
        // The launch itself uses up the offer, so the rating must refuse from then on although the
        // session count is still high enough.
        Assert.Equal((1, false), (StoreReview.Launches, rating.CanShowRatingPopUp()));
    }

    [Fact]
    public void Without_the_servers_texts_the_review_neither_fails_nor_launches()
    {
        // The route has to fail during the start-up, because that is when the texts are loaded.
        using var play = SignedIn(before: play => play.Break("/game/json", Fault.ServerError));
        Assert.True(new AndroidInAppRating().CanShowRatingPopUp());
        LearningPlaytest.Shell.ShowRateMeAndroid();
        play.Run(0.5f);
        // The rating would allow the review, but without its texts the call must end quietly and
        // not reach the store.
        Assert.Equal(0, StoreReview.Launches);

        play.TapUi("GoOn");
        play.RunThroughStartUp();
        Assert.False(play.ShowsMessage);
    }

    [Fact]
    public void Attribution_is_posted_only_when_the_server_asks_and_a_campaign_is_reported_once()
    {
        using var play = SignedIn();
        var attribution = LearningPlaytest.Shell.attributionManager;
        attribution.PostData("session", AttributionType.ASA, "spring", 0);
        // The server's setting is still off, so the post must not cause a request.
        Assert.Equal(0, play.CallsTo("/health"));

        Sdk.globalConfig!.iosAttributionEnable = 1;
        attribution.PostData("session", AttributionType.ASA, "spring", 0);
        attribution.OnSuccessToken("secret-token");
        attribution.OnSuccessASAData("""{"campaignId":7}""");
        // The second answer names another campaign, 8 after 7, but just one campaign event may be
        // sent in a session.
        attribution.OnSuccessASAData("""{"campaignId":8}""");
        play.Step(5);
        Assert.Single(play.Events, "AnonymousASAData");
        Assert.Single(play.Events, "ASACampaignData");
        Assert.DoesNotContain("secret-token", string.Join('\n', play.Logged));
    }

    [Fact]
    public void Sounds_play_by_their_exact_names_and_a_bundle_replaces_the_voices()
    {
        using var play = SignedIn();
        var sounds = BrindleAudioManager.Instance;
        BrindleAudioManager.DownloadedSoundsAssetbundle(Voices("old_en"));
        // The second bundle takes the place of the first, so old_en can no longer be found further
        // down.
        BrindleAudioManager.DownloadedSoundsAssetbundle(Voices("get_a_grownup_en"));
        play.Sounds.Played.Clear();

        sounds.Play("Answer_Right");
        // The two spellings differ only in case, and just one of them may play: the list below has
        // a single AnswerRight.
        sounds.Play("answer_right");
        sounds.PlayVoiceOverSound();
        sounds.PlayVoiceOver("old_en");
        Assert.True(BrindleAudioManager.SoundNotFound);
        // Switched off only now, so that revive stays silent while the sounds before it are still
        // heard.
        BrindleAudioManager.PlaySound = false;
        sounds.Play("revive");
        play.Step();
        Assert.Equal(["AnswerRight", "get_a_grownup_en"], play.Sounds.Played);

        static BundleRequest Voices(string name) =>
            new(new Bundle("voices")) { Clips = { SoundClip.FromRecipe(name, Foley.Pop(500)) } };
    }

    [Fact]
    public void Every_mascot_has_every_state_and_reactions_return_to_idle()
    {
        using var world = new TestWorld();
        // Two enums name mascot states, one in the handler and one in the hub. Each mascot needs
        // an animator state for both sets, named like Bluebird_Idle.
        string[] states =
        [
            .. Enum.GetNames<MascotAnimationHandler.MascotAnimation>(),
            .. Enum.GetNames<Marrowvale.Learning.Hub.MascotAnimation>(),
        ];
        foreach (var mascot in Enum.GetValues<Mascot>())
        {
            var animator = world
                .ShowUi(() => Content.Widgets.Ui.Root.AddMascot("Bird", mascot).Node)
                .GetBelow<StateAnimator>()!;
            Assert.All(states, state => Assert.True(animator.HasState($"{mascot}_{state}"), state));
            // A clip addresses nodes by path, so a renamed or removed part of a mascot would show
            // up here as a missing path.
            Assert.Empty(animator.AllClips.SelectMany(clip => clip.PathsMissingFrom(animator.Node)));

            MascotAnimationHandler.ChangeAnimationState(
                (int)mascot,
                MascotAnimationHandler.MascotAnimation.Cheer,
                animator
            );
            // Cheer is still playing after 0.5 seconds; by 2.5 seconds the animator must have
            // returned to idle by itself.
            world.Run(0.5f);
            Assert.Equal($"{mascot}_Cheer", animator.Current().Name);
            world.Run(2);
            Assert.Equal($"{mascot}_Idle", animator.Current().Name);
        }
    }
}
