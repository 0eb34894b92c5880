/*
 * Decides which addresses the client talks to and builds legacy requests for settings, players,
 * passwords and assets. Setup has to come before the first legacy request, because ExecuteRequest
 * reads the address from Backend as it builds each one. Most request methods assemble a path and a
 * body and pass them to LegacyGet or LegacyPost. Paths that go through Versioned get the test or
 * production prefix, while the others are sent as written. The production choice, the prefix and
 * the saved-database flag are static, so they outlast a single call and are shared by the whole
 * process.
 */
using System.Diagnostics;

namespace Marrowvale.Learning.Sdk;

/// <summary>Chooses which services to talk to, and builds the requests that belong to no other area.</summary>
public sealed partial class SetupManager : AManager<SetupManager>
{
    private const string RestPath = "/apis";
    private const string DevelopmentServer = "http://localhost:8080";
    /// <summary>
    /// Start compares the stored number with this one: a stored 3 leaves DatabaseSaved as it was,
    /// while 4 or more turns it on.
    /// </summary>
    private const float SavedDatabaseVersion = 4;

    /// <summary>
    /// ChooseServices sets this to true and does not set it back, which is what makes the
    /// production prefix stick.
    /// </summary>
    private static bool isProduction;
    /// <summary>
    /// Holds the test prefix until GetBaseUrl is first read after production was chosen; that read
    /// overwrites it.
    /// </summary>
    private static string prefix = "v1.8/test/";

    public static bool DatabaseSaved { get; private set; }

    /// <summary>
    /// The version that starts most legacy actions. Once production has been chosen, it stays that of production.
    /// </summary>
    public string GetBaseUrl => isProduction ? prefix = "v1.9/production/" : prefix;

    /// <summary>
    /// Stores the game's name and account in Backend, where later code such as SaveStatisticItem
    /// reads the name. The result is true whenever the method returns, so it carries no news of
    /// whether the services can be reached.
    /// </summary>
    public bool Setup(
        bool testServer,
        bool localHost,
        string? brindlegamename,
        string brindleaccount,
        string brindlepassword
    )
    {
        if (string.IsNullOrEmpty(brindlegamename))
        {
            BrindleError.ThrowBrindleError("brindlegamename", "check the SetupController parameters", new StackTrace());
        }

        ChooseServices(testServer, localHost);
        // The fallback keeps the stored name from being null should control get past the check
        // above.
        Backend.BrindleGameName = brindlegamename ?? "";
        Backend.BrindleAccount = brindleaccount;
        Backend.BrindlePassword = brindlepassword;
        return true;
    }

    /// <summary>
    /// The flag can only be raised here, never lowered, so a low stored version does not undo an
    /// earlier true.
    /// </summary>
    public void Start() => DatabaseSaved |= StoredSettings.Learning.GetFloat(SdkKeys.BaseSaved) >= SavedDatabaseVersion;

    /// <summary>Always true: the questions come from the services, so there is nothing to wait for.</summary>
    public bool IsDatabaseSaved() => true;

    /// <summary>
    /// Clears the flag but not the stored version, so another Start can raise it again.
    /// </summary>
    public void ResetDatabaseSaved() => DatabaseSaved = false;

    public string ConvertedLang() => BrindleDLLManager.GetInstance.ConvertedCurrLang();

    public WebCall CheckConnectivity()
    {
        EngineLog.Error("GetConnectivity 2");
        return LegacyGet("apis/health");
    }

    public WebCall ServerStatus() => LegacyGet("v2.0/server/status");

    public WebCall DeviceEmail(string deviceId) =>
        LegacyPost(Versioned("user/device-email"), new() { ["deviceId"] = deviceId });

    public WebCall FetchSDKVersion(string gameID) => LegacyGet("apis/v2.0/verify/version?gameid=" + Escape(gameID));

    public WebCall GetRandomPassword() => LegacyGet("apis/v2.0/sample/key");

    /// <summary>
    /// The choice covers the path together with its query key, and the escaped id is added last. On
    /// the test services, home screens for game 5 give v1.8/test/settings/apphomescreens?gameId=5.
    /// </summary>
    public WebCall GetScreenData(string gameId, bool homeScreen) =>
        LegacyGet(
            Versioned(homeScreen ? "settings/apphomescreens?gameId=" : "settings/userflows?gameId=") + Escape(gameId)
        );

