using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>The line of a question item: the child pulls its head out, and it lands on an option or flies back.</summary>
public sealed class BrindleLineDragHandler : Component, IPressListener, IHoverListener, IDragListener
{
    private const float Thickness = 10;
    private const float ReturnAfterSeconds = 0.1f;
    private const float ReturnSeconds = 0.25f;
    private const float DrawSeconds = 0.5f;

    public Node LinePanel = null!;
    public UiRect LineTemplate = null!;

    /// <summary>The head, with the image that takes the finger.</summary>
    public Node DragObject = null!;

    /// <summary>Where the line starts.</summary>
    public Node DragParentTransform = null!;
    public UiRect HintLine = null!;
    public UiGroup hintPanelCanvasGroup = null!;
    public bool isDraggable = true;
    public bool isDragging;
    public bool canDrag;
    public bool isDropped;
    public bool isEnteredInDropRegion;

    /// <summary>Where the head rests; zero until the first press.</summary>
    public Vec3 DragInitPos;
    public bool isSelected;
    public Node LowerPanel = null!;

    private UiCanvas canvasScale = null!;

    /// <summary>Carries the identity of the line that was just taken, or "reset" when none is held any more.</summary>
    public static event Action<string>? isDragEvent;

    private bool HeadTakesTouches
    {
        set => DragObject.Get<UiImage>()!.TakesTouches = value;
    }

    public override void OnActivate()
    {
        canvasScale = GetAbove<UiCanvas>()!.Root;
        ScreenTween.CallLater(this, 1, () => DragObject.LocalPosition = Vec3.Zero);
        isDragEvent += BrindleDragHandler_isDragEvent;
    }

    public override void OnDeactivate()
    {
        isDragEvent -= BrindleDragHandler_isDragEvent;
        DragInitPos = Vec3.Zero;
    }

    public override void OnFrame()
    {
        if (DragMotion.OnlyFinger is { } finger && isDraggable && canDrag && !isDropped && isSelected)
        {
            DragObject.Position = finger;
        }
    }

