namespace Brindle.MathsTemplate;

/// <summary>Takes the option that is let go over a blank, and has it judged.</summary>
public sealed class BrindleDropHandler : Component, IDropListener
{
    private const float ReadyAfterSeconds = 0.1f;
    private const float SettleSeconds = 0.1f;

    public bool isDropPoint;

    /// <summary>Where an option comes to lie, if not in the middle of the slot.</summary>
    public Node? dropSlot;

    public Vec3 Landing => (dropSlot.OrNull() ?? Node).Position;

    public override void OnActivate() => CallLater(setEnable, ReadyAfterSeconds);

    public void setEnable() => isDropPoint = Get<BrindleDragDropObject>()!.isQuestion;

    public void OnDrop(PointerEvent pointer)
    {
        if (!isDropPoint || DragMotion.SeveralFingers || pointer.Dragged?.Get<BrindleDragHandler>() is not { } option)
        {
            return;
        }
        option.SetDropped(true);
        ScreenTween.Move(option.Node, Landing, SettleSeconds);
        BrindleDragDropTemplate.CheckCorrectAns(option.Node, Node);
    }
}
