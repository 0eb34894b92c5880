/*
 * Names the server's start-up texts and settings as compile-time strings, so that a screen asks
 * for an entry by constant and not by a literal of its own. There is no state and no call order
 * here; the values are plain keys, not the texts themselves. Most read as section, subsection and
 * entry joined by underscores, and they are grouped by where they are used, not by prefix. Each
 * value is a literal, so renaming a constant leaves its key alone, while editing a value asks for
 * a different entry. Constants are copied into the assemblies that use them, so those must be
 * rebuilt after a change.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>The keys of the texts and settings that the server sends at start-up.</summary>
public static class BrindleDynamicJsonKeys
{
    // The section of the review prompt, and its texts.
    public const string Generic_Type = "Generic";
    /// <summary>
    /// The middle part of the prompt's keys: "Generic" + "_" + "Rating" + "_cooldown" spells
    /// Generic_Rating_cooldown. The full keys below are written out and not built from the two
    /// parts, so a change here does not reach them.
    /// </summary>
    public const string Rating_Subtype = "Rating";
    public const string Generic_Rating_minsession = "Generic_Rating_minsession";
    public const string Generic_Rating_cooldown = "Generic_Rating_cooldown";
    public const string Generic_Rating_Header = "Generic_Rating_Header";
    public const string Generic_Rating_Body = "Generic_Rating_Body";

    // Pop-ups and lines that any screen may show.
    public const string Generic_Generic_KEY_RATE = "Generic_Generic_KEY_RATE";
    public const string Generic_Generic_KEY_LATER = "Generic_Generic_KEY_LATER";
    /// <summary>
    /// The subsection is Account, not Generic as in its neighbours, so the prefix Generic_Generic_
    /// does not cover this group.
    /// </summary>
    public const string Generic_Account_loggedIntext = "Generic_Account_loggedIntext";
    public const string Generic_Generic_ExtraCoins = "Generic_Generic_ExtraCoins";
    public const string Generic_Generic_KEY_WARN_UPDATE_HEADER = "Generic_Generic_KEY_WARN_UPDATE_HEADER";
    public const string Generic_Generic_KEY_WARN_UPDATE_MSG = "Generic_Generic_KEY_WARN_UPDATE_MSG";
    /// <summary>
    /// A header and message pair separate from the WARN pair above, so the two update notices can
    /// be worded independently. The button text below has a single key with no WARN or FORCE form.
    /// </summary>
    public const string Generic_Generic_KEY_FORCE_UPDATE_HEADER = "Generic_Generic_KEY_FORCE_UPDATE_HEADER";
    public const string Generic_Generic_KEY_FORCE_UPDATE_MSG = "Generic_Generic_KEY_FORCE_UPDATE_MSG";
    public const string Generic_Generic_KEY_UPDATE_BTN = "Generic_Generic_KEY_UPDATE_BTN";
    public const string Generic_Generic_KEY_CANCEL = "Generic_Generic_KEY_CANCEL";
    public const string Generic_Generic_KEY_OK = "Generic_Generic_KEY_OK";
    public const string Generic_Generic_AndroidPermissionsHeader = "Generic_Generic_AndroidPermissionsHeader";
    public const string Generic_Generic_AndroidPermissionsBody = "Generic_Generic_AndroidPermissionsBody";
    /// <summary>
    /// Matches the permission header key above with Denied put before Header; the body key follows
    /// the same pattern. Asking and having been refused are thus separate texts.
    /// </summary>
    public const string Generic_Generic_AndroidPermissionsDeniedHeader =
        "Generic_Generic_AndroidPermissionsDeniedHeader";
    public const string Generic_Generic_AndroidPermissionsDeniedBody = "Generic_Generic_AndroidPermissionsDeniedBody";

    // Onboarding, signing in and the player editor.
    public const string Onboarding_Settings_OnboardingCollections = "Onboarding_Settings_OnboardingCollections";
    public const string Onboarding_SignUpEmail_LoginText = "Onboarding_SignUpEmail_LoginText";
    public const string Onboarding_GetStarted_LoginText = "Onboarding_GetStarted_LoginText";
    public const string Onboarding_Interest_LoginText = "Onboarding_Interest_LoginText";
    public const string Onboarding_Subjects_LoginText = "Onboarding_Subjects_LoginText";
    /// <summary>
    /// The name and the value differ: the key that is looked up has no 60 in it. Go by the value
    /// when matching this against the server's data.
    /// </summary>
    public const string Onboarding_Age_60_LoginText = "Onboarding_Age_LoginText";
    /// <summary>
    /// The Account_Player keys stand among the onboarding ones, so a search by the Onboarding
    /// prefix alone misses them.
    /// </summary>
    public const string Account_Player_KEY_SELECT_INTEREST = "Account_Player_KEY_SELECT_INTEREST";
    public const string Account_Player_KEY_ENTER_NAME = "Account_Player_KEY_ENTER_NAME";
    public const string Account_Player_KEY_SELECT_AVATAR = "Account_Player_KEY_SELECT_AVATAR";
    public const string Onboarding_Purchase_KEY_ENTER_EMAIL = "Onboarding_Purchase_KEY_ENTER_EMAIL";
    public const string Onboarding_Purchase_KEY_EMAIL_FORMAT = "Onboarding_Purchase_KEY_EMAIL_FORMAT";
    /// <summary>
    /// The key ends in "T&amp;C". An ampersand cannot stand in a C# identifier, so the constant's
    /// name stops at T and cannot be used to spell the key.
    /// </summary>
    public const string Onboarding_Purchase_KEY_ACCEPT_T = "Onboarding_Purchase_KEY_ACCEPT_T&C";
    public const string Onboarding_Purchase_OtpSent = "Onboarding_Purchase_OtpSent";
    public const string Onboarding_Purchase_IncorrectOtpEmailError = "Onboarding_Purchase_IncorrectOtpEmailError";
    public const string Onboarding_Purchase_Resend = "Onboarding_Purchase_Resend";
    public const string Onboarding_Purchase_KEY_LOGIN = "Onboarding_Purchase_KEY_LOGIN";
    public const string Onboarding_Purchase_ForgotPassword = "Onboarding_Purchase_ForgotPassword";
    /// <summary>
    /// This key does not follow the pattern of section, subsection and entry, so code that splits
    /// keys at underscores would get six parts here.
    /// </summary>
    public const string LoginOTP_email_notfound_PopUp_Ok_clk = "LoginOTP_email_notfound_PopUp_Ok_clk";
    public const string Account_Faq_KEY_TERMS_DETAIL = "Account_Faq_KEY_TERMS_DETAIL";
    public const string Account_Player_KEY_SELECT_SUBJECT = "Account_Player_KEY_SELECT_SUBJECT";

    // The answer grid's colours, as text.
    public const string Grid_Math_DarkColor = "Grid_Math_DarkColor";
    public const string Grid_Math_LightColor = "Grid_Math_LightColor";
    public const string Grid_Math_HighlightColor = "Grid_Math_HighlightColor";
    /// <summary>
    /// Correct and wrong answers have a key each, apart from the three general colours above, so
    /// one can change without the others.
    /// </summary>
    public const string Grid_Math_AnswerCorrectColor = "Grid_Math_AnswerCorrectColor";
    public const string Grid_Math_AnswerWrongColor = "Grid_Math_AnswerWrongColor";

    // Question runs, the home screen and the hub.
    public const string PreSchool_MainMenu_Intro = "PreSchool_MainMenu_Intro";
    /// <summary>
    /// The main menu has an intro key only, while Compulsory, Revive and Shop below have an intro
    /// and an outro each.
    /// </summary>
    public const string PreSchool_Compulsory_Intro = "PreSchool_Compulsory_Intro";
    public const string PreSchool_Compulsory_Outro = "PreSchool_Compulsory_Outro";
    public const string PreSchool_Revive_Intro = "PreSchool_Revive_Intro";
    public const string PreSchool_Revive_Outro = "PreSchool_Revive_Outro";
    public const string PreSchool_Shop_Intro = "PreSchool_Shop_Intro";
    public const string PreSchool_Shop_Outro = "PreSchool_Shop_Outro";
    public const string PreSchool_Shop_PopupHeader = "PreSchool_Shop_PopupHeader";
    public const string PreSchool_Shop_PopupSubHeader = "PreSchool_Shop_PopupSubHeader";
    public const string PreSchool_Shop_PopupMiddleText = "PreSchool_Shop_PopupMiddleText";
    /// <summary>
    /// Spelled PopUp with a capital U, where the shop's keys above have Popup. The parts differ
    /// too: header, body and bottom here, but header, subheader and middle text there.
    /// </summary>
    public const string PreSchool_AlbumMenu_InfoPopUpHeader = "PreSchool_AlbumMenu_InfoPopUpHeader";
    public const string PreSchool_AlbumMenu_InfoPopUpBody = "PreSchool_AlbumMenu_InfoPopUpBody";
    public const string PreSchool_AlbumMenu_InfoPopUpBottom = "PreSchool_AlbumMenu_InfoPopUpBottom";
    public const string VoiceOver_Solution_Text = "VoiceOver_Solution_Text";
    public const string Numbernook_Info_Tracing = "Numbernook_Info_Tracing";
    public const string Numbernook_Info_Maths = "Numbernook_Info_Maths";
    public const string Learning_Ingame_KEY_MULTIQUESTION = "Learning_Ingame_KEY_MULTIQUESTION";
}
