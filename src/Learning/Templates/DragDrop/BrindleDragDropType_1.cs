/*
 * Runs four kinds of tile puzzle on top of BrindleDragDropTemplate. Each class dresses its blanks
 * and tiles from BrindleDragDropDataClass and names its own judge, which works out whether a drop
 * fits and hands the verdict to Settle. RightAnswer swells the tile and accepts it, while
 * WrongAnswer counts the drop and then usually calls SendBack with a hint to show and a way to
 * solve the board. The kinds differ mainly in what counts as a match: Type_3 compares
 * textMeshData, the others use HaveSameIndex.
 */
namespace Brindle.MathsTemplate;

/// <summary>A row with gaps to fill, or a row of blanks to fill in rising or falling order.</summary>
public sealed class BrindleDragDropType_1 : BrindleDragDropTemplate
{
    /// <summary>Whether the two extra texts are shown. Each sits on a parent with an image.</summary>
    public bool isUsingTextMesh;
    public UiLabel text1 = null!;
    public UiLabel text2 = null!;
    public List<Node> increaseOB = [];
    public List<Node> decreaseOb = [];

    protected override Action<Node, Node> Judge => BrindleDragDropType_1_checkCorrectAnswer;

    protected override float CloseBeat => 0.3f;

    protected override Vec3 ClosedScale => Vec3.Left;

    /// <summary>
    /// Either flag turns the whole row from gap filling to ordering, which changes how blanks are
    /// dressed and which hint is given.
    /// </summary>
    private bool IsOrdering => isIncrease || isDecrease;

    public override void RightAnswer(Node option)
    {
        m_correctAnswerVisualsAndSoundEffect.Raise();
        Swell(option, TileOf(option).enableparticleFx);
        AcceptOption(option, endAfter: 0);
    }

    public override void WrongAnswer(Node option)
    {
        TouchBlockerEnable(true);
        option.ScaleTo(WrongSize, PulseSeconds);
        CountWrongDrop();
        // With several blanks the tile goes back for another try, along with the hint and the
        // action that fills the blanks from textValueData. With a single blank the tile is taken
        // away instead, and neither action is passed on.
        if (HasSeveralBlanks)
        {
            SendBack(option, ShowHint, () => FillSlots(tile => tile.textValueData));
        }
        else
        {
            TakeAway(option);
        }
    }

    protected override void ShowExtras()
    {
        SetIncreaseAndDecreaseElements();
        if (isUsingTextMesh)
        {
            // Only the first entry is read. If there is none, both texts become empty, and
            // ShowExtraText then hides both signs.
            var extra = extraQuestiontextClasses.FirstOrDefault();
            ShowExtraText(text1, extra?.text1 ?? "");
            ShowExtraText(text2, extra?.text2 ?? "");
        }
    }

    protected override void DressSlot(BrindleDragDropObject slot, BrindleDragDropDataClass data)
    {
        // Every part is set in both modes, since the question before may have used the other one.
        var asks = data.isTrue && !IsOrdering;
        ShowPicture(slot, data);
        // For data with isTrue set, a gap row gets the question mark, no text and a group value of
        // 1. The same data in an ordering row gets no mark, its text, a group value of 0 and the
        // upper panel.
        slot.SetBaseQuestionMarkEnable(asks);
        slot.SetBaseTextEnable(!asks);
        slot.SetBaseDropSlotCanvasGroupValue(IsOrdering ? 0 : 1);
        slot.SetUpperParentPanelEnable(IsOrdering);
        if (IsOrdering)
        {
            ShowUpperPicture(slot, data.textMeshString);
        }
    }

    protected override void DressOption(BrindleDragDropObject option, BrindleDragDropDataClass data)
    {
        ShowPicture(option, data);
        option.SetBaseTextEnable(true);
    }

    /// <summary>
    /// Unlike the judges of the other classes here, this one leaves the touch blocker alone, so
    /// WrongAnswer has to raise it.
    /// </summary>
    private void BrindleDragDropType_1_checkCorrectAnswer(Node option, Node slot) =>
        Settle(option, slot, HaveSameIndex(option, slot));

    /// <summary>
    /// Both lists are set on each call, so markers left on by an earlier question go off. In a
    /// plain gap row both flags are false and no marker shows.
    /// </summary>
    private void SetIncreaseAndDecreaseElements()
    {
        decreaseOb.ForEach(marker => marker.SetActive(isDecrease));
        increaseOB.ForEach(marker => marker.SetActive(isIncrease));
    }

    /// <summary>
    /// An empty text hides the whole parent, so no bare sign is left on the screen. The image
    /// follows isButtonImageVisible by itself, which lets a text stand without its backing.
    /// </summary>
    private void ShowExtraText(UiLabel label, string text)
    {
        var sign = label.Node.Parent!;
        label.Text = text;
        sign.SetActive(text != "");
        sign.Get<UiImage>()!.Enabled = isButtonImageVisible;
    }

    /// <summary>
    /// An ordering row shows its answers faintly. A gap row undoes what DressSlot did to the asking
    /// blanks, by swapping the question mark for the text; blanks that already show their text stay
    /// as they are.
    /// </summary>
    private void ShowHint()
    {
        if (IsOrdering)
        {
            ShowAnswersFaintly(FaintestHint);
            return;
        }
        foreach (var slot in Slots)
        {
            slot.SetBaseQuestionMarkEnable(false);
            slot.SetBaseTextEnable(true);
        }
    }
}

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
        SendBack(option, () => ShowAnswersFaintly(FaintestHint), () => SendOptionsToSlots());
    }

    protected override void DressSlot(BrindleDragDropObject slot, BrindleDragDropDataClass data)
    {
        ShowPicture(slot, data);
        slot.SetUpperParentPanelEnable(true);
        // The label goes on the upper panel because the base group is set to 0 below.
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
        // Raised before the verdict, so no other tile can be touched while this drop is being
        // handled.
        TouchBlockerEnable(true);
        Settle(option, slot, HaveSameIndex(option, slot));
    }
}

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
        // The pictures are compared, not the indexes, so a tile fits any blank with equal
        // textMeshData, and several tiles may be right for the same blank.
        Settle(option, slot, TileOf(option).textMeshData == TileOf(slot).textMeshData);
    }

    private void Solve()
    {
        // A blank that still blocks touches is one still to be filled. Index runs before the
        // filter, so i is the place among all blanks: if the second of three is filled, the loop
        // sees 0 and 2, not 0 and 1.
        foreach (var (i, slot) in Slots.Index().Where(each => each.Item.Node.Group.BlocksTouches))
        {
            var twin = WaitingOptions.FirstOrDefault(tile =>
                tile.brindleDragDropObject.textMeshData == slot.textMeshData
            );
            if (twin is not null)
            {
                twin.brindleDragHandler!.SetDropped(true);
                slot.Node.Group.BlocksTouches = false;
                Place(twin.brindleDragDropObject, slot, i);
            }
        }
        End(optionObjects.Count * 0.7f);
    }
}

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
        // A tile may come without a handler, in which case only the base reset applies.
        option.brindleDragHandler?.SetDraggable(true);
        base.ResetOption(option);
    }

    private void BrindleDragDropType_2_checkCorrectAnswer(Node option, Node slot)
    {
        TouchBlockerEnable(true);
        Settle(option, slot, HaveSameIndex(option, slot));
    }
}
