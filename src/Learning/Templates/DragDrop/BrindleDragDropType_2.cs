/*
 * Runs a labelling puzzle in which a tile belongs to the blank with the same index. DressSlot puts
 * the label on the upper panel and DressOption hides the tile's own text, so the picture has to be
 * matched to the label. The judge raises the touch blocker and passes its verdict to Settle;
 * RightAnswer and WrongAnswer hold the two reactions.
 */
namespace Brindle.MathsTemplate;

/// <summary>Blanks with a label each, under which the child puts the tile that belongs to it.</summary>
public sealed class BrindleDragDropType_2 : BrindleDragDropTemplate
{
    protected override Action<Node, Node> Judge => BrindleDragDropType_2_checkCorrectAnswer;

    public override void RightAnswer(Node option)
    {
        Swell(option, m_correctAnswerVisualsAndSoundEffect.Raise);
        AcceptOption(option, endAfter: 0.5f);
    }

    public override void WrongAnswer(Node option)
    {
        option.ScaleTo(WrongSize, PulseSeconds);
        CountWrongDrop();
        // The first action is the hint, which shows the answers faintly; the second solves the
        // board by sending the tiles to their blanks.
        SendBack(option, () => ShowAnswersFaintly(FaintestHint), () => SendOptionsToSlots());
    }

    protected override void DressSlot(BrindleDragDropObject slot, BrindleDragDropDataClass data)
    {
        ShowPicture(slot, data);
        slot.SetUpperParentPanelEnable(true);
        slot.SetUpperTextValue(data.overlayTextString);
        slot.SetUpperParentTextEnable(true);
        slot.SetBaseDropSlotCanvasGroupValue(0);
    }

    protected override void DressOption(BrindleDragDropObject option, BrindleDragDropDataClass data)
    {
        ShowPicture(option, data);
        option.SetBaseTextEnable(false);
    }

    private void BrindleDragDropType_2_checkCorrectAnswer(Node option, Node slot)
    {
        TouchBlockerEnable(true);
        Settle(option, slot, HaveSameIndex(option, slot));
    }
}
