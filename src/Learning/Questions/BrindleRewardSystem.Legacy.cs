/*
 * Holds the state and helpers of a question run that has a start panel and an end panel.
 * StartQuestions hides the start panel and asks the first question; a derived class then counts
 * the answers and decides, through the abstract methods, whether to go on or to finish. The goal,
 * the counters and the value per question are static, so they outlive a single component. Clearing
 * a player's question ids takes two steps: DeleteQuestionIDS asks for it and CallBackkkk carries
 * on afterwards.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Questions;

// The older run, with a start panel and an end panel of its own. No screen leads into it any more.
public abstract partial class BrindleRewardSystem
{
    public static int _questionsToAnswer = 3;
    public static int _rigthAnswers;
    public static int _wrongAnswers;
    /// <summary>
    /// Worth of one right answer, not of the whole run.
    /// </summary>
    public static float _questionCurrencyValue;

    public Node? _startPanel;
    public Node? _rewardPanel;
    public Node? _yesButton;
    public Node? _noButton;
    public Sprite? CompulsoryIconImage;
    public Sprite? ReviveIconImage;
    public Sprite? ShopIconImage;

    public string _rewardId = "";
    public bool _singleQuestions;
    public bool _fixedReward;
    public bool _reviveQuestions;
    public bool _canceledQuestions;
    public bool allowQuestionSkip;

    /// <summary>
    /// True from the request to clear the ids until its callback, so that two requests never
    /// overlap.
    /// </summary>
    private bool alreadyCall;
    private bool hasQuestionSkip;

    public abstract void ContinueQuestions();

    public abstract void GiveUp();

    public abstract void AnsweredQuestion(bool correct, bool finished);

    public abstract void GoToNextQuestion();

    public abstract void AllQuestionsCompleted();

    public abstract string GetCollectedText(bool largeFont);

    public void StartQuestions()
    {
        _startPanel?.SetActive(false);
        LogEvent(
            EventName.StartQuestionBtn_Clk,
            ("current_grade", Family.CurrentPlayerGrade()),
            ("current_subject", Family.CurrentSubject())
        );
        AskNextQuestion();
    }

    public void AskNextQuestion() => BrindleQuestionsBase.Instance.AskQuestion();

    /// <summary>
    /// The comparison is strict: with a goal of 3, the third right answer is not an overflow but a
    /// fourth is.
    /// </summary>
    public bool QuestionOverFlow() => _rigthAnswers > _questionsToAnswer && !_singleQuestions;

    /// <summary>
    /// With 2 right answers and a goal of 3 this gives "2", or "2 / 3" when the run is not a single
    /// one.
    /// </summary>
    public string GetQuestionCounterText() =>
        _singleQuestions ? _rigthAnswers.AsText() : $"{_rigthAnswers} / {_questionsToAnswer}";

    public float GetQuestionCounterProgress() => Maths.DivideOrZero(_rigthAnswers, _questionsToAnswer);

    public string GetRewardText() => "+" + _questionCurrencyValue.AsText();

    public bool IsShowing() => _startPanel is { IsActiveSelf: true } || _rewardPanel is { IsActiveSelf: true };

    public bool IsSingleQuestions() => _singleQuestions;

    public bool IsReviveQuestions() => _reviveQuestions;

    public bool IsFixedRewardQuestions() => _fixedReward;

    public string OneOrMoreQuestions(int numberOfQuestions) =>
        LocalisationHandler.Localise(
            numberOfQuestions == 1
                ? "Learning_Ingame_KEY_ONEQUESTION"
                : BrindleDynamicJsonKeys.Learning_Ingame_KEY_MULTIQUESTION
        );

    public void SetupYesNoButtons(bool showNoButton)
    {
        _yesButton?.SetActive(showNoButton);
        _noButton?.SetActive(showNoButton);
    }

    public void GoToNumbernook()
    {
        BrindleAudioManager.PlayMusic = true;
        BrindleNumbernook.Instance.DisableAllowEditPlayer();
        BrindleNumbernook.Instance.ShowNumbernookPanel();
    }

    public void SendEvent(string eventName, string questionType) => LogEvent(eventName, ("questionType", questionType));

    public void SendEvent(string eventName, Question question) =>
        LogEvent(
            eventName,
            ("question_id", question.id),
            ("subtopic_id", question.subtopicId),
            ("question_operation", question.operation)
        );

    public void DeleteQuestionIDS(bool hasQuestionSkip)
    {
        // Stored before the guard, so a repeated call sends no second request but still changes
        // what the pending callback will do. The latest value wins.
        this.hasQuestionSkip = hasQuestionSkip;
        if (alreadyCall)
        {
            return;
        }
        alreadyCall = true;
        var players = PlayerInterface.GetInstance;
        players.ClearPlayerIDSAttachToPlayer(players.GetPlayer(), CallBackkkk);
    }

    /// <summary>The player's question ids have been cleared.</summary>
    public void CallBackkkk()
    {
        // Released before the next question is asked, so that asking it may start another
        // clearing.
        alreadyCall = false;
        PlayerInterface.GetInstance.SetSubtopicIDAreExhausted(true);
        Overlay.ToggleWorkingScreen(false);
        var questions = BrindleQuestionsBase.Instance;
        questions.SetLastQuestionToFalse();
        questions.SetSequenceWrongAnsFromLastSubtopic();
        questions.ClearTempListOFQuestions();
        // With the skip flag set, the state is reset but no question is asked from here.
        if (!hasQuestionSkip)
        {
            questions.AskQuestion();
        }
        hasQuestionSkip = false;
    }
}
