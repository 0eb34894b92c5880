namespace Marrowvale.Engine.UI.Pointing;

/// <summary>Raises signals for the pointer events of its node. Those that it has no entry for pass it by.</summary>
public sealed class UiEventTrigger
    : Component,
        IPressListener,
        IClickListener,
        IHoverListener,
        IDragListener,
        IDropListener
{
    public List<Entry> Entries { get; } = [];

    /// <summary>Appends an entry and hands out its signal: <c>trigger.On(PointerAction.Down).Bind(...)</c>.</summary>
    public Signal<PointerEvent> On(PointerAction action)
    {
        Entries.Add(new Entry(action, new Signal<PointerEvent>()));
        return Entries[^1].Signal;
    }

    public bool Listens(PointerAction action, PointerEvent pointer)
    {
        foreach (var entry in Entries)
        {
            if (Leading(entry.Action) == Leading(action))
            {
                return true;
            }
        }

        return false;
    }

    public void OnPointerDown(PointerEvent pointer) => Raise(PointerAction.Down, pointer);

    public void OnPointerUp(PointerEvent pointer) => Raise(PointerAction.Up, pointer);

    public void OnPointerClick(PointerEvent pointer) => Raise(PointerAction.Click, pointer);

    public void OnPointerEnter(PointerEvent pointer) => Raise(PointerAction.Enter, pointer);

    public void OnPointerExit(PointerEvent pointer) => Raise(PointerAction.Exit, pointer);

    public void OnBeginDrag(PointerEvent pointer) => Raise(PointerAction.BeginDrag, pointer);

    public void OnDrag(PointerEvent pointer) => Raise(PointerAction.Drag, pointer);

    public void OnEndDrag(PointerEvent pointer) => Raise(PointerAction.EndDrag, pointer);

    public void OnDrop(PointerEvent pointer) => Raise(PointerAction.Drop, pointer);

    // To hear a release one must have taken the press, and to hear a drag's ends, the drag.
    private static PointerAction Leading(PointerAction action) =>
        action switch
        {
            PointerAction.Up => PointerAction.Down,
            PointerAction.BeginDrag or PointerAction.EndDrag => PointerAction.Drag,
            _ => action,
        };

    private void Raise(PointerAction action, PointerEvent pointer)
    {
        for (var i = 0; i < Entries.Count; i++)
        {
            if (Entries[i].Action == action)
            {
                Entries[i].Signal.Raise(pointer);
            }
        }
    }

    /// <summary>A signal and the event that raises it.</summary>
    public sealed record Entry(PointerAction Action, Signal<PointerEvent> Signal);
}
