using Marrowvale.Learning.Accounts;
using static Brindle.OnBoarding.DynamicOnBoardingConstant;
using static Marrowvale.Learning.Shell.BrindleEventParameters;
using static Marrowvale.Learning.Shell.BrindlePlayerPrefs;

namespace Brindle.OnBoarding;

/// <summary>The last page: a grown-up gives an address for the new account and accepts the terms.</summary>
public sealed class DynamicOnBoardingEmail : DynamicOnBoardingPanels
{
    /// <summary>The stored setting that is 1 while the terms stand accepted.</summary>
    public const string EmailTerms = "EmailTerms";

    private const string ScreenName = BrindleScreenNames.EnterEmailScreen;
    private const string LowerCaseAddress =
        @"\A(?:[a-z0-9!#$%&'*+/=?^_`{|}~-]+(?:\.[a-z0-9!#$%&'*+/=?^_`{|}~-]+)*@(?:[a-z0-9](?:[a-z0-9-]*[a-z0-9])?\.)+[a-z0-9](?:[a-z0-9-]*[a-z0-9])?)\Z";

    public UiInputField EmailText = null!;
    public UiToggle CheckEmail = null!;
    public EmailCarousel emailCarousel = null!;
    public UiLabel loginText = null!;

    public static bool IsValidEmail(string? email) => TypedText.Matches(email, LowerCaseAddress);

    public override void EmailScreenData(string data)
    {
        ShowEmailScreenAPIData();
        SavePrefs(EmailTerms, 0);
        EmailText.Text = GetStringPrefs(OnBoardingPageSpecific.PlayersEmail);
    }

    public override void OnClickContinue() => OnClickContinueButton();

    public override void OnClickBack() => OnClickBackButton();

    public void ShowEmailScreenAPIData()
    {
        var pictures = PicturesOf(SIGNUPEMAILTEXT);
        var texts = Facade.OnboardingValues(ONBOARDING, SIGNUPEMAILTEXT);
        emailCarousel.counters = [];
        emailCarousel.SetCarousel(pictures.Count);
        foreach (var (index, picture) in pictures.Index())
        {
            AddItem(texts.ElementAtOrDefault(index) ?? "", picture);
        }
        loginText.Text = LocalisationHandler.Localise(BrindleDynamicJsonKeys.Onboarding_SignUpEmail_LoginText);
    }

    public void OnClickContinueButton()
    {
        if (!CheckAddress())
        {
            return;
        }
        if (!CheckEmail.IsOn)
        {
            Refuse(BrindleDynamicJsonKeys.Onboarding_Purchase_KEY_ACCEPT_T);
            return;
        }
        SavePrefs(OnBoardingPageSpecific.PlayersEmail, EmailText.Text);
        LogOnboardingFrom(
            ScreenName,
            EventName.EnterEmail_continueClk,
            new() { [entered_email] = EmailText.Text, [terms_accepted] = true }
        );
        Overlay.ToggleWorkingScreen(true);
        Manager.StartNow();
    }

    public void OnClickBackButton()
    {
        LogOnboardingFrom(ScreenName, EventName.EnterEmail_backClk);
        if (OnboardingChoices.MaySkipSubjects && !OnboardingChoices.IsPreschoolAge)
        {
            Turn(SIGNUPEMAIL, INTEREST, EventName.Interests_reached);
        }
        else
        {
            Turn(SIGNUPEMAIL, SUBJECTS, EventName.PickSubject_reached);
        }
    }

    public void ToggleTerms()
    {
        if (!CheckAddress())
        {
            CheckEmail.SetSilently(false);
        }
        else if (!CheckEmail.IsOn)
        {
            SavePrefs(EmailTerms, 0);
        }
        else if (GetIntPrefs(EmailTerms) != 1)
        {
            LogOnboardingFrom(ScreenName, EventName.TermsConditions_reached);
            BrindleTerms.Instance.ShowTermsPanel(AcceptTerms, DeclineTerms);
        }
    }

    public void AcceptTerms()
    {
        SavePrefs(EmailTerms, 1);
        LogOnboardingFrom(BrindleScreenNames.TermsConditionScreen, EventName.TermsConditions_selection_yes);
    }

    public void DeclineTerms()
    {
        OffToggleButtton();
        LogOnboardingFrom(BrindleScreenNames.TermsConditionScreen, EventName.TermsConditions_selection_no);
    }

    public void OffToggleButtton() => CheckEmail.IsOn = false;

    public void RemoveEmojiFromText(UiLabel text) => TypedText.RemoveEmoji(text);

    /// <summary>Tells the grown-up what is wrong with the address, if anything is.</summary>
    private bool CheckAddress()
    {
        if (IsValidEmail(EmailText.Text))
        {
            return true;
        }
        if (EmailText.Text == "")
        {
            SavePrefs(EmailTerms, 0);
            Refuse(BrindleDynamicJsonKeys.Onboarding_Purchase_KEY_ENTER_EMAIL);
        }
        else
        {
            Refuse(BrindleDynamicJsonKeys.Onboarding_Purchase_KEY_EMAIL_FORMAT);
        }
        return false;
    }
}
