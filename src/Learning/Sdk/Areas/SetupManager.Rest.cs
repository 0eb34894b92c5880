/*
 * Builds requests for the caller to run and reads the text of their answers. Most requests start
 * from an entry in Endpoints, take their values through For, an auth value through Authorized
 * where one is needed, and end in Request. Most readers give the text and the callback to
 * BrindleJsonHelper. The maths trees go another way: ReadTree refills this class's lists of
 * operations and level keys and writes the levels into the facade. Those lists are shared state,
 * rebuilt with each tree that is read.
 */
using Brindle.Core.Entities.NumberNook;
using Brindle.Core.Entities.VideoContent;

namespace Marrowvale.Learning.Sdk;

// The REST requests of the set-up area, unsent, and the readers of their answers.
public sealed partial class SetupManager
{
    /// <summary>
    /// Joined to the services' root as plain text, so the leading slash is what separates the two.
    /// </summary>
    private const string AttributionPath = "/api/v1/";

    /// <summary>
    /// This collection and the next three are refilled in place and not replaced, so whoever holds
    /// a reference sees the next answer's content; copy it to keep the old. The two whose names end
    /// in Prog belong to CachedNumbernookDataProg, the other two to CachedNumbernookData.
    /// </summary>
    public List<string> allNumbernookOperaions { get; } = [];
    public Dictionary<string, List<string>> operationsLevel { get; } = [];
    public List<string> allNumbernookOperaionsProg { get; } = [];
    public Dictionary<string, List<string>> operationsLevelProg { get; } = [];

    /// <summary>
    /// The only request here that is not made from Endpoints: the address is put together on the
    /// spot and goes to QueryPostToken with the token.
    /// </summary>
    public WebCall FetchASADetails(string asaToken) =>
        BrindleBackend.QueryPostToken(Launch.ServicesRoot + AttributionPath, asaToken);

    public WebCall BackendServerStatus() => Endpoints.ServerStatus.Request();

    public WebCall BackendHealth() => Endpoints.Health.Request();

    public WebCall Configuration(string gameID) => Endpoints.Configuration.For(gameID).Request();

    /// <summary>
    /// For takes its values by position, so their order has to match what the endpoint expects. The
    /// same holds for the other calls with several values.
    /// </summary>
    public WebCall ForcedUpdate(string gameID, string sdkVersion, string os) =>
        Endpoints.GameVersion.For(gameID, sdkVersion, os).Request();

    public WebCall LangConverter(string locale, string gameID, string sdkVersion) =>
        Endpoints.LocaleConverter.For(locale, gameID, sdkVersion).Request();

    public WebCall GetAllFlagNList(string gameID, string mode) => Endpoints.Flags.For(gameID, mode).Request();

    public WebCall DynamicLanguage(string gameID) => Endpoints.GameJson.For(gameID).Request();

    public WebCall LocalisationData(string language) => Endpoints.Localisation.For(language).Request();

    public WebCall LanguagesForPlayerProduct() => Endpoints.Languages.Request();

    public WebCall AvailableSubjectsForPlayer() => Endpoints.Subjects.Request();

    public WebCall AvailableAgesForPlayer() => Endpoints.Ages.Request();

    public WebCall AvailableGradeForPlayer() => Endpoints.Grades.Request();

    public WebCall SelectPlayerInterest() => Endpoints.Interests.Request();

    public WebCall GetParentalGatewayData() => Endpoints.ParentalGateway.Request();

    /// <summary>
    /// Sends an auth value but no body, while GetVideosDetail below needs both.
    /// </summary>
    public WebCall GameRecommendation(string auth, string gameID, string pid, string os) =>
        Endpoints.Recommendations.For(gameID, pid, os).Authorized(auth).Request();

    public WebCall GetVideosDetail(object body, string auth, string gameID, string os) =>
        Endpoints.Videos.For(gameID, os).Authorized(auth).Request(body);

    public WebCall PostVideoConsumedLength(object body, string auth) =>
        Endpoints.VideoWatched.Authorized(auth).Request(body);

