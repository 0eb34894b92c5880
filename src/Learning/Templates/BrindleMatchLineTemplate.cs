/*
 * Runs a question in which the items of two columns are joined by lines. SetupQuestion starts a
 * chain of routines that stores the entries, fills the columns and lifts the blocker. A drop
 * handler that catches a line calls checkForCorrectAnswer, whose static event brings both items to
 * the judge here. OnRight closes the question once the right drops reach totalQuestion; OnWrong
 * sends the line home, and FollowUpWrong then chooses between another try, hint lines and the
 * solution. Both endings pass through DisableQuestions, which raises m_templateCompletion.
 * touchBlocker is on from a drop until its outcome is settled.
 */
using Brindle.Utility;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;

namespace Brindle.MathsTemplate;

/// <summary>Two columns of items, which the child joins in pairs by drawing lines.</summary>
public sealed class BrindleMatchLineTemplate : DraggingTemplate
{
    private const float HandAfterSeconds = 6;

    public Node questionPanel = null!;
    public Node optionPanel = null!;
    public Node touchBlocker = null!;
    public BrindleHoverHandHandler brindleHand = null!;
    public List<BrindleLineObjectsClass> lineQuestionObjects = [];
    public List<BrindleLineObjectsClass> lineOptionObjects = [];
    public bool isQuestionsSetupSucess;
    public int totalCorrectAnswer;

    private readonly List<BrindleMatchLineDataClass> matchLineQuestions = [];
    private readonly List<BrindleMatchLineDataClass> matchLineOption = [];
    private bool ismouseButtonDown;

    /// <summary>Carries the option item and the question item of every drop to the template that is on screen.</summary>
    public static event Action<Node, Node>? checkCorrectAnswer;

    /// <summary>Every line on screen with each place where it belongs, whether it is there already or not.</summary>
    private IEnumerable<(BrindleLineDragHandler Line, Vec3 End)> Pairs =>
        from question in lineQuestionObjects
        from option in lineOptionObjects
        where question.sceneObject.IsActiveSelf && option.sceneObject.IsActiveSelf
        where question.BrindleLineDrawObject.indexValue == option.BrindleLineDrawObject.indexValue
        select (question.brindleLineDragHandler, option.brindleLineDropHandler.DropPoint!.Position);

    /// <summary>
    /// Being static, this lets a drop handler report without a reference to the template. With no
    /// subscriber the drop is not judged.
    /// </summary>
    public static void checkForCorrectAnswer(Node target, Node dragged) => checkCorrectAnswer?.Invoke(target, dragged);

    public override void OnFrame()
    {
        if (Pointer.IsHeld)
        {
            ismouseButtonDown = true;
            brindleHand.EndHandAnimation();
            CancelCall(nameof(HoverHand));
            EngineLog.Info("Down");
        }
        // Releases before the columns are filled, or after the last right pair, must not schedule
        // another demonstration.
        if (Pointer.WasReleased && isQuestionsSetupSucess && !isQuestionAnsweredCorrectly)
        {
            EngineLog.Info("Up");
            OfferHandLater();
            ismouseButtonDown = false;
        }
    }

    public override void OnDeactivate() => StopJudging();

    public override void SetupQuestion(QuestionDataJson JsonData)
    {
        // OptionData fills the question column and MatchingData the option column, so each is
        // measured against that column's items.
        JsonData.Require(
            JsonData.OptionData.Count <= lineQuestionObjects.Count
                && JsonData.MatchingData.Count <= lineOptionObjects.Count,
            "fewer items"
        );
        root = JsonData;
        touchBlocker.SetActive(true);
        // The event is static and outlives the question: without StopJudging, a template that has
        // left the screen would go on judging drops.
        checkCorrectAnswer += BrindleMatchLineScript_checkCorrectAnswer;
        StartRoutine(StartTemplate(JsonData));
    }

    public override void ResetTemplate()
    {
        ismouseButtonDown = isQuestionsSetupSucess = false;
        brindleHand.Node.SetActive(false);
        CancelCall(nameof(HoverHand));
        brindleHand.EndHandAnimation();
        // A StartTemplate that is still waiting would otherwise go on to fill the columns after
        // the reset.
        StopAllRoutines();
        StopJudging();
        ForgetQuestion();
        matchLineQuestions.Clear();
        matchLineOption.Clear();
        totalCorrectAnswer = 0;

        lowerPanel.Restore();
        foreach (var item in lineQuestionObjects)
        {
            // The dropped mark must go first, because ResetPos leaves the head of a dropped line
            // where it is.
            item.brindleLineDragHandler.SetIsDropped(false);
            item.brindleLineDragHandler.ResetPos();
            item.brindleLineDragHandler.ResetHintLine();
            item.tweenPanel.PutAway();
        }
        foreach (var item in lineOptionObjects)
        {
            item.BrindleLineDrawObject.particleFX.SetActive(false);
            item.tweenPanel.PutAway();
        }
        touchBlocker.SetActive(false);
    }

