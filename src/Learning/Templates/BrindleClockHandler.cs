namespace Brindle.MathsTemplate;

/// <summary>A clock whose hands the child drags, with a second, hidden pair of hands for the hint.</summary>
/// <remarks>Angles run counter-clockwise from twelve o'clock.</remarks>
public sealed class BrindleClockHandler : Component, IPressListener, IHoverListener, IDragListener
{
    private const int FullTurn = 360;
    private const int HourStep = 30;
    private const int MinuteStep = 6;
    private const float TurnSeconds = 0.5f;
    private const float JudgeAfterSeconds = 0.2f;
    private const float RestSeconds = 1;

    public float angleM;
    public float angleH;
    public UiLabel timeText = null!;
    public int hour;
    public int minute;

    /// <summary>The first child of each pivot marks the tip of its hand.</summary>
    public Node MinuteHandPivot = null!,
        HourHandPivot = null!;
    public Node hintCanvasGroup = null!;
    public Node HintMinuteHandPivot = null!;
    public Node HintHourHandPivot = null!;

    /// <summary>Whether the hand was judged right, and so stays where it is.</summary>
    public bool minuteUsed,
        hourUsed;
    public bool candrag = true;
    public bool canTouch = true;

    /// <summary>What was under the finger when it went down.</summary>
    public Node? hoverObject;
    public bool isdragging;
    public bool isAutoDrag;

    private PointerEvent? _finger;

    /// <summary>Tells every clock whether it may be touched.</summary>
    public static event Action<bool>? isDraggingEvent;

    /// <summary>A hand has been let go, and has had time to snap.</summary>
    public event Action? userActionEvent;

    /// <summary>The hand that the finger went down on, if it may still be moved.</summary>
    private Node? HeldHand =>
        (hoverObject == MinuteHandPivot && !minuteUsed) || (hoverObject == HourHandPivot && !hourUsed)
            ? hoverObject
            : null;

    public static int AngleToHour(int hourHandAngle)
    {
        var steps = (hourHandAngle < 1 ? FullTurn - hourHandAngle : hourHandAngle) / HourStep;
        return steps == 12 ? 12 : 12 - steps;
    }

    public static int AngleToMinute(int minuteHandAngle)
    {
        var angle = minuteHandAngle < 0 ? FullTurn - minuteHandAngle : minuteHandAngle;
        return angle < MinuteStep ? 0 : 60 - angle / MinuteStep;
    }

    public override void OnActivate() => isDraggingEvent += SetCanTouch;

    public override void OnDeactivate() => isDraggingEvent -= SetCanTouch;

    public override void OnFrame()
    {
        // A finger that only touches a hand, a little beside its middle, must not turn it.
        if (
            isdragging
            && candrag
            && !DragMotion.SeveralFingers
            && _finger is { IsDragging: true } finger
            && HeldHand is { } hand
        )
        {
            UpdateClockHand(finger.Position, hand);
        }
        // Halfway to the next hour, the hand still stands for the hour that has passed.
        var hourAngle = StepOf(HourHandPivot, leeway: 2 / 3f);
        if (!isdragging && !isAutoDrag)
        {
            MinuteHandPivot.LocalAngles = new(0, 0, StepOf(MinuteHandPivot, leeway: 0.5f));
            HourHandPivot.LocalAngles = new(0, 0, hourAngle);
        }
        ShowTime(AngleToHour(hourAngle), AngleToMinute((int)AngleOf(MinuteHandPivot)));
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (DragMotion.SeveralFingers || !candrag || !canTouch)
        {
            return;
        }
        isDraggingEvent?.Invoke(false);
        isdragging = true;
        _finger = pointer;
        hoverObject = pointer.Hit;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!isdragging || pointer != _finger)
        {
            return;
        }
        isdragging = false;
        if (!candrag)
        {
            return;
        }
        candrag = false;
        if (HeldHand is not null)
        {
            ScreenTween.CallLater(this, JudgeAfterSeconds, () => userActionEvent?.Invoke());
        }
        CallLater(AcceptDrags, RestSeconds);
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (canTouch)
        {
            EngineLog.Info(pointer.Hit?.Name ?? Name);
        }
    }

    public void OnDrag(PointerEvent pointer) { }

    public void SetCurrentTime(int hour, int minute, Action? callback = null)
    {
        isAutoDrag = true;
        ShowTime(hour, minute);
        TimeToAngle(hour, minute, callback);
    }

    public void TimeToAngle(int hour, int minute, Action? callback)
    {
        isAutoDrag = true;
        TurnHands(
            (HourHandPivot, hour),
            (MinuteHandPivot, minute),
            () =>
            {
                // Cleared first, since the callback may set the hands turning again.
                isAutoDrag = false;
                callback?.Invoke();
            }
        );
    }

    public void HintEnable(int hour, int minute, bool enableHintPanel, Action? callback = null)
    {
        hintCanvasGroup.SetActive(enableHintPanel);
        TurnHands((HintHourHandPivot, hour), (HintMinuteHandPivot, minute), callback);
    }

    /// <summary>Points a hand at a place on the screen.</summary>
    public void UpdateClockHand(Vec2 pos, Node rotateObject)
    {
        if (rotateObject == HourHandPivot || isdragging)
        {
            rotateObject.LocalAngles = new(0, 0, Vec2.SignedAngle(Vec2.Up, pos - Node.Position.XY));
        }
    }

    public Vec3 GetMinuteHandPointStartPosition() => TipOf(MinuteHandPivot);

    public Vec3 GetHourHandPointStartPosition() => TipOf(HourHandPivot);

    public Vec3 GetMinuteHandPointEndPosition() => TipOf(HintMinuteHandPivot);

    public Vec3 GetHourHandPointEndPosition() => TipOf(HintHourHandPivot);

    public Node GetMinuteHandPivot() => MinuteHandPivot;

    public Node GetHourHandPivot() => HourHandPivot;

    public int GetCurrentHour() => hour;

    public int GetCurrentMinute() => minute;

    public void isMinutehandSet(bool used) => minuteUsed = used;

    public void isHourhandSet(bool used) => hourUsed = used;

    private static Vec3 TipOf(Node hand) => hand.Children[0].Position;

    // Rounded, so that a hand at 269.9999 degrees is not read as 269.
    private static float AngleOf(Node hand) => Maths.Repeat(MathF.Round(hand.LocalAngles.Z, 2), FullTurn);

    /// <param name="leeway">The share of a step that a hand may have gone past it.</param>
    private static int StepOf(Node hand, float leeway) => (int)(AngleOf(hand) / HourStep + leeway) * HourStep;

    private void TurnHands((Node Hand, int Value) hours, (Node Hand, int Value) minutes, Action? done)
    {
        var hourAngle = angleH = FullTurn - HourStep * hours.Value;
        angleM = FullTurn - MinuteStep * minutes.Value;
        ScreenTween
            .TurnTo(minutes.Hand, new(0, 0, angleM), TurnSeconds)
            .Then(() => ScreenTween.TurnTo(hours.Hand, new(0, 0, hourAngle), TurnSeconds).Then(done));
    }

    private void ShowTime(int hour, int minute)
    {
        this.hour = hour;
        this.minute = minute;
        timeText.Text = FormattableString.Invariant($"{hour:00}:{minute:00}");
    }

    private void AcceptDrags()
    {
        candrag = true;
        isDraggingEvent?.Invoke(true);
    }

    private void SetCanTouch(bool allowed) => canTouch = allowed;
}
