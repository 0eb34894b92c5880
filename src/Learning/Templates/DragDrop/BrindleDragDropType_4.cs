/*
 * Runs a puzzle of unlabelled blanks in which a tile is right on the blank with the same index.
 * Blanks start with a base group value of 0 and tiles with 1. The judge blocks touches before it
 * settles the drop, and a wrong one goes to SendBack with a faint showing of the answers as the
 * hint and a fill by indexData as the solution.
 */
namespace Brindle.MathsTemplate;

/// <summary>Empty blanks in a row, whose order alone tells where each tile belongs.</summary>
public sealed class BrindleDragDropType_4 : BrindleDragDropTemplate
{
    public bool isUsingBlankSprite;

    protected override Action<Node, Node> Judge => BrindleDragDropType_2_checkCorrectAnswer;

    public override void RightAnswer(Node option)
    {
        Swell(option, () => Praise(option));
        AcceptOption(option, endAfter: 1);
    }

    public override void WrongAnswer(Node option)
    {
        option.ScaleTo(WrongSize, PulseSeconds);
        CountWrongDrop();
        SendBack(option, () => ShowAnswersFaintly(FaintHint), () => FillSlots(tile => tile.indexData));
    }

    protected override void DressSlot(BrindleDragDropObject slot, BrindleDragDropDataClass data)
    {
        ShowPicture(slot, data);
        slot.SetBaseDropSlotCanvasGroupValue(0);
        // Text is switched on only where the data has some to show.
        slot.SetBaseTextEnable(data.overlayTextString != "");
        slot.SetBaseQuestionMarkEnable(false);
    }

    protected override void DressOption(BrindleDragDropObject option, BrindleDragDropDataClass data)
    {
        ShowPicture(option, data);
        option.SetBaseDropSlotCanvasGroupValue(1);
        option.SetBaseTextEnable(data.overlayTextString != "");
        option.SetUpperParentPanelEnable(false);
    }

    protected override void ResetOption(BrindleDragDropObjectsClass option)
    {
        // Dragging is switched back on before the base reset, since SetDropped and a return home
        // do not both restore it.
        option.brindleDragHandler?.SetDraggable(true);
        base.ResetOption(option);
    }

    private void BrindleDragDropType_2_checkCorrectAnswer(Node option, Node slot)
    {
        TouchBlockerEnable(true);
        Settle(option, slot, HaveSameIndex(option, slot));
    }
}
