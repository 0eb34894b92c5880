/*
 * Routes the text of a successful answer by its SdkEntities kind. OnSuccessEntities writes the log
 * line, then asks ReaderOf for a reader, which joins a parsing method to the caching method that
 * receives the parsed record. The parsing methods forward to the area classes and are public, so a
 * caller can also parse a body with a callback of its own. A new kind needs an arm in ReaderOf
 * before its answer is parsed, and a look at HeadingOf, because kinds not named there are logged.
 */
using Brindle.Core.Entities.NumberNook;
using Brindle.Core.Entities.VideoContent;
using static Marrowvale.Learning.Sdk.SdkEntities;

namespace Marrowvale.Learning.Sdk;

// Which area reads each kind of answer, and which cache takes the record.
public sealed partial class BrindleDLLManager
{
    /// <summary>
    /// Reads a successful answer into its cache. One that cannot be read throws and leaves the cache as it was.
    /// </summary>
    public void OnSuccessEntities(string body, SdkEntities kind)
    {
        // The line is written before parsing, so it is in the log even when the reader then
        // throws. A null from LogLineOf means that the kind is not logged at this point.
        if (LogLineOf(kind, body) is { } line)
        {
            EngineLog.Info(line);
        }

        // Kinds without a reader, such as TOKENS or SERVER_STATUS, give null, and the call is
        // skipped without an error.
        ReaderOf(kind)?.Invoke(body);
        // HeadingOf returns null for this kind, so it is logged here instead, after the reader.
        // The line therefore appears only when the body could be parsed.
        if (kind == PARENTAL_LOCK)
        {
            EngineLog.Info($" {kind} ::: {SecretMask.Body(body)}");
        }
    }

    /// <summary>
    /// As in the parsing methods below that take a callback, the record comes back through the
    /// callback and not as a return value.
    /// </summary>
    public void FetchVideoSplash(string body, Action<SplashVideoObject> parsed) =>
        SetupArea.FetchVideoSplash(body, parsed);

    public void SaveUserData(string body, Action<User40> parsed) => UserArea.SaveUserData(body, parsed);

    public void SavePlayerData(string body, Action<Player40> parsed) => PlayerArea.SaveCreatedPlayerData(body, parsed);

    public void FetchStatisticData(string body, Action<StatisticObject> parsed) =>
        StatisticArea.FetchStatisticData(body, parsed);

    public void FetchCurrentSubtopic(string body, Action<CurrentSubtopicID> parsed) =>
        PlayerArea.CachedCurrentSubtopic(body, parsed);

    /// <summary>
    /// Despite its prefix this is the parsing half; ReaderOf passes CachedubtopicProgression as the
    /// receiver of the record.
    /// </summary>
    public void CachedSubtopicProgressionList(string body, Action<QuestionProgressionList> parsed) =>
        QuestionArea.CachedSubtopicProgressionList(body, parsed);

    public void FetchQuestions(string body, Action<Question40> parsed) => QuestionArea.CachedQuestions(body, parsed);

    public void FetchMathTemplate(string body, Action<QuestiondataObject> parsed) =>
        QuestionArea.CachedMathTemplateQuestions(body, parsed);

    public void GetAllPlayersData(string body, Action<AllPlayers> parsed) =>
        PlayerArea.CachedAllPlayersData(body, parsed);

    public void FetchPlayerInterest(string body, Action<List<PlayerInterestData>> parsed) =>
        SetupArea.FetchPlayerInterest(body, parsed);

    /// <summary>
    /// This form of the answer is a flat dictionary of strings, while the V2 form is a typed
    /// NumbernookDTO. The two kinds therefore need separate readers.
    /// </summary>
    public void FetchNumbernookDataUpdated(string body, Action<Dictionary<string, string>> parsed) =>
        SetupArea.CachedNumbernookDataUpdated(body, parsed);

    public void FetchNumbernookDataUpdatedV2(string body, Action<NumbernookDTO> parsed) =>
        SetupArea.CachedNumbernookDataUpdatedV2(body, parsed);

