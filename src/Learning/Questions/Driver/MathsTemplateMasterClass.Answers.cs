/*
 * Takes a question from panel to submission. GenerateQuestion loads or reuses the panel and
 * connects its signals, and after the bubble delay SetupQuestion fills it and starts the timers
 * through record. The panel then reports right and wrong choices, and its completion leads to
 * TemplateComplete, which stops the timers, submits the solution, removes the question from the
 * batch and schedules CallQuestion. A panel that throws during setup is passed to
 * SkipBrokenQuestion instead.
 */
using Marrowvale.Learning.Questions;
using static Marrowvale.Learning.Questions.RunServices;

namespace Brindle.MathsTemplate;

// One question: its answer panel, what the panel reports, and the timers.
public sealed partial class MathsTemplateMasterClass
{
    private const float NextQuestionDelay = 0.6f;

    /// <summary>The factor lists of this layout take that long to build up.</summary>
    private const float FactorListPatience = 10;

    public float impatientTime = 6;
    public float voiceOverVolume = 1;
    public float delayinVOStart = 0.1f;

    private IMathsTemplate? iMathsTemplate;
    private ICorrectAnswer? iCorrectAnswer;
    /// <summary>
    /// Identifier of the loaded panel, or empty when there is none; GenerateQuestion compares
    /// against it to decide on reuse.
    /// </summary>
    private string previousTemplateType = "";
    private float m_questionTimeSpent;
    private float impatientTimer;
    private int correctAnswerGiven;
    private int attempt;
    private int isAnswerCorrect;
    private int totalCorrectOptionsAvailable;

    public Signal OnTemplateComplete { get; } = new();
    public Signal OnCorrectAnswer { get; } = new();
    public Signal OnWrongAnswer { get; } = new();

    /// <summary>The answer panel on screen.</summary>
    public Node? m_templateSceneobject { get; private set; }

    /// <summary>Whether a question is open, and its timers run.</summary>
    public bool record { get; private set; }

    /// <summary>
    /// Compares the right choices counted so far with the total the panel reported through
    /// totalCorrectOptions.
    /// </summary>
    private bool FoundAllRightOptions => correctAnswerGiven >= totalCorrectOptionsAvailable;

    public override void OnFrame()
    {
        if (!record)
        {
            return;
        }
        m_questionTimeSpent += Clock.Delta;
        if (Touches.Raw.Count > 0)
        {
            // A touch restarts the full wait, so the mascot reacts after impatientTime seconds
            // without one, and again after each further wait of that length.
            impatientTimer = impatientTime;
            return;
        }
        impatientTimer -= Clock.Delta;
        if (impatientTimer <= 0)
        {
            impatientTimer = impatientTime;
            upperPanel.PlayMascotImpatient();
        }
    }

    public void SetRecordState(bool state) => record = state;

    /// <summary>
    /// Null means that the question cannot be shown, either because it is null itself or because no
    /// template exists for its identifier and the screen orientation. HasPlayableQuestion drops
    /// such questions.
    /// </summary>
    private static Template? TemplateOf(QuestionDataJson? question) =>
        question is null
            ? null
            : Catalog.Load<Template>(TemplatePaths.Of(question.SdkTemplateIndentifier, Controller.IsPortraitMode));

    private void GenerateQuestion(QuestionDataJson question)
    {
        // Consecutive questions of one type share a panel, which ResetTemplate prepares for the
        // new one.
        if (question.SdkTemplateIndentifier != previousTemplateType)
        {
            LoadTemplate(question);
        }
        m_templateSceneobject!.SetActive(true);
        upperPanel.Node.SetActive(true);
        // Connected before setup, so that a total reported while the panel fills itself is heard.
        // ReplaceWith keeps handlers from piling up on a reused panel.
        ListenTo(iMathsTemplate!);
        iMathsTemplate!.ResetTemplate();
        upperPanel.SetQuestionBubbleData(question, questionCounter);
        closeButton.Node.SetActive(introOutroType != IntroOutroType.INTRO_COMPULSORY);
        Later(MascotUpperPanelScript.BubbleDelay, SetupQuestion);
        BindCloseButton();
    }

    private void LoadTemplate(QuestionDataJson question)
    {
        DestroyTemplate();
        // The template must exist by now, since a null here would throw; the front of the batch
        // has been through HasPlayableQuestion for that reason. The new panel stays inactive until
        // GenerateQuestion shows it.
        m_templateSceneobject = TemplateOf(question)!.Spawn(m_parentCanvas);
        iMathsTemplate = m_templateSceneobject.Get<IMathsTemplate>()!;
        iCorrectAnswer = m_templateSceneobject.Get<ICorrectAnswer>();
        iMathsTemplate.onTemplateComplete.ReplaceWith(TemplateComplete);
        m_templateSceneobject.SetActive(false);
        previousTemplateType = question.SdkTemplateIndentifier;
    }

