namespace Marrowvale.Learning.Accounts;

/// <summary>The sign-in screen, for a family that has an account already.</summary>
public sealed partial class BrindleRegistration : AccountComponent
{
    private const string ScreenName = BrindleScreenNames.LoginScreen;

    public static BrindleRegistration Instance = null!;
    public static Action? OnLoginUser;
    public static Action? OnRegisterNewUser;
    public static Action? OnUpdateUser;

    public Node _signinScreen = null!;
    public UiInputField _emailFieldSignin = null!;
    public UiInputField _passwordFieldSignin = null!;
    public UiImage _emailErrorImg = null!;
    public UiImage _passwordErrorImg = null!;
    public UiImage eyeOn = null!;
    public UiImage eyeOff = null!;

    // The next press on the eye reveals the password.
    private bool showPwd = true;
    private string enteredEmail = "";
    private string enteredPassword = "";

    public static string? CapitalizeFirstLetter(string? text) =>
        string.IsNullOrEmpty(text) ? text : char.ToUpperInvariant(text[0]) + text[1..];

    public override void OnCreate()
    {
        if (Instance != null)
        {
            EngineLog.Warning("Multiple instances of BrindleRegistration detected. Removing this one.");
            Destroy();
            return;
        }
        Instance = this;
        Stage.Keep(Node);
    }

    public override void OnTearDown()
    {
        if (ReferenceEquals(Instance, this))
        {
            Instance = null!;
        }
    }

    public void GoToLoginScreen()
    {
        DisableErrorImages();
        PlayClick();
        _signinScreen.SetActive(true);
        _emailFieldSignin.Text = Controller.email;
        LogOnboarding(EventName.LoginScreen_reached);
    }

    public void HidePanels() => _signinScreen.SetActive(false);

    public void DisableScreens() => HidePanels();

    public void DisableErrorImages()
    {
        _emailErrorImg.Node.SetActive(false);
        _passwordErrorImg.Node.SetActive(false);
    }

    /// <summary>The continue button.</summary>
    public void AlreadyHaveAccount() =>
        WhenOnline(() =>
        {
            _emailErrorImg.Node.SetActive(_emailFieldSignin.Text == "");
            _passwordErrorImg.Node.SetActive(_passwordFieldSignin.Text == "");
            if (_emailFieldSignin.Text != "" && _passwordFieldSignin.Text != "")
            {
                SendLogin();
            }
            PlayClick();
        });

    public void EnableButtonsSignin()
    {
        if (_emailFieldSignin.Text != "")
        {
            _emailErrorImg.Node.SetActive(false);
        }
        if (_passwordFieldSignin.Text != "")
        {
            _passwordErrorImg.Node.SetActive(false);
        }
    }

    public void ShowPassword(UiInputField passwordField)
    {
        Reveal(passwordField, showPwd);
        LogOnboardingFrom(ScreenName, EventName.LoginScreen_showPasswordClk);
    }

    public void RemoveEmojiFromText(UiLabel text) => TypedText.RemoveEmoji(text);

    public void BackFromSigninScreen()
    {
        Reveal(_passwordFieldSignin, false);
        _emailFieldSignin.Text = _passwordFieldSignin.Text = "";
        HidePanels();
        DynamicOnBoardingManager.Instance.HandleOnBoardingPanel(true);
        DynamicOnBoardingGetStarted.Current?.Startcorousel();
        LogOnboardingFrom(ScreenName, EventName.LoginScreen_close_Btn_Clk);
    }

    public void OnParentButton() =>
        BrindleParentalControl.INSTANCE.ShowParentalControl(
            () => Report(EventName.FirstScreen_Btn_Parent, VisitParameters()),
            onFail: null,
            inBrindleUI: true
        );

    public void DoNothing() => EngineLog.Info(nameof(DoNothing));

    // Accounts are made in the onboarding, so the controls of the create-account screen have nothing to do.
    public void GoToCreateAccountScreen() { }

    public void EnableButtonsCreateAccount() { }

    public void EnableButtonsForgotPassword() { }

    public void EnableButtonsAll() { }

    public void ToggleTerms() { }

    public void AcceptTerms() { }

    public void DeclineTerms() { }

    public void ShowSignupBenefits() { }

    private void Reveal(UiInputField field, bool revealed)
    {
        field.Masked = showPwd = !revealed;
        eyeOn.Node.SetActive(revealed);
        eyeOff.Node.SetActive(!revealed);
    }
}
