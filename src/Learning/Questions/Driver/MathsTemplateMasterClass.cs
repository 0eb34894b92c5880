/*
 * Drives a run of questions through three stages. The public starters meet in StartLearningTime,
 * which resets the counters and sets up the intro. CallQuestion then takes one step at a time: it
 * shows the next question, waits for a batch, or, once questionCounter reaches totalQuestionCount,
 * schedules the outro. ScheduleOutro leads to PlayOutro and then to HandBack, which gives the
 * reward and returns the player to the home screen or the game. The shop and solution code share
 * these counters and the reward fields.
 */
using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Questions;
using static Marrowvale.Learning.Questions.RunServices;
using Keys = Marrowvale.Learning.Shell.BrindleDynamicJsonKeys;

namespace Brindle.MathsTemplate;

/// <summary>Plays one run of maths questions, from the intro to the reward.</summary>
public sealed partial class MathsTemplateMasterClass : BrindleQuestionsBase
{
    private const float OutroDelay = 1;
    private const float ShortOutroDelay = 0.2f;

    /// <summary>Panels that close by themselves before they report, so that the outro need not wait for them.</summary>
    private static readonly string[] SelfClosingTemplates =
    [
        "2-4ColumnTemplate",
        "2-4RowTemplate",
        "4_Button_Grid",
        "5-10ButtonGrid",
        "ButtonTap",
        "Color_1C",
        "Color_3C",
        "SBS",
        "SliderTemplate",
    ];

    public Node questionPanel = null!;
    public Node m_parentCanvas = null!;
    public BrindleIntroOutroManager introOutroManager = null!;
    public UiButton closeButton = null!;
    public MascotUpperPanelScript upperPanel = null!;
    public int totalCompulsaryQuestion = 3;
    public int totalReviveQuestion = 2;

    /// <summary>The run's next steps, all of which a quit calls off.</summary>
    private readonly List<ScreenTween> _steps = [];

    private string introText = "";
    private string outroText = "";
    private string rewardID = "";
    /// <summary>
    /// The amount for runs outside the tiers, which bring their own. CustomShop replaces it.
    /// </summary>
    private float rewardValue = 1;
    private float delayInOutroAndQuestionCompletion = OutroDelay;

    /// <summary>Null until the shell has loaded the question panel.</summary>
    public static MathsTemplateMasterClass Driver => (MathsTemplateMasterClass)Instance;

    public IntroOutroType introOutroType { get; private set; }
    public int totalQuestionCount { get; private set; }

    /// <summary>The questions that count as done in this run.</summary>
    public int questionCounter { get; private set; }

    public override void OnCreate()
    {
        // The first driver stays. A later one destroys itself and returns before it can take over
        // Instance or run the base set-up.
        if (Instance != null)
        {
            EngineLog.Warning($"{GetType().Name} already exists!");
            Destroy();
            return;
        }
        Instance = this;
        base.OnCreate();
        Stage.Keep(Node);
    }

    public override void OnDeactivate()
    {
        // The manager's two Preschool events have empty accessors, so only the removal from
        // close_Bt has an effect.
        introOutroManager.Preschool_ABC -= PreSchool_ABC;
        introOutroManager.Preschool_123 -= PreSchool_123;
        introOutroManager.close_Bt -= CloseIntroOutro;
    }

    public override Subject.SubjectType GetSubjectType() => Subject.SubjectType.Math;

    /// <summary>
    /// This override and the three below throw as soon as they are called. Even those returning
    /// IEnumerator do not wait for the first step, as they contain no yield.
    /// </summary>
    public override IEnumerator ShowQuestion(bool showLoadScreen) => throw NoOlderQuestions();

    public override void SetupQuestion(Question questionToAnswer) => throw NoOlderQuestions();

    public override IEnumerator LoadVisualHintTemplate() => throw NoOlderQuestions();

    public override void PrepareTemplate(Question question) => throw NoOlderQuestions();

    /// <summary>
    /// Reuses the reward id that the last start left in rewardID.
    /// </summary>
    public void CompulsaryQuestion() => CompulsaryQuestion(rewardID, totalCompulsaryQuestion);

    public void CompulsaryQuestion(string rewardId, int numberOfQuestions)
    {
        rewardID = rewardId;
        StartWithIntro(
            numberOfQuestions,
            Keys.PreSchool_Compulsory_Intro,
            Keys.PreSchool_Compulsory_Outro,
            IntroOutroType.INTRO_COMPULSORY
        );
    }

    public void ReviveQuestion() => ReviveQuestion(rewardID, totalReviveQuestion);

    /// <summary>The run always has <see cref="totalReviveQuestion"/> questions, whatever is asked for.</summary>
    public void ReviveQuestion(string rewardId, int numberOfQuestions)
    {
        rewardID = rewardId;
        StartWithIntro(
            totalReviveQuestion,
            Keys.PreSchool_Revive_Intro,
            Keys.PreSchool_Revive_Outro,
            IntroOutroType.INTRO_REVIVE
        );
    }

    /// <summary>
    /// The texts are still stored and laid out, but the intro is not played, so the first question
    /// is asked before StartLearningTime returns.
    /// </summary>
    public void StartQuestionWithoutIntroScreen(string rewardId, int numberOfQuestions)
    {
        rewardID = rewardId;
        StartLearningTime(numberOfQuestions, "Intro Text", "Well Done !", IntroOutroType.INTRO_COMPULSORY, false);
    }

