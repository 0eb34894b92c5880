/*
 * Runs two puzzles on BrindleDragDropTemplate. In Type_5 the tile alone decides the verdict, so a
 * correct one may land on any blank, and a child who fails with a single blank can still press the
 * right tile to win. Type_6 matches tiles to lines of text by index and deals the tiles singly,
 * the next one following a right drop. In both, the judge raises the touch blocker before Settle,
 * and RightAnswer lowers it again when play goes on.
 */
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>A collecting game: every correct tile is right on any of the blanks.</summary>
public sealed class BrindleDragDropType_5 : BrindleDragDropTemplate
{
    private const string SlotPicture = "<size=300><sprite=\"All-in-one-(512x512)\" index=5>";

    /// <summary>Whether the line of question text is shown.</summary>
    public bool isUsingTextMesh;
    public UiLabel? questionTextOb;

    protected override Action<Node, Node> Judge => BrindleDragDropType_1_checkCorrectAnswer;

    protected override bool BlocksDuringSetUp => false;

    public override void ResetTemplate()
    {
        base.ResetTemplate();
        // The label is optional, so both steps pass over a missing one. Clearing it keeps an
        // earlier question's text from coming back.
        questionTextOb?.Text = "";
        questionTextOb?.Node.SetActive(false);
    }

    public override void RightAnswer(Node option)
    {
        Swell(option, () => Praise(option), settled: () => TileOf(option).SetSparkling(false));
        AcceptOption(option, endAfter: 1);
        // Lowers the blocker that the judge raised, so the child can go on collecting while this
        // tile is still swelling.
        TouchBlockerEnable(false);
    }

    public override void WrongAnswer(Node option)
    {
        CountWrongDrop();
        option.ScaleTo(WrongSize, PulseSeconds);
        if (HasSeveralBlanks)
        {
            // The hint makes right tiles sparkle, so the solving action turns the sparkle off on
            // the tiles it sends.
            SendBack(option, ShowHint, () => SendOptionsToSlots(sent => sent.SetSparkling(false)));
        }
        else
        {
            // The right tile is armed to wait for a finger. Its handler runs TakeLastChance on the
            // next press, once, and does so before it checks whether the tile can be dragged.
            TakeAway(option, right => right.brindleDragHandler!.OnclickWaitForUser(TakeLastChance));
        }
    }

    protected override void ShowExtras()
    {
        if (isUsingTextMesh && questionTextOb != null)
        {
            questionTextOb.Text = extraQuestiontextClasses.FirstOrDefault()?.text1 ?? "";
            // Set before the node is switched on, so the delay is already in place when the panel
            // appears.
            questionTextOb.Get<Tween.Utility.TweenPanel>()!.showDelay = 1.5f;
            questionTextOb.Node.SetActive(true);
        }
    }

    protected override void DressSlot(BrindleDragDropObject slot, BrindleDragDropDataClass data)
    {
        ShowPicture(slot, data);
        slot.SetBaseDropSlotCanvasGroupValue(0);
        slot.SetBaseTextEnable(data.overlayTextString != "");
        slot.SetBaseQuestionMarkEnable(data.isTrue);
        // The blanks share one fixed picture, because none of them belongs to a particular tile.
        ShowUpperPicture(slot, SlotPicture);
        slot.SetUpperParentTextEnable(false);
    }

    protected override void DressOption(BrindleDragDropObject option, BrindleDragDropDataClass data)
    {
        ShowPicture(option, data);
        option.SetBaseDropSlotCanvasGroupValue(1);
        option.SetBaseTextEnable(true);
    }

    protected override IEnumerator DisableQuestions(float f)
    {
        // The blocker goes up only for the last second, which leaves time for the last chance.
        if (f > 1)
        {
            yield return Wait.Seconds(f - 1);
        }
        // The base always gets 1, whatever f was. With f at 3 the child has two free seconds
        // before it starts; with f at 0.5 there is no wait.
        yield return base.DisableQuestions(1);
    }

    private void BrindleDragDropType_1_checkCorrectAnswer(Node option, Node slot)
    {
        TouchBlockerEnable(true);
        var isRight = TileOf(option).isCorrect;
        if (isRight)
        {
            // Only a right tile removes the mark, so a blank goes on asking after a wrong one.
            TileOf(slot).SetBaseQuestionMarkEnable(false);
        }
        Settle(option, slot, isRight);
    }

    private void ShowHint()
    {
        foreach (var option in WaitingOptions.Where(tile => tile.brindleDragDropObject.isCorrect))
        {
            option.brindleDragDropObject.enableparticleFx();
        }
    }

    /// <summary>
    /// Pressing the right tile counts as a correct answer even though the drop before it was wrong.
    /// </summary>
    private void TakeLastChance()
    {
        m_correctAnswerVisualsAndSoundEffect.Raise();
        isQuestionAnsweredCorrectly = true;
        EndNow(1);
    }
}

/// <summary>What a tile without pictures says.</summary>
public sealed record BrindleDragDropTextClass(string displayText, string hintText, string indexValue, bool isTrue);

