/*
 * Carries values from screens to components through a shared channel asset. An enabled host is
 * registered with its channel; a Raise on the channel goes through Tell to the registered hosts,
 * and each host raises its own event for that type of value. The overload chosen at compile time
 * decides which event fires.
 */
namespace Marrowvale.Learning.Hub;

/// <summary>Hears a channel while it is enabled, and passes each value on to the event of its kind.</summary>
public sealed class BrindleEngineJSEventHost : Component
{
    /// <summary>
    /// Must be set before the host is activated, because OnActivate registers with it at once.
    /// </summary>
    public BrindleEngineJSEventListener brindleEngineJS = null!;
    public StringEvent stringEvent = new();
    public VoidEvent voidEvent = new();
    public BoolEvent boolEvent = new();
    public IntEvent intEvent = new();
    public ListEvent listEvent = new();
    public DictEvent dictEvent = new();

    /// <summary>
    /// Paired with OnDeactivate, so a disabled host hears nothing and values raised meanwhile are
    /// not kept for it.
    /// </summary>
    public override void OnActivate() => brindleEngineJS.RegisterListener(this);

    public override void OnDeactivate() => brindleEngineJS.UnregisterListener(this);

    public void OnEventRaised() => voidEvent.Raise();

    public void OnEventRaised(string value) => stringEvent.Raise(value);

    public void OnEventRaised(bool value) => boolEvent.Raise(value);

    public void OnEventRaised(int value) => intEvent.Raise(value);

    public void OnEventRaised(List<string> value) => listEvent.Raise(value);

    public void OnEventRaised(JsonTable value) => dictEvent.Raise(value);

    public sealed class StringEvent : Signal<string>;

    public sealed class VoidEvent : Signal;

    public sealed class BoolEvent : Signal<bool>;

    public sealed class IntEvent : Signal<int>;

    public sealed class ListEvent : Signal<List<string>>;

    public sealed class DictEvent : Signal<JsonTable>;
}

/// <summary>A channel on which screens raise values for its hosts, without either knowing the other.</summary>
public sealed class BrindleEngineJSEventListener : Asset
{
    private readonly List<BrindleEngineJSEventHost> eventListeners = [];

    public void Raise() => Tell(host => host.voidEvent.Raise());

    public void Raise(string value) => Tell(host => host.OnEventRaised(value));

    public void Raise(bool value) => Tell(host => host.OnEventRaised(value));

    public void Raise(int value) => Tell(host => host.OnEventRaised(value));

    public void Raise(List<string> value) => Tell(host => host.OnEventRaised(value));

    public void Raise(JsonTable value) => Tell(host => host.OnEventRaised(value));

    public void RegisterListener(BrindleEngineJSEventHost host)
    {
        // Keeps one entry per host, so that a repeated registration does not make it hear a value
        // twice, and one removal is enough.
        if (!eventListeners.Contains(host))
        {
            eventListeners.Add(host);
        }
    }

    public void UnregisterListener(BrindleEngineJSEventHost host) => eventListeners.Remove(host);

    // From the last to the first, so that a host may leave while it is told.
    private void Tell(Action<BrindleEngineJSEventHost> tell)
    {
        // Min keeps the index inside a list that shrinks. With three hosts, if the one at 2
        // leaves, the count is 2 and the next index is 1; if two leave, the count is 1 and the
        // next is 0. A host that joins meanwhile is added at the end and is not told this time.
        for (var index = eventListeners.Count - 1; index >= 0; index = Math.Min(index, eventListeners.Count) - 1)
        {
            tell(eventListeners[index]);
        }
    }
}