    public WebCall GetTracingProgression(object body, string auth) =>
        Endpoints.TracingProgression.Authorized(auth).Request(body);

    public WebCall PostASAData(object body) => Endpoints.Attribution.Request(body);

    /// <summary>
    /// Has no Authorized step, and neither do PostASAData and GetAssetsBundle. The other requests
    /// with a body all take an auth value.
    /// </summary>
    public WebCall ResetPassword(object body) => Endpoints.ResetPassword.Request(body);

    public WebCall GetAssetsBundle(object body) => Endpoints.AssetBundle.Request(body);

    public WebCall SplashVideo(string gameID, string mode) => Endpoints.Splash.For(gameID, mode).Request();

    public WebCall ChangeNumbernookTopic(object body, string auth) =>
        Endpoints.ChangeTopic.Authorized(auth).Request(body);

    public WebCall GetNumbernookData(object body, string auth) => Endpoints.Topics.Authorized(auth).Request(body);

    public WebCall GetNumbernookDataV2(object body, string auth) => Endpoints.TopicsV2.Authorized(auth).Request(body);

    /// <summary>
    /// Which helper reads an answer is settled method by method: Exact here, Lenient for the ages,
    /// LenientList for the grades. Keep the pairing when a record type changes.
    /// </summary>
    public void FetchParentalData(string json, Action<ParentalGateway> parsed) => BrindleJsonHelper.Exact(json, parsed);

    public void FetchConfiguration(string json, Action<BrindleGlobalConfig> parsed) =>
        BrindleJsonHelper.Exact(json, parsed);

    public void FetchForcedUpdate(string json, Action<ForcedUpdateObj> parsed) => BrindleJsonHelper.Exact(json, parsed);

    public void FetchLang(string json, Action<CurrentLanguage> parsed) => BrindleJsonHelper.Exact(json, parsed);

    public void FetchResetPassResponse(string json, Action<ResetPasswordObj> parsed) =>
        BrindleJsonHelper.Exact(json, parsed);

    public void FetchPlayerInterest(string json, Action<List<PlayerInterestData>> parsed) =>
        BrindleJsonHelper.LenientList(json, parsed);

    public void FetchAvailableSubjects(string json, Action<List<SubjectObject>> parsed) =>
        BrindleJsonHelper.LenientList(json, parsed);

    public void FetchAgeList(string json, Action<AgeList> parsed) => BrindleJsonHelper.Lenient(json, parsed);

    public void FetchAvailableGrades(string json, Action<List<GradeObject>> parsed) =>
        BrindleJsonHelper.LenientList(json, parsed);

    public void FetchAllLanguageFlagNList(string json, Action<List<LanguageFlag>> parsed) =>
        BrindleJsonHelper.LenientList(json, parsed);

    public void FetchGameRecomendation(string json, Action<GameRecommendation> parsed) =>
        BrindleJsonHelper.Lenient(json, parsed);

    public void FetchVideosListDetails(string json, Action<VideoContentDTO> parsed) =>
        BrindleJsonHelper.Exact(json, parsed);

    public void FetchAssetBundleData(string json, Action<AssetBundleDTO> parsed) =>
        BrindleJsonHelper.Exact(json, parsed);

    public void SplashVideoData(string json, Action<SplashVideoObject> parsed) => BrindleJsonHelper.Exact(json, parsed);

    public void CachedNumbernookDataUpdated(string json, Action<Dictionary<string, string>> parsed) =>
        BrindleJsonHelper.Lenient(json, parsed);

    public void CachedNumbernookDataUpdatedV2(string json, Action<NumbernookDTO> parsed) =>
        BrindleJsonHelper.Lenient(json, parsed);

    public void CacheSelectedTopic(string json, Action<SelectedNumbernookTopic> parsed) =>
        BrindleJsonHelper.Exact(json, parsed);

    /// <summary>
    /// Reads the list in this class and not through LenientList, so that the number of records can
    /// be logged.
    /// </summary>
    public void CachedDynamicJsonData(string json, Action<List<DynamicJsonRootObject>> parsed) =>
        ReadAndCount(json, parsed);