    public void StartLearningTime(
        int questionCount,
        string introScreenText,
        string outroScreenText,
        IntroOutroType introType,
        bool isIntroScreen
    )
    {
        AbandonRun();
        questionCounter = 0;
        totalQuestionCount = questionCount;
        introText = introScreenText;
        outroText = outroScreenText;
        introOutroType = introType;
        questionPanel.SetActive(true);
        // Comes before PlayIntroScreen, because the intro picks the duck's pose from the kind set
        // here at the moment it becomes active.
        introOutroManager.SetIntroQuestion(totalQuestionCount, introText, introType);
        if (isIntroScreen)
        {
            // A tier run passes no action, since its questions start from a tier button. With
            // CallQuestion here, its total of 0 would lead straight to the outro.
            introOutroManager.PlayIntroScreen(introType == IntroOutroType.INTRO_SHOPS ? null : CallQuestion);
        }
        LogStage(EventName.LearningTimeScreen_Reached);
        ListenToIntro();
        currentQuestiondata = null;
        currentQuestionAudioClip = null;
        // Kept apart from the intro branch and placed after the clearing above, which would
        // otherwise wipe the question that CallQuestion has just set.
        if (!isIntroScreen)
        {
            CallQuestion();
        }
        impatientTimer = impatientTime;
    }

    /// <summary>One step of the run: the next question, or the outro.</summary>
    public void CallQuestion()
    {
        LogStage(EventName.QuestionScreen_Reached);
        currentQuestiondata = null;
        upperPanel.crossPressed = false;
        correctAnswerGiven = 0;
        attempt = 0;
        isAnswerCorrect = 1;
        totalCorrectOptionsAvailable = 0;
        // With a total of 3, a counter of 2 asks one more question and a counter of 3 ends the
        // run. The comparison also ends runs of zero questions, or whose saved count already
        // exceeds the total.
        if (questionCounter >= totalQuestionCount)
        {
            ScheduleOutro();
            return;
        }
        GetNextQuestion();
        // Nothing is ready yet. The step ends without touching questionCounter, so the wait does
        // not count as a question.
        if (nextQuestiondata is null)
        {
            WaitForBatch();
            return;
        }
        currentQuestiondata = nextQuestiondata;
        // Emptied once taken, so the next step cannot mistake this question for a new one.
        nextQuestiondata = null;
        GenerateQuestion(currentQuestiondata);
    }

    public void DisableBrindleUI() => CoverGame(false);

    private static NotSupportedException NoOlderQuestions() => new("The maths driver shows answer panels only.");

    private void StartWithIntro(int questionCount, string introKey, string outroKey, IntroOutroType kind) =>
        StartLearningTime(questionCount, Facade.LocalizeText(introKey), Facade.LocalizeText(outroKey), kind, true);

    /// <summary>
    /// Goes by the last submitted question, since currentQuestiondata is already null here. If none
    /// was submitted, the lookup finds nothing and the longer delay applies.
    /// </summary>
    private void ScheduleOutro()
    {
        var hasClosed = SelfClosingTemplates.Contains(currentQuestiondatatemp?.SdkTemplateIndentifier);
        delayInOutroAndQuestionCompletion = hasClosed ? ShortOutroDelay : OutroDelay;
        // Takes the handlers off the close button, so a press during the delay no longer triggers
        // them.
        closeButton.Clicked.RemoveAll();
        Later(delayInOutroAndQuestionCompletion, PlayOutro);
    }

    private void PlayOutro()
    {
        upperPanel.Node.SetActive(false);
        DestroyTemplate();
        introOutroManager.SetOutro(outroText, IntroOutroType.OUTRO);
        LogEvent(EventName.WellDoneScreen_Reached);
        BrindleObservabilityHandler.BrindleEndMoment(CompulsoryMoment);
        // The amount is worked out when the outro ends, not now. A tier run pays its tier's value,
        // any other run pays rewardValue.
        introOutroManager.PlayOutroScreen(() => HandBack(IsTierRun ? Tier.rewardValue : rewardValue));
    }

    /// <summary>
    /// Gives the reward under the id stored at the start, then hides the panel. The player goes
    /// back to wherever the run was opened: the home screen gets its mascot and touch handling
    /// back, the game is uncovered.
    /// </summary>
    private void HandBack(float amount)
    {
        BrindleRewardSystem.INSTANCE.GiveReward(rewardID, amount);
        HideQuestionPanel();
        if (CameFromHomeScreen)
        {
            LogEvent(EventName.HomeScreen_Reached);
            HomeGameScreen.instance.OrNull()?.ResumeMascot();
            HomeGameScreen.instance.OrNull()?.HandleRayCast(false);
            return;
        }
        LogEvent(EventName.InGameScreen_Reached);
        CoverGame(false);
    }

    private void HideQuestionPanel()
    {
        introOutroManager.HideScreens();
        questionPanel.SetActive(false);
    }

    /// <summary>
    /// Drops finished steps before adding the new one, so the list does not grow with the length of
    /// the run.
    /// </summary>
    private void Later(float seconds, Action step)
    {
        _steps.RemoveAll(earlier => earlier.IsDone);
        _steps.Add(ScreenTween.CallLater(this, seconds, step));
    }

    /// <summary>
    /// Sends the enum member's name as text, so renaming a member of IntroOutroType changes what is
    /// reported.
    /// </summary>
    private void LogStage(EventName eventName) => LogEvent(eventName, ("questionType", introOutroType.ToString()));
}
