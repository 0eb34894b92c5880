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
        questionTextOb?.Text = "";
        questionTextOb?.Node.SetActive(false);
    }

    public override void RightAnswer(Node option)
    {
        Swell(option, () => Praise(option), settled: () => TileOf(option).SetSparkling(false));
        AcceptOption(option, endAfter: 1);
        TouchBlockerEnable(false);
    }

    public override void WrongAnswer(Node option)
    {
        CountWrongDrop();
        option.ScaleTo(WrongSize, PulseSeconds);
        if (HasSeveralBlanks)
        {
            SendBack(option, ShowHint, () => SendOptionsToSlots(sent => sent.SetSparkling(false)));
        }
        else
        {
            TakeAway(option, right => right.brindleDragHandler!.OnclickWaitForUser(TakeLastChance));
        }
    }

    protected override void ShowExtras()
    {
        if (isUsingTextMesh && questionTextOb != null)
        {
            questionTextOb.Text = extraQuestiontextClasses.FirstOrDefault()?.text1 ?? "";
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
        yield return base.DisableQuestions(1);
    }

    private void BrindleDragDropType_1_checkCorrectAnswer(Node option, Node slot)
    {
        TouchBlockerEnable(true);
        var isRight = TileOf(option).isCorrect;
        if (isRight)
        {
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

    private void TakeLastChance()
    {
        m_correctAnswerVisualsAndSoundEffect.Raise();
        isQuestionAnsweredCorrectly = true;
        EndNow(1);
    }
}