/// <summary>Lines of text with a dashed blank each. The answers are dealt one at a time.</summary>
public sealed class BrindleDragDropType_6 : BrindleDragDropTemplate
{
    private const int LongestShortText = 5;
    private const int DashesAfterLongText = 15;
    private const int DashesAfterShortText = 58;

    /// <summary>Swings to the target, as far the other way, and back to where it began.</summary>
    private static readonly Curve Shake = Curve.Eased((0, 0), (0.25f, 1), (0.75f, -1), (1, 0));

    /// <summary>The next tile to deal.</summary>
    public int currentOptionCounter;

    protected override Action<Node, Node> Judge => BrindleDragDropType_1_checkCorrectAnswer;

    public override void ResetTemplate()
    {
        base.ResetTemplate();
        currentOptionCounter = 0;
    }

    public override void RightAnswer(Node option)
    {
        Swell(option, m_correctAnswerVisualsAndSoundEffect.Raise);
        // A true result ends the question: nothing more is dealt, and the blocker raised by the
        // judge is not lowered here.
        if (CountRightDrop())
        {
            EndNow(1);
            return;
        }
        DealNext();
        TouchBlockerEnable(false);
    }

    public override void WrongAnswer(Node option)
    {
        CountWrongDrop();
        option.ScaleTo(WrongSize, PulseSeconds).Eased(Shake);
        if (totalWrongAttemp > maximumWrongAllowed)
        {
            option.ScaleTo(0, PulseSeconds).Delayed(1).Then(GiveUp);
        }
        else
        {
            SendBack(option, ShowHint, solve: null);
        }
    }

    protected override void DressSlot(BrindleDragDropObject slot, BrindleDragDropDataClass data)
    {
        // A text of five characters or fewer gets 58 dashes and a longer one 15.
        var isLong = data.textMeshString.Length > LongestShortText;
        slot.SetQuestionText(data.textMeshString);
        slot.SetQuestionTextData(data.textMeshString, data.overlayTextString, data.indexValue);
        slot.SetOptionHintText(data.overlayTextString);
        slot.SetOptionHintCanvasGroupAlpha(0);
        slot.SetOptionText(new('-', isLong ? DashesAfterLongText : DashesAfterShortText));
    }

    protected override void DressOption(BrindleDragDropObject option, BrindleDragDropDataClass data)
    {
        option.SetOptionText(data.textMeshString);
        option.SetOptionTextData(data.textMeshString, data.indexValue);
        option.SetQuestionTextEnable(false);
        option.SetOptionHintCanvasGroupAlpha(0);
    }

    /// <summary>
    /// Shows no tiles at once: the panel comes after half a second and the first tile a second
    /// later, and only then are answers taken.
    /// </summary>
    protected override void ShowOptions() => StartRoutine(DealFirst());

    protected override IEnumerator DisableQuestions(float f)
    {
        TouchBlockerEnable(true);
        yield return Wait.Seconds(f / 2);
        questionObjects.ForEach(slot => ScreenTween.Scale(slot.sceneObject, new(RightSize, RightSize, 1), 0.2f));
        yield return Wait.Seconds(f / 2);
        CloseEverything();
    }

    private void BrindleDragDropType_1_checkCorrectAnswer(Node option, Node slot)
    {
        TouchBlockerEnable(true);
        EngineLog.Info($"{TileOf(option).indexData} / {TileOf(slot).indexData}");
        var isRight = HaveSameIndex(option, slot);
        if (isRight)
        {
            ScreenTween.CallLater(slot, PulseSeconds, TileOf(slot).enableparticleFx);
        }
        else
        {
            slot.ScaleTo(WrongSize, PulseSeconds).Eased(Shake).Then(() => slot.ScaleTo(1, PulseSeconds).Eased(Shake));
        }
        Settle(option, slot, isRight);
    }

    private IEnumerator DealFirst()
    {
        yield return Wait.Seconds(0.5f);
        bottomPanel.SetActive(true);
        yield return Wait.Seconds(1);
        DealNext();
        StartTakingAnswers();
    }

    private void DealNext()
    {
        // With three tiles, calls deal 0, 1 and 2, and a further call does nothing.
        if (currentOptionCounter < totalOptions)
        {
            optionObjects[currentOptionCounter++].sceneObject.SetActive(true);
        }
    }

    private void ShowHint() =>
        questionObjects.ForEach(slot => slot.brindleDragDropObject.SetOptionHintCanvasGroupAlpha(FaintHint));

    private void GiveUp()
    {
        End(1);
        CallLater(RevealAnswers, 0.2f);
    }

    private void RevealAnswers()
    {
        foreach (var slot in Slots)
        {
            // The dropped tile is hidden so that the answer can stand in its place; a blank that
            // holds no tile has nothing to hide.
            slot.droppedObject.OrNull()?.SetActive(false);
            slot.SetOptionHintCanvasGroupAlpha(1);
        }
    }
}
