/*
 * Passes set-up calls on to the SetupManager singleton. The methods that return a WebCall leave it
 * to the caller to run, and those that take json read the text of an answer that has already
 * arrived. Setup hands the choice of services and the account to the manager and then sets the log
 * level, while OnFirstFrame starts the manager separately. Most readers hand their result to the
 * callback, but the maths tree goes into the facade.
 */
using Brindle.Core.Entities.NumberNook;
using Brindle.Core.Entities.VideoContent;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// The client's set-up area: the choice of services, and everything about the product rather than a player.
/// </summary>
public sealed partial class SetupInterface : ComponentInterface<SetupInterface>
{
    private static SetupManager Manager => SetupManager.Instance;

    /// <summary>
    /// Does not call Setup, so choosing the services remains a separate duty of the caller.
    /// </summary>
    public override void OnFirstFrame() => Manager.Start();

    /// <summary>Called once, before the first request. The test service wins over the local one.</summary>
    public void Setup(
        bool testServer,
        bool localHost,
        string? brindlegamename,
        string brindleaccount,
        string brindlepassword,
        string? brindleloglevel
    )
    {
        // Comes before the log level is set, so whatever is logged during this call still falls
        // under the earlier level.
        Manager.Setup(testServer, localHost, brindlegamename, brindleaccount, brindlepassword);
        BrindleLog.SetLogLevel(brindleloglevel);
    }

    /// <summary>
    /// The answer is the manager's mark for a saved database, which ResetQuestionTemplatesSaved
    /// resets.
    /// </summary>
    public bool AreQuestionTemplatesSaved() => Manager.IsDatabaseSaved();

    public void ResetQuestionTemplatesSaved() => Manager.ResetDatabaseSaved();

    /// <summary>
    /// The token is passed on by itself, not inside a body object as in PostASAData.
    /// </summary>
    public WebCall FetchASADetails(string asaToken) => Manager.FetchASADetails(asaToken);

    public WebCall BackendServerStatus() => Manager.BackendServerStatus();

    public WebCall BackendHealth() => Manager.BackendHealth();

    public WebCall Configuration(string gameID) => Manager.Configuration(gameID);

    public WebCall ForcedUpdate(string gameID, string sdkVersion, string os) =>
        Manager.ForcedUpdate(gameID, sdkVersion, os);

    /// <summary>
    /// Here the locale comes first and the game id second, whereas ForcedUpdate starts with the
    /// game id. All are strings, so a swap compiles and puts the values in the wrong places of the
    /// request.
    /// </summary>
    public WebCall LangConverter(string locale, string gameID, string sdkVersion) =>
        Manager.LangConverter(locale, gameID, sdkVersion);

    public WebCall GetAllFlagNList(string gameID, string mode) => Manager.GetAllFlagNList(gameID, mode);

    public WebCall DynamicLanguage(string gameID) => Manager.DynamicLanguage(gameID);

    public WebCall LocalisationData(string language) => Manager.LocalisationData(language);

    public WebCall LanguagesForPlayerProduct() => Manager.LanguagesForPlayerProduct();

    public WebCall AvailableSubjectsForPlayer() => Manager.AvailableSubjectsForPlayer();

    public WebCall AvailableAgesForPlayer() => Manager.AvailableAgesForPlayer();

    public WebCall AvailableGradeForPlayer() => Manager.AvailableGradeForPlayer();

    public WebCall SelectPlayerInterest() => Manager.SelectPlayerInterest();

    public WebCall GetParentalGatewayData() => Manager.GetParentalGatewayData();

    /// <summary>
    /// The auth value comes first here, but second, after the body, in the methods that send one.
    /// Both the auth value and the ids are strings, so check the order when adding a call.
    /// </summary>
    public WebCall GameRecommendation(string auth, string gameID, string pid, string os) =>
        Manager.GameRecommendation(auth, gameID, pid, os);

    public WebCall GetVideosDetail(object body, string auth, string gameID, string os) =>
        Manager.GetVideosDetail(body, auth, gameID, os);

    public WebCall PostVideoConsumedLength(object body, string auth) => Manager.PostVideoConsumedLength(body, auth);

    public WebCall GetTracingProgression(object body, string auth) => Manager.GetTracingProgression(body, auth);

    public WebCall PostASAData(object body) => Manager.PostASAData(body);

    public WebCall ResetPassword(object body) => Manager.ResetPassword(body);

    /// <summary>
    /// Gives the caller a request to run, whereas DownloadAssetBundle runs its own and hands over
    /// the loaded bundle.
    /// </summary>
    public WebCall GetAssetsBundle(object body) => Manager.GetAssetsBundle(body);