    public override void deserializedData() => root = RecordJson.Read<QuestionDataJson>(jsonData);

    /// <summary>Shows a child who hesitates how to draw the first line that is still open.</summary>
    public void HoverHand()
    {
        if (ismouseButtonDown || totalCorrectAttemp > 1 || totalWrongAttemp > 1)
        {
            return;
        }
        brindleHand.Node.SetActive(true);
        if (lineQuestionObjects.Find(item => !item.brindleLineDragHandler.GetIsDropped()) is not { } open)
        {
            return;
        }
        var line = open.brindleLineDragHandler;
        EngineLog.Info(line.GetIsDropped().AsText());
        // An item without a partner on screen, such as one this question does not use, yields the
        // default tuple. Its Line is null, so the pattern fails and the hand does not move.
        if (Pairs.FirstOrDefault(pair => pair.Line == line) is ({ }, var end))
        {
            brindleHand.StartHandPathMovement(line.DragObject.Position, end, BrindleHoverHandHandler.Endless);
        }
    }

    /// <summary>
    /// Internal because BrindleLineDragHandler also logs through it, with "reset", when a line is
    /// let go without landing.
    /// </summary>
    internal static void LogOutcome(string outcome) =>
        RunServices.LogEvent(
            EventName.QuestionScreen_Matching_End,
            (BrindleEventParameters.matching_end_outcome, outcome)
        );

    private static void Fill(List<BrindleLineObjectsClass> column, List<BrindleMatchLineDataClass> entries)
    {
        // Zip stops at the shorter list, so items beyond the entries are not switched on, and
        // Pairs passes over inactive ones. The position k sets how long an item waits before it
        // shows.
        foreach (var (k, (item, entry)) in column.Zip(entries).Index())
        {
            item.BrindleLineDrawObject.SetTextString(entry.textMeshString, entry.overlayTextString);
            item.BrindleLineDrawObject.indexValue = entry.indexValue;
            item.tweenPanel.showDelay = DragMotion.ShowDelayOf(k);
            item.sceneObject.SetActive(true);
        }
    }

    private static void Bump(Node block, float size) =>
        ScreenTween.Scale(block, new(size, size, 1), 0.15f).Then(() => block.ScaleTo(1, 0.15f));

    private IEnumerator StartTemplate(QuestionDataJson json)
    {
        CachedQuestionsAndAnser(json);
        totalOptions = matchLineQuestions.Count;
        yield return Wait.Until(() => QuestionsOptionsCached);
        isQuestionAnsweredCorrectly = false;
        Init();
        StartRoutine(SetUpQuestionsAnswer());
    }

    private void CachedQuestionsAndAnser(QuestionDataJson json)
    {
        foreach (var entry in json.OptionData)
        {
            // The index is kept as text, since the judge compares texts. Two entries match when
            // their indices are equal, wherever they stand in their columns.
            matchLineQuestions.Add(new(entry.Text1, entry.Text2, entry.index.AsText()));
        }
        foreach (var entry in json.MatchingData)
        {
            matchLineOption.Add(new(entry.Text1, entry.Text2, entry.index.AsText()));
        }
        QuestionsOptionsCached = true;
    }

    private void Init()
    {
        lowerPanel.SetActive(true);
        maximumWrongAllowed = WrongUntilHint;
        lowerPanel.SetActive(false);
    }

    private IEnumerator SetUpQuestionsAnswer()
    {
        yield return Wait.Until(() => QuestionsOptionsCached);
        // This adds to the total instead of setting it. OnRight compares it with
        // totalCorrectAttemp, so both must start from zero for the question to end.
        totalQuestion += matchLineQuestions.Count;
        Fill(lineQuestionObjects, matchLineQuestions);
        Fill(lineOptionObjects, matchLineOption);
        lowerPanel.SetActive(true);
        isQuestionsSetupSucess = true;
        touchBlocker.SetActive(false);
        // This stops the present routine too, but an iterator runs on to its next yield and none
        // follows. A yield added below would cut off the rest of the set-up.
        StopAllRoutines();
        brindleHand.Node.SetActive(false);
        OfferHandLater();
        totalCorrectOptions.Raise(totalQuestion);
    }

