/*
 * Prepares the player's questions before the hub or the question panel uses them.
 * SaveQuestionsThenShowNumbernook and SaveQuestionsThenLoad share AwaitQuestionStore, which polls
 * a stored value until the question store is ready, brings a programming player's subtopic up to
 * date and then runs the given action. UpdateNumbernookPanel is the action for the question panel:
 * it resets the list screen's state and starts the next question.
 */
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;

namespace Marrowvale.Learning.Hub;

// Getting the question panel ready.
public sealed partial class BrindleNumbernook
{
    /// <summary>
    /// The player's id is appended to this key and the next one, so each player on the device has
    /// separate values.
    /// </summary>
    private const string ProgrammingLevelKey = "brindle_CurrentProgrammingLevel";
    private const string QuestionsSeenKey = "brindle_QuestionsSeenInLevel";
    /// <summary>
    /// SdkKeys.BaseSaved has to reach this value before the questions are used.
    /// </summary>
    private const float StoreIsSaved = 2;
    private const float PollSeconds = 0.1f;

    /// <summary>
    /// Set once the statistics have been put in front of a teacher, so the next call goes on to the
    /// questions.
    /// </summary>
    private bool _googleClassroomTeacherFirstTime;

    private static Player? OlderPlayer => PlayerInterface.GetInstance.GetPlayer();

    // Only the older player record can name programming.
    private static Subject.SubjectType PlayerSubject => OlderPlayer?.Subject ?? Family.SubjectType();

    private static bool IsProgramming => PlayerSubject == Subject.SubjectType.Programming;

    private static int ClassroomType => Settings.GetInt(BrindleStatistics.ClassroomTypeKey);

    public void ShowLoadScreenForNumbernook() => Controller.LoadQuestionsPanel(Subject.SubjectType.Math);

    public void LoadQuestionOnHomeScreen()
    {
        StartRoutine(SaveQuestionsThenLoad());
        Controller.LoadQuestionsPanel(Family.SubjectType());
    }

    /// <summary>
    /// The work is a routine: nothing in it runs, not even the terms check, until a caller starts
    /// it.
    /// </summary>
    public IEnumerator SaveQuestionsThenShowNumbernook() => AwaitQuestionStore(covered: true, ShowNumbernookPanel);

    public IEnumerator SaveQuestionsThenLoad() => AwaitQuestionStore(covered: false, UpdateNumbernookPanel);

    public void UpdateNumbernookPanel()
    {
        Node.MakeLastSibling();
        // For a teacher the first call ends at the statistics and leaves topic, level and rows
        // untouched. The reset below waits for the next call.
        if (ClassroomType >= BrindleStatistics.Teacher && !_googleClassroomTeacherFirstTime)
        {
            _googleClassroomTeacherFirstTime = true;
            BrindleStatistics.Instance.ShowStatisticsPanel(_grade, true, ClassroomType);
            return;
        }

        _mainTopics = null;
        _levels = null;
        // Empty topic and level names mean that the topic list is the open view, which is how
        // FetchStats decides what to fetch.
        _topicName = "";
        _levelName = "";
        // A player without a subtopic keeps the id already held here.
        _subtopicId = PlayerInterface.GetInstance.GetPlayerSubtopic()?.id ?? _subtopicId;
        ShowNameAndGrade();
        ClearRows();
        StartRoutine(StartLoadNextQuestion());
    }

    public IEnumerator StartLoadNextQuestion()
    {
        yield return Wait.EndOfFrame;
        // Checked after the wait, because the panel may appear or go during that frame.
        if (BrindleQuestionsBase.Instance != null)
        {
            StartRoutine(BrindleQuestionsBase.Instance.LoadNextQuestion(false));
        }
    }

    /// <summary>
    /// A player with nothing stored counts as being on level 1, unless the caller passes another
    /// fallback.
    /// </summary>
    private static int ProgrammingLevel(int fallback = 1) =>
        Settings.GetInt(ProgrammingLevelKey + PlayerInterface.GetInstance.GetPlayerId(), fallback);

    private static IEnumerator SendSubtopic(string subtopicId, Subject.SubjectType subject) =>
        PlayerInterface.GetInstance.SetPlayerSubtopic(
            subtopicId,
            Controller.DeviceId(),
            Controller.PushNotificationToken(),
            subject,
            BrindleSettings.VERSION,
            LocalisationHandler.GetLanguageString().ToLowerInvariant(),
            BrindleErrorHandler.OnSetPlayerSubtopicInfo,
            BrindleErrorHandler.OnSetPlayerSubtopicError
        );

    private IEnumerator AwaitQuestionStore(bool covered, Action then)
    {
        BrindleTerms.Instance.CheckTerms();
        if (covered)
        {
            Overlay.ToggleWorkingScreen(true);
        }

        yield return Wait.EndOfFrame;
        // An unfinished store means that the figures are no longer current, so the tiles get their
        // loading pictures back. This has to be tested before the loop, after which the store is
        // always ready.
        if (Settings.GetFloat(SdkKeys.BaseSaved) < StoreIsSaved)
        {
            StoreStatsShown(false);
        }

        while (Settings.GetFloat(SdkKeys.BaseSaved) < StoreIsSaved)
        {
            yield return Wait.Seconds(PollSeconds);
        }

        if (IsProgramming)
        {
            var level = ProgrammingLevel();
            var seen = Settings.GetInt(QuestionsSeenKey + PlayerInterface.GetInstance.GetPlayerId());
            var subtopicId = QuestionInterface.GetInstance.GetSubtopicIdForProgrammingLevel(level);
            // Waits until the subtopic has been sent before marking the questions of earlier
            // levels as seen. The given action comes last, so it finds both steps done.
            yield return StartRoutine(SendSubtopic(subtopicId, Subject.SubjectType.Programming));
            StatisticInterface.GetInstance.MarkAllQuestionsBeforeLevelAsSeen(level, seen, OlderPlayer);
        }

        then();
    }
}
