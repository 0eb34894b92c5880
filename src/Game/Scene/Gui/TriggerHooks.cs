namespace Marrowvale.Game.Scene;

/// <summary>Adds entries to event triggers, and keeps them in a list so that their owner can take them back.</summary>
internal static class TriggerHooks
{
    public static void Hook(
        this List<Signal<PointerEvent>> hooks,
        UiEventTrigger trigger,
        Action action,
        PointerAction type
    )
    {
        var signal = new Signal<PointerEvent>();
        signal.Add(_ => action());
        hooks.Add(signal);
        trigger.Entries.Add(new(type, signal));
    }

    public static void Unhook(this List<Signal<PointerEvent>> hooks)
    {
        hooks.ForEach(signal => signal.RemoveAll());
        hooks.Clear();
    }
}
