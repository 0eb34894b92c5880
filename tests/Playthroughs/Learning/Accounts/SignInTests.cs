/*
 * Plays the ways back into an existing account: password, code by e-mail and automatic sign-in,
 * along with picking or making a player afterwards. AtCodeScreen brings a signed-out family to the
 * page where the code is typed, using AskForCode, and EnterCode then sends one, usually taken from
 * the last letter the services wrote. The tests that sign in finish with AssertAtHome, which waits
 * for the overlay before it looks at the screen. A route broken with Break stays broken until
 * Mend.
 */
using Marrowvale.Learning.Accounts;
using static Marrowvale.Playing.LearningPlaytest;

namespace Marrowvale.Playthroughs.Learning.Accounts;

public sealed class SignInTests
{
    private const string Password = "otter-42";

    [Theory]
    [InlineData("a.b@my-host.org", true, true)]
    [InlineData("Ada@example.org", false, true)]
    [InlineData("a..b@my_host.abcdefghi", false, true)]
    [InlineData("_a@x.c", true, false)]
    [InlineData("ada@example", false, false)]
    [InlineData("ada @example.org", false, false)]
    [InlineData("aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa", false, false)]
    [InlineData(null, false, false)]
    public void Signing_up_and_asking_for_a_code_each_keep_their_own_rule(string? address, bool signUp, bool code) =>
        Assert.Equal(
            (signUp, code),
            (DynamicOnBoardingEmail.IsValidEmail(address), LoginWithOTP.IsValidEmail(address))
        );

    [Fact]
    public void A_password_that_was_set_signs_the_family_in_again()
    {
        using var play = SignedIn();
        play.OpenParentsScreen();
        play.Click("Password");
        // "short" has five characters and also differs from "other", so the answer shows that
        // length is checked before equality.
        SetPassword(play, "short", "other", "A password needs 6 to 15 characters.");
        // Only the capitals differ, so the comparison has to be exact.
        SetPassword(play, Password, Password.ToUpperInvariant(), "The two passwords are not the same.");
        play.Break("/password/change", Fault.NoConnection);
        SetPassword(play, Password, Password, "That did not get through. Please try again.");
        play.Mend("/password/change");
        // A day passes for the services before the change that must succeed, so it may not depend
        // on how recent the sign-in was.
        play.AgeServices(TimeSpan.FromDays(1));
        SetPassword(play, Password, Password, "Your new password is saved.");

        play.StartCold();
        play.RunThroughStartUp();
        AssertAtHome(play, "Ada");
        play.OpenParentsScreen();
        play.Click("Account/SignOut");
        play.Click("Yes");
        play.RunUntil(() => play.CanTapUi("Login"));
        play.Click("Login");
        play.TypeInto("SignIn/Email", Email);
        // Sent with the password still empty, which must mark that field and leave the address
        // alone.
        play.Click("SignIn/Continue");
        Assert.True(play.ShowsUi("Password/Error") && !play.ShowsUi("Email/Error"));

        play.TypeInto("SignIn/Password", "wrong-one");
        play.Click("Eye");
        Assert.Contains("wrong-one", play.ShownTexts());
        play.Click("SignIn/Continue");
        play.Click("Card/Ok");
        play.TypeInto("SignIn/Password", Password);
        play.Click("SignIn/Continue");

        AssertAtHome(play, "Ada");
        // The password may not be part of a log entry, nor be the value of an analytics attribute.
        Assert.DoesNotContain(play.Logged, entry => entry.ToString()!.Contains(Password));
        Assert.DoesNotContain(AnalyticsJournal.Events, entry => entry.Attributes.Values.Contains(Password));
    }

    [Fact]
    public void A_code_still_signs_in_after_a_wrong_try_and_a_failed_resend()
    {
        using var play = AtCodeScreen("Ada");
        Assert.Contains("Next code : 00:29", play.ShownTexts());
        EnterCode(play, "1");
        play.Click("Card/Ok");
        Assert.False(play.ShowsUi("Resend"));

        var screen = Stage.Find<LoginWithOTP>()!;
        // The clock moves on while the program is paused. The 30 seconds away have to count
        // towards the wait of 29, so Resend is offered straight after the return.
        screen.OnPause(true);
        play.Now += TimeSpan.FromSeconds(30);
        screen.OnPause(false);
        play.Step(2);
        play.Break("generate_otp", Fault.ServerError);
        play.Click("Resend");
        play.Click("Card/Ok");
        // A failed resend must not start the wait again, or the family could not try at once.
        Assert.True(play.CanTapUi("Resend"));

        play.Break("/v1/player", Fault.ServerError);
        // The resend failed, so the last letter is still the first one and its code has to remain
        // good. The broken player route then shows that Retry completes the sign-in without the
        // code being typed again.
        EnterCode(play, play.Services.Letters[^1].Code);
        play.Mend("/v1/player");
        play.Click("Retry");
        AssertAtHome(play, "Ada");
    }

