/*
 * Signs in with a one-time code over three screens: sign-in, address and code. BtnGenerateOTP
 * checks the address and requests a code; success opens the third screen and starts the countdown,
 * and BtnVerifyOTP sends the code with the same address. The resend button stays hidden until the
 * countdown ends or a resend fails. The address field is the only record of where the code went,
 * so it must keep its text until verification. Requests cover the screen with the working overlay,
 * which the failure handlers take away again.
 */
using Marrowvale.Learning.Sdk;
using static System.FormattableString;
using static Marrowvale.Learning.Shell.BrindleEventParameters;

namespace Marrowvale.Learning.Accounts;

/// <summary>Signs a family in without a password: they ask for a one-time code and type it in.</summary>
public sealed class LoginWithOTP : AccountComponent
{
    private const string Address =
        @"^([0-9a-zA-Z]([-\.\w]*[0-9a-zA-Z])*@([0-9a-zA-Z][-\w]*[0-9a-zA-Z]\.)+[a-zA-Z]{2,9})$";
    /// <summary>
    /// Used when the server's answer gives no time limit of its own.
    /// </summary>
    private const float UsualWaitSeconds = 15;

    /// <summary>The sign-in screen. The second asks for the address, and the third for the code.</summary>
    public Node screen1 = null!;
    public Node screen2 = null!;
    public Node screen3 = null!;
    public Node resendOTPBtnGO = null!;
    public UiInputField generateOTPEmail = null!;
    public UiInputField otp = null!;
    public UiImage errorImage = null!;
    public UiImage errorImageOTP = null!;
    public LocaliseText emailText = null!;
    public LocaliseText timerText = null!;

    private UiButton resendOTPBtn = null!;
    private Routine? timerRoutine;
    private float remainingSeconds = UsualWaitSeconds;
    private double secondsMinimize;
    private DateTime? lastMinimize;

    /// <summary>
    /// Null and empty text count as invalid, since TypedText.Matches refuses them before it tries
    /// the pattern.
    /// </summary>
    public static bool IsValidEmail(string? text) => TypedText.Matches(text, Address);

    public override void OnCreate() => resendOTPBtn = resendOTPBtnGO.Get<UiButton>()!;

    public void BtnLoginViaOTP()
    {
        BrindleRegistration.Instance.DisableErrorImages();
        LogOnboardingFrom(BrindleScreenNames.LoginScreen, EventName.LoginScreen_LoginOTP_Btn_Clk);
        Switch(screen1, screen2);
        // No code has been requested yet, so there is nothing to resend.
        ResendBtnInteracable(false);
        generateOTPEmail.Text = "";
        LogOnboarding(EventName.LoginScreen_LoginOTP_screen_reached);
    }

    public void BtnGenerateOTP() => WhenOnline(CheckAddressAndSend);

    public void DisableScreenTwo()
    {
        Switch(screen2, screen1);
        errorImage.Node.SetActive(false);
        LogOnboardingFrom(BrindleScreenNames.LoginVIAOTPScreen, EventName.LoginOTP_close_btn_clicked);
    }

    public void BtnVerifyOTP() =>
        WhenOnline(() =>
        {
            LogOnboarding(EventName.LoginOTP_VerifyOTP_Btn_clk);
            VerifyOTP();
        });

    public void ResendOTPBtnClick()
    {
        otp.Text = "";
        // Only a provisional value: a successful answer replaces it with the server's limit and
        // starts a new countdown.
        remainingSeconds = UsualWaitSeconds;
        GenerateOTP();
        // Hidden at once so that a second tap can't request another code. OnTimerCompleted or a
        // failed resend shows it again.
        ResendBtnInteracable(false);
        LogOnboarding(EventName.LoginOTP_ResendOTP_Btn_clk);
    }

    public void DisableScreenThree()
    {
        Switch(screen3, screen2);
        // Without this the countdown would go on behind the address screen, write to the label and
        // bring the resend button back.
        StopTimerRoutine();
        ResendBtnInteracable(false);
        DisableErrorImage();
        otp.Text = timerText.Text = "";
        LogOnboarding(EventName.EnterOTP_screen_close_Btn_clk);
    }

