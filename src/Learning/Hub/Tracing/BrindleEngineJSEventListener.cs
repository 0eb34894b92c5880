namespace Marrowvale.Learning.Hub;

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
        if (!eventListeners.Contains(host))
        {
            eventListeners.Add(host);
        }
    }

    public void UnregisterListener(BrindleEngineJSEventHost host) => eventListeners.Remove(host);

    // From the last to the first, so that a host may leave while it is told.
    private void Tell(Action<BrindleEngineJSEventHost> tell)
    {
        for (var index = eventListeners.Count - 1; index >= 0; index = Math.Min(index, eventListeners.Count) - 1)
        {
            tell(eventListeners[index]);
        }
    }
}
