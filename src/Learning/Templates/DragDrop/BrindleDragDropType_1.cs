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

    private void BrindleDragDropType_1_checkCorrectAnswer(Node option, Node slot) =>
        Settle(option, slot, HaveSameIndex(option, slot));

    private void SetIncreaseAndDecreaseElements()
    {
        decreaseOb.ForEach(marker => marker.SetActive(isDecrease));
        increaseOB.ForEach(marker => marker.SetActive(isIncrease));
    }

    private void ShowExtraText(UiLabel label, string text)
    {
        var sign = label.Node.Parent!;
        label.Text = text;
        sign.SetActive(text != "");
        sign.Get<UiImage>()!.Enabled = isButtonImageVisible;
    }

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