    private void DestroyTemplate()
    {
        iMathsTemplate?.onTemplateComplete.RemoveAll();
        m_templateSceneobject.OrNull()?.Destroy();
        m_templateSceneobject = null;
        iMathsTemplate = null;
        iCorrectAnswer = null;
        // Without this, a next question of the same type would skip LoadTemplate and find no
        // panel.
        previousTemplateType = "";
    }

    private void ListenTo(IMathsTemplate template)
    {
        template.onCorrectAnswer.ReplaceWith(CorrectAnswer);
        template.onWrongAnswer.ReplaceWith(WrongAnswer);
        template.totalCorrectOptions.ReplaceWith(TotalCorrectOptionsAvailable);
        template.onHintShow.ReplaceWith(ShowHint);
        iCorrectAnswer?.correctAnswerHintVO.ReplaceWith(CorrectAnswerHintVO);
    }

    private void SetupQuestion()
    {
        var question = currentQuestiondata!;
        // The clip fetched ahead moves over to this question. Clearing _clipWantedFor makes
        // KeepClip drop a download that finishes too late, which would otherwise pass for the next
        // question's sound.
        currentQuestionAudioClip = question.IsSoundButton ? nextQuestionAudioClip : null;
        nextQuestionAudioClip = null;
        _clipWantedFor = null;
        upperPanel.SetQuestionAudio(currentQuestionAudioClip);
        if (!TrySetUpTemplate(question))
        {
            // SkipBrokenQuestion has already moved on or offered a retry, so the timers must not
            // start for this question.
            return;
        }
        // Undoes the lock that CorrectAnswer sets once the last right option is found.
        closeButton.Interactable = true;
        m_questionTimeSpent = 0;
        record = true;
        var buildsFactorLists = question is { SdkTemplateIndentifier: "ButtonTap", SdkSubTemplateIndentifier: "Type5" };
        // With the default of 6 this gives 16 seconds for that layout and 6 for the others. The
        // extra applies to the first wait; a touch sets it back to 6.
        impatientTimer = impatientTime + (buildsFactorLists ? FactorListPatience : 0);
    }

    /// <summary>A question that its panel cannot show would never end, and a compulsory run has no way out.</summary>
    private bool TrySetUpTemplate(QuestionDataJson question)
    {
        try
        {
            iMathsTemplate!.SetupQuestion(question);
            // A panel that sets up properly ends the streak, so SkipBrokenQuestion counts failures
            // in a row and not over the whole run.
            _brokenInARow = 0;
            return true;
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
            SkipBrokenQuestion(question);
            return false;
        }
    }

    private void CorrectAnswer()
    {
        upperPanel.PlayMascotCorrectAnswer();
        correctAnswerGiven++;
        OnCorrectAnswer.Raise();
        LogChoice(EventName.QuestionScreen_RightAnswer_Sel);
        if (FoundAllRightOptions)
        {
            // The question is about to complete, so it can no longer be quit. With two right
            // options, the first choice leaves the button usable and the second locks it.
            closeButton.Interactable = false;
        }
    }

    private void WrongAnswer(int wrong)
    {
        upperPanel.PlayMascotWrongAnswer(wrong);
        LogChoice(EventName.QuestionScreen_WrongAnswer_Sel);
        OnWrongAnswer.Raise();
        // Goes up after the signal, so listeners to OnWrongAnswer run before this attempt is
        // counted.
        attempt++;
    }

    private void TotalCorrectOptionsAvailable(int i) => totalCorrectOptionsAvailable = i;

    private static void ShowHint() => LogEvent(EventName.QuestionScreen_Hint);

    private void CorrectAnswerHintVO() =>
        Later(delayinVOStart, () => MathsTemplateSoundManager.m_instance.PlayCorrectAnswerHintVO(voiceOverVolume));

    private void TemplateComplete()
    {
        // A panel that reported twice would skip a question and submit this one again.
        if (currentQuestiondata is not { } question || ReferenceEquals(question, currentQuestiondatatemp))
        {
            return;
        }
        // By the time this runs, 0.6 seconds later, the question has left questiondata and the
        // next one is at the front.
        Later(NextQuestionDelay, CallQuestion);
        BookShopProgress();
        OnTemplateComplete.Raise();
        upperPanel.SetMascotInteractable(false);
        record = false;
        SubmitSolutionAPI(question);
        questiondata.Remove(question);
        // A question completed without all its right options does not advance the counter, except
        // in a compulsory run, where completing it is enough.
        if (FoundAllRightOptions || introOutroType == IntroOutroType.INTRO_COMPULSORY)
        {
            questionCounter++;
        }
    }

    private void LogChoice(EventName eventName) =>
        LogEvent(
            eventName,
            ("topic_name", questionDataObject.Topic),
            ("subtopic_name", questionDataObject.SubTopicName),
            ("question_id", currentQuestiondata?.QuestionID),
            ("subtopic_id", questionDataObject.SubTopicID)
        );
}
