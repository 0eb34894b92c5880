/*
 * Holds the values that the learning screens share through the controller, and works out the ones
 * that depend on the device or the settings. The screen-state properties pass straight through to
 * public fields, so a change made by either name is seen by both. Settings are loaded on first
 * demand and kept on Instance, while the device id is derived on first demand and kept on the
 * object that was asked. The session id stays empty until FindGuid runs.
 */
using System.Security.Cryptography;
using System.Text;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

// The settings, and the small pieces of state that the learning screens share.
public sealed partial class BrindleSetupController
{
    private const string DeviceIdKey = "brindle_deviceId";

    public static bool WideRes;

    public bool IsPortraitMode = true;
    public string sessionId = "";

    /// <summary>One of <see cref="BrindleScreenNames"/>; it goes with the next analytics event.</summary>
    public string previousScreen = "";

    /// <summary>The address that is being entered or signed in with.</summary>
    public string email = "";
    public bool userPlayerProfileFetch = true;
    public bool cameFromLogin4;
    public bool cameFromAutoLogIN;
    public bool cameFromOnboarding;
    public bool skipOnboarding;
    public string toddlerSubSubject = "";
    public bool isSyncing;
    public bool isSignoutBtnClick;
    public bool isAppHomeScreenReached;
    public string videoUrl = "";
    public int onboardingJsonScreeVersion;
    public List<Brindle.UI.OnboardingPageSettings> onboardingPageSettings = [];
    public Action<bool>? OnBoardingCompletedAction;

    private BrindleSettings? _settings;
    private string? _deviceId;

    public UiCanvas? BrindleCanvasTemplate { get; set; }

    public string BrindlePreviousScreen
    {
        get => previousScreen;
        set => previousScreen = value;
    }

    public bool UserProfileFetch
    {
        get => userPlayerProfileFetch;
        set => userPlayerProfileFetch = value;
    }

    public bool CameFromLogIn
    {
        get => cameFromLogin4;
        set => cameFromLogin4 = value;
    }

    public bool CameFromAutoLogIn
    {
        get => cameFromAutoLogIN;
        set => cameFromAutoLogIN = value;
    }

    public bool CameFromOnboarding
    {
        get => cameFromOnboarding;
        set => cameFromOnboarding = value;
    }

    public bool SkipOnBoarding
    {
        get => skipOnboarding;
        set => skipOnboarding = value;
    }

    public string ToddlerSubSubject
    {
        get => toddlerSubSubject;
        set => toddlerSubSubject = value;
    }

    /// <summary>64 upper-case hexadecimal digits, or an empty text for an empty one.</summary>
    public static string GetStringSha256Hash(string? text) =>
        string.IsNullOrEmpty(text) ? "" : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// Hashes the platform's id, or a stored GUID where the platform gives an empty one, so callers
    /// get 64 hexadecimal digits and not the id itself.
    /// </summary>
    public static string FindDeviceId() => GetStringSha256Hash(Device.Id != "" ? Device.Id : StoredDeviceId());

    /// <summary>
    /// The cache is the one on Instance, whichever object is asked, so OnCreate must have
    /// registered an Instance before the first call.
    /// </summary>
    public BrindleSettings GetBrindleSettings() => Instance._settings ??= LoadSettings();

    public string DeviceId() => _deviceId ??= FindDeviceId();

    /// <summary>
    /// Each call replaces the session id, so a value read earlier goes stale.
    /// </summary>
    public void FindGuid()
    {
        sessionId = Guid.NewGuid().ToString();
        EngineLog.Info("GUID " + sessionId);
    }

    public string GetCurrentPlatform() => Device.Kind == DeviceKind.IPhone ? "iOS" : "Android";

    public string GetOrientation() => IsPortraitMode ? BrindleConstants.portrait : BrindleConstants.landscape;

    public int GetGameSegment() => GetBrindleSettings().isToddlerGame ? 0 : 1;

    public string CurrentLocale() => DetectDeviceLanguage.instance.GetLocale.ToLowerInvariant();

    public bool HasSkipped() => BrindlePlayerPrefs.GetIntPrefs(SdkKeys.SkippedSignup) != 0;

    private static BrindleSettings LoadSettings()
    {
        // The password from SdkSecrets overwrites whatever the loaded settings carry, before
        // GetBrindleSettings caches them.
        var settings = Catalog.Load<BrindleSettings>(BrindleSettings.ResourcePath)!;
        settings.BrindleAccountPassword = SdkSecrets.ServicePassword;
        return settings;
    }

    private static string StoredDeviceId()
    {
        // Only an empty entry gets a new GUID. It is saved at once, so that the next start finds
        // the same one and DeviceId stays stable.
        if (BrindlePlayerPrefs.GetStringPrefs(DeviceIdKey) == "")
        {
            BrindlePlayerPrefs.SavePrefs(DeviceIdKey, Guid.NewGuid().ToString());
            StoredSettings.Learning.Save();
        }

        return BrindlePlayerPrefs.GetStringPrefs(DeviceIdKey);
    }
}