    // After the tweens have moved the head, so that the line never trails behind it.
    public override void OnLateFrame() => UpdateLine(DragObject.Position);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!isDraggable)
        {
            return;
        }
        RunServices.LogEvent(EventName.QuestionScreen_Matching_start);

        // What the last release left waiting would snatch the head from the finger.
        CancelCall(nameof(ResetPos));
        StopRoutinesNamed(nameof(DeleteCanvasComponent));

        var layer = DragObject.GetOrAdd<UiCanvas>();
        layer.OverridesSorting = true;
        layer.SortingOrder = canvasScale.SortingOrder + 1;
        if (DragInitPos == Vec3.Zero)
        {
            DragInitPos = DragObject.Position;
        }
        canDrag = true;
        isDragEvent?.Invoke(Serial.AsText());
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!isDraggable || isDropped || !canDrag)
        {
            return;
        }
        StartRoutine(DeleteCanvasComponent());
        canDrag = false;
        BrindleMatchLineTemplate.LogOutcome("reset");
        CallLater(ResetPos, ReturnAfterSeconds);
    }

    public void OnPointerEnter(PointerEvent pointer) =>
        isEnteredInDropRegion = pointer.Hit?.Has<BrindleLineDropHandler>() ?? false;

    public void OnBeginDrag(PointerEvent pointer) => HeadTakesTouches = false;

    public void OnDrag(PointerEvent pointer) { }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!isDropped)
        {
            CallLater(ResetPos, ReturnAfterSeconds);
        }
    }

    public void SetIsDropped(bool dropped)
    {
        isDropped = dropped;
        canDrag = HeadTakesTouches = !dropped;
        CancelCall(nameof(ResetPos));
        CallLater(ResetPos, 2);
    }

    public bool GetIsDropped() => isDropped;

    public void ResetPos()
    {
        if (!isDropped)
        {
            EngineLog.Info("Reset Pos 1");
            canDrag = false;
            ScreenTween.Move(DragObject, DragInitPos, ReturnSeconds);
            HeadTakesTouches = true;
        }
        isDragEvent?.Invoke(DragMotion.FreeAll);
    }

    public void ResetPosOnWrong(Action? callback = null) => StartRoutine(resetPos(callback));

    public void UpdateLine(Vec3 p)
    {
        var length = Aim(LineTemplate, p) * LowerPanel.LocalScale.X;
        LineTemplate.Size = new(length, Thickness);
    }

    /// <summary>Draws the line to a place by itself, as the c-th line of the solution.</summary>
    public void AutoMoveQuestionLine(Vec3 p, int c) => StartRoutine(_AutoMoveQuestionLine(p, c));

    public void ShowHintLine(Vec3 p)
    {
        hintPanelCanvasGroup.Alpha = 1;
        Draw(HintLine, p);
    }

    public void ResetHintLine()
    {
        hintPanelCanvasGroup.Alpha = 0;
        HintLine.Size = Vec2.Zero;
    }

    public void disableLinePanel() => LinePanel.Group.Alpha = 0;

    public void DragObjectScale() => StartRoutine(_DragObjectScale());

    /// <summary>Taking one head locks all others until the next "reset".</summary>
    public void BrindleDragHandler_isDragEvent(string text)
    {
        if (text != DragMotion.FreeAll)
        {
            HeadTakesTouches = isSelected = text == Serial.AsText();
        }
        else if (!isDropped && !canDrag)
        {
            // A head that is being carried stays clear, or it would hide the option beneath it.
            HeadTakesTouches = true;
        }
    }

    private IEnumerator resetPos(Action? callback)
    {
        EngineLog.Info("Reset Pos 2");
        yield return Wait.Seconds(1);
        ScreenTween
            .Move(DragObject, DragInitPos, ReturnSeconds)
            .Then(() =>
            {
                isDropped = false;
                isDraggable = true;
                HeadTakesTouches = true;
            });
        yield return Wait.Seconds(0.5f);
        callback?.Invoke();
        isDragEvent?.Invoke(DragMotion.FreeAll);
    }

    private IEnumerator _AutoMoveQuestionLine(Vec3 p, int c)
    {
        yield return Wait.RealSeconds(c + 0.5f);
        ScreenTween.Move(DragObject, p, DrawSeconds);
        Draw(LineTemplate, p);
    }

    private IEnumerator _DragObjectScale()
    {
        DragObject.ScaleTo(0.7f, 0.25f);
        yield return Wait.Seconds(0.25f);
        DragObject.ScaleTo(1, 0.25f);
    }

    private IEnumerator DeleteCanvasComponent()
    {
        yield return Wait.Seconds(1);
        DragObject.Get<UiCanvas>()?.DestroyNow();
    }

    private void Draw(UiRect line, Vec3 to) => ScreenTween.Resize(line, new(Aim(line, to), Thickness), DrawSeconds);

    /// <summary>Turns a line towards a place on the screen.</summary>
    /// <returns>The distance in canvas units.</returns>
    private float Aim(UiRect line, Vec3 at)
    {
        var way = (at - DragParentTransform.Position).XY;
        line.Node.LocalAngles = new(0, 0, Vec2.SignedAngle(Vec2.Right, way));
        return way.Length / canvasScale.ScaleFactor;
    }
}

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

        // A second finger that has just let go of the head has sent it home.
        ScreenTween.CancelAll(line.DragObject);
        if (DropPoint != null)
        {
            ScreenTween.Move(line.DragObject, DropPoint.Position, SettleSeconds);
            BrindleMatchLineTemplate.checkForCorrectAnswer(Node, line.Node);
        }
    }
}

/// <summary>What an item of a match-line question shows, and the index that pairs it.</summary>
public sealed class BrindleLineDrawObject : Component
{
    public UiLabel displayText = null!;
    public UiLabel overlayText = null!;
    public string textString = "";
    public string indexValue = "";
    public Node particleFX = null!;

    /// <summary>The card, which pulses when a line is dropped on it.</summary>
    public Node questionSceneObjectBlock = null!;

    public void SetTextString(string str, string overlayStr)
    {
        displayText.Text = textString = str;
        overlayText.Text = overlayStr;
    }

    public void SetIndexValue(string index) => indexValue = index;

    public string GetIndexValue() => indexValue;
}

/// <summary>The components of one item in a column.</summary>
public sealed class BrindleLineObjectsClass
{
    public Node sceneObject = null!;
    public BrindleLineDrawObject BrindleLineDrawObject = null!;

    /// <summary>Only question items have one.</summary>
    public BrindleLineDragHandler brindleLineDragHandler = null!;

    /// <summary>Only option items have one.</summary>
    public BrindleLineDropHandler brindleLineDropHandler = null!;
    public Tween.Utility.TweenPanel tweenPanel = null!;
}
