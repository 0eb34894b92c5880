/*
 * Sorts components into lists by the callbacks they override, and runs each list when the game
 * loop asks. A component without its first frame waits in Newcomers; RunFirstFrames marks it,
 * joins it to the lists and calls OnFirstFrame. Run empties that queue first, so OnFirstFrame
 * comes before a component's other callbacks.
 */
namespace Marrowvale.Engine.Loop;

/// <summary>Knows which running components override which per-frame callback, and calls only those.</summary>
internal static class FrameCallbacks
{
    private const Callbacks Any =
        Callbacks.OnFirstFrame | Callbacks.OnPhysicsStep | Callbacks.OnFrame | Callbacks.OnLateFrame;

    private static readonly Queue<Component> Newcomers = new();
    private static readonly ActiveList<Component> Physics = new();
    private static readonly ActiveList<Component> Frame = new();
    private static readonly ActiveList<Component> Late = new();

    private static readonly (Callbacks Callback, ActiveList<Component> Members)[] Lists =
    [
        (Callbacks.OnPhysicsStep, Physics),
        (Callbacks.OnFrame, Frame),
        (Callbacks.OnLateFrame, Late),
    ];

    public static void Join(Component component)
    {
        if (!component.HadFirstFrame)
        {
            if (component.Overrides(Any))
            {
                Newcomers.Enqueue(component);
            }
            return;
        }
        foreach (var (callback, members) in Lists)
        {
            if (component.Overrides(callback))
            {
                members.Add(component);
            }
        }
    }

    /// <summary>
    /// Newcomers is left alone here; RunFirstFrames passes over a component that no longer runs.
    /// </summary>
    public static void Leave(Component component)
    {
        foreach (var (callback, members) in Lists)
        {
            if (component.Overrides(callback))
            {
                members.Remove(component);
            }
        }
    }

    public static void RunFirstFrames()
    {
        // Components that join during an OnFirstFrame are served in this same loop.
        while (Newcomers.TryDequeue(out var component))
        {
            // A component that left and rejoined may be queued twice; the flag makes the second
            // entry do nothing.
            if (component is { IsRunning: true, HadFirstFrame: false })
            {
                // Must be set before Join, which would otherwise queue the component again, and
                // this loop would not end.
                component.HadFirstFrame = true;
                Join(component);
                Guard.Run(component, static newcomer => newcomer.OnFirstFrame());
            }
        }
    }

    public static void RunPhysicsStep() => Run(Physics, static component => component.OnPhysicsStep());

    public static void RunFrame() => Run(Frame, static component => component.OnFrame());

    public static void RunLateFrame() => Run(Late, static component => component.OnLateFrame());

    private static void Run(ActiveList<Component> members, Action<Component> callback)
    {
        RunFirstFrames();
        foreach (var component in members)
        {
            // The try is inside the loop, so one failure does not cost the others their turn. The
            // failing component stays listed.
            try
            {
                callback(component);
            }
            catch (Exception exception)
            {
                EngineLog.Exception(exception, component);
            }
        }
    }
}
