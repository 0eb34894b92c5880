/*
 * Collects shared text keys and a few fixed values for the learning screens. Unlike the event
 * keys, these are written out by hand, and several differ from their identifiers, so read the
 * value before searching for it in stored data. Changing the text of a stored key makes the value
 * saved under the old text unreachable.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>Names that the learning screens share: documents, onboarding pages and stored settings.</summary>
public static class BrindleConstants
{
    public const string SETTTINGSJSON = "SettingsJson";
    public const string USERFLOWJSON = "UserFlowJson";
    public const string HOMESCREENJSON = "AppHomeScreenJson";
    /// <summary>
    /// The value ends in 1, which the identifier does not show.
    /// </summary>
    public const string ONBOARDINGJSON = "OnboardingJson1";
    public const string ONBOARDINGCOLLECTIONID = "OnboardingCollectionId";
    public const string SDKVERSION = "SDKVersion";
    public const string GETSTARTEDSCREEN = "GETSTARTEDSCREEN";
    public const string GRADESCREEN = "GRADESCREEN";
    public const string INTERESTSCREEN = "INTERESTSCREEN";
    public const string SUBJECTSCREEN = "SUBJECTSCREEN";
    public const string EMAILSCREEN = "EMAILSCREEN";
    public const string NAMESCREEN = "NAMESCREEN";
    public const string ONBOARDINGSTARTED = "ONBOARDINGSTARTED";
    public const string ONBOARDINGREACHED = "ONBOARDINGREACHED";
    public const string ONBOARDPARENTALCONTROL = "ONBOARDPARENTALCONTROL";
    public const string NOTSURE = "NOTSURE";
    public const string MinGameVersion = "minGameVersion";
    public const string CurrGameVersion = "currGameVersion";
    public const string SoundAssetsVersion = "SoundAssetsVersion";
    public const string LocaleVersion = "LocaleVersion";
    public const string CONSECUTIVEWRONGANSWER = "consecutiveWrongAnswer";
    /// <summary>
    /// The value bears no likeness to the identifier; search for "AppsGroup" to find it in data.
    /// </summary>
    public const string SCREENNAMEFORAUTOLOGIN = "AppsGroup";
    public const string EMAIL = "EMAIL";
    /// <summary>
    /// The stored text is "SELECTEDGRADE", without the identifier's last two letters.
    /// </summary>
    public const string SELECTEDGRADENO = "SELECTEDGRADE";
    public const string SELECTEAGE = "SELECTEAGE";
    public const string AGECONTINUE = "AGE_CONTINUE";
    public const string GENERIC_SUBJECT = "GENERIC_SUBJECT";
    public const string ONBOARDINGCOMPLETED = "ONBOARDINGCOMPLETED";
    public const string EVENT_TYPE = "sounds";
    public const string OS_VERSION = "os_version";
    public const string INT_GRADE = "INT_GRADE";
    public const string DEFAULT_PLAYER = "DEFAULT_PLAYER";
    public const string landscape = "landscape";
    public const string portrait = "portrait";
    /// <summary>
    /// WebEngageAnalytics uses this as a settings key and tests only whether it exists.
    /// </summary>
    public const string first_app_open = "first_app_open";

    /// <summary>While this setting is absent, the home screen asks for a name and a picture.</summary>
    public const string AvatarShown = "AvatarShown";
    public const string SelectedSubject = "SelectedSubject";

    /// <summary>
    /// As static readonly fields, these two are read at run time and cannot serve as case labels or
    /// attribute arguments, unlike the constants above.
    /// </summary>
    public static readonly string PLAYERPREFSFORSOUNDASSETS = "PLAYERPREFSFORSOUNDASSETS";
    public static readonly string AssetsVersion = "AssetsVersion";

    /// <summary>The device's locale in capitals, as in "EN-GB".</summary>
    public static string LOCALE_WITHOUT_FALLBACK = "";
}