    /// <summary>
    /// Each value is escaped before it is joined, so that the separators between the two parameters
    /// stay intact.
    /// </summary>
    public WebCall GetGameJson(string gameId, string jsonName) =>
        LegacyGet(Versioned($"settings/gamejson?gameId={Escape(gameId)}&jsonName={Escape(jsonName)}"));

    public WebCall DeviceLanguageAPI() => LegacyGet("apis/v2.0/localisation?default=all");

    public WebCall PlayerConfiguration() => LegacyGet("apis/v2.0/configuration");

    public WebCall PostInterests(string playerId, List<int> interests) =>
        LegacyPost(
            Versioned("user/playerinterestsmapping"),
            new() { ["playerId"] = playerId, ["interests"] = interests }
        );

    public WebCall PostPasswordInfo(string user_id, string email, string password) =>
        LegacyPost(
            "apis/v2.0/password/info",
            new()
            {
                ["user_id"] = user_id,
                ["email"] = email,
                ["password"] = password,
            }
        );

    public WebCall PutOnBoardingCollectionID(string id, string onboardingCollectionId) =>
        LegacyPost(
            Versioned("user/onboardingcollection"),
            new() { ["id"] = id, ["onboardingCollectionId"] = onboardingCollectionId }
        );

    public WebCall PutChurnCollectionID(string id, string churnCollectionId) =>
        LegacyPost(Versioned("user/churncollection"), new() { ["id"] = id, ["churnCollectionId"] = churnCollectionId });

    public WebCall GetPlayerData(string userId) => LegacyGet(Versioned("user/players?userId=" + Escape(userId)));

    public WebCall DownloadFAQ() => LegacyPost(Versioned("settings/getFaq"), []);

    /// <summary>
    /// The keys are what the service receives, and they differ from some parameter names: langugage
    /// goes out as language and osVersion as OSVersion. The grade is sent as text, but the time
    /// zone stays a number.
    /// </summary>
    public WebCall DownloadAssetBundle(
        string eventType,
        string playerId,
        string userId,
        string deviceId,
        string deviceModel,
        int timeZone,
        string langugage,
        string osVersion,
        string orientation,
        string gameName,
        int grade
    ) =>
        LegacyPost(
            Versioned("settings/getAssetsBundle"),
            new()
            {
                ["eventType"] = eventType,
                ["playerId"] = playerId,
                ["grade"] = grade.AsText(),
                ["userId"] = userId,
                ["deviceId"] = deviceId,
                ["deviceModel"] = deviceModel,
                ["timeZone"] = timeZone,
                ["language"] = langugage,
                ["OSVersion"] = osVersion,
                ["orientation"] = orientation,
                ["gameName"] = gameName,
            }
        );

    public WebCall FetchSoundsAssetsAttributes(string os_version, string event_type, string grade, string locale) =>
        LegacyPost(
            "apis/v2.0/asset",
            new()
            {
                ["os_version"] = os_version,
                ["event_type"] = event_type,
                ["grade"] = grade,
                ["locale"] = locale,
            }
        );

    /// <summary>
    /// The url is used exactly as given, without the legacy address or a prefix, so it must be
    /// complete. Send is called here, unlike in the methods that go through LegacyGet.
    /// </summary>
    public WebCall FetchLocaleJson(string url) => WebCall.Get(url).Send();

    public WebCall DownloadSoundsFromUrl(string url) => WebCall.Get(url).Send();

    /// <summary>
    /// The test flag wins when both flags are set. The legacy address is the bare root for test but
    /// includes the RestPath for production, while BrindleBackend gets the RestPath in both cases.
    /// The local choice leaves BrindleBackend's address as it was.
    /// </summary>
    private static void ChooseServices(bool testServer, bool localHost)
    {
        var restBase = Launch.ServicesRoot + RestPath;
        if (testServer)
        {
            Backend.BrindleBackendAddress = Launch.ServicesRoot;
            BrindleBackend.BrindleBackendAddress = restBase;
        }
        else if (localHost)
        {
            Backend.BrindleBackendAddress = DevelopmentServer;
        }
        else
        {
            Backend.BrindleBackendAddress = BrindleBackend.BrindleBackendAddress = restBase;
            isProduction = true;
        }
    }
}
