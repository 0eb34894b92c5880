namespace Marrowvale.Engine.UI.Inputs;

/// <summary>A value chosen by dragging a handle along a track, from the left or from the bottom.</summary>
public class UiSlider : UiControl, IDragListener
{
    [Authored]
    private float _value;

    private float _grip;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    public bool Vertical { get; set; }

    /// <summary>Travels from one end of its parent to the other.</summary>
    public UiRect? Handle { get; set; }

    /// <summary>Covers its parent from the start up to the value.</summary>
    public UiRect? Fill { get; set; }

    /// <summary>A change from code raises <see cref="Changed"/> just as a drag does.</summary>
    public float Value
    {
        get => _value;
        set
        {
            var before = _value;
            SetSilently(value);
            if (_value != before)
            {
                Changed.Raise(_value);
            }
        }
    }

    /// <summary>The value as a share of the range.</summary>
    public float Share
    {
        get => Maths.InverseLerp(Min, Max, _value);
        set => Value = Maths.Lerp(Min, Max, value);
    }

    public Signal<float> Changed { get; } = new();

    private UiRect Track => ((Handle ?? Fill)?.Node.Parent ?? Node).UiRect;

    public void SetSilently(float value)
    {
        if (!float.IsNaN(value))
        {
            _value = Maths.Clamp(WholeNumbers ? MathF.Round(value) : value, Min, Max);
            Show();
        }
    }

    // The range may have changed under the value.
    public override void OnLateFrame() => Value = _value;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);

        // A handle that is taken off centre must not jump.
        _grip = Handle?.Contains(pointer.Position) == true ? ShareAt(pointer.Position) - Share : 0;
        OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsUsable)
        {
            Share = ShareAt(pointer.Position) - _grip;
        }
    }

    private float ShareAt(Vec2 screenPoint)
    {
        var way = Track.ToLocal(screenPoint) - Track.Area.Min;
        return Vertical ? Maths.DivideOrZero(way.Y, Track.Height) : Maths.DivideOrZero(way.X, Track.Width);
    }

    private void Show()
    {
        var place = Vertical ? new Vec2(0.5f, Share) : new Vec2(Share, 0.5f);
        Handle?.SetAnchors(place, place);
        Fill?.SetAnchors(Vec2.Zero, Vertical ? place.WithX(1) : place.WithY(1));
    }
}
