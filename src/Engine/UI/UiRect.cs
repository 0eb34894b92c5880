namespace Marrowvale.Engine.UI;

/// <summary>
/// The rectangle of a node on a canvas, tied to its parent's by anchors. The node's position is the rectangle's pivot,
/// so moving either moves the other.
/// </summary>
public sealed class UiRect : Component
{
    private static readonly Vec2 Middle = new(0.5f, 0.5f);

    [Authored]
    private Vec2 _anchorMin = Middle,
        _anchorMax = Middle,
        _pivot = Middle,
        _extraSize = new(100, 100),
        _size = new(100, 100);

    // The point of the parent from which the anchored position counts, and that position as it was last set.
    [Authored]
    private Vec2 _anchorPoint,
        _anchored;

    /// <summary>The point, as shares of this rectangle, that is the node's position.</summary>
    public Vec2 Pivot
    {
        get => _pivot;
        set
        {
            _pivot = value;
            Place(AnchoredPosition, reshaped: true);
        }
    }

    /// <summary>The pivot's distance from the anchors.</summary>
    public Vec2 AnchoredPosition
    {
        get => Node.LocalPosition.XY is var at && at.Equals(_anchorPoint + _anchored) ? _anchored : at - _anchorPoint;
        set => Place(value);
    }

    /// <summary>How much larger this is than the span of its anchors. With both in one point, that is its size.</summary>
    public Vec2 ExtraSize
    {
        get => _extraSize;
        set
        {
            _extraSize = value;
            Place(AnchoredPosition);
        }
    }

    public Vec2 Size
    {
        get => _size;
        set => ExtraSize = value - ParentArea.Size * (_anchorMax - _anchorMin);
    }

    public float Width
    {
        get => _size.X;
        set => ExtraSize = _extraSize.WithX(value - ParentArea.Width * (_anchorMax.X - _anchorMin.X));
    }

    public float Height
    {
        get => _size.Y;
        set => ExtraSize = _extraSize.WithY(value - ParentArea.Height * (_anchorMax.Y - _anchorMin.Y));
    }

    /// <summary>The lower left corner's distance from the lower left anchor.</summary>
    public Vec2 OffsetMin
    {
        get => AnchoredPosition - _extraSize * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner's distance from the upper right anchor.</summary>
    public Vec2 OffsetMax
    {
        get => OffsetMin + _extraSize;
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle in the node's own space.</summary>
    public Rect Area => new(-_pivot.X * _size.X, -_pivot.Y * _size.Y, _size.X, _size.Y);

    /// <summary>The upright rectangle of screen pixels that holds it.</summary>
    public Rect ScreenArea => ToScreen(Area);

    /// <summary>Whether a scale of 0 has left nothing of it.</summary>
    public bool IsCollapsed => MathF.Abs(Determinant) < 1e-8f;

    internal Rect ParentArea => Node.Parent?.Get<UiRect>()?.Area ?? default;

    private float Determinant => Node.WorldMatrix is var m ? m.M11 * m.M22 - m.M12 * m.M21 : 0;

    public void SetAnchors(Vec2 min, Vec2 max)
    {
        _anchorMin = min;
        _anchorMax = max;
        Place(AnchoredPosition);
    }

    public void SetOffsets(Vec2 min, Vec2 max)
    {
        _extraSize = max - min;
        Place(min + _extraSize * _pivot);
    }

    /// <summary>Covers the parent, but for a margin, whatever size that takes.</summary>
    public void Stretch(Margins margins = default)
    {
        SetAnchors(Vec2.Zero, Vec2.One);
        SetOffsets(new(margins.Left, margins.Bottom), new(-margins.Right, -margins.Top));
    }

    public bool Contains(Vec2 screenPoint) => !IsCollapsed && Area.Contains(ToLocal(screenPoint));

    /// <summary>The point of the rectangle's plane that is seen at a point of the screen, however it is turned.</summary>
    public Vec2 ToLocal(Vec2 screenPoint)
    {
        ref readonly var m = ref Node.WorldMatrix;
        var (x, y) = screenPoint - new Vec2(m.M41, m.M42);
        return IsCollapsed ? Vec2.Zero : new Vec2(x * m.M22 - y * m.M21, y * m.M11 - x * m.M12) / Determinant;
    }

    public Rect ToScreen(Rect local) =>
        Rect.Around(
            Node.ToWorld(local.Min).XY,
            Node.ToWorld(local.Max).XY,
            Node.ToWorld(new Vec2(local.Left, local.Top)).XY,
            Node.ToWorld(new Vec2(local.Right, local.Bottom)).XY
        );

    internal override void OnReparented(bool keptWorldPose)
    {
        if (keptWorldPose)
        {
            _anchorPoint = AnchorPointIn(ParentArea);
        }

        Place(AnchoredPosition);
    }

    private Vec2 AnchorPointIn(Rect parent) =>
        parent.Min + parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);

    private void Place(Vec2 anchored, bool reshaped = false)
    {
        var parent = ParentArea;
        _anchorPoint = AnchorPointIn(parent);
        _anchored = anchored;
        if (!Node.LocalPosition.XY.Equals(_anchorPoint + anchored))
        {
            Node.LocalPosition = (_anchorPoint + anchored).WithZ(Node.LocalPosition.Z);
        }

        var size = parent.Size * (_anchorMax - _anchorMin) + _extraSize;
        if (!reshaped && size.Equals(_size))
        {
            return;
        }

        _size = size;
        for (var i = 0; i < Node.Children.Count; i++)
        {
            if (Node.Children[i].Get<UiRect>() is { } child)
            {
                child.Place(child.AnchoredPosition);
            }
        }
    }
}
