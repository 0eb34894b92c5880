using Brindle.Tween.Utility;
using Marrowvale.Learning.Sdk;

namespace Brindle.MathsTemplate;

/// <summary>Lets the child carry an option tile, and brings it home when it lands on nothing or on the wrong slot.</summary>
public sealed class BrindleDragHandler : Component, IPressListener, IDragListener
{
    private const float ReadyAfterSeconds = 0.2f;
    private const float ReturnAfterSeconds = 0.1f;
    private const float WrongStaysSeconds = 1;
    private const float GlideSeconds = 0.25f;
    private const float FollowRate = 20;

    public bool DraggableObject;
    public bool canDrag;
    public bool isSelected;
    public bool isDropped;
    public bool Dragging;
    public bool MouseDown;
    public bool MouseUp;
    public bool isLastChance;
    public float offestx;
    public float offesty;
    public Vec2 startPos;

    private Action? isLastChanceCallBack;
    private ScreenTween? _return;

    /// <summary>Carries the identity of the tile that was just picked up, or "reset" when none is held any more.</summary>
    public static event Action<string>? isDragEvent;

    private BrindleDragDropObject Tile => Get<BrindleDragDropObject>()!;

    private Vec3 Home => Get<BrindleTweenFollow>()!.dummy!.Position;

    private bool Hittable
    {
        set => Node.Group.BlocksTouches = value;
    }

    public override void OnActivate()
    {
        isLastChance = canDrag = false;
        isDragEvent += BrindleDragHandler_isDragEvent;
        CallLater(setEnable, ReadyAfterSeconds);
    }

    public override void OnDeactivate() => isDragEvent -= BrindleDragHandler_isDragEvent;

    public override void OnFrame()
    {
        if (DragMotion.OnlyFinger is not { } finger || !canDrag || !DraggableObject || isDropped || !isSelected)
        {
            return;
        }
        Dragging = true;
        Node.MakeLastSibling();
        Node.Position = Vec2.Lerp(Node.Position.XY, finger - new Vec2(offestx, offesty), Clock.Delta * FollowRate);
    }

    public override void OnPause(bool paused)
    {
        if (!paused && DraggableObject)
        {
            canDrag = false;
            ReturnSoon();
        }
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (isLastChance)
        {
            isLastChance = false;
            isLastChanceCallBack?.Invoke();
        }
        if (!DraggableObject || isDropped)
        {
            return;
        }

        // A return left over from a tap would end by making the tile hide the slot beneath it.
        CancelReturn();
        Tile.SetSparkling(false);
        startPos = Node.Position.XY;
        Node.MakeLastSibling();
        EngineLog.Info("Down");
        canDrag = true;
        MouseDown = true;
        MouseUp = false;
        isDragEvent?.Invoke(Serial.AsText());
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (DraggableObject && !isDropped)
        {
            EngineLog.Info("Up");
            canDrag = false;
            MouseDown = false;
            MouseUp = true;
            ReturnSoon();
        }
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (!isDropped)
        {
            Hittable = false;
        }
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!isDropped)
        {
            Dragging = false;
            ReturnSoon();
        }
    }

    public void setEnable()
    {
        DraggableObject = Tile.isOption;
        Hittable = true;
        if (!DraggableObject)
        {
            Enabled = false;
        }
    }

    /// <summary>The next finger that goes down on the tile runs the callback.</summary>
    public void OnclickWaitForUser(Action callback)
    {
        isLastChanceCallBack = callback;
        isLastChance = true;
    }

    public void SetDropped(bool dropped)
    {
        isDragEvent?.Invoke(DragMotion.FreeAll);
        isDropped = dropped;
        Hittable = !dropped;
    }

    public bool GetDropped() => isDropped;

    public void SetDraggable(bool draggable) => DraggableObject = draggable;

    public void ResetPos()
    {
        if (isDropped)
        {
            return;
        }
        _return = ScreenTween
            .Move(Node, Home, GlideSeconds)
            .Then(() =>
            {
                Hittable = true;
                isDragEvent?.Invoke(DragMotion.FreeAll);
            });
    }

    public void ResetPosOnWrong(Action? callback) => StartRoutine(resetPos(callback));

    /// <summary>Glides into a slot by itself, after a delay.</summary>
    public void AutoMove(Node target, float f, Action? callback = null) => StartRoutine(_autoMove(target, f, callback));

    /// <summary>While one tile is held, no other can be picked up or stand in the way of the drop.</summary>
    public void BrindleDragHandler_isDragEvent(string text)
    {
        if (text != DragMotion.FreeAll)
        {
            Hittable = isSelected = text == Serial.AsText();
        }
        else if (!isDropped && !canDrag)
        {
            // A tile that is being carried stays clear, or it would hide the slot beneath it.
            Hittable = true;
        }
    }

    private void ReturnSoon()
    {
        CancelReturn();
        CallLater(ResetPos, ReturnAfterSeconds);
    }

    private void CancelReturn()
    {
        CancelCall(nameof(ResetPos));
        _return?.Cancel();
    }

    private IEnumerator resetPos(Action? callback)
    {
        yield return Wait.Seconds(WrongStaysSeconds);
        ScreenTween.Move(Node, Home, GlideSeconds);
        Node.ScaleTo(1, GlideSeconds)
            .Then(() =>
            {
                isDropped = false;
                DraggableObject = true;
                Hittable = true;
                callback?.Invoke();
            });
    }

    private IEnumerator _autoMove(Node target, float f, Action? callback)
    {
        yield return Wait.Seconds(f + 0.1f);
        ScreenTween
            .Move(Node, target.Get<BrindleDropHandler>()?.Landing ?? target.Position, GlideSeconds)
            .Then(callback);
    }
}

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
