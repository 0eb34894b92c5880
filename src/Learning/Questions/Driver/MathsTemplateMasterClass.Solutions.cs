/*
 * Turns an answered question into one record, logs it and sends it to the service.
 * SubmitSolutionAPI settles the verdict first, because SolutionTo reads it along with the run's
 * other counters. A failed send goes to RecoverToken with an action that sends the same record
 * once more.
 */
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Questions.RunServices;

namespace Brindle.MathsTemplate;

// Judging an answered question and reporting it.
public sealed partial class MathsTemplateMasterClass
{
    /// <summary>The question last submitted.</summary>
    private QuestionDataJson? currentQuestiondatatemp;

    public void SubmitSolutionAPI(QuestionDataJson daata)
    {
        // Outlives the step: CallQuestion clears currentQuestiondata, so ScheduleOutro reads this
        // field to learn which panel was answered last.
        currentQuestiondatatemp = daata;
        // Set before SolutionTo runs, which copies it into the answer field. CallQuestion puts it
        // back to 1 for each new question.
        isAnswerCorrect = FoundAllRightOptions ? 1 : 0;
        var solution = SolutionTo(daata);
        LogEvent(
            EventName.QuestionScreen_attempt,
            ("subtopic_id", solution.subtopic_id),
            ("question_id", solution.question_id),
            ("attempts", solution.attempts),
            ("answer_time", solution.answer_time),
            ("isAnswerCorrect", isAnswerCorrect),
            ("topic_name", questionDataObject.Topic),
            ("subtopic_name", questionDataObject.SubTopicName)
        );
        // The same record goes out again: by then the counters may be those of the next question.
        Send(solution, repeat: () => Send(solution, repeat: null));
    }

    /// <summary>
    /// A null repeat ends the chain: the first send carries one repeat and that repeat carries
    /// none, so a record goes out twice at most.
    /// </summary>
    private static void Send(BrindleSubmitSolutionAPIBody solution, Action? repeat) =>
        Facade.SubmitSolution(
            solution,
            Family.GetAuthTokenFromAppsGroup(),
            OnSuccessSubmitSolution,
            (_, status) => OnFailureSubmitSolution(status, repeat)
        );

    private static void OnSuccessSubmitSolution(string callback) => EngineLog.Info(callback);

    /// <summary>But for a refused token, the answer is lost and the run goes on.</summary>
    private static void OnFailureSubmitSolution(int responseCode, Action? repeat) => RecoverToken(responseCode, repeat);

    /// <summary>
    /// Copies the counters as they stand, so it must run before CallQuestion sets attempt back to 0
    /// for the next question.
    /// </summary>
    private BrindleSubmitSolutionAPIBody SolutionTo(QuestionDataJson question) =>
        new()
        {
            player_id = Facade.GetCurrentPlayerID().AsText(),
            question_id = question.QuestionID,
            subtopic_id = questionDataObject.SubTopicID,
            topic_id = questionDataObject.TopicID,
            foundational_subtopic = questionDataObject.FoundationalSubtopic,
            subtopic_sequence = questionDataObject.SubTopicSequence,
            task_count = questionDataObject.TaskCount,
            question_sequence = question.QuestionSequence,
            difficulty_level = question.DifficultyLevel,
            grade = Facade.GetCurrentPlayerGrade(),
            subject = Facade.GetCurrentPlayerSubject(),
            language = Family.ConvertedLang(),
            game = Controller.GetBrindleSettings().BrindleGameName,
            session_id = Controller.sessionId,
            platform = Device.SystemDescription,
            answer = isAnswerCorrect,
            answer_time = m_questionTimeSpent,
            attempts = attempt,
            mode = "practice",
            sdk_version = BrindleSettings.VERSION,
            category = "preschool",
        };
}