    public void RemoveEmojiFromText(UiLabel text) => TypedText.RemoveEmoji(text);

    public void DisableErrorImage()
    {
        errorImage.Node.SetActive(false);
        errorImageOTP.Node.SetActive(false);
    }

    /// <summary>
    /// Sets both states together, so the button is never visible but dead, nor hidden but still
    /// live.
    /// </summary>
    public void ResendBtnInteracable(bool value)
    {
        resendOTPBtn.Interactable = value;
        resendOTPBtnGO.SetActive(value);
    }

    private static void Switch(Node from, Node to)
    {
        from.SetActive(false);
        to.SetActive(true);
    }

    private void CheckAddressAndSend()
    {
        Controller.previousScreen = BrindleScreenNames.LoginVIAOTPScreen;
        var email = generateOTPEmail.Text;
        if (email == "")
        {
            errorImage.Node.SetActive(true);
            LogOnboarding(EventName.LoginOTP_NoEmail_ErrorPopup_Reached, new() { [otp_emailpopup_error] = "no email" });
        }
        else if (!IsValidEmail(email) && !DynamicOnBoardingEmail.IsValidEmail(email))
        {
            // Reached only when both checks refuse the address; acceptance by either one is enough
            // to request a code.
            LogOnboarding(EventName.LoginOTP_email_invalid_PopUp, Invalid());
            Controller.ShowErrorPopUp(
                Facade.LocalizeText(BrindleDynamicJsonKeys.Onboarding_Purchase_IncorrectOtpEmailError),
                nameof(EventName.LoginOTP_email_invalid_PopUp_Ok_clk),
                Invalid()
            );
        }
        else
        {
            GenerateOTP();
            LogOnboarding(EventName.LoginOTP_email_continue_btn_clk, new() { [entered_email] = email });
        }

        static EventParameters Invalid() => new() { [otp_emailpopup_error] = "not valid" };
    }

    /// <summary>
    /// Serves the first request and a resend alike. Its two callbacks must therefore cope with
    /// either the second or the third screen being open.
    /// </summary>
    private void GenerateOTP()
    {
        errorImage.Node.SetActive(false);
        Facade.GenerateOTP(
            new BrindleOTPGenerateAPIBody { gameid = GameName, email = generateOTPEmail.Text },
            GenerateOTPsuccess,
            OnGenerateOTPFailure
        );
        Overlay.ToggleWorkingScreen(true);
    }

    private void GenerateOTPsuccess(string answer)
    {
        LogOnboarding(EventName.EnterOTP_screen_reached);
        Controller.previousScreen = BrindleScreenNames.EnterOTPScreen;
        Overlay.ToggleWorkingScreen(false);
        // After a resend the third screen is already open, and the switch changes nothing.
        Switch(screen2, screen3);
        // A limit of 30 in the answer gives a 30 s wait; a missing or non-numeric one falls back
        // to 15.
        remainingSeconds = (float)(MemberOf(answer, "OTPRequestTimeLimit").AsNumber() ?? UsualWaitSeconds);
        emailText.Text =
            LocalisationHandler.Localise(BrindleDynamicJsonKeys.Onboarding_Purchase_OtpSent) + generateOTPEmail.Text;
        // An earlier countdown has to end first, or two routines would lower remainingSeconds in
        // the same frame and the wait would run too fast.
        StopRoutine(timerRoutine);
        timerRoutine = StartRoutine(TimerRoutine(remainingSeconds, OnTimerCompleted));
    }

    private void OnGenerateOTPFailure(string answer, int code)
    {
        Overlay.ToggleWorkingScreen(false);
        LogOnboarding(EventName.LoginOTP_email_notfound_PopUp);
        Controller.ShowErrorPopUp(MessageOf(answer), BrindleDynamicJsonKeys.LoginOTP_email_notfound_PopUp_Ok_clk);
        if (screen3.IsActiveSelf)
        {
            // A resend failed. The earlier code still holds, and is checked against this address.
            ResendBtnInteracable(true);
        }
        else
        {
            // The first request failed, so the address screen is still open and its field is
            // emptied for another try.
            generateOTPEmail.Text = "";
        }
    }

