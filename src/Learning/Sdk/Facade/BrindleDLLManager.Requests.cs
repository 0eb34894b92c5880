/*
 * Starts the calls to the server. An area class builds the request, and the method passes it on
 * with the callbacks and the kind under which the answer is handled. That kind matters: ReaderOf
 * uses it to choose the parser and the cache, so a wrong one would read the answer as another
 * record. Several getters of this class depend on these answers, so their request has to succeed
 * first.
 */
using static Marrowvale.Learning.Sdk.SdkEntities;
using Failure = System.Action<string, int>;
using Success = System.Action<string>;

namespace Marrowvale.Learning.Sdk;

// The requests; their addresses are listed in Endpoints. Each is sent once and ends in one of its two callbacks: success
// with the answer's text, or failure with the text and the status (401: refresh the token and ask again; 0: no answer).
public sealed partial class BrindleDLLManager
{
    /// <summary>
    /// Does not use Send: the caller gets a single bool, with no text, status or kind.
    /// </summary>
    public void GetBackendHealth(Action<bool> onHealth) =>
        StartRoutine(RoutineHandler(SetupArea.BackendHealth(), onHealth));

    /// <summary>Creates the account or a player. Any other kind sends nothing and calls neither callback.</summary>
    public void Create(SdkEntities kind, object body, Success success, Failure failure)
    {
        if (kind == USER)
        {
            CreateUser(body, success, failure);
        }
        else if (kind == PLAYER)
        {
            CreatePlayer(body, success, failure);
        }
    }

    /// <summary>
    /// The new tokens are read from the facade afterwards; <paramref name="onToken" /> is never called.
    /// </summary>
    public void GetRefreshTokenExtension(
        string refreshToken,
        Success success,
        Failure failure,
        Action<string>? onToken
    ) => GetRefreshToken(refreshToken, success, failure);

    /// <summary>
    /// SERVER_STATUS has no reader, so the caller has to take what it needs from the text given to
    /// success.
    /// </summary>
    public void BackendServerStatus(Success success, Failure failure) =>
        Send(SetupArea.BackendServerStatus(), SERVER_STATUS, success, failure);

    public void LangConverter(string locale, string gameId, string sdkVersion, Success success, Failure failure) =>
        Send(SetupArea.LangConverter(locale, gameId, sdkVersion), LANG_CONVERT, success, failure);

    /// <summary>
    /// Timer, MaxPlayerCount and the switches read the cached configuration, so this answer should
    /// be in before they are called.
    /// </summary>
    public void GetConfiguration(string gameId, Success success, Failure failure) =>
        Send(SetupArea.Configuration(gameId), GLOBAL_CONFIG, success, failure);

    /// <summary>
    /// The answer only describes the video. Its address, language and version feed SplashVideoUrl
    /// and SplashVideoLocalStoragePath; the file itself is a separate download.
    /// </summary>
    public void SplashVideo(string gameId, string mode, Success success, Failure failure) =>
        Send(SetupArea.SplashVideo(gameId, mode), SPLASH_VIDEO, success, failure);

    public void DynamicLanguageJson(string gameId, Success success, Failure failure) =>
        Send(SetupArea.DynamicLanguage(gameId), DYNAMIC_LANG, success, failure);

    /// <summary>
    /// The answer is what IsForceUpdate and IsShowWarning report.
    /// </summary>
    public void ForcedUpdate(string gameId, string version, string os, Success success, Failure failure) =>
        Send(SetupArea.ForcedUpdate(gameId, version, os), FORCED_APP_UPDATE, success, failure);

    /// <summary>
    /// Needed before DownloadMediaViaUrl is called with onFinished, because the name of the saved
    /// file is built from this record.
    /// </summary>
    public void GetAssetsBundle(object body, Success success, Failure failure) =>
        Send(SetupArea.GetAssetsBundle(body), ASSET_BUNDLE, success, failure);

    /// <summary>
    /// DEFAUTLT has no arm in ReaderOf, so no record is parsed from the answer and its text is all
    /// the caller gets. The other calls with this kind work the same way.
    /// </summary>
    public void FetchASADetails(string asaToken, Success success, Failure failure) =>
        Send(SetupArea.FetchASADetails(asaToken), DEFAUTLT, success, failure);

    public void PostASAData(object body, Success success, Failure failure) =>
        Send(SetupArea.PostASAData(body), DEFAUTLT, success, failure);

    public void GetAllFlagNList(string gameId, string mode, Success success, Failure failure) =>
        Send(SetupArea.GetAllFlagNList(gameId, mode), FLAG_LANG_LIST, success, failure);

    /// <summary>
    /// Supplies the record behind FirstTreeData, SecondTreeData and ParentalLockText.
    /// </summary>
    public void GetParentalGatewayData(Success success, Failure failure) =>
        Send(SetupArea.GetParentalGatewayData(), PARENTAL_LOCK, success, failure);

    public void SelectPlayerInterest(Success success, Failure failure) =>
        Send(SetupArea.SelectPlayerInterest(), PLAYER_INTEREST, success, failure);

