/*
 * Builds the registration canvas, on which a user signs in with a password or asks for a code by
 * email and types it in. Two components share the root: BrindleRegistration runs the password
 * page, and LoginWithOTP runs the address and code pages. The password page belongs to both, since
 * its lower button leads into the code route. On each page the button is made before its fields
 * are told to submit through it, and the error marks hang on the fields they belong to.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Accounts;
using static Marrowvale.Content.Learning.AccountParts;

namespace Marrowvale.Content.Learning;

/// <summary>Signing in: by password, or by address and then one-time code.</summary>
internal static class SignInScreens
{
    /// <summary>
    /// Shared by the password page and the address page, so both show the same message for the
    /// email field.
    /// </summary>
    private const string EnterEmail = BrindleDynamicJsonKeys.Onboarding_Purchase_KEY_ENTER_EMAIL;
    private const string SignIn = BrindleDynamicJsonKeys.Onboarding_Purchase_KEY_LOGIN;

    /// <summary>
    /// Both components must exist before the pages are built, because the pages bind their methods
    /// as handlers and fill their fields.
    /// </summary>
    public static Node Build()
    {
        var root = Ui.Canvas("Registration", LearningOrder.Registration).Node;
        var registration = root.Add<BrindleRegistration>();
        var code = root.Add<LoginWithOTP>();
        AddPasswordPage(registration, code);
        AddAddressPage(code);
        AddCodePage(code);

        // The shell looks these up by name. The onboarding does their work, so they stay empty.
        root.AddLayer("InitialScreen").Hidden();
        root.AddLayer("CreateAccountScreen").Hidden().AddBox("BackButton");
        return root;
    }

    private static void AddPasswordPage(BrindleRegistration screen, LoginWithOTP code)
    {
        // One sheet is stored in both components, as _signinScreen and as screen1. Hiding or
        // showing it through either one changes what the other sees.
        var page = screen._signinScreen = code.screen1 = screen.AddSheet("SignIn", "Account_SignIn_Title", "Door");
        page.AddCloseButton().OnClick(screen.BackFromSigninScreen);
        var email = screen._emailFieldSignin = page.AddEmailField("Email", screen.RemoveEmojiFromText).At(FormX, 220);
        // The field is 130 narrower than the form and moved 65 to the left, so its left edge still
        // lines up with the email field. The space freed on the right takes the eye button, which
        // is 116 wide.
        var password = screen._passwordFieldSignin = page.AddPasswordField(
                "Password",
                "Account_SignIn_Password",
                FormWidth - 130
            )
            .At(FormX - 65, 50);
        screen._emailErrorImg = email.AddErrorMark(EnterEmail);
        screen._passwordErrorImg = password.AddErrorMark("Account_SignIn_EnterPassword");

        var eye = page.AddRoundButton("Eye", Icon.EyeShut, Tone.Teal, 116)
            .At(FormX + FormWidth / 2 - 56, 48)
            .OnClick(() => screen.ShowPassword(password));
        // The shut eye is the button's own icon, and the open eye is a second icon laid over it.
        // The open one starts hidden, so the two begin in opposite states and have to be switched
        // together.
        screen.eyeOff = eye.IconImage;
        screen.eyeOn = eye.AddIcon("Open", Icon.Eye, 60, Rgba.White).Hidden();

        var go = page.AddPillButton("Continue", Key(SignIn), width: FormWidth, icon: Icon.Unlock)
            .At(FormX, -130)
            .OnClick(screen.AlreadyHaveAccount);
        // Either field re-runs the same check when it is edited, and either submits through the
        // same button.
        email.OnEdit(screen.EnableButtonsSignin).Submits(go);
        password.OnEdit(screen.EnableButtonsSignin).Submits(go);
        page.AddLabel("NoPassword", Key("Account_SignIn_NoPassword"), FormWidth, 60, 38)
            .Tinted(Palette.SoftInk)
            .At(FormX, -246);
        page.AddPillButton("UseCode", Key("Account_SignIn_UseCode"), Tone.Yellow, FormWidth, Icon.Mail)
            .At(FormX, -350)
            .OnClick(code.BtnLoginViaOTP);
    }

    private static void AddAddressPage(LoginWithOTP code)
    {
        var page = code.screen2 = code.AddSheet("AskForCode", "Account_SignIn_UseCode", "Postbox");
        page.AddCloseButton().OnClick(code.DisableScreenTwo);
        page.AddLabel("Text", Key("Account_SignIn_CodeWhy"), FormWidth, 200, 46).At(FormX, 160);
        var go = page.AddPillButton("Continue", Key("Account_SignIn_GetCode"), width: FormWidth, icon: Icon.Right)
            .At(FormX, -260)
            .OnClick(code.BtnGenerateOTP);
        // Stored in the component first, because the error mark is then added to this very field.
        // An edit calls DisableErrorImage, as it does on the code page.
        code.generateOTPEmail = page.AddEmailField("Email", code.RemoveEmojiFromText)
            .At(FormX, -50)
            .OnEdit(code.DisableErrorImage)
            .Submits(go);
        code.errorImage = code.generateOTPEmail.AddErrorMark(EnterEmail);
    }

    private static void AddCodePage(LoginWithOTP code)
    {
        var page = code.screen3 = code.AddSheet("EnterCode", "Account_SignIn_CodeTitle", "Letter");
        page.AddCloseButton().OnClick(code.DisableScreenThree);
        // The cast applies to the result of the whole chain, not to page. With RichText off,
        // anything in angle brackets in the text put here later is shown as it stands instead of
        // being read as markup.
        code.emailText = (LocaliseText)
            page.AddLabel("Text", Key(""), FormWidth, 230).At(FormX, 185).Set(label => label.RichText = false);
        var go = page.AddPillButton("Continue", Key(SignIn), width: FormWidth, icon: Icon.Unlock)
            .At(FormX, -190)
            .OnClick(code.BtnVerifyOTP);
        code.otp = page.AddField("Code", Key("Account_SignIn_Code"), FormWidth, Icon.Key)
            .At(FormX, -10)
            .OnEdit(code.DisableErrorImage)
            .Submits(go);
        code.otp.DigitsOnly = true;
        code.errorImageOTP = code.otp.AddErrorMark("Account_SignIn_EnterCode");
        // Occupies the same spot as the resend button below, at -340, so the two are meant to take
        // turns.
        code.timerText = (LocaliseText)
            page.AddLabel("Timer", Key(""), FormWidth, 70, 42).Tinted(Palette.SoftInk).At(FormX, -340);
        // Hidden at first, which leaves the place to the timer. The field takes the button's node,
        // not the button, so it serves to show and hide the whole thing.
        code.resendOTPBtnGO = page.AddPillButton(
                "Resend",
                Key("Account_SignIn_Resend"),
                Tone.Yellow,
                FormWidth,
                Icon.Reload
            )
            .At(FormX, -340)
            .OnClick(code.ResendOTPBtnClick)
            .Hidden()
            .Node;
    }
}
