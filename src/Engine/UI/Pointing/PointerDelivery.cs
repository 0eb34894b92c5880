/*
 * Delivery is a search followed by a call. NearestListener climbs from a node through its parents
 * to the first with a component that listens; Send calls the listening components of one node and
 * does not climb. Gesture keeps the node found in between, so a press or drag can end on the node
 * that took it.
 */
namespace Marrowvale.Engine.UI.Pointing;

/// <summary>Finds who listens to what a finger did, and tells them.</summary>
internal static class PointerDelivery
{
    public static Node? NearestListener(Node? node, PointerAction action, PointerEvent pointer)
    {
        for (node = node.OrNull(); node is not null; node = node.Parent)
        {
            for (var i = 0; i < node.Components.Count; i++)
            {
                if (Listens(node.Components[i], action, pointer))
                {
                    return node;
                }
            }
        }

        return null;
    }

    public static void Send(Node? node, PointerAction action, PointerEvent pointer)
    {
        if (node == null)
        {
            return;
        }

        // Listeners are told from a collected list, so one that adds or removes components of the
        // node does not disturb the loop.
        using var components = Scratch<Component>.Rent();
        node.Collect(components.Items);
        foreach (var component in components.Items)
        {
            // An exception is logged against its component, and the node's other listeners and the
            // gesture carry on.
            try
            {
                if (Listens(component, action, pointer))
                {
                    Tell(component, action, pointer);
                }
            }
            catch (Exception exception)
            {
                EngineLog.Exception(exception, component);
            }
        }
    }

    /// <summary>
    /// The component's own answer is asked last, once its interface and IsRunning fit. The default
    /// arm stands for BeginDrag, Drag and EndDrag.
    /// </summary>
    private static bool Listens(Component component, PointerAction action, PointerEvent pointer) =>
        component is IPointerListener listener
        && component.IsRunning
        && action switch
        {
            PointerAction.Down or PointerAction.Up => listener is IPressListener,
            PointerAction.Click => listener is IClickListener,
            PointerAction.Enter or PointerAction.Exit => listener is IHoverListener,
            PointerAction.Drop => listener is IDropListener,
            _ => listener is IDragListener,
        }
        && listener.Listens(action, pointer);

    /// <summary>
    /// The casts hold only after Listens has agreed to the same action. The default arm here is
    /// Drop, so a new action needs an arm in both switches.
    /// </summary>
    private static void Tell(Component listener, PointerAction action, PointerEvent pointer)
    {
        Action<Component, PointerEvent> tell = action switch
        {
            PointerAction.Down => static (to, e) => ((IPressListener)to).OnPointerDown(e),
            PointerAction.Up => static (to, e) => ((IPressListener)to).OnPointerUp(e),
            PointerAction.Click => static (to, e) => ((IClickListener)to).OnPointerClick(e),
            PointerAction.Enter => static (to, e) => ((IHoverListener)to).OnPointerEnter(e),
            PointerAction.Exit => static (to, e) => ((IHoverListener)to).OnPointerExit(e),
            PointerAction.BeginDrag => static (to, e) => ((IDragListener)to).OnBeginDrag(e),
            PointerAction.Drag => static (to, e) => ((IDragListener)to).OnDrag(e),
            PointerAction.EndDrag => static (to, e) => ((IDragListener)to).OnEndDrag(e),
            _ => static (to, e) => ((IDropListener)to).OnDrop(e),
        };
        tell(listener, pointer);
    }
}