    public void AvailableGradeForPlayer(Success success, Failure failure) =>
        Send(SetupArea.AvailableGradeForPlayer(), GRADES, success, failure);

    public void AvailableSubjectsForPlayer(Success success, Failure failure) =>
        Send(SetupArea.AvailableSubjectsForPlayer(), SUBJECTS, success, failure);

    public void AvailableAgesForPlayer(Success success, Failure failure) =>
        Send(SetupArea.AvailableAgesForPlayer(), AGE_LIST, success, failure);

    /// <summary>
    /// Sign-up, login, code check, profile, language and password calls share the kind USER, so
    /// each of their answers is parsed as a User40 and handed to SaveUser.
    /// </summary>
    public void CreateUser(object body, Success success, Failure failure) =>
        SendForTokens(UserArea.CreateUser(body), USER, success, failure);

    public void UserLogin(object body, Success success, Failure failure) =>
        SendForTokens(UserArea.UserLogIn(body), USER, success, failure);

    /// <summary>
    /// The answer is not read as a user; that happens with the answer to VerifyOTP, the second
    /// step.
    /// </summary>
    public void GenerateOTP(object body, Success success, Failure failure) =>
        Send(UserArea.GenerateOTP(body), DEFAUTLT, success, failure);

    public void VerifyOTP(object body, Success success, Failure failure) =>
        SendForTokens(UserArea.VerifyOTP(body), USER, success, failure);

    /// <summary>
    /// TOKENS has no arm in ReaderOf, so no record is parsed there, and its log line leaves the
    /// body out.
    /// </summary>
    public void GetRefreshToken(string refreshToken, Success success, Failure failure) =>
        SendForTokens(TokenArea.GetRefreshToken(refreshToken), TOKENS, success, failure);

    public void GetUserProfile(string auth, Success success, Failure failure) =>
        SendForTokens(UserArea.GetUserProfile(auth), USER, success, failure);

    public void UserLangChange(object body, string auth, Success success, Failure failure) =>
        SendForTokens(UserArea.UserLangChange(body, auth), USER, success, failure);

    public void UserPassChange(object body, string auth, string refreshToken, Success success, Failure failure) =>
        SendForTokens(UserArea.UserPassChange(body, auth, refreshToken), USER, success, failure);

    /// <summary>
    /// ResetPassSuccessMsg reads its message from the record that this answer fills.
    /// </summary>
    public void ResetPassword(object body, Success success, Failure failure) =>
        Send(SetupArea.ResetPassword(body), RESET_PASS, success, failure);

    public void DeleteUserAccount(object body, string auth, Success success, Failure failure) =>
        Send(PlayerArea.DeleteUserAccount(body, auth), DEFAUTLT, success, failure);

    /// <summary>
    /// UpdateCurrentPlayer looks for the remembered id in this list, so it has to wait for this
    /// answer.
    /// </summary>
    public void GetAllPlayersList(string auth, Success success, Failure failure) =>
        Send(PlayerArea.GetPlayerList(auth), ALL_PLAYERS, success, failure);

    /// <summary>
    /// Takes no auth argument: GetAuthToken is read at the time of the call, so a repeat after a
    /// refresh uses the token held then. Methods with an auth parameter send the caller's string,
    /// which the caller must renew.
    /// </summary>
    public void CreatePlayer(object body, Success success, Failure failure) =>
        Send(PlayerArea.CreatePlayer(body, GetAuthToken()), PLAYER, success, failure);

    /// <summary>
    /// The answer is handled as PLAYER, like that of a new player, so SaveCreatedPlayer receives
    /// the returned record. PlayerLangChange and PlayerQuestionFrequency do the same.
    /// </summary>
    public void UpdatePlayer(object body, string auth, Success success, Failure failure) =>
        Send(PlayerArea.UpdatePlayer(body, auth), PLAYER, success, failure);

    /// <summary>
    /// The answer is not read as a player, unlike that of PlayerLangChange. GetCurrentPlayerSubject
    /// keeps giving the cached subject until a player record is stored again.
    /// </summary>
    public void PlayerChangeSubject(object body, string auth, Success success, Failure failure) =>
        Send(PlayerArea.ChangeSubject(body, auth), DEFAUTLT, success, failure);

    /// <summary>
    /// Does not refresh the cached subtopic; GetPlayerCurrentSubtopic asks for it.
    /// </summary>
    public void PlayerChangeSubtopic(object body, string auth, Success success, Failure failure) =>
        Send(PlayerArea.ChangeSubtopic(body, auth), DEFAUTLT, success, failure);

    /// <summary>
    /// The saving kind has no reader, so the choices cached by SelectPlayerInterest are not
    /// replaced by this answer.
    /// </summary>
    public void PlayerInterestSave(object body, string auth, Success success, Failure failure) =>
        Send(PlayerArea.PlayerInterestSave(body, auth), PLAYER_INTEREST_SAVE, success, failure);

    public void PlayerLangChange(object body, string auth, Success success, Failure failure) =>
        Send(PlayerArea.PlayerLangChange(body, auth), PLAYER, success, failure);

