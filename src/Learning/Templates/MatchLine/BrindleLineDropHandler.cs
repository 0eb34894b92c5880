namespace Brindle.MathsTemplate;

/// <summary>Catches the head of a line that is let go over an option item, and has the pair judged.</summary>
public sealed class BrindleLineDropHandler : Component, IDropListener, IHoverListener
{
    private const float SettleSeconds = 0.1f;

    /// <summary>Where heads land and lines end.</summary>
    public Node? DropPoint;
    public bool isDropPoint;

    public override void OnActivate() => Node.Group.BlocksTouches = true;

    public void OnPointerEnter(PointerEvent pointer) { }

    public void OnDrop(PointerEvent pointer)
    {
        if (DragMotion.SeveralFingers || pointer.Dragged?.Get<BrindleLineDragHandler>() is not { } line)
        {
            return;
        }
        EngineLog.Info("Drop");
        line.SetIsDropped(true);
        if (DropPoint != null)
        {
            ScreenTween.Move(line.DragObject, DropPoint.Position, SettleSeconds);
            BrindleMatchLineTemplate.checkForCorrectAnswer(Node, line.Node);
        }
    }
}
