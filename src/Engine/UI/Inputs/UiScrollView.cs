namespace Marrowvale.Engine.UI.Inputs;

/// <summary>Content that is dragged behind a window, glides on when let go and springs back from its ends.</summary>
public class UiScrollView : Component, IDragListener
{
    private const float SpeedKeptEachSecond = 0.1f;
    private const float SpringRate = 14;
    private const float PullBeyondEnd = 0.35f;
    private const float RestingSpeed = 5;
    private const float WheelStep = 120;

    private int? _finger;
    private Vec2 _grip;
    private Vec2 _lastOffset;
    private Vec2? _reported;

    /// <summary>What moves. Its parent is the window.</summary>
    public UiRect Content { get; set; } = null!;

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content can be pulled past its ends.</summary>
    public bool Elastic { get; set; } = true;

    public bool Glides { get; set; } = true;

    /// <summary>The bar of the view's vertical direction if it has that, else of the horizontal one.</summary>
    public UiScrollBar? Bar { get; set; }

    /// <summary>Canvas units a second.</summary>
    [field: Transient]
    public Vec2 Velocity { get; set; }

    /// <summary>Raised with <see cref="Position"/> whenever the content has moved.</summary>
    public Signal<Vec2> Changed { get; } = new();

    public UiRect Viewport => Content.Node.Parent!.UiRect;

    /// <summary>From (0, 0) with the content's lower left corner in view to (1, 1) with its upper right one.</summary>
    public Vec2 Position
    {
        get
        {
            var way = Scrolled;
            var slack = Slack;
            return new(slack.X > 0 ? way.X / slack.X : 0, slack.Y > 0 ? way.Y / slack.Y : 1);
        }
        set
        {
            UiSystem.LayOutNow(Node);
            ScrollTo(value);
        }
    }

    public float HorizontalPosition
    {
        get => Position.X;
        set => Position = Position.WithX(value);
    }

    public float VerticalPosition
    {
        get => Position.Y;
        set => Position = Position.WithY(value);
    }

    private Vec2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    private Vec2 ContentSize => Content.Size * Content.Node.LocalScale.XY;

    /// <summary>How much larger the content is than the window.</summary>
    private Vec2 Slack => ContentSize - Viewport.Size;

    /// <summary>How far the window's lower left corner lies from the content's.</summary>
    private Vec2 Scrolled => Viewport.Area.Min - (Content.Node.LocalPosition.XY - ContentSize * Content.Pivot);

    public override void OnActivate()
    {
        Bar?.Moved = value => ScrollTo(Vertical ? Position.WithY(value) : Position.WithX(value));
        _lastOffset = Content.AnchoredPosition;
    }

    public override void OnDeactivate()
    {
        _finger = null;
        Velocity = Vec2.Zero;
    }

    /// <summary>A drag across this view's direction is left to a scroll view around it.</summary>
    public bool Listens(PointerAction action, PointerEvent pointer)
    {
        var way = pointer.Position - pointer.PressPosition;
        return pointer.IsDragging
            || (MathF.Abs(way.X) > MathF.Abs(way.Y) ? Horizontal : Vertical)
            || Node.Parent?.GetAbove<UiScrollView>() is null;
    }

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        _finger = pointer.FingerId;
        _grip = Content.AnchoredPosition - Viewport.ToLocal(pointer.PressPosition);
        Velocity = Vec2.Zero;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (_finger == pointer.FingerId)
        {
            Shift(_grip + Viewport.ToLocal(pointer.Position) - Content.AnchoredPosition);
            Shift(WayBack() * (Elastic ? 1 - PullBeyondEnd : 1));
        }
    }

    public virtual void OnEndDrag(PointerEvent pointer) => _finger = _finger == pointer.FingerId ? null : _finger;

    public override void OnLateFrame()
    {
        var seconds = Clock.RealDelta;
        if (_finger is null)
        {
            Glide(seconds);
        }
        else if (Glides)
        {
            Velocity = Vec2.Lerp(Velocity, (Content.AnchoredPosition - _lastOffset) / seconds, seconds * 20);
        }

        _lastOffset = Content.AnchoredPosition;
        Report();
    }

    internal void TurnWheel(float notches)
    {
        Velocity = Vec2.Zero;
        Shift(Vertical ? new(0, -notches * WheelStep) : new(notches * WheelStep, 0));
        Shift(WayBack());
    }

    private void ScrollTo(Vec2 position)
    {
        var slack = Slack;
        var way = Scrolled - slack * position;
        Shift(new(slack.X > 0 ? way.X : 0, slack.Y > 0 ? way.Y : 0));
        Velocity = Vec2.Zero;
    }

    private void Shift(Vec2 way) => Content.AnchoredPosition += way * Axes;

    private void Glide(float seconds)
    {
        Shift(Velocity * seconds);
        var back = WayBack() * Axes;
        var spring = Elastic && back.Length > 0.5f ? 1 - MathF.Exp(-SpringRate * seconds) : 1;
        Shift(back * spring);
        Velocity *= back == Vec2.Zero ? MathF.Pow(SpeedKeptEachSecond, seconds) : (1 - spring) * (1 - spring);
        Velocity = Velocity.Length < RestingSpeed ? Vec2.Zero : Velocity;
    }

    /// <summary>The move that brings the content back between its ends. If it is too small to scroll, its pivot places it.</summary>
    private Vec2 WayBack()
    {
        var way = Scrolled;
        var slack = Slack;
        return way - new Vec2(Allowed(way.X, slack.X, Content.Pivot.X), Allowed(way.Y, slack.Y, Content.Pivot.Y));

        static float Allowed(float way, float slack, float pivot) =>
            slack > 0 ? Maths.Clamp(way, 0, slack) : slack * pivot;
    }

    private void Report()
    {
        var position = Position;
        if (Bar != null)
        {
            var (window, whole) = Vertical ? (Viewport.Height, ContentSize.Y) : (Viewport.Width, ContentSize.X);
            Bar.HandleSize = whole > window ? window / whole : 1;
            Bar.Get<UiGroup>()?.Alpha = whole > window ? 1 : 0;
            Bar.Follow(Vertical ? position.Y : position.X);
        }

        var before = _reported ?? position;
        _reported = position;
        if (before != position)
        {
            Changed.Raise(position);
        }
    }
}
