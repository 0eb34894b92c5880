/*
 * Holds an answer panel for pattern questions and a component that plays a batch of questions from
 * start to finish. The component loads its batch on the first frame, shows an intro, then calls
 * CallQuestion once for each question. That method gets a panel from TemplateFor, and the panel's
 * onTemplateComplete signal leads back to CallQuestion after a short pause. questionIndex carries
 * the progress, and once it reaches the batch's size the outro plays.
 */
namespace Brindle.MathsTemplate;

// Pages, rows and panels whose task another has.

/// <summary>Options for a pattern question. It binds none of them and never reports an end, so no run uses it.</summary>
public sealed class ColorPatterButtonTemplate : ButtonTemplate
{
    public override void ResetTemplate()
    {
        totalWrongAnswered = totalcorrectAnswered = 0;
        // While this is false, RightAnswer and WrongAnswer return at once, so taps neither count
        // nor raise events.
        can_Click = false;
    }

    public override void SetupQuestion(QuestionDataJson JsonData) => lowerPanel.SetActive(true);

    public override void RightAnswer(int index)
    {
        if (!can_Click)
        {
            return;
        }
        // The index counts among the right options, and rightIndex turns it into a place in
        // options: with rightIndex 1, 3, index 1 scales up options[3].
        options[rightIndex[index]].m_tweenPanel.ScaleUp(true);
        if (CountRight(index))
        {
            Celebrate();
            ShrinkWrongOptions();
            CloseOptions();
            lowerPanel.FoldAway(ClosingTime + 1);
        }
        onCorrectAnswer.Raise();
    }

    public override void WrongAnswer(int index)
    {
        if (!can_Click)
        {
            return;
        }
        RemoveWrongOptions(index, glideSpeed: 0);
        // Counted before the event is raised, so the first wrong attempt after a reset reports 1.
        totalWrongAnswered++;
        if (HintIsDue)
        {
            SparkRightOptions(delay: 1.5f);
            LeaveOnlyRightOptions(closeAfter: 3);
            lowerPanel.FoldAway(ClosingTime + 3, seconds: 0.5f);
        }
        onWrongAnswer.Raise(totalWrongAnswered);
    }
}

// Parts of developers' test scenes, which the game does not ship.

/// <summary>Plays a batch from a text, for trying out answer panels. It neither fetches, judges nor submits.</summary>
public sealed class MathsTemplateQuestionHandler : Component
{
    private const float StartDelay = 1;
    private const float NextQuestionDelay = 0.2f;

    public bool m_useTextJson;
    public TextResource? JsonFile;
    public QuestiondataObject? obj;
    public List<QuestionDataJson> questiondata = [];
    public Node m_parentCanvas = null!;
    public BrindleIntroOutroManager introOutroManager = null!;
    public MascotUpperPanelScript upperPanel = null!;

    private IMathsTemplate? iMathsTemplate;
    private Node? m_templateSceneobject;
    private int questionIndex;
    private string previousTemplateType = "";

    public override void OnFirstFrame()
    {
        // Without the switch or a text, the list already held in questiondata is played.
        if (m_useTextJson && JsonFile is not null)
        {
            obj = RecordJson.Read<QuestiondataObject>(JsonFile.Text);
            questiondata = obj.Question;
        }
        questionIndex = 0;
        GameLoop.TargetRate = 60;
        CallLater(PlayIntro, StartDelay);
    }

    private void PlayIntro()
    {
        EngineLog.Info($"Questions: {questiondata.Count}");
        introOutroManager.SetIntroQuestion(questiondata.Count, "Its Learning Time", IntroOutroType.INTRO_COMPULSORY);
        introOutroManager.PlayIntroScreen(CallQuestion);
    }

    private void CallQuestion()
    {
        if (questionIndex >= questiondata.Count)
        {
            PlayOutro();
            return;
        }
        var question = questiondata[questionIndex];
        // Must come before the next line, since TemplateFor fills m_templateSceneobject on its
        // first call.
        var template = TemplateFor(question.SdkTemplateIndentifier);
        m_templateSceneobject!.SetActive(true);
        upperPanel.Node.SetActive(true);
        template.onCorrectAnswer.ReplaceWith(upperPanel.PlayMascotCorrectAnswer);
        template.onWrongAnswer.ReplaceWith(upperPanel.PlayMascotWrongAnswer);
        template.ResetTemplate();
        upperPanel.SetQuestionBubbleData(question, questionIndex);
        // The index moves on only after set-up. With three questions it runs 0, 1, 2, and at 3
        // CallQuestion plays the outro.
        ScreenTween
            .CallLater(this, MascotUpperPanelScript.BubbleDelay, () => template.SetupQuestion(question))
            .Then(() => questionIndex++);
    }

    private IMathsTemplate TemplateFor(string identifier)
    {
        // Neighbouring questions of the same type share one panel, so CallQuestion has to reset it
        // each time. A change of type destroys the old panel and spawns another.
        if (identifier == previousTemplateType && iMathsTemplate is not null)
        {
            return iMathsTemplate;
        }
        m_templateSceneobject?.Destroy();
        m_templateSceneobject = Catalog.Load<Template>(TemplatePaths.Portrait + identifier)!.Spawn(m_parentCanvas);
        iMathsTemplate = m_templateSceneobject.Get<IMathsTemplate>()!;
        iMathsTemplate.onTemplateComplete.ReplaceWith(() => CallLater(CallQuestion, NextQuestionDelay));
        m_templateSceneobject.SetActive(false);
        previousTemplateType = identifier;
        return iMathsTemplate;
    }

    private void PlayOutro()
    {
        // An empty batch arrives here without a panel, hence the null check. Unbinding keeps a
        // late completion from starting CallQuestion again.
        iMathsTemplate?.onTemplateComplete.RemoveAll();
        upperPanel.Node.SetActive(false);
        introOutroManager.SetOutro("Good Job", IntroOutroType.OUTRO);
        introOutroManager.PlayOutroScreen(null);
    }
}
