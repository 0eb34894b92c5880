namespace Marrowvale.Engine.UI.Pointing;

/// <summary>A component that hears of fingers. An event goes to the nearest node, from the one hit up, that listens.</summary>
public interface IPointerListener
{
    /// <summary>Answering false lets the event pass on to the nodes above.</summary>
    bool Listens(PointerAction action, PointerEvent pointer) => true;
}

/// <summary>Hears a finger go down on it, and hears that finger lift wherever it then is.</summary>
public interface IPressListener : IPointerListener
{
    void OnPointerDown(PointerEvent pointer);

    void OnPointerUp(PointerEvent pointer) { }
}

/// <summary>Hears a press and a release that were both on it.</summary>
public interface IClickListener : IPointerListener
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>Hears a finger that is down come over it or a node under it, and leave again.</summary>
public interface IHoverListener : IPointerListener
{
    void OnPointerEnter(PointerEvent pointer);

    void OnPointerExit(PointerEvent pointer) { }
}

/// <summary>Hears a finger that went down on it move away.</summary>
public interface IDragListener : IPointerListener
{
    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer) { }
}

/// <summary>Hears a drag end over it.</summary>
public interface IDropListener : IPointerListener
{
    void OnDrop(PointerEvent pointer);
}
