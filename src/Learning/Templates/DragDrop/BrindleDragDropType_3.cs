/*
 * Runs a sorting game in which tiles and blanks are matched by equal textMeshData, so tiles with
 * the same picture can stand in for one another. The judge blocks touches and hands the verdict to
 * Settle. A wrong drop sends the tile back without a hint, and Solve is the action that fills the
 * blanks still open.
 */
namespace Brindle.MathsTemplate;

/// <summary>A sorting game: each tile goes to a blank that shows the same picture. It gives no hint.</summary>
public sealed class BrindleDragDropType_3 : BrindleDragDropTemplate
{
    protected override Action<Node, Node> Judge => BrindleDragDropType_1_checkCorrectAnswer;

    protected override bool BlocksDuringSetUp => false;

    protected override float CloseBeat => 0.4f;

    protected override Vec3 ClosedScale => Vec3.Right;

    public override void RightAnswer(Node option)
    {
        Swell(option, () => Praise(option));
        AcceptOption(option, endAfter: 0.5f);
    }

    public override void WrongAnswer(Node option)
    {
        option.Pulse(1, WrongSize);
        CountWrongDrop();
        SendBack(option, showHint: null, Solve);
    }

    protected override void DressSlot(BrindleDragDropObject slot, BrindleDragDropDataClass data)
    {
        ShowPicture(slot, data);
        slot.SetBaseTextEnable(false);
        slot.SetBaseQuestionMarkEnable(false);
        ShowUpperPicture(slot, data.textMeshString);
    }

    protected override void DressOption(BrindleDragDropObject option, BrindleDragDropDataClass data) =>
        ShowPicture(option, data);

    private void BrindleDragDropType_1_checkCorrectAnswer(Node option, Node slot)
    {
        TouchBlockerEnable(true);
        Settle(option, slot, TileOf(option).textMeshData == TileOf(slot).textMeshData);
    }

    private void Solve()
    {
        foreach (var (i, slot) in Slots.Index().Where(each => each.Item.Node.Group.BlocksTouches))
        {
            var twin = WaitingOptions.FirstOrDefault(tile =>
                tile.brindleDragDropObject.textMeshData == slot.textMeshData
            );
            // A blank without a matching tile is skipped and stays open.
            if (twin is not null)
            {
                // Marking the tile as dropped first keeps it from being picked up, and makes its
                // handler's ResetPos leave it where it is put.
                twin.brindleDragHandler!.SetDropped(true);
                slot.Node.Group.BlocksTouches = false;
                Place(twin.brindleDragDropObject, slot, i);
            }
        }
        // The time grows with all tiles, not just those placed here: five tiles give 3.5.
        End(optionObjects.Count * 0.7f);
    }
}
