/*
 * Starts compulsory, revive and shop runs and reports back to the game through static events. A
 * start method checks whether a run may begin, hands it to the maths driver and calls Enter, which
 * notes the category and covers the game; a compulsory run for a preschool player opens the
 * tracing page instead. Rewards leave through GiveReward, at once when no compulsory run is due.
 * Callers reach the component through INSTANCE, which is set in OnCreate and cleared in
 * OnTearDown. The later members serve runs with panels, whose counting and ending a derived class
 * supplies.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Questions;

/// <summary>The one door through which the game asks for a run of questions and hears that it is over.</summary>
public abstract class BrindleRewardSystem : Component
{
    /// <summary>
    /// Length of a revive run, whatever amounts are passed to StartReviveQuestions.
    /// </summary>
    private const int ReviveQuestions = 2;

    /// <summary>Null when the game runs without the learning layer.</summary>
    public static BrindleRewardSystem INSTANCE = null!;
    /// <summary>
    /// Static, as are the counters below: StartShopQuestions overwrites the goal, and the value
    /// stays until something sets it again.
    /// </summary>
    public static int _questionsToAnswer = 3;
    public static int _rigthAnswers;
    public static int _wrongAnswers;
    public static float _questionCurrencyValue;

    public SelectedQuestionCategory questionCategory;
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

    private bool alreadyCall;
    private bool hasQuestionSkip;

    public delegate void RewardHandler(string rewardId, float totalRewardAmount);

    public delegate void QuestionAnsweredHandler(string rewardId, bool correct);

    /// <summary>Every reward reaches every handler, so each must check the id.</summary>
    public static event RewardHandler? RewardEvent;

    /// <summary>
    /// Raised for wrong answers as well as right ones, so handlers must look at the flag if the
    /// difference matters to them.
    /// </summary>
    public static event QuestionAnsweredHandler? QuestionAnsweredEvent;

    public enum SelectedQuestionCategory
    {
        Compulsary,
        Revive,
        Shop,
    }

    public override void OnCreate()
    {
        // The first component keeps the place. A later one destroys itself and returns before it
        // can replace INSTANCE.
        if (INSTANCE != null)
        {
            EngineLog.Warning($"{GetType().Name} already exists!");
            Destroy();
            return;
        }
        INSTANCE = this;
    }

    public override void OnTearDown()
    {
        // A rejected duplicate is torn down too. Without this check it would clear the reference
        // to the component still in use.
        if (ReferenceEquals(INSTANCE, this))
        {
            INSTANCE = null!;
        }
    }

    /// <summary>Hands out the reward at once, or after a run of questions if one is due.</summary>
    public virtual void StartCompulsoryQuestions(string rewardId, int numberOfQuestions, float questionCurrencyValue)
    {
        BrindleObservabilityHandler.BrindleStartMoment(CompulsoryMoment);
        // Counts this call as well. With a frequency of 2, calls one and two store 1 and 2 and are
        // not due; the third reaches 3 > 2, is due and puts the count back to 0.
        var count = BrindlePlayerPrefs.GetIntPrefs(BrindlePlayerPrefs.COM_FREQ) + 1;
        // Coming from the home screen makes a run due at any count, and also restarts the count.
        var isDue = count > Family.GameQuestionFrequency() || CameFromHomeScreen;
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.COM_FREQ, isDue ? 0 : count);
        if (!isDue)
        {
            // The zero reward still raises the event, so a game waiting for its answer can go on.
            GiveReward(rewardId, 0);
        }
        else if (Family.IsPreschoolSelected())
        {
            // This path does not go through Enter, so questionCategory keeps its earlier value.
            StartTracingBreak();
        }
        else
        {
            MathsTemplateMasterClass.Driver.CompulsaryQuestion(rewardId, numberOfQuestions);
            Enter(SelectedQuestionCategory.Compulsary);
        }
    }

    public void StartReviveQuestions(
        string rewardId,
        float currencyGoal,
        float currentCurrency,
        float questionCurrencyValue
    ) =>
        BrindleDownloadHandler.instance.IsInternetAvailable(connected =>
        {
            // The connection is tested first, so an offline preschool player gets no notice.
            if (connected && !TurnsAwayPreschooler())
            {
                MathsTemplateMasterClass.Driver.ReviveQuestion(rewardId, ReviveQuestions);
                Enter(SelectedQuestionCategory.Revive);
            }
        });

    public void StartShopQuestions(string rewardId, int numberOfQuestions, float rewardValue)
    {
        // Checked before the working screen goes up, so returning here leaves nothing to take
        // down.
        if (TurnsAwayPreschooler())
        {
            return;
        }
        Overlay.ToggleWorkingScreen(true);
        BrindleDownloadHandler.instance.IsInternetAvailable(connected =>
        {
            if (connected)
            {
                // These fields are written only once the connection is confirmed, so a failed
                // attempt leaves the state of the last run alone.
                _singleQuestions = false;
                _fixedReward = true;
                _reviveQuestions = false;
                _rewardId = rewardId;
                // Spreads the reward evenly: 30 coins over 5 questions make 6 each. The division
                // is in floating point, so 1 over 2 gives 0.5. The number of questions must not be
                // 0.
                _questionCurrencyValue = rewardValue / numberOfQuestions;
                _questionsToAnswer = numberOfQuestions;
                MathsTemplateMasterClass.Driver.CustomShop(rewardId, numberOfQuestions, rewardValue);
                Enter(SelectedQuestionCategory.Shop);
            }
            // Outside the condition, because the working screen has to go away when there is no
            // connection too.
            Overlay.ToggleWorkingScreen(false);
        });
    }

    /// <summary>
    /// With no handler attached the reward is dropped without a trace.
    /// </summary>
    public void GiveReward(string rewardId, float totalRewardAmount) =>
        RewardEvent?.Invoke(rewardId, totalRewardAmount);

    public void QuestionAnswered(string rewardId, bool correct) => QuestionAnsweredEvent?.Invoke(rewardId, correct);

    public int GetQuestionsAnswered(string rewardId) => RewardProgress.Of(rewardId);

    /// <summary>
    /// Having at least one child under the node is what counts as active here.
    /// </summary>
    public virtual bool IsActive() => Node.Children.Count > 0;

    /// <summary>Tells a pre-school player that revive and shop runs are for maths players.</summary>
    /// <returns>Whether the player is one.</returns>
    internal static bool TurnsAwayPreschooler()
    {
        if (!Family.IsPreschoolSelected())
        {
            return false;
        }
        ShowNotice("ShopScreen_ShopQuestion_Header", "ShopScreen_ShopQuestion_Body");
        return true;
    }

    internal void Enter(SelectedQuestionCategory category)
    {
        // Set before the game is covered, so that code reacting to the cover already reads the new
        // category.
        questionCategory = category;
        CoverGame(true);
    }

    private static void StartTracingBreak()
    {
        BrindleUI.Instance.Toggle(true);
        Overlay.ToggleWorkingScreen(true);
        BrindleHomeGameScreen.Instance.RaiseWebTracingContent();
    }

    // The older run, with a start panel and an end panel of its own. No screen leads into it any more.

    public abstract void ContinueQuestions();

    public abstract void GiveUp();

    public abstract void AnsweredQuestion(bool correct, bool finished);

    /// <summary>
    /// The implementation chooses between asking another question and ending the run.
    /// </summary>
    public abstract void GoToNextQuestion();

    public abstract void AllQuestionsCompleted();

    public abstract string GetCollectedText(bool largeFont);

    /// <summary>
    /// The grade and subject are logged as they stand when the player starts, before the first
    /// question is requested.
    /// </summary>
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
    /// Can be true only when the run is not a single one and the right answers have passed the
    /// goal, as with 4 out of 3.
    /// </summary>
    public bool QuestionOverFlow() => _rigthAnswers > _questionsToAnswer && !_singleQuestions;

    public string GetQuestionCounterText() =>
        _singleQuestions ? _rigthAnswers.AsText() : $"{_rigthAnswers} / {_questionsToAnswer}";

    /// <summary>
    /// A share and not a percentage: 3 right answers out of 4 stand for 0.75. A goal of 0 is left
    /// to DivideOrZero.
    /// </summary>
    public float GetQuestionCounterProgress() => Maths.DivideOrZero(_rigthAnswers, _questionsToAnswer);

    public string GetRewardText() => "+" + _questionCurrencyValue.AsText();

    /// <summary>
    /// Either panel being switched on is enough, and a panel that was not assigned counts as
    /// hidden.
    /// </summary>
    public bool IsShowing() => _startPanel is { IsActiveSelf: true } || _rewardPanel is { IsActiveSelf: true };

    public bool IsSingleQuestions() => _singleQuestions;

    public bool IsReviveQuestions() => _reviveQuestions;

    public bool IsFixedRewardQuestions() => _fixedReward;

    /// <summary>
    /// Only exactly 1 takes the singular text, so 0 reads as a plural.
    /// </summary>
    public string OneOrMoreQuestions(int numberOfQuestions) =>
        LocalisationHandler.Localise(
            numberOfQuestions == 1
                ? "Learning_Ingame_KEY_ONEQUESTION"
                : BrindleDynamicJsonKeys.Learning_Ingame_KEY_MULTIQUESTION
        );

    /// <summary>
    /// One flag drives both buttons, so they appear and disappear together.
    /// </summary>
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
        // Updated even while a clearing is pending, because CallBackkkk reads the field only when
        // it runs.
        this.hasQuestionSkip = hasQuestionSkip;
        if (alreadyCall)
        {
            return;
        }
        // Must be set before the request, in case the callback runs straight away and resets it.
        alreadyCall = true;
        var players = PlayerInterface.GetInstance;
        players.ClearPlayerIDSAttachToPlayer(players.GetPlayer(), CallBackkkk);
    }

    /// <summary>The player's question ids have been cleared.</summary>
    public void CallBackkkk()
    {
        alreadyCall = false;
        PlayerInterface.GetInstance.SetSubtopicIDAreExhausted(true);
        Overlay.ToggleWorkingScreen(false);
        var questions = BrindleQuestionsBase.Instance;
        // The question state is reset before AskQuestion below, so the next question does not
        // start from the old list.
        questions.SetLastQuestionToFalse();
        questions.SetSequenceWrongAnsFromLastSubtopic();
        questions.ClearTempListOFQuestions();
        if (!hasQuestionSkip)
        {
            questions.AskQuestion();
        }
        // The skip holds for one clearing only.
        hasQuestionSkip = false;
    }
}
