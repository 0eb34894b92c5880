/*
 * Follows a family's identity from start-up through token renewal, sign-in and sign-out. SignedIn
 * and SignedInOn run the start-up, and their before callback is the place for changes to the
 * device, the server or the clock that the start-up must already meet. Tests then drive
 * SdkGameManager, which holds the tokens and players, and compare its state with the stored
 * preferences and the number of calls each route received.
 */
using Brindle.Core;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Shell;

public class IdentityTests
{
    private static SdkGameManager Family => SdkGameManager.Instance;

    [Fact]
    public void A_known_family_is_signed_in_takes_the_language_of_the_device_and_no_secret_is_logged()
    {
        // The locale has to be set before the sign-in, which derives the language from it: es-MX
        // becomes es.
        using var play = SignedIn(grade: 3, before: _ => Device.Locale = "es-MX");
        play.Step(3);
        Assert.Equal(
            ("Ada", 3, "es", "es"),
            (Family.CurrentPlayerName(), Family.CurrentPlayerGrade(), Family.UserLang(), Family.CurrentPlayerLang())
        );
        Assert.Equal(Email, Engagement.Email);
        // The player's id is put into the family's address after a plus sign, which keeps the
        // events of its players apart.
        Assert.Equal($"family+{Family.CurrentPlayerID()}@example.org", Family.GetEmailIdForEvent(isPlayer: true));

        var log = string.Join('\n', play.Logged);
        Assert.All(
            [Family.GetAuthorizationToken(), Family.GetRefreshToken(), Family.UserPassWord()],
            secret => Assert.DoesNotContain(secret, log)
        );
    }

    [Fact]
    public void Reads_give_their_defaults_before_any_answer()
    {
        // A cold play has had no answer from the server, so each read must fall back to its
        // default instead of failing on missing data.
        using var play = Cold();
        Assert.Equal(
            (0, 0, "", 50, 100, 4),
            (
                Family.CurrentPlayerID(),
                Family.GameQuestionFrequency(),
                Family.UserLang(),
                Family.FirstTreeLength(),
                Family.SecondTreeLength(),
                Family.GetGrade("7")
            )
        );
        Assert.Equal(["ABC", "123"], Family.PreSchoolType());
    }

    [Fact]
    public void An_expired_token_is_renewed_unseen()
    {
        // Two days outdate the access token but not the refresh token, so one refresh is enough
        // and no message appears.
        using var play = SignedIn(before: play => play.AgeServices(TimeSpan.FromDays(2)));
        Assert.False(play.ShowsMessage);
        Assert.Equal((1, 1), (play.CallsTo("/refresh/token"), Family.PlayerCount()));
    }

    [Theory]
    [InlineData(29)]
    [InlineData(28)]
    public void When_the_refresh_token_has_expired_too_one_press_signs_in_and_the_overlay_goes(int level)
    {
        using var play = SignedIn(before: _ =>
        {
            Device.AndroidLevel = level;
            LocalConfig.Set("SHARED_PASS_PHRASE", "for this test");
        });
        // Writes the shared record first, so that there is an old token to compare with the new
        // one.
        Family.SaveValueInAppGroupsFolder();
        var old = Family.GetAuthTokenFromAppsGroup();
        var used = "";
        // 400 days outdate the refresh token as well, which leaves signing in as the only way to a
        // new token.
        play.AgeServices(TimeSpan.FromDays(400));

        // The callback runs after the renewal, so what it reads from the shared record must
        // already be the new token.
        Family.RenewAndRepeat(() => used = Family.GetAuthTokenFromAppsGroup());
        play.Run(0.5f);
        // Login waits for the press on the button; until then the server must not have been asked.
        Assert.Equal(0, play.CallsTo("/login"));
        play.TapUi("ButtonOne");
        play.Step(5);

        Assert.Equal(Family.GetAuthorizationToken(), used);
        Assert.NotEqual(old, used);
        Assert.False(play.OverlayIsUp || BrindleWorkingScreen.Instance.FreezeScreen);
    }

