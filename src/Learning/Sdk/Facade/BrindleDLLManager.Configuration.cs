/*
 * Answers settings questions from cached server records and stores a few values in the static
 * Constants. Getters read their record through Cached at the moment of the call, so a record
 * replaced later is seen by the next call. The setters write to Constants, not to this object, and
 * log what they stored.
 */
namespace Marrowvale.Learning.Sdk;

// The publisher's settings for this game, and the values that every request carries.
public sealed partial class BrindleDLLManager
{
    /// <summary>
    /// The switches arrive as integers and only 1 counts as on: 0, 2 or a negative number reads as
    /// false.
    /// </summary>
    private const int SwitchedOn = 1;

    public int CompulsaryQuestFrequency() => Cached(globalConfig).CompulsoryFrequency;

    public int ReviveQuestFrequency() => Cached(globalConfig).ReviveFrequency;

    public int ConsecutiveWrongAns() => Cached(globalConfig).NumConsWrongAns;

    public int MaxPlayerCount() => Cached(globalConfig).PlayerCount;

    public int Timer() => Cached(globalConfig).Timer;

    /// <summary>
    /// A missing text becomes an empty string, so callers test for emptiness, not for null.
    /// </summary>
    public string TracingURL() => Cached(globalConfig).TracingURL ?? "";

    public bool CanCreateDefaultPlayer() => Cached(globalConfig).DefaultPlayerCreate == SwitchedOn;

    public bool CanEnabledCleverTap() => Cached(globalConfig).Clevertap == SwitchedOn;

    public bool CanEnabledIOSAttribution() => Cached(globalConfig).iosAttributionEnable == SwitchedOn;

    public bool CanEnableFDL() => Cached(globalConfig).FirebaseDynamicLinkApiEnable == SwitchedOn;

    public int FirstTreeData() => Cached(parentalGateway).X;

    public int SecondTreeData() => Cached(parentalGateway).Y;

    public string ParentalLockText() => Cached(parentalGateway).text ?? "";

    public bool IsForceUpdate() => Cached(forcedUpdateObj).forceUpdate;

    public bool IsShowWarning() => Cached(forcedUpdateObj).showWarning;

    public string ConvertedCurrLang() => Cached(currLang).language ?? "";

    public string ResetPassSuccessMsg() => Cached(resetPass).Message ?? "";

    public void SetRunningPlatform(string? platform)
    {
        // Kept as passed, null included; a null adds nothing to the log text.
        Constants.platformName = platform;
        EngineLog.Error("     " + platform);
    }

    public void SetDummyDeviceID(string? id)
    {
        Constants.dummyID = id;
        EngineLog.Error("     " + id);
    }

    public void SetSesssionID(string? sessionID)
    {
        Constants.sessionID = sessionID;
        EngineLog.Error(" Session id " + sessionID);
    }

    public void AppsgroupFolderStatus(bool status)
    {
        Constants.isAppsgroupExist = status;
        // Logged after the assignment, so the line shows the argument beside the value read back.
        EngineLog.Error($" Constants.isAppsgroupExist {status}    {Constants.isAppsgroupExist}");
    }
}