    /// <summary>
    /// Both addresses go through signing up and then through the separate rule of the code page,
    /// which has to let them in as well.
    /// </summary>
    [Theory]
    [InlineData("mum+kids@example.com")]
    [InlineData("mum@x.org")]
    public void Every_address_that_could_sign_up_can_sign_in_again(string address)
    {
        using var play = Cold();
        play.MoveIn("Mia", address);
        play.OpenParentsScreen();
        play.Click("Account/SignOut");
        play.Click("Yes");
        play.RunUntil(() => play.CanTapUi("Login"));

        AskForCode(play, address);
        EnterCode(play, play.Services.Letters[^1].Code);
        AssertAtHome(play, "Mia");
    }

    [Fact]
    public void A_player_made_in_the_picker_of_an_automatic_sign_in_comes_home()
    {
        using var play = Cold(play =>
        {
            play.AddFamily(1, "math", "Ada", "Ben");
            // Without this mark the automatic sign-in stops at the picker instead of going home.
            BrindlePlayerPrefs.DeleteKey(BrindleConstants.AvatarShown);
        });
        play.RunUntil(() => play.CanTapUi("PickPlayerPanel/NewPlayer"));
        play.Click("PickPlayerPanel/NewPlayer");
        play.TypeInto("NicknameField", "Mia");
        play.Click("CreatePlayerButton");
        AssertAtHome(play, "Mia");

        play.Run(2);
        Assert.Contains("HomeScreen_Reached", play.Events);
        play.PressPlay();
    }

    [Fact]
    public void A_family_with_several_players_has_to_pick_one()
    {
        using var play = AtCodeScreen("Ada", "Ben", "Cy");
        EnterCode(play, play.Services.Letters[^1].Code);
        // No close button, because no player has been chosen yet; backing out of the creator also
        // leads only to the picker.
        Assert.False(play.ShowsUi("PickPlayerCloseButton"));
        play.Click("PickPlayerPanel/NewPlayer");
        play.Click("CreatePlayerScreen/BackButton");

        // Stepping back from the first of three wraps round to the last, Cy.
        play.Click("Avatar/Previous");
        play.Click("PickPlayerPanel/Continue");
        AssertAtHome(play, "Cy");
    }

    [Fact]
    public void An_account_without_players_opens_the_creator()
    {
        using var play = AtCodeScreen("Ada");
        // The account does have a player, but this answer hides it. The route must be mended
        // before the creator saves, since making a player uses it too.
        play.Web.Answer("/v1/player", """{"players":[]}""");
        EnterCode(play, play.Services.Letters[^1].Code);
        play.Mend("/v1/player");
        play.TypeInto("NicknameField", "Mia");
        play.Click("CreatePlayerButton");
        AssertAtHome(play, "Mia");
    }

    /// <summary>
    /// The family is added only after the start-up, since one that is there before would be signed
    /// in automatically. The caller owns the returned run and has to dispose it.
    /// </summary>
    private static LearningPlaytest AtCodeScreen(params string[] players)
    {
        var play = Cold();
        play.RunThroughStartUp();
        play.AddFamily(players: players);
        AskForCode(play, Email);
        return play;
    }

    private static void AskForCode(LearningPlaytest play, string address)
    {
        play.Click("Login");
        play.Click("UseCode");
        play.TypeInto("AskForCode/Email", address);
        play.Click("AskForCode/Continue");
    }

    private static void EnterCode(LearningPlaytest play, string code)
    {
        play.TypeInto("EnterCode/Code", code);
        play.Click("EnterCode/Continue");
    }

    /// <summary>
    /// Serves refusals and success alike, as both show their answer in a message that ButtonOne
    /// closes. The screen stays open for the next try.
    /// </summary>
    private static void SetPassword(LearningPlaytest play, string first, string second, string answer)
    {
        play.TypeInto("NewPassword", first);
        play.TypeInto("RepeatPassword", second);
        play.Click("ChangePasswordScreen/Save");
        Assert.Contains(answer, play.ShownTexts());
        play.Click("ButtonOne");
    }

    /// <summary>
    /// Being home means more than the right player: no message, picker or creator may be left lying
    /// over the home panel.
    /// </summary>
    private static void AssertAtHome(LearningPlaytest play, string player)
    {
        play.RunUntil(() => !play.OverlayIsUp);
        Assert.Equal(player, Sdk.GetCurrentPlayerName());
        Assert.True(play.ShowsUi(player) && play.ShowsUi("HomePanel"));
        Assert.False(play.ShowsMessage || play.ShowsUi("PickPlayerPanel") || play.ShowsUi("CreatePlayerScreen"));
    }
}