    [Fact]
    public void With_no_account_left_on_the_machine_the_family_is_asked_to_sign_in_and_can_get_started_instead()
    {
        using var play = SignedIn(before: EraseAccount);
        play.TapUi("ButtonOne");
        play.RunUntil(() => play.CanTapUi("SignIn/Close"), 20);
        play.TapUi("SignIn/Close");
        play.TapUi("Get started");

        static void EraseAccount(LearningPlaytest play)
        {
            // Deletes the account on the server with the family's own token, before the start-up
            // runs. The machine still has its stored credentials, but they no longer lead to an
            // account.
            var erasing = new WebCall("PUT", $"{play.Services.Root}/apis/userservice/v1/user/delete", "{}"u8.ToArray())
            {
                Headers = { ["Authorization"] = BrindlePlayerPrefs.GetStringPrefs(Constants.Auth_token) },
            };
            Assert.Equal("", erasing.SendAndWait().Error);
        }
    }

    [Fact]
    public void A_refused_sign_in_forgets_the_family_and_keeps_the_island()
    {
        using var play = SignedInOn(PracticeIsland.World);
        // Both ways to a new token are refused, so the repeated action must not run; its callback
        // fails the test if it does.
        play.Web.Answer("/refresh/token", "{}", 401);
        play.Web.Answer("/login", "{}", 400);
        Family.RenewAndRepeat(() => Assert.Fail("Nobody is signed in."));
        play.Run(0.5f);
        play.TapUi("ButtonOne");
        play.Run(5);

        Assert.False(
            play.OverlayIsUp
                || LearningPlaytest.Shell.OnBoardingCompleted()
                || BrindlePlayerPrefs.HasKey(Constants.Passkey)
        );
        // One call each, both from the first sign-in: the refused one must not load the user or
        // the interests again.
        Assert.Equal((1, 1), (play.CallsTo("/v1/user?"), play.CallsTo("/v1/interest")));
        Assert.IsType<IntroState>(StateManager.Current);
        Assert.True(BrindleUI.uienabled);
        // Saves are written in the background, so the writing has to be finished before the folder
        // is searched for them.
        BackgroundFiles.Finish();
        Assert.NotEmpty(Directory.GetFiles(play.DataFolder, $"*Save_{PracticeIsland.World}*"));
    }

    [Fact]
    public void A_server_that_refuses_every_new_token_is_not_asked_without_end()
    {
        using var play = SignedIn(before: play => play.Web.Answer("/v1/user?", "{}", 401));
        Assert.True(play.ShowsMessage);
        // At least one repeat shows that a renewal was tried, and the upper bound of 12 shows that
        // the repeats come to an end.
        Assert.InRange(play.CallsTo("/v1/user?"), 2, 12);
    }

    [Fact]
    public void Refused_players_still_lead_past_the_overlay()
    {
        using var play = SignedIn(before: play => play.Web.Answer("/v1/player?", "{}", 400));
        Assert.True(Family.isZeroPlayer);
        Assert.False(play.OverlayIsUp || BrindlePlayerPrefs.HasKey(BrindleConstants.AvatarShown));
    }

    [Fact]
    public void Signing_out_of_the_shared_record_holds_at_the_next_start()
    {
        using var play = SignedIn(before: OnAnOlderPhone);
        Family.RemoveDataFromAppsGroupFolder();
        // Removing the shared record leaves the local token in place for now; the next start finds
        // the record gone and drops the token.
        Assert.True(BrindlePlayerPrefs.HasKey(Constants.Auth_token));

        // The device settings are passed again because the new start must meet the same older
        // phone.
        play.StartCold(OnAnOlderPhone);
        play.RunThroughStartUp();
        Assert.Equal(0, Family.UserID());
        Assert.False(BrindlePlayerPrefs.HasKey(Constants.Auth_token));

        static void OnAnOlderPhone(LearningPlaytest play)
        {
            Device.AndroidLevel = 28;
            LocalConfig.Set("SHARED_PASS_PHRASE", "for this test");
        }
    }
}
