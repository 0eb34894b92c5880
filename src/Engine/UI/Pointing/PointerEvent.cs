namespace Marrowvale.Engine.UI.Pointing;

/// <summary>What a finger can do to the UI.</summary>
public enum PointerAction
{
    Down,
    Up,
    Click,
    Enter,
    Exit,
    BeginDrag,
    Drag,
    EndDrag,
    Drop,
}

/// <summary>One finger on the UI, from its press to its release. Positions are screen pixels.</summary>
public sealed class PointerEvent
{
    public int FingerId { get; init; }

    public Vec2 PressPosition { get; init; }

    public Vec2 Position { get; set; }

    /// <summary>The node of the element under the finger now.</summary>
    public Node? Hit { get; set; }

    /// <summary>The node that took the press.</summary>
    public Node? Pressed { get; set; }

    /// <summary>The node that is being dragged, from the beginning of the drag until after its end.</summary>
    public Node? Dragged { get; set; }

    public bool IsDragging => Dragged is not null;
}
