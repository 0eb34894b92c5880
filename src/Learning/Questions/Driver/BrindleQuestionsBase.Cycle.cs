/*
 * Drives the question loop and the change of subtopic for the base class. AskQuestion either waits
 * for NextQuestion, moves it into CurrentQuestion and starts ShowQuestion, or, when the subtopic
 * is used up, calls UpdateSubtopic. Wrong answers lead to the same change through
 * HandleConsecutiveNumber, once their count meets the limit. The change is a chain of three server
 * calls in which the success of one starts the next; it ends by releasing the overlay and
 * resetting the question index.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Questions;

// The older cycle: wait for a question, show it, and move on when a subtopic is used up or too hard.
public abstract partial class BrindleQuestionsBase
{
    private const float PollSeconds = 0.1f;
    private const float MoveOnDelay = 0.5f;
    private const int DefaultWrongAnswerLimit = 2;

    public QuestiondataObject? CurrentQuestion;
    public QuestiondataObject? NextQuestion;
    public QuestiondataObject? PreviousQuestion;
    public int consecutiveWrongAnswer;
    public string subtopicName = "";
    public bool updateGrade;
    public bool lastQuestionFromLastSubtopic;
    public bool sequenceWrongAnsFromLastSubtopic;
    public List<Question> lastSubtopicQuestions = [];

    /// <summary>
    /// Raised before the loader thread starts and cleared by that thread, while WaitForQuestion
    /// reads it in its polling loop; volatile makes the cleared value visible there.
    /// </summary>
    private volatile bool _questionLoading;
    /// <summary>
    /// Outcome of the latest count check. It stays true once a change has begun, until
    /// HaveToChangeSubtopicOrGrade runs again with a count below the limit.
    /// </summary>
    private bool subtopicWillChange;

    public bool WillSubtopicChange => subtopicWillChange;

    public bool IsLastQuestionFromLastSubtopic() => lastQuestionFromLastSubtopic;

    public bool IsSequenceWrongAnsFromLastSubtopic() => sequenceWrongAnsFromLastSubtopic;

    public void SetLastQuestionToFalse() => lastQuestionFromLastSubtopic = false;

    public void SetSequenceWrongAnsFromLastSubtopic() => sequenceWrongAnsFromLastSubtopic = false;

    public void ClearTempListOFQuestions() => lastSubtopicQuestions.Clear();

    public void ResetNextQuestion() => NextQuestion = null;

    public IEnumerator LoadNextQuestion(bool changeSubtopic)
    {
        yield return Wait.EndOfFrame;
        if (NextQuestion is null)
        {
            // The flag must go up before the thread starts: a fast thread could otherwise clear it
            // first and leave it stuck at true, and WaitForQuestion would then start no further
            // load.
            _questionLoading = true;
            new Thread(LoadInBackground) { IsBackground = true }.Start();
        }
    }

    /// <summary>Whether the questions of the player's subtopic are used up.</summary>
    public virtual bool CheckForSubtopic()
    {
        var usedUp = Facade.ChangeSubtopic();
        EngineLog.Info($"CheckForSubtopic {usedUp}");
        return usedUp;
    }

    /// <summary>
    /// AskQuestion and MoveOn both go through this method, so an override replaces the change for
    /// used-up subtopics and for wrong answers alike.
    /// </summary>
    public virtual void UpdateSubtopic() => UpdateSubtopicNow();

    public virtual void AskQuestion()
    {
        var usedUp = CheckForSubtopic();
        if (usedUp)
        {
            UpdateSubtopic();
        }
        // With a question ready and the subtopic not used up there is nothing to wait for, so the
        // overlay stays as it is. A used-up subtopic starts the change, and this call then asks no
        // question.
        if (usedUp || NextQuestion is null)
        {
            Overlay.ToggleWorkingScreen(true);
        }
        if (!usedUp)
        {
            StartRoutine(WaitForQuestion(showLoadScreen: NextQuestion is null));
        }
    }

    /// <summary>
    /// Counts wrong answers in a row within one subtopic. A null or empty subtopicID counts as the
    /// same subtopic; a different one restarts the count at 1, not 0, because the present answer is
    /// itself wrong. With a limit of 2, misses in A and A give 1 and 2, which starts the change,
    /// while misses in A and B give 1 and 1.
    /// </summary>
    public void HandleConsecutiveNumber(string? subtopicID, Question currentQuestion)
    {
        updateGrade = false;
        var sameSubtopic = string.IsNullOrEmpty(subtopicID) || subtopicID == currentQuestion.subtopicId;
        consecutiveWrongAnswer = sameSubtopic ? consecutiveWrongAnswer + 1 : 1;
        subtopicName = currentQuestion.subtopicId ?? "";
        EngineLog.Info($"Consecutive wrong answers: {consecutiveWrongAnswer}");
        PlayerInterface.GetInstance.HasToMoveNextSubtopic(false);
        HaveToChangeSubtopicOrGrade(consecutiveWrongAnswer);
    }

    /// <summary>
    /// The argument overwrites the stored count. At the limit the wrong answer is submitted before
    /// the change begins, and the count returns to 0 so that the next subtopic starts afresh.
    /// </summary>
    public void HaveToChangeSubtopicOrGrade(int noOfwrongAnswer)
    {
        consecutiveWrongAnswer = noOfwrongAnswer;
        subtopicWillChange = noOfwrongAnswer >= WrongAnswerLimit();
        if (!subtopicWillChange)
        {
            return;
        }
        SubmitWrongAnswer();
        consecutiveWrongAnswer = 0;
        Family.ResetQuestionIndex();
        // Without the test server the change starts by itself after half a second; with it, MoveOn
        // is handed to the pop-up's button instead.
        if (!Controller.GetBrindleSettings().TestServerEnabled)
        {
            CallLater(MoveOn, MoveOnDelay);
            return;
        }
        const string notice = "2 consecutive wrong answer, so moving for next subtopic";
        BrindlePopUp.instance.ShowPopUp("NEXTSUBTOPIC", notice, "OKAY", MoveOn);
    }

    public void OnFinishedDownloadingSubtopics()
    {
        EngineLog.Info(nameof(OnFinishedDownloadingSubtopics));
        updateGrade = true;
        var players = PlayerInterface.GetInstance;
        // A missing player gives an empty grade. The language is lowercased invariantly, so the
        // device's own culture cannot alter the letters.
        players.FetchSubtopicsProgression(
            players.GetPlayer()?.Grade.AsText() ?? "",
            "maths",
            DetectDeviceLanguage.instance.GetDeviceCurrLanguage().ToLowerInvariant(),
            OnSubtopicError,
            () => Overlay.ToggleWorkingScreen(false)
        );
    }

    public void OnSubtopicError(string error) => EngineLog.Info($"Subtopic error: {error}");

    private static int WrongAnswerLimit()
    {
        // Zero is taken as no limit set. Used as it is, it would start a change on any count,
        // since even 0 >= 0 holds.
        if (Facade.ConsecutiveWrongAns() is var limit and not 0)
        {
            return limit;
        }
        EngineLog.Info("numOfConsWrongAnsi is 0");
        return DefaultWrongAnswerLimit;
    }

    /// <summary>
    /// The reply is just logged, and the null repeat gives RecoverToken nothing to send again.
    /// </summary>
    private static void SubmitWrongAnswer() =>
        Facade.SubmitSolution(
            new BrindleSubmitSolutionAPIBody
            {
                player_id = Facade.GetCurrentPlayerID().AsText(),
                game = Controller.GetBrindleSettings().BrindleGameName,
                answer = 0,
                grade = Facade.GetCurrentPlayerGrade(),
            },
            Family.GetAuthTokenFromAppsGroup(),
            answer => EngineLog.Info(answer),
            (_, status) => RecoverToken(status, repeat: null)
        );

    /// <summary>Sends a step of the subtopic change. If it fails for good, the overlay must not stay up.</summary>
    private static void Request(Action<string, Action<string, int>> send, bool mayRepeat = true) =>
        send(
            Family.GetAuthTokenFromAppsGroup(),
            (_, status) =>
            {
                // A first failure hands RecoverToken a repeat that reads the token afresh; the
                // repeat hands it null, so one step is sent at most twice.
                if (!RecoverToken(status, mayRepeat ? () => Request(send, mayRepeat: false) : null))
                {
                    Overlay.Release();
                }
            }
        );

    private void LoadInBackground()
    {
        try
        {
            EngineLog.Info("<color=red>Question getting Asked </color>");
        }
        catch (ThreadInterruptedException stop)
        {
            EngineLog.Info($"Question was not loaded  {stop.Message} {stop.InnerException} {stop.StackTrace}");
        }
        catch (Exception failure)
        {
            EngineLog.Error($"{failure.Message} : {failure.StackTrace}");
        }
        finally
        {
            _questionLoading = false;
        }
    }

    private IEnumerator WaitForQuestion(bool showLoadScreen)
    {
        if (showLoadScreen)
        {
            yield return Wait.Seconds(PollSeconds);
            // Ends when NextQuestion is set, checking every 0.1 s and starting another load
            // whenever none is running.
            while (NextQuestion is null)
            {
                if (!_questionLoading)
                {
                    StartRoutine(LoadNextQuestion(false));
                }
                yield return Wait.Seconds(PollSeconds);
            }
            yield return Wait.Seconds(PollSeconds);
        }
        Controller.previousScreen = BrindleScreenNames.BrindleQuestionScreen;
        CurrentQuestion = NextQuestion;
        // Marks the question as taken; left in place, it would be shown again by the next
        // AskQuestion.
        NextQuestion = null;
        StartRoutine(ShowQuestion(showLoadScreen));
    }

    private void MoveOn()
    {
        UpdateSubtopic();
        Overlay.Hold();
    }

    private void UpdateSubtopicNow()
    {
        if (CameFromHomeScreen)
        {
            Overlay.Hold();
        }
        // Built outside the lambda, so a repeat asks for the same subtopic as the first attempt.
        var body = new BrindlePlayerChangeSubtopicAPIBody
        {
            id = Facade.GetCurrentPlayerID(),
            subtopic_id = Facade.GetNextSubtopic(),
        };
        EngineLog.Info("NEW SUBTOPIC  :  " + body.subtopic_id);
        Request((token, failed) => Facade.PlayerChangeSubtopic(body, token, _ => FetchCurrentSubtopic(), failed));
    }

    private void FetchCurrentSubtopic()
    {
        var player = Facade.GetCurrentPlayerID().AsText();
        Request(
            (token, failed) => Facade.GetPlayerCurrentSubtopic(token, player, _ => FetchSubtopicQuestions(), failed)
        );
    }

    private void FetchSubtopicQuestions()
    {
        // The id is read here, after GetPlayerCurrentSubtopic has succeeded, and not at the start
        // of the chain, when the player was still in the old subtopic.
        var body = new BrindleFetchQuestAPIBody { subtopic_id = Facade.GetCurrentPlayerSubtopicID() };
        Request(
            (token, failed) =>
                Facade.GetQuestFromCurrSubtopic(body, token, _ => CallLater(FinishSubtopicChange, PollSeconds), failed)
        );
    }

    private static void FinishSubtopicChange()
    {
        Overlay.Release();
        Family.ResetQuestionIndex();
    }
}