    private void VerifyOTP()
    {
        // An empty code is caught here, with its own error image, and costs no request.
        if (otp.Text == "")
        {
            errorImageOTP.Node.SetActive(true);
            LogOnboarding(EventName.LoginOTP_NoOTP_ErrorPopup_Reached);
            return;
        }
        var body = new BrindleVerifyOTPAPIBody
        {
            gameid = GameName,
            email = generateOTPEmail.Text,
            otp = otp.Text,
        };
        Facade.VerifyOTP(body, VerifyOTPSuccess, VerifyOTPFailure);
        Overlay.ToggleWorkingScreen(true);
    }

    private void VerifyOTPSuccess(string answer)
    {
        // Ends the countdown before the sign-in moves on, so it can't touch the label or the
        // resend button afterwards.
        StopTimerRoutine();
        LogOnboarding(EventName.LoginOTP_OTP_login_success);
        Controller.skipOnboarding = true;
        Controller.OnBoardingCompletedAction?.Invoke(true);
        Family.UserLogInEvent(isAlreadyCreated: true);
        Family.FetchParentalLockData();
        // The registration screen may be gone by now, in which case this last step is skipped.
        BrindleRegistration.Instance.OrNull()?.OnSuccessOTPLogin();
    }

    private void VerifyOTPFailure(string answer, int code)
    {
        Overlay.ToggleWorkingScreen(false);
        LogOnboarding(EventName.LoginOTP_incorrectOTP_Popup, Reason());
        Controller.ShowErrorPopUp(MessageOf(answer), nameof(EventName.LoginOTP_incorrectOTP_Popup_Ok_clk), Reason());
        // Keeps the family on the code screen, where they can correct the code or wait for a new
        // one.
        Switch(screen2, screen3);

        // Builds a new table for each caller. It reads the field when the failure arrives, so a
        // code deleted in the meantime is reported as missing.
        EventParameters Reason() => new() { [otp_popup_error] = otp.Text == "" ? "no OTP code" : "invalid OTP" };
    }

    // The wait before another code may be asked for. It runs on while the grown-up is away to look the code up.

    public override void OnPause(bool paused)
    {
        // Frames can't be relied on to count while the app is away, so the moment of leaving is
        // noted and the gap subtracted on return.
        if (paused)
        {
            lastMinimize = Clock.Now;
            EngineLog.Info(Invariant($"Away at {lastMinimize} with {remainingSeconds} s left"));
        }
        else if (lastMinimize is { } since)
        {
            secondsMinimize = (Clock.Now - since).TotalSeconds;
            // Leaving with 12 s left and returning after 5 s gives 7; after 30 s it gives -18, and
            // the loop ends at its next check. With no countdown running this has no lasting
            // effect, as TimerRoutine sets the value when it starts.
            remainingSeconds -= (float)secondsMinimize;
            lastMinimize = null;
            EngineLog.Info(Invariant($"Back at {Clock.Now} after {secondsMinimize} s, with {remainingSeconds} s left"));
        }
    }

    /// <summary>
    /// May be called at any time, also twice: zero ends the loop, and a null routine skips the
    /// rest.
    /// </summary>
    public void StopTimerRoutine()
    {
        remainingSeconds = 0;
        if (timerRoutine != null)
        {
            StopRoutine(timerRoutine);
            timerRoutine = null;
            timerText.Text = "";
        }
    }

    private IEnumerator TimerRoutine(float seconds, Action onCompleted)
    {
        remainingSeconds = seconds;
        var lead = Facade.LocalizeText(BrindleDynamicJsonKeys.Onboarding_Purchase_Resend);
        // A limit of zero or less skips the loop, so the resend button appears straight away.
        while (remainingSeconds > 0)
        {
            remainingSeconds -= Clock.Delta;
            var (minutes, rest) = Math.DivRem((int)remainingSeconds, 60);
            timerText.Text = Invariant($"{lead} : <b>{minutes:00}:{rest:00}</b>");
            yield return Wait.Frame;
        }
        // The completion runs before the stop, because StopTimerRoutine stops the very routine
        // that is executing here.
        onCompleted();
        StopTimerRoutine();
    }

    private void OnTimerCompleted()
    {
        timerText.Text = "";
        ResendBtnInteracable(true);
    }
}