    /// <summary>
    /// The mode is passed on as given, without a check against known values.
    /// </summary>
    public WebCall SplashVideo(string gameID, string mode) => Manager.SplashVideo(gameID, mode);

    public WebCall ChangeNumbernookTopic(object body, string auth) => Manager.ChangeNumbernookTopic(body, auth);

    public WebCall GetNumbernookData(object body, string auth) => Manager.GetNumbernookData(body, auth);

    /// <summary>
    /// Goes to a different endpoint from GetNumbernookData, though the parameters are the same, so
    /// the two are not interchangeable.
    /// </summary>
    public WebCall GetNumbernookDataV2(object body, string auth) => Manager.GetNumbernookDataV2(body, auth);

    /// <summary>
    /// From here on, the methods only read text that the caller already holds. Fetch in their names
    /// does not mean that a request is sent.
    /// </summary>
    public void FetchParentalData(string json, Action<ParentalGateway> parsed) =>
        Manager.FetchParentalData(json, parsed);

    /// <summary>
    /// Not to be confused with the private overload that takes only a callback: that one sends the
    /// request behind GetConfiguration, while this one parses.
    /// </summary>
    public void FetchConfiguration(string json, Action<BrindleGlobalConfig> parsed) =>
        Manager.FetchConfiguration(json, parsed);

    public void FetchForcedUpdate(string json, Action<ForcedUpdateObj> parsed) =>
        Manager.FetchForcedUpdate(json, parsed);

    public void FetchLang(string json, Action<CurrentLanguage> parsed) => Manager.FetchLang(json, parsed);

    public void FetchResetPassResponse(string json, Action<ResetPasswordObj> parsed) =>
        Manager.FetchResetPassResponse(json, parsed);

    public void FetchPlayerInterest(string json, Action<List<PlayerInterestData>> parsed) =>
        Manager.FetchPlayerInterest(json, parsed);

    public void FetchSubjectsForPlayer(string json, Action<List<SubjectObject>> parsed) =>
        Manager.FetchAvailableSubjects(json, parsed);

    public void FetchAgeForPlayer(string json, Action<AgeList> parsed) => Manager.FetchAgeList(json, parsed);

    public void FetchAvailableGrade(string json, Action<List<GradeObject>> parsed) =>
        Manager.FetchAvailableGrades(json, parsed);

    public void FetchAllLanguageFlagNList(string json, Action<List<LanguageFlag>> parsed) =>
        Manager.FetchAllLanguageFlagNList(json, parsed);

    public void FetchGameRecomendation(string json, Action<GameRecommendation> parsed) =>
        Manager.FetchGameRecomendation(json, parsed);

    public void FetchVideosListDetails(string json, Action<VideoContentDTO> parsed) =>
        Manager.FetchVideosListDetails(json, parsed);

    public void FetchAssetBundleData(string json, Action<AssetBundleDTO> parsed) =>
        Manager.FetchAssetBundleData(json, parsed);

    public void FetchVideoSplash(string json, Action<SplashVideoObject> parsed) =>
        Manager.SplashVideoData(json, parsed);

    /// <summary>
    /// Expects a flat object of names and string values. The V2 reader below expects a
    /// NumbernookDTO, so each must get the text that fits it.
    /// </summary>
    public void CachedNumbernookDataUpdated(string json, Action<Dictionary<string, string>> parsed) =>
        Manager.CachedNumbernookDataUpdated(json, parsed);

    public void CachedNumbernookDataUpdatedV2(string json, Action<NumbernookDTO> parsed) =>
        Manager.CachedNumbernookDataUpdatedV2(json, parsed);

    public void SelectedTopicData(string json, Action<SelectedNumbernookTopic> parsed) =>
        Manager.CacheSelectedTopic(json, parsed);

    /// <summary>
    /// Do not wait for the callback, which the manager leaves uncalled. The result is in the
    /// facade's numberNookDataContainer as soon as this returns.
    /// </summary>
    public void CachedNumbernookData(string json, Action<NumbernookData> parsed) =>
        Manager.CachedNumbernookData(json, parsed);

    /// <summary>
    /// The callback runs before this returns, and the manager logs the number of records after it.
    /// </summary>
    public void CachedDynamicJsonData(string json, Action<List<DynamicJsonRootObject>> parsed) =>
        Manager.CachedDynamicJsonData(json, parsed);

    public void FetchMetadaValue(string json, Action<List<MetadataObjects>> parsed) =>
        Manager.FetchMetadaValue(json, parsed);

    /// <summary>
    /// Fills a container of its own in the facade, numberNookDataContainerProg, so this tree and
    /// that of CachedNumbernookData do not overwrite each other. With no callback to pass, the
    /// result is read from there.
    /// </summary>
    public void CachedNumbernookDataProg(string json) => Manager.CachedNumbernookDataProg(json);
}
