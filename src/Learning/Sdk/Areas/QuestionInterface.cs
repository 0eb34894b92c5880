/*
 * Passes question calls on to the QuestionManager singleton, which holds the position in the batch
 * and the last parsed answers. Methods that return a WebCall leave it to the caller to run, and
 * the Cached methods turn the text of an answer into an object for a callback. The one flow with
 * steps of its own is AnswerQuestion: it saves the statistic, then starts a routine that raises
 * FinishedQuestion after a pause.
 */
namespace Marrowvale.Learning.Sdk;

/// <summary>
/// The client's question area: prepares the requests for questions and solutions, and says when one is finished.
/// </summary>
public sealed class QuestionInterface : ComponentInterface<QuestionInterface>
{
    private const float FinishDelaySeconds = 0.5f;

    public delegate void FinishedQuestionHandler(bool correct);

    /// <summary>Raised half a second after an answer is handed in, whatever the services make of it.</summary>
    public event FinishedQuestionHandler? FinishedQuestion;

    private static QuestionManager Manager => QuestionManager.Instance;

    public WebCall FetchQuestionProgression(object body, string auth) => Manager.FetchQuestionProgression(body, auth);

    public WebCall FetchSubtopicsProgression(object body, string auth) => Manager.FetchSubtopicsProgression(body, auth);

    public WebCall GetQuestionFromSubtopic(object body, string auth) => Manager.GetQuestionFromSubtopic(body, auth);

    public WebCall GetMathTemplateData(object body, string auth) => Manager.GetMathTemplateData(body, auth);

    public WebCall SubmitSolution(object body, string auth) => Manager.SubmitSolution(body, auth);

    public WebCall SubmitPreschoolSolution(object body, string auth) => Manager.SubmitPreschoolSolution(body, auth);

    public void CachedQuestions(string json, Action<Question40> parsed) => Manager.CachedQuestions(json, parsed);

    public void CachedMathTemplateQuestions(string json, Action<QuestiondataObject> parsed) =>
        Manager.CachedMathTemplateQuestions(json, parsed);

    public void CachedSubtopicProgressionList(string json, Action<QuestionProgressionList> parsed) =>
        Manager.CachedSubtopicProgressionList(json, parsed);

    public void CachedTracingProgressionList(string json, Action<List<TracingProgressionObject>> parsed) =>
        Manager.CachedTracingProgressionList(json, parsed);

    /// <summary>The next question of the batch that the facade holds.</summary>
    public Question? AskQuestion()
    {
        // The batch is read from the facade at each call, while the position stays in the manager.
        // A batch swapped in after three questions therefore goes on at its fourth, unless
        // ResetSubtopicQuestionIndex is called first.
        EngineLog.Info("QuestionInterface:: AskQuestion()  ");
        return Manager.GetNextQuestion(BrindleDLLManager.GetInstance.questionsData);
    }

    /// <summary>Gives no question: none is kept on the device to choose from.</summary>
    public Question? AskQuestion(
        int grade,
        bool randomTopic,
        bool showTutorial,
        string language,
        bool repeatSubtopic,
        bool changeSubtopic
    ) => null;

    public void AnswerQuestion(
        Question currentQuestion,
        bool correct,
        string sdkVersion,
        List<int>? subquestionAnswers,
        List<float> answerTimes,
        int attempts,
        string sessionId
    )
    {
        // Without a current player, or with one whose id is null, the statistic is still handed
        // over, under an empty id.
        var playerId = PlayerManager.Instance.GetCurrentPlayer()?.id ?? "";
        StatisticManager.Instance.SaveStatisticItem(
            this,
            playerId,
            sdkVersion,
            correct,
            currentQuestion,
            subquestionAnswers,
            answerTimes,
            attempts,
            sessionId
        );
        // Comes after the save, so an exception from SaveStatisticItem means that no finish is
        // announced.
        DelayFinishedQuestion4(correct);
    }

    /// <summary>
    /// Does not wait. Each call starts its own routine, so two answers within the half second raise
    /// the event twice.
    /// </summary>
    public void DelayFinishedQuestion4(bool correct) => StartRoutine(DelayFinishedQuestion(correct));

    /// <summary>
    /// Calling this alone raises nothing, because an iterator's body runs only when a routine steps
    /// through it.
    /// </summary>
    public IEnumerator DelayFinishedQuestion(bool correct)
    {
        yield return Wait.Seconds(FinishDelaySeconds);
        // The subscribers are looked up after the wait, so one that joins during the pause is told
        // as well, and having none is no error.
        FinishedQuestion?.Invoke(correct);
    }

    public void ResetSubtopicQuestionIndex() => Manager.ResetQuestionIndex();

    public void AddUpdatedPlayerEvent(Action action) => Manager.AddUpdatedPlayerEvent(action);

    public bool IsTutorialQuestion(string? subtopicid) => Manager.IsTutorialQuestion(subtopicid);

    public string SubtopicIdFromTutorial() => Manager.SubtopicIdFromTutorial();

    public bool FirstTimeTutorial() => Manager.FirstTimeShowingTutorial();

    public int GetTutorialIdForTutoButton(int level, Subject.SubjectType subject) =>
        Manager.GetTutorialId(level, subject);

    public string GetSubtopicIdForProgrammingLevel(int level) => Manager.GetSubtopicIdForProgrammingLevel(level);

    public int GetSubtopicUnansweredQuestionCount(Subtopic? subtopic, string playerId, out int totalQuestionCount) =>
        Manager.GetSubtopicUnansweredQuestionCount(subtopic, playerId, out totalQuestionCount);

    public void ResetFailedQuestions(string playerId) => Manager.ResetFailedQuestions(playerId);
}