    public void FetchConfiguration(string body, Action<BrindleGlobalConfig> parsed) =>
        SetupArea.FetchConfiguration(body, parsed);

    public void FetchLangName(string body, Action<CurrentLanguage> parsed) => SetupArea.FetchLang(body, parsed);

    public void FetchResetPassResponse(string body, Action<ResetPasswordObj> parsed) =>
        SetupArea.FetchResetPassResponse(body, parsed);

    public void FtechDynamicJson(string body, Action<List<DynamicJsonRootObject>> parsed) =>
        SetupArea.CachedDynamicJsonData(body, parsed);

    public void FetchAvailableGrade(string body, Action<List<GradeObject>> parsed) =>
        SetupArea.FetchAvailableGrade(body, parsed);

    public void FetchSubjectsForPlayer(string body, Action<List<SubjectObject>> parsed) =>
        SetupArea.FetchSubjectsForPlayer(body, parsed);

    public void ForcedUpdateData(string body, Action<ForcedUpdateObj> parsed) =>
        SetupArea.FetchForcedUpdate(body, parsed);

    public void FetchGameRecomendation(string body, Action<GameRecommendation> parsed) =>
        SetupArea.FetchGameRecomendation(body, parsed);

    public void FetchAssetBundle(string body, Action<AssetBundleDTO> parsed) =>
        SetupArea.FetchAssetBundleData(body, parsed);

    public void FetchFlagNList(string body, Action<List<LanguageFlag>> parsed) =>
        SetupArea.FetchAllLanguageFlagNList(body, parsed);

    public void FetchVideosListDetails(string body, Action<VideoContentDTO> parsed) =>
        SetupArea.FetchVideosListDetails(body, parsed);

    public void FetchSelectedTopicData(string body, Action<SelectedNumbernookTopic> parsed) =>
        SetupArea.SelectedTopicData(body, parsed);

    public void CachedTracingProgressionList(string body, Action<List<TracingProgressionObject>> parsed) =>
        QuestionArea.CachedTracingProgressionList(body, parsed);

    public void FetchAgeForPlayer(string body, Action<AgeList> parsed) => SetupArea.FetchAgeForPlayer(body, parsed);

    public void FetchParentalLockData(string body, Action<ParentalGateway> parsed) =>
        SetupArea.FetchParentalData(body, parsed);

    public void FetchNumbernookData(string body, Action<NumbernookData> parsed) =>
        SetupArea.CachedNumbernookData(body, parsed);

    /// <summary>
    /// ReaderOf does not use this route: PLAYER answers, including those to UpdatePlayer, go
    /// through SavePlayerData. A caller who wants the update route calls this method directly.
    /// </summary>
    public void UpdatePlayerData(string body, Action<Player40> parsed) =>
        PlayerArea.UpdateCurrentPlayerData(body, parsed);

    /// <summary>
    /// Takes no callback, so ReaderOf can use the method itself as the reader, and SetupArea alone
    /// decides what happens to the result.
    /// </summary>
    public void FetchNumbernookDataProg(string body) => SetupArea.CachedNumbernookDataProg(body);

    /// <summary>
    /// USER and TOKENS get fixed text, so not even a masked body of theirs is logged. Other kinds
    /// get their heading followed by the masked body, or null when HeadingOf has none. GRADES, for
    /// example, gives " GRADES ::: " and then the masked text.
    /// </summary>
    private static string? LogLineOf(SdkEntities kind, string body) =>
        kind switch
        {
            USER => " SdkEntities.USER ::: ",
            TOKENS => $"{kind}  SAVED DATA ON HEADERS ::: ",
            _ => HeadingOf(kind) is { } heading ? heading + SecretMask.Body(body) : null,
        };

