using static Marrowvale.Engine.UI.Pointing.PointerDelivery;

namespace Marrowvale.Engine.UI.Pointing;

/// <summary>Follows one finger from press to release and turns what it does into pointer events.</summary>
internal sealed class Gesture
{
    // Small fingers wobble: anything shorter than this is still a tap.
    private const float DragDistance = 14;

    private readonly PointerEvent _pointer;
    private readonly Node? _firstHit;
    private readonly List<Node> _hovered = [];
    private Node? _clickable;

    public Gesture(Touch touch)
    {
        // A control belongs to the finger that holds it. For any other, there is nothing there.
        var hit = UiSystem.ElementAt(touch.Position);
        _firstHit = hit?.GetAbove<UiControl>() is { IsHeld: true } ? null : hit?.Node;
        _pointer = new PointerEvent
        {
            FingerId = touch.Id,
            PressPosition = touch.Position,
            Position = touch.Position,
            Hit = _firstHit,
        };
    }

    public void Press()
    {
        Hover(_firstHit);
        _clickable = NearestListener(_firstHit, PointerAction.Click, _pointer);
        _pointer.Pressed = NearestListener(_firstHit, PointerAction.Down, _pointer) ?? _clickable;
        if (_pointer.Pressed != UiEventSystem.Selected)
        {
            UiEventSystem.Selected = null;
        }

        Send(_pointer.Pressed, PointerAction.Down, _pointer);
    }

    public void Follow(Touch touch)
    {
        _pointer.Position = touch.Position;
        _pointer.Hit = UiSystem.ElementAt(touch.Position)?.Node;
        Hover(_pointer.Hit);
        if (touch.Delta == Vec2.Zero)
        {
            return;
        }

        if (!_pointer.IsDragging && Vec2.Distance(touch.Position, _pointer.PressPosition) >= DragDistance)
        {
            BeginDrag();
        }

        Send(_pointer.Dragged, PointerAction.Drag, _pointer);
    }

    /// <summary>A cancelled gesture lets go of everything, but neither clicks nor drops.</summary>
    public void Release(bool cancelled)
    {
        var clicks = !cancelled && NearestListener(_pointer.Hit, PointerAction.Click, _pointer) == _clickable;
        Send(_pointer.Pressed, PointerAction.Up, _pointer);
        Send(clicks ? _clickable : null, PointerAction.Click, _pointer);
        if (!cancelled && _pointer.Dragged != null)
        {
            Send(NearestListener(_pointer.Hit, PointerAction.Drop, _pointer), PointerAction.Drop, _pointer);
        }

        Send(_pointer.Dragged, PointerAction.EndDrag, _pointer);
        Hover(null);
    }

    private void BeginDrag()
    {
        _pointer.Dragged = NearestListener(_firstHit, PointerAction.Drag, _pointer);
        if (_pointer.Dragged is null)
        {
            return;
        }

        // A list that starts to scroll takes the finger away from the button that it went down on.
        if (_pointer.Dragged != _pointer.Pressed)
        {
            Send(_pointer.Pressed, PointerAction.Up, _pointer);
            _pointer.Pressed = null;
            _clickable = null;
        }

        Send(_pointer.Dragged, PointerAction.BeginDrag, _pointer);
    }

    private void Hover(Node? hit)
    {
        for (var i = _hovered.Count - 1; i >= 0; i--)
        {
            var node = _hovered[i];
            if (hit?.IsWithin(node) != true)
            {
                _hovered.RemoveAt(i);
                Send(node, PointerAction.Exit, _pointer);
            }
        }

        // Parents stay ahead of their children in the list, so that a finger leaves the innermost node first.
        var known = _hovered.Count;
        for (var node = hit; node is not null && !_hovered.Contains(node); node = node.Parent)
        {
            _hovered.Insert(known, node);
            Send(node, PointerAction.Enter, _pointer);
        }
    }
}
