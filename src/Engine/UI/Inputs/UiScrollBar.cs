namespace Marrowvale.Engine.UI.Inputs;

/// <summary>Shows where a scroll view stands, and moves it. Its value is 0 at the left or bottom and 1 at the other end.</summary>
public sealed class UiScrollBar : UiControl, IDragListener
{
    private const float SmallestHandle = 0.12f;

    [Authored]
    private float _value;

    private float _grip;

    public bool Vertical { get; set; }

    /// <summary>Covers the part of its parent that stands for what is in view.</summary>
    public UiRect? Handle { get; set; }

    /// <summary>The share of the content that is in view.</summary>
    public float HandleSize { get; set; } = 0.2f;

    public float Value
    {
        get => _value;
        set
        {
            if (value != _value && float.IsFinite(value))
            {
                _value = value;
                Moved?.Invoke(value);
                Changed.Raise(value);
            }
        }
    }

    public Signal<float> Changed { get; } = new();

    /// <summary>The scroll view's own line, which no caller can remove.</summary>
    internal Action<float>? Moved { get; set; }

    private float Length => Maths.Clamp(HandleSize, SmallestHandle, 1);

    public override void OnLateFrame()
    {
        var start = Maths.Clamp01(_value) * (1 - Length);
        Handle?.SetAnchors(
            Vertical ? new(0, start) : new(start, 0),
            Vertical ? new(1, start + Length) : new(start + Length, 1)
        );
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        _grip = Handle?.Contains(pointer.Position) == true ? ValueAt(pointer.Position) - _value : 0;
        OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsUsable && Length < 1)
        {
            Value = Maths.Clamp01(ValueAt(pointer.Position) - _grip);
        }
    }

    /// <summary>Takes the value from the scroll view, without moving it in turn.</summary>
    internal void Follow(float value)
    {
        if (MathF.Abs(value - _value) > 1e-4f)
        {
            _value = value;
            Changed.Raise(value);
        }
    }

    private float ValueAt(Vec2 screenPoint)
    {
        var track = (Handle?.Node.Parent ?? Node).UiRect;
        var way = track.ToLocal(screenPoint) - track.Area.Min;
        var share = Vertical ? Maths.DivideOrZero(way.Y, track.Height) : Maths.DivideOrZero(way.X, track.Width);
        return Maths.DivideOrZero(share - Length / 2, 1 - Length);
    }
}
