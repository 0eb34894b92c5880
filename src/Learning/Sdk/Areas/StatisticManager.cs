/*
 * Requests a player's results from the services, turns a legacy summary into a percentage and
 * assembles the record of an answered question. FetchPlayerStats and GetPercentage belong
 * together: the text answered to the first is the input of the second. The queries for topics,
 * levels and summaries give fixed answers, and the routines wait and then log, so callers of the
 * older interface still run but learn nothing from them.
 */
namespace Marrowvale.Learning.Sdk;

/// <summary>Builds the requests for a player's results, and the legacy record of one answered question.</summary>
public sealed class StatisticManager : AManager<StatisticManager>
{
    private const float PauseSeconds = 1;

    public WebCall Statistics(string auth, string playerId) =>
        Endpoints.Statistics.For(playerId).Authorized(auth).Request();

    public void FetchStatisticData(string json, Action<StatisticObject> parsed) =>
        BrindleJsonHelper.Exact(json, parsed);

    /// <summary>
    /// The legacy call takes a table, so the helper converts the typed request body first.
    /// </summary>
    public WebCall FetchPlayerStats(string? playerID, string playerSubject) =>
        LegacyPost(
            Versioned("stats/getstat"),
            helper.ToHashtable(new GetSubtopicStatisticDTO { playerId = playerID, subject = playerSubject })
        );

    /// <summary>
    /// The subject's percentage of right answers in a legacy summary; 0 for pre-school, which has none.
    /// </summary>
    public double GetPercentage(Subject.SubjectType subject, string text)
    {
        var summary = new StatisticSummaryDTO();
        // Text that does not hold a JSON object becomes null here, and missing subjects become an
        // empty set below, so the result is 0 rather than a failure.
        summary.Init(UntypedJson.TryRead(text) as JsonTable);
        var figures = summary.Subjects ?? [];
        foreach (var (key, value) in figures)
        {
            EngineLog.Info($"Key = {key}, Value = {value.AsText()}");
        }

        // A missing key also counts as 0. With mathcorrect at 75 and no progcorrect, Math gives 75
        // and Programming 0.
        return subject switch
        {
            Subject.SubjectType.Math => figures.GetValueOrDefault("mathcorrect"),
            Subject.SubjectType.Programming => figures.GetValueOrDefault("progcorrect"),
            _ => 0,
        };
    }

    /// <param name="answerTimes">One time for each subquestion, followed by that of the question itself.</param>
    public StatItem SaveStatisticItem(
        Component caller,
        string playerId,
        string sdkVersion,
        bool correct,
        Question currentQuestion,
        List<int>? subquestionAnswers,
        List<float> answerTimes,
        int attempts,
        string sessionId
    )
    {
        // Without a current player, the grade and subject come from a blank one. The playerId
        // argument is not checked against the current player, so the caller must pass the matching
        // id.
        var player = PlayerManager.Instance.GetCurrentPlayer() ?? new Player();
        var item = new StatItem
        {
            id = Guid.NewGuid().GetHashCode().AsText(),
            isDynamicTime = true,
            SDKVersion = sdkVersion,
            subtopicId = currentQuestion.subtopicId,
            playerId = playerId,
            questionId = currentQuestion.id,
            date = Clock.UtcNow.ToUnixTimestamp(),
            mode = "practice",
            grade = player.Grade,
            answer = correct ? 1 : 0,
            subject = Subject.GetStringFromSubjectType(player.Subject),
            platform = Device.SystemDescription,
            game = Backend.BrindleGameName,
            answertime = answerTimes.ElementAtOrDefault(subquestionAnswers?.Count ?? 0),
            attempts = attempts,
            subquestions = subquestionAnswers?.Select(Subquestion).ToArray(),
            sessionId = sessionId,
        };
        // The inherited Save keeps nothing and the routine only pauses and logs, so the returned
        // item is the one lasting result; a caller that needs the record must hold on to it.
        Save(item, updateexisting: true);
        caller.StartRoutine(SendStatAndUpdateQuestions(item));
        return item;

        // The position links three lists: the given answers, the question's subquestions and the
        // times. For two subanswers and times 3, 4 and 9, the subquestions get 3 and 4 and the
        // question gets 9, at index 2. A right answer or time that is missing becomes 0.
        SubquestionStatItem Subquestion(int given, int position) =>
            new()
            {
                qnum = position,
                answer = currentQuestion.sqList?.ElementAtOrDefault(position)?.answer ?? 0,
                useranswer = given,
                answertime = answerTimes.ElementAtOrDefault(position),
            };
    }

    // From here on, the older hub's calls into results kept on the device. The services hold the results now.
    public IEnumerator SendStatAndUpdateQuestions(StatItem item) => PauseAndLog("THIS CODE END HERE");

    public IEnumerator DownloadSubtopicStatistic(Player? player) =>
        PauseAndLog("THIS CODE END HERE DownloadSubtopicStatistic");

    public void UpdateQuestions(List<Subtopic> subtopics) { }

    public List<Operation>? GetOperations(bool includeStats, Player? player) => null;

    public List<Level>? GetLevels(
        string operationName,
        Player? player,
        bool includeStats,
        bool levelUnlock,
        int playerLevel
    ) => null;

    /// <summary>
    /// The count is 1 for every operation and grade, even though GetLevels returns null, so it must
    /// not be used to index that list.
    /// </summary>
    public int GetLevelCountForOperation(string operationName, int grade) => 1;

    public List<LevelRange>? GetLowerGradeLevels(int grade, string operationName) => null;

    public List<LevelRange>? GetHigherGradeLevels(int grade, string operationName, bool levelUnlock, Player? player) =>
        null;

    public Summary? GetSummary(string playerId, int grade) => null;

    public Summary? GetMathSummary(string playerId, int grade) => null;

    public Summary? GetSummaryFromHashtable(JsonTable? table, int grade, bool useDefaultGrade) => null;

    public void MarkAllQuestionsBeforeLevelAsSeen(int level, int questionsSeen, Player? player) { }

    /// <summary>
    /// As an iterator it does nothing until run as a routine, and the line is logged only after the
    /// pause.
    /// </summary>
    private static IEnumerator PauseAndLog(string line)
    {
        yield return Wait.Seconds(PauseSeconds);
        EngineLog.Error(line);
    }
}