    public void FetchMetadaValue(string json, Action<List<MetadataObjects>> parsed) => ReadAndCount(json, parsed);

    /// <summary>Writes the maths tree straight into the facade; the callback is not called.</summary>
    public void CachedNumbernookData(string json, Action<NumbernookData> parsed)
    {
        // The whole answer goes into the log, so it passes through SecretMask first.
        EngineLog.Error("CachedNumbernookData :: " + SecretMask.Body(json));
        ReadTree(json, allNumbernookOperaions, operationsLevel, BrindleDLLManager.GetInstance.numberNookDataContainer);
    }

    public void CachedNumbernookDataProg(string json)
    {
        EngineLog.Error("CachedNumbernookDataProg :: " + SecretMask.Body(json));
        // The returned tree holds this answer alone, so the loop below leaves out operations that
        // the facade still has from earlier ones.
        var tree = ReadTree(
            json,
            allNumbernookOperaionsProg,
            operationsLevelProg,
            BrindleDLLManager.GetInstance.numberNookDataContainerProg
        );
        // Flattens operations into levels and levels into subtopics. Two operations with three
        // levels of four subtopics each make 24 rounds and 48 log lines.
        foreach (var subtopic in tree.Values.SelectMany(levels => levels.Values).SelectMany(level => level))
        {
            EngineLog.Info("subtopic_name = " + subtopic.subtopic_name);
            EngineLog.Info("subtopic_name = " + subtopic.subtopic_id);
        }

        // ReadTree has just rebuilt this table, so the number logged for each operation is its
        // number of levels in the new answer.
        foreach (var (operation, levelKeys) in operationsLevelProg)
        {
            EngineLog.Info("XXX = " + operation);
            EngineLog.Info($"XXYY = {levelKeys.Count}");
        }
    }

    /// <summary>Logs one operation's levels, for diagnosis. Nothing is kept and the callback is not called.</summary>
    public void CachedNumbernookData1(string json, Action<NumbernookData> parsed)
    {
        // Expects the levels at the top of the text, one layer less than the tree that
        // CachedNumbernookData reads.
        foreach (var (levelKey, subtopics) in RecordJson.ReadLenient<LevelTable>(json))
        {
            EngineLog.Info("Key = " + levelKey);
            subtopics.ForEach(subtopic => EngineLog.Info("Value = " + subtopic.subtopic_name));
        }
    }

    /// <summary>
    /// Shared by the two readers whose record counts are logged. If reading throws, the callback is
    /// not called.
    /// </summary>
    private static void ReadAndCount<T>(string json, Action<List<T>> parsed)
    {
        var records = RecordJson.ReadLenient<List<T>>(json);
        // Runs before the count is taken, so a callback that adds or removes records changes the
        // number logged, and one that throws prevents the log line.
        parsed(records);
        EngineLog.Info($"<color=green>{records.Count}</color>");
    }

    /// <summary>
    /// The lists are replaced whole; the facade's tree keeps the operations that this answer does not name.
    /// </summary>
    private static Dictionary<string, LevelTable> ReadTree(
        string json,
        List<string> operations,
        Dictionary<string, List<string>> levelKeys,
        Dictionary<string, LevelTable> facadeTree
    )
    {
        // Both clears come before the read, so when reading throws, the lists are empty and the
        // facade's tree is as it was.
        operations.Clear();
        levelKeys.Clear();
        var tree = RecordJson.ReadLenient<Dictionary<string, LevelTable>>(json);
        // Suppose the facade holds add and subtract, and the answer names add and multiply.
        // Afterwards the lists name add and multiply, while the facade has all three, with the
        // levels of add replaced.
        foreach (var (operation, levels) in tree)
        {
            // The keys are copied into a new list, so later changes to the level table do not show
            // in it.
            levelKeys[operation] = [.. levels.Keys];
            operations.Add(operation);
            // Replaces the operation's whole table and does not merge level by level, so a level
            // absent from the new answer is gone. The facade and the returned tree share the same
            // table object.
            facadeTree[operation] = levels;
        }

        return tree;
    }
}