    private void BrindleMatchLineScript_checkCorrectAnswer(Node target, Node dragged)
    {
        EngineLog.Info($"{target.Name}/{dragged.Name}");
        // Blocks a second drop while this one is judged; OnRight or FollowUpWrong lifts it again.
        touchBlocker.SetActive(true);
        var option = target.Get<BrindleLineDrawObject>()!;
        if (option.indexValue != dragged.Get<BrindleLineDrawObject>()!.indexValue)
        {
            Bump(option.questionSceneObjectBlock, 0.9f);
            EngineLog.Info("Wrong");
            OnWrong(dragged);
            return;
        }
        EngineLog.Info("Right");
        // A joined option gives up its touches so that it does not catch another line. Its drop
        // handler takes them back in OnActivate.
        target.Group.BlocksTouches = false;
        // The head takes 0.1 seconds to settle on the drop point, so the card celebrates after it
        // has landed.
        After(0.25f, Celebrate);
        OnRight(dragged);

        void Celebrate()
        {
            option.particleFX.SetActive(true);
            Bump(option.questionSceneObjectBlock, 1.15f);
        }
    }

    private void OnRight(Node dragged)
    {
        totalCorrectAttemp++;
        m_correctAnswerVisualsAndSoundEffect.Raise();
        LogOutcome("right");
        dragged.Get<BrindleLineDragHandler>()!.DragObject.Pulse(1.3f, 1.3f);
        touchBlocker.SetActive(false);
        // totalQuestion counts the question items, so options without a partner do not hold up the
        // end.
        if (totalCorrectAttemp == totalQuestion)
        {
            isQuestionAnsweredCorrectly = true;
            StartRoutine(DisableQuestions(0));
        }
    }

    private void OnWrong(Node dragged)
    {
        m_wrongAnswerVisualsAndSoundEffect.Raise(++totalWrongAttemp);
        LogOutcome("wrong");
        var line = dragged.Get<BrindleLineDragHandler>()!;
        line.DragObject.Pulse(0.7f, 0.7f);
        // The callback comes 1.5 seconds later: the line waits 1 second, flies home in 0.25 and is
        // marked as not dropped. The blocker stays on all that time, and FollowUpWrong finds the
        // line free again.
        line.ResetPosOnWrong(FollowUpWrong);
    }

    private void FollowUpWrong()
    {
        // The wrong attempt that reaches the limit brings the hint lines, and the next one the
        // solution. Here the blocker stays on, as the question is about to close.
        if (totalWrongAttemp > maximumWrongAllowed)
        {
            Solve();
            return;
        }
        if (totalWrongAttemp == maximumWrongAllowed)
        {
            // Pairs also yields lines that are already joined, so they get a hint line as well.
            foreach (var (line, end) in Pairs)
            {
                line.ShowHintLine(end);
            }
            onHintShow.Raise();
        }
        touchBlocker.SetActive(false);
    }

    private void Solve()
    {
        var drawn = 0;
        foreach (var (line, end) in Pairs)
        {
            line.AutoMoveQuestionLine(end, ++drawn);
        }
        // Line c starts after c + 0.5 seconds and takes 0.5 to draw. With three lines the last
        // starts at 3.5 and is done at 4, which is drawn + 1.
        StartRoutine(DisableQuestions(drawn + 1));
    }

    private IEnumerator DisableQuestions(float seconds)
    {
        // OnRight has just lifted the blocker, so it goes back on before the wait.
        touchBlocker.SetActive(true);
        yield return Wait.Seconds(seconds);
        touchBlocker.SetActive(true);
        lowerPanel
            .ShrinkAway(delay: 1.5f, fadeSeconds: 0.2f)
            .Fade.Then(() =>
            {
                // Completion is raised with touches still blocked; the blocker goes after the
                // panel has faded.
                m_templateCompletion.Raise();
                touchBlocker.SetActive(false);
            });
    }

    private void OfferHandLater()
    {
        // Dropping the waiting call first keeps a single one pending, so the six seconds count
        // from the latest release.
        CancelCall(nameof(HoverHand));
        CallLater(HoverHand, HandAfterSeconds);
    }

    private void StopJudging() => checkCorrectAnswer -= BrindleMatchLineScript_checkCorrectAnswer;
}

/// <summary>One item of a column. Two items belong together when their indices are equal.</summary>
public sealed record BrindleMatchLineDataClass(string textMeshString, string overlayTextString, string indexValue);

/// <summary>The shape of a whole match-line question.</summary>
public sealed class BrindleMatchLineTemplateClass
{
    public string topicName = "";
    public string subTopicName = "";
    public string textMeshQuestion = "";
    public List<BrindleMatchLineDataClass> matchLineQuestions = [];
    public List<BrindleMatchLineDataClass> matchLineOption = [];
}
