namespace Marrowvale.Learning.Hub;

/// <summary>Hears a channel while it is enabled, and passes each value on to the event of its kind.</summary>
public sealed class BrindleEngineJSEventHost : Component
{
    public BrindleEngineJSEventListener brindleEngineJS = null!;
    public StringEvent stringEvent = new();
    public VoidEvent voidEvent = new();
    public BoolEvent boolEvent = new();
    public IntEvent intEvent = new();
    public ListEvent listEvent = new();
    public DictEvent dictEvent = new();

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
