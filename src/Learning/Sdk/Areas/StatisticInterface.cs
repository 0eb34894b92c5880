/*
 * Gives the hub one place to ask about results, passing nearly every call straight to the shared
 * StatisticManager. Work that has to wait for an answer runs as a routine on this component and
 * reports through callbacks, while the other calls return at once. ITopicQueries is the narrower
 * view of the same object for the list screen.
 */
namespace Marrowvale.Learning.Sdk;

/// <summary>The client's statistics area: what the hub asks about a player's results.</summary>
public sealed class StatisticInterface : ComponentInterface<StatisticInterface>, ITopicQueries
{
    /// <summary>
    /// Looked up at each use; the manager is created at the first one.
    /// </summary>
    private static StatisticManager Manager => StatisticManager.Instance;

    public WebCall Statistics(string auth, string playerId) => Manager.Statistics(auth, playerId);

    public void FetchStatisticData(string json, Action<StatisticObject> parsed) =>
        Manager.FetchStatisticData(json, parsed);

    /// <summary>
    /// Returns before the answer has arrived, so the percentage is available only inside the
    /// callback.
    /// </summary>
    public void CurrentSubjectPercentage(Player player, Action<double> callback, Action<string> Error) =>
        StartRoutine(CurrentSubjectPercentageRoutine(player, callback, Error));

    /// <summary>
    /// Nothing starts until the caller runs this iterator. It then waits for the manager's routine
    /// to end.
    /// </summary>
    public IEnumerator DownloadSubtopicStatistic(Player? player)
    {
        yield return StartRoutine(Manager.DownloadSubtopicStatistic(player));
    }

    public List<Operation>? GetOperations(bool includeStats, Player? player) =>
        Manager.GetOperations(includeStats, player);

    public List<Level>? GetLevels(
        string operationName,
        Player? player,
        bool includeStats,
        bool levelUnlock,
        int playerLevel
    ) => Manager.GetLevels(operationName, player, includeStats, levelUnlock, playerLevel);

    public int GetLevelCountForOperation(string operationName, int grade) =>
        Manager.GetLevelCountForOperation(operationName, grade);

    public List<LevelRange>? GetLowerGradeLevels(int grade, string operationName) =>
        Manager.GetLowerGradeLevels(grade, operationName);

    public List<LevelRange>? GetHigherGradeLevels(int grade, string operationName, bool levelUnlock, Player? player) =>
        Manager.GetHigherGradeLevels(grade, operationName, levelUnlock, player);

    public Summary? GetSummary(string playerId, int grade) => Manager.GetSummary(playerId, grade);

    public Summary? GetMathSummary(string playerId, int grade) => Manager.GetMathSummary(playerId, grade);

    public Summary? GetSummaryFromHashtable(JsonTable? table, int grade, bool useDefaultGrade) =>
        Manager.GetSummaryFromHashtable(table, grade, useDefaultGrade);

    public void MarkAllQuestionsBeforeLevelAsSeen(int level, int questionsSeen, Player? player) =>
        Manager.MarkAllQuestionsBeforeLevelAsSeen(level, questionsSeen, player);

    /// <summary>
    /// This has no yield of its own, so the request is built as soon as it is called, and a null
    /// player fails there rather than inside the routine. The player's subject is read once for the
    /// request and again when the answer arrives, so it must not change in between.
    /// </summary>
    private static IEnumerator CurrentSubjectPercentageRoutine(
        Player player,
        Action<double> callback,
        Action<string> onError
    ) =>
        LegacyAnswer.Await(
            Manager.FetchPlayerStats(player.id, Subject.GetStringFromSubjectType(player.Subject)),
            text => callback(Manager.GetPercentage(player.Subject, text)),
            onError
        );
}

/// <summary>What the hub's list screen asks about topics and levels. It may ask from a worker thread.</summary>
public interface ITopicQueries
{
    /// <summary>
    /// Null is a normal answer here and in the three methods below, so check it before looping.
    /// StatisticManager returns it without reading shared state, which is why the calling thread
    /// does not matter.
    /// </summary>
    List<Operation>? GetOperations(bool includeStats, Player? player);

    List<Level>? GetLevels(string operationName, Player? player, bool includeStats, bool levelUnlock, int playerLevel);

    List<LevelRange>? GetLowerGradeLevels(int grade, string operationName);

    List<LevelRange>? GetHigherGradeLevels(int grade, string operationName, bool levelUnlock, Player? player);
}
