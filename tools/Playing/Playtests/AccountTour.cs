/*
 * Leads a playtest to each account screen by name. An entry's flag is what Start needs to bring up
 * the matching state, and its Open action then does the rest on that playtest. Entries marked
 * false walk the onboarding forward from a cold start, while those marked true rely on the home
 * screen being up and mostly call the game's own screens directly.
 */
using Marrowvale.Learning.Accounts;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;

namespace Marrowvale.Playing;

/// <summary>The way to each account screen.</summary>
internal static class AccountTour
{
    /// <summary>From a first start, or from the home screen of a signed-in family.</summary>
    public static readonly (string Name, bool SignedIn, Action<LearningPlaytest> Open)[] Screens =
    [
        ("start", false, play => play.OnboardUpTo(GETSTARTED)),
        ("age", false, play => play.OnboardUpTo(PICKGRADE)),
        ("age-wheel", false, play => Visit(play, PICKGRADE, "Balloons")),
        ("interests", false, play => play.OnboardUpTo(INTEREST)),
        ("subjects", false, play => play.OnboardUpTo(SUBJECTS)),
        ("email", false, play => play.OnboardUpTo(SIGNUPEMAIL)),
        ("terms", false, OpenTerms),
        ("sign-in", false, play => Visit(play, GETSTARTED, "Login", "SignIn/Continue")),
        ("ask-code", false, play => Visit(play, GETSTARTED, "Login", "UseCode")),
        ("enter-code", false, AskForCode),
        ("gate", true, OpenGate),
        ("password", true, _ => Stage.Find<PasswordChecker>()!.EnableChangePasswordScreen()),
        ("picker", true, _ => LearningPlaytest.Shell.LoadMainMenuShowPickPlayer(true, null, null)),
        ("creator", true, _ => BrindlePickPlayer.Instance.NewPlayer()),
        ("guest", true, _ => BrindleUpdateUser.ShowScreen()),
        ("benefits", true, _ => BrindleBenefitsSignup.ShowScreenOne()),
    ];

    /// <summary>
    /// A cold start stops at its first frame, so OnboardUpTo has to run the start-up; a signed-in
    /// one is already home. Either way the locale is set before the scene loads.
    /// </summary>
    public static LearningPlaytest Start(bool signedIn, string locale) =>
        signedIn
            ? LearningPlaytest.SignedIn(before: _ => Device.Locale = locale)
            : LearningPlaytest.Cold(_ => Device.Locale = locale);

    /// <summary>
    /// Presses the buttons in the order given; Click runs half a second after each, so the next has
    /// time to appear.
    /// </summary>
    private static void Visit(LearningPlaytest play, string page, params string[] buttons)
    {
        play.OnboardUpTo(page);
        Array.ForEach(buttons, play.Click);
    }

    /// <summary>
    /// Stops short of Accept, where SignUp would go on, so the terms stay in view.
    /// </summary>
    private static void OpenTerms(LearningPlaytest play)
    {
        play.OnboardUpTo(SIGNUPEMAIL);
        play.TypeInto("Card/Email", LearningPlaytest.Email);
        play.Click("Card/Terms");
    }

    private static void AskForCode(LearningPlaytest play)
    {
        Visit(play, GETSTARTED, "Login", "UseCode");
        // Registers the address typed below, so the services know it before Continue is pressed.
        play.AddFamily();
        play.TypeInto("AskForCode/Email", LearningPlaytest.Email);
        play.Click("AskForCode/Continue");
    }

    private static void OpenGate(LearningPlaytest play)
    {
        BrindleParentalControl.INSTANCE.ShowParentalControl(null, null, inBrindleUI: true);
        play.Run(0.5f);
        var gate = Stage.Find<BrindleParentalLock>()!;
        // Fixed lengths, unlike PassGate, which takes the SDK's tree lengths and waits for the
        // gate to close.
        play.SlideUi(gate._slider1, 100);
        play.SlideUi(gate._slider2, 65);
    }
}