    public void PlayerQuestionFrequency(object body, string auth, Success success, Failure failure) =>
        Send(PlayerArea.PlayerQuestionFrequency(body, auth), PLAYER, success, failure);

    /// <summary>
    /// Supplies the current subtopic from which GetNextSubtopic counts on.
    /// </summary>
    public void GetPlayerCurrentSubtopic(string auth, string playerId, Success success, Failure failure) =>
        Send(PlayerArea.GetCurrentSubtopic(auth, playerId), SUBTOPIC, success, failure);

    /// <summary>
    /// Supplies the list that GetNextSubtopic searches, so that method needs this answer as well as
    /// the current subtopic.
    /// </summary>
    public void FetchSubtopicsProgression(object body, string auth, Success success, Failure failure) =>
        Send(QuestionArea.FetchSubtopicsProgression(body, auth), SUBTOPIC_PROGRESSION, success, failure);

    /// <summary>
    /// ChangeSubtopic compares the asked count with the size of this batch. The count is not reset
    /// here, so call ResetNoOfAskedQuest when a new batch starts.
    /// </summary>
    public void GetQuestFromCurrSubtopic(object body, string auth, Success success, Failure failure) =>
        Send(QuestionArea.GetQuestionFromSubtopic(body, auth), QUESTIONS, success, failure);

    public void GetMathTemplateData(object body, string auth, Success success, Failure failure) =>
        Send(QuestionArea.GetMathTemplateData(body, auth), MATH_TEMPLATES, success, failure);

    public void SubmitSolution(object body, string auth, Success success, Failure failure)
    {
        Send(QuestionArea.SubmitSolution(body, auth), QUESTION_SOLUTION, success, failure);
        // Runs as soon as Send returns and is not tied to either callback, so it happens whether
        // the solution is accepted or not.
        QuestionArea.DelayFinishedQuestion4(true);
    }

    /// <summary>
    /// Unlike SubmitSolution, this leaves DelayFinishedQuestion4 alone.
    /// </summary>
    public void SubmitPreschoolSolution(object body, string auth, Success success, Failure failure) =>
        Send(QuestionArea.SubmitPreschoolSolution(body, auth), DEFAUTLT, success, failure);

    public void GetTracingProgression(object body, string auth, Success success, Failure failure) =>
        Send(SetupArea.GetTracingProgression(body, auth), TRACING_PROGRESSION, success, failure);

    public void GetNumberNookScreenData(object body, string auth, Success success, Failure failure)
    {
        // Emptied before sending, so entries of an earlier answer cannot mix with the new ones.
        // After a failure the old entries are gone.
        numberNookDataContainer.Clear();
        Send(SetupArea.GetNumbernookData(body, auth), NUMBERNOOK_DATA, success, failure);
    }

    /// <summary>
    /// Sends the same request as GetNumberNookScreenData, but under a kind that
    /// FetchNumbernookDataProg reads, and without clearing the container first.
    /// </summary>
    public void GetNumberNookScreenDataProg(object body, string auth, Success success, Failure failure) =>
        Send(SetupArea.GetNumbernookData(body, auth), NUMBERNOOK_DATA_PROG, success, failure);

    public void GetNumbernookDataV2(object body, string auth, Success success, Failure failure) =>
        Send(SetupArea.GetNumbernookDataV2(body, auth), NUMBERNOOK_DATA_V2, success, failure);

    public void ChangeNumbernookTopic(object body, string auth, Success success, Failure failure)
    {
        // The entries belong to the topic being left, so they go before the request; if it fails,
        // they have to be fetched again.
        numberNookDataContainer.Clear();
        Send(SetupArea.ChangeNumbernookTopic(body, auth), NUMBERNOOK_TOPIC, success, failure);
    }

    public void GetPlayerStatistics(string auth, string playerId, Success success, Failure failure) =>
        Send(StatisticArea.Statistics(auth, playerId), STATS, success, failure);

    /// <summary>
    /// One answer carries both this game's own entry, used by CurrentGameLink, and the list of
    /// other games.
    /// </summary>
    public void GameRecommendation(
        string auth,
        string gameId,
        string playerId,
        string os,
        Success success,
        Failure failure
    ) => Send(SetupArea.GameRecommendation(auth, gameId, playerId, os), GAME_RECOMMENDATION, success, failure);

    /// <summary>
    /// The order of the videos in the answer decides which one counts as next and which as last.
    /// </summary>
    public void GetVideosDetail(object body, string auth, string gameId, string os, Success success, Failure failure) =>
        Send(SetupArea.GetVideosDetail(body, auth, gameId, os), VIDEO_CONTENT, success, failure);

    /// <summary>
    /// The only DEFAUTLT call here that goes through SendForTokens; keep that difference when
    /// grouping or rewriting these methods.
    /// </summary>
    public void PostVideoConsumedLength(object body, string auth, Success success, Failure failure) =>
        SendForTokens(SetupArea.PostVideoConsumedLength(body, auth), DEFAUTLT, success, failure);
}
