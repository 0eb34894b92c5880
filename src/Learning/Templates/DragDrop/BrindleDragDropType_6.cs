/*
 * Runs a puzzle of text lines with dashed blanks, matched to answer tiles by index. DealFirst
 * shows the panel and the first tile and then opens play; after that a right drop deals the next
 * tile until CountRightDrop reports the end. The correct answers lie in the blanks from the start
 * at alpha 0: ShowHint raises them to a faint level and RevealAnswers to full. Too many wrong
 * drops lead to GiveUp.
 */
namespace Brindle.MathsTemplate;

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
        // DealNext starts from this number, so without the reset the next question would skip its
        // first tiles.
        currentOptionCounter = 0;
    }

    public override void RightAnswer(Node option)
    {
        Swell(option, m_correctAnswerVisualsAndSoundEffect.Raise);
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
        // Shake ends at 0, so the tile returns to its starting size. From 1 with a target of 0.8,
        // it would pass through 0.8 and 1.2 and come back to 1.
        option.ScaleTo(WrongSize, PulseSeconds).Eased(Shake);
        // The drop must be counted before this test. With a maximum of 2, a total of 2 still sends
        // the tile back, and a total of 3 gives up.
        if (totalWrongAttemp > maximumWrongAllowed)
        {
            option.ScaleTo(0, PulseSeconds).Delayed(1).Then(GiveUp);
        }
        else
        {
            // No solving action is passed, because the branch above already deals with running out
            // of tries.
            SendBack(option, ShowHint, solve: null);
        }
    }

    protected override void DressSlot(BrindleDragDropObject slot, BrindleDragDropDataClass data)
    {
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

    protected override void ShowOptions() => StartRoutine(DealFirst());

    /// <summary>
    /// Replaces the base routine entirely, so it has to raise the blocker and close everything
    /// itself. With f at 1 the blanks swell after half a second and the board closes half a second
    /// later.
    /// </summary>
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
        if (currentOptionCounter < totalOptions)
        {
            // The counter moves on in the same step, so it already points to the following tile.
            optionObjects[currentOptionCounter++].sceneObject.SetActive(true);
        }
    }

    private void ShowHint() =>
        questionObjects.ForEach(slot => slot.brindleDragDropObject.SetOptionHintCanvasGroupAlpha(FaintHint));

    private void GiveUp()
    {
        End(1);
        // The reveal comes shortly after End is called, by which time GiveUp's caller has shrunk
        // the wrong tile to nothing.
        CallLater(RevealAnswers, 0.2f);
    }

    private void RevealAnswers()
    {
        foreach (var slot in Slots)
        {
            slot.droppedObject.OrNull()?.SetActive(false);
            slot.SetOptionHintCanvasGroupAlpha(1);
        }
    }
}