    /// <summary>
    /// The null arms keep their kinds out of the log. A kind that is not named falls to the last
    /// arm and is logged with its body masked, so one that should stay silent must be added to a
    /// null arm. The three number nook kinds have a heading without the colons.
    /// </summary>
    private static string? HeadingOf(SdkEntities kind) =>
        kind switch
        {
            BACKEND_HEALTH or ANSWER or PLAYER or ALL_PLAYERS or STATS or SUBTOPIC or SUBTOPIC_PROGRESSION => null,
            QUESTIONS
            or MATH_TEMPLATES
            or NUMBERNOOK_DATA_PROG
            or ASSET_BUNDLE
            or TRACING_PROGRESSION
            or PARENTAL_LOCK => null,
            NUMBERNOOK_DATA or NUMBERNOOK_DATA_V2 or NUMBERNOOK_TOPIC => $" {kind} ",
            PLAYER_INTEREST_SAVE => $" SdkEntities.{kind} ::: ",
            AGE_LIST => " AGE LIST ::: ",
            _ => $" {kind} ::: ",
        };

    /// <summary>
    /// The types tie each pair together: a parser's callback must accept the record that the
    /// caching method takes. For SUBTOPIC, FetchCurrentSubtopic parses the body and hands a
    /// CurrentSubtopicID to CachedCurrentSubtopic. Kinds without an arm, among them DEFAUTLT,
    /// QUESTION_SOLUTION and PLAYER_INTEREST_SAVE, return null, which OnSuccessEntities takes as
    /// nothing to store.
    /// </summary>
    private Action<string>? ReaderOf(SdkEntities kind) =>
        kind switch
        {
            SPLASH_VIDEO => body => FetchVideoSplash(body, CachedVideoSplash),
            USER => body => SaveUserData(body, SaveUser),
            PLAYER => body => SavePlayerData(body, SaveCreatedPlayer),
            STATS => body => FetchStatisticData(body, CachedStatisticData),
            SUBTOPIC => body => FetchCurrentSubtopic(body, CachedCurrentSubtopic),
            SUBTOPIC_PROGRESSION => body => CachedSubtopicProgressionList(body, CachedubtopicProgression),
            QUESTIONS => body => FetchQuestions(body, CachedQuestions),
            MATH_TEMPLATES => body => FetchMathTemplate(body, CachedMathTemplate),
            ALL_PLAYERS => body => GetAllPlayersData(body, CachedAllPlayerData),
            PLAYER_INTEREST => body => FetchPlayerInterest(body, CachedPlayerInterest),
            NUMBERNOOK_DATA => body => FetchNumbernookDataUpdated(body, CachedNumbernookDataUpdated),
            NUMBERNOOK_DATA_V2 => body => FetchNumbernookDataUpdatedV2(body, CachedNumbernookDataUpdatedV2),
            GLOBAL_CONFIG => body => FetchConfiguration(body, CachedConfiguration),
            LANG_CONVERT => body => FetchLangName(body, CachedLangName),
            RESET_PASS => body => FetchResetPassResponse(body, CachedResetPass),
            DYNAMIC_LANG => body => FtechDynamicJson(body, CachedDynamicJsonData),
            GRADES => body => FetchAvailableGrade(body, CachedGrades),
            SUBJECTS => body => FetchSubjectsForPlayer(body, CachedSubjects),
            FORCED_APP_UPDATE => body => ForcedUpdateData(body, CachedForcedUpdate),
            GAME_RECOMMENDATION => body => FetchGameRecomendation(body, CachedGameRecommendation),
            ASSET_BUNDLE => body => FetchAssetBundle(body, CachedAssetBundle),
            FLAG_LANG_LIST => body => FetchFlagNList(body, CachedFlagNList),
            VIDEO_CONTENT => body => FetchVideosListDetails(body, CachedVideosListObject),
            NUMBERNOOK_TOPIC => body => FetchSelectedTopicData(body, CachedSelectedNumbernookTopic),
            TRACING_PROGRESSION => body => CachedTracingProgressionList(body, CachedTracingProgression),
            AGE_LIST => body => FetchAgeForPlayer(body, CachedAge),
            PARENTAL_LOCK => body => FetchParentalLockData(body, CachedFetchParentalLockData),
            NUMBERNOOK_DATA_PROG => FetchNumbernookDataProg,
            _ => null,
        };
}
