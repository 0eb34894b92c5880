/*
 * Gives the screens a fixed set of monitoring calls whose bodies are all empty, so calling them
 * has no effect. The enums list names for breadcrumbs, timed moments and views, while the methods
 * take plain strings, so a caller has to turn a member into text first. No state is held, and
 * therefore no order of calls matters here.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>Where the screens would tell a monitoring service what a family does. This edition tells nobody.</summary>
public static class BrindleObservabilityHandler
{
    /// <summary>
    /// Members are numbered from 0 in the order written, so inserting one in the middle shifts the
    /// numbers after it. The names stay stable, which matters wherever the text is used.
    /// </summary>
    public enum BreadCrumbs
    {
        GetStarted_Button,
        GetStarted_LogIn_Button,
        SelectGrade_Continue_Button,
        SelectGrade_Back_Button,
        SelectInterest_Continue_Button,
        SelectInterest_Back_Button,
        SelectSubject_Continue_Button,
        SelectSubject_Back_Button,
        OnboardingEmail_Continue_Button,
        OnboardingEmail_Back_Button,
        OnboardingEmail_LogIn_Button,
        LogInScreen_Continue_Button,
        LogInScreen_OTP_Button,
        LogInScreen_Close_Button,
        OTP_EnterEmail_Continue_Button,
        OTP_EnterEmail_Close_Button,
        EnterOTP_Continue_Button,
        EnterOTP_Resend_Button,
        EnterOTP_Close_Button,
        HomeTutorial_Close_Button,
        AppHome_Balloon_Button,
        AppHome_Play_Button,
        AppHome_Games_Button,
        AppHome_Videos_Button,
        AppHome_EditPlayer_Button,
        AppHome_Parents_Button,
        Games_Back_Button,
        Games_Help_Button,
        Games_SeeAll_Button,
        Videos_Back_Button,
        Videos_Help_Button,
        Videos_Icon_Button,
        VideoPlayer_Pause_Button,
        VideoPlayer_Resume_Button,
        VideoPlayer_Back_Button,
        Toddler_ABC_Button,
        Toddler_123_Button,
        Toddler_Home_Button,
        ABC_Back_Button,
        ABC_Home_Button,
        ABC_Alphabet_Button,
        ABCTracing_Back_Button,
        ABCTracing_Home_Button,
        One23_Back_Button,
        One23_Home_Button,
        One23_Number_Button,
        One23Tracing_Back_Button,
        One23Tracing_Home_Button,
        Parent_EditPlayer_Button,
        EditPlayer_Continue_Button,
        AddPlayer_Button,
        AddPlayer_Continue_Button,
        AddPlayer_Close_Button,
        ChangePlayer_Button,
        ChangePlayer_Continue_Button,
        ChangePlayer_Close_Button,
        ChangeTopics_Button,
        ChangeTopics_Toddler_Button,
        ChangeTopics_Math_Button,
        ChangeTopics_Coding_Button,
        ChangeTopics_Update_Button,
        ChangePassword_Button,
        ChangePassword_Save_Button,
        ChangePassword_Close_Button,
        LogOut_Button,
        LogOut_Yes_Button,
        LogOut_No_Button,
        Privacy_Button,
        FAQ_Button,
        FAQ_Back_Button,
        Parent_Back_Button,
    }

    /// <summary>
    /// Some names differ from a breadcrumb only by the ending: AppHome_Play here,
    /// AppHome_Play_Button there. As text they are different, so one cannot stand for the other.
    /// </summary>
    public enum Moments
    {
        OnboardingEmail_Continue,
        Onboarding_EnterPlayerName,
        LogIn_Continue,
        OTPScreen_EnterEmail_Continue,
        OTPScreen_EnterOTP_Continue,
        OTPScreen_EnterOTP_Resend,
        EditPlayer_Continue,
        AppHome_Play,
        AppHome_Balloon,
        Compulsory_Question,
        AppHome_Videos,
        Parent_Success,
        AddPlayer_Continue,
        ChangePassword_Save,
        PlayVideo,
    }

    /// <summary>
    /// There is no member for "no view": an unset Views value is 0, which is GetStarted.
    /// </summary>
    public enum Views
    {
        GetStarted,
        Subject,
        Grade,
        Interest,
        Email,
        Login,
        OTPEmail,
        OTPEnter,
    }

    /// <summary>
    /// The caller still evaluates its argument before the empty body runs, so building the name
    /// costs the same as it would with a real sink.
    /// </summary>
    public static void BrindleBreadCrumb(string name) { }

    public static void InitializeEmbrace() { }

    public static void BrindleEndStartUp() { }

    /// <summary>
    /// Start and end are not matched against each other: a moment that is started twice or never
    /// ended leaves nothing behind.
    /// </summary>
    public static void BrindleStartMoment(string name) { }

    public static void BrindleEndMoment(string name) { }

    public static void BrindleStartView(string name) { }

    public static void BrindleEndView(string name) { }

    /// <summary>
    /// The address is neither kept nor logged here.
    /// </summary>
    public static void BrindleSetUserEmail(string email) { }

    public static void BrindleSetUserID(string id) { }

    public static void BrindleLogMessage() { }
}
