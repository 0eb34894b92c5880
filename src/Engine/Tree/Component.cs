using System.Diagnostics.CodeAnalysis;

namespace Marrowvale.Engine.Tree;

/// <summary>A piece of behaviour or appearance on a node. Add one with <see cref="Node.Add{T}"/>.</summary>
public abstract partial class Component : Entity
{
    private static Node? _nodeOfNext;

    protected Component()
    {
        Node =
            _nodeOfNext
            ?? throw new InvalidOperationException($"Add a {GetType().Name} to a node instead of constructing it.");
        _nodeOfNext = null;
        Kind = ComponentKind.Of(GetType());
    }

    public Node Node { get; }

    /// <summary>The node's name.</summary>
    public string Name
    {
        get => Node.Name;
        set => Node.Name = value;
    }

    /// <summary>A disabled component gets no callbacks, but is still found, takes calls and runs its routines.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled != value)
            {
                _enabled = value;
                SwitchIfDue();
            }
        }
    }

    /// <summary>Whether this is enabled and its node is in play.</summary>
    public bool IsRunning => _enabled && Node.IsActive && !IsDying;

    /// <summary>Known already in the constructor, which must register nothing if it is true.</summary>
    public bool IsTemplatePart => Node.IsTemplatePart;

    internal ComponentKind Kind { get; }

    private protected override Node Owner => Node;

    /// <summary>Once, when the node is first in play, before any of its tree is activated.</summary>
    public virtual void OnCreate() { }

    public virtual void OnActivate() { }

    /// <summary>Once, before the first per-frame callback. To spread it over frames, start a routine here.</summary>
    public virtual void OnFirstFrame() { }

    public virtual void OnPhysicsStep() { }

    public virtual void OnFrame() { }

    /// <summary>After routines and animation have moved things.</summary>
    public virtual void OnLateFrame() { }

    public virtual void OnDeactivate() { }

    /// <summary>Once, on destruction, if <see cref="OnCreate"/> has run.</summary>
    public virtual void OnTearDown() { }

    public virtual void OnFocus(bool focused) { }

    /// <summary>The window was minimised or restored.</summary>
    public virtual void OnPause(bool paused) { }

    public virtual void OnQuit() { }

    public virtual void OnLowMemory() { }

    /// <summary>Before the camera on this node takes its picture.</summary>
    public virtual void OnBeforeRender() { }

    /// <summary>A camera is about to draw the renderer on this node.</summary>
    public virtual void OnAboutToBeDrawn() { }

    public virtual void OnBecameVisible() { }

    public virtual void OnBecameInvisible() { }

    public T? Get<T>()
        where T : class => Node.Get<T>();

    public bool TryGet<T>([NotNullWhen(true)] out T? component)
        where T : class => Node.TryGet(out component);

    public T[] GetAll<T>()
        where T : class => Node.GetAll<T>();

    public T? GetBelow<T>(bool includeInactive = false)
        where T : class => Node.GetBelow<T>(includeInactive);

    public T[] GetAllBelow<T>(bool includeInactive = false)
        where T : class => Node.GetAllBelow<T>(includeInactive);

    public T? GetAbove<T>(bool includeInactive = false)
        where T : class => Node.GetAbove<T>(includeInactive);

    public T[] GetAllAbove<T>(bool includeInactive = false)
        where T : class => Node.GetAllAbove<T>(includeInactive);

    /// <summary>
    /// Calls a method of any visibility by name, with the argument if it takes it. A routine is started.
    /// </summary>
    /// <returns>Whether there was such a method.</returns>
    public bool Call(string method, object? argument = null)
    {
        if (IsGone || Kind.FindMethod(method, argument) is not { } found)
        {
            return false;
        }
        try
        {
            object?[]? arguments = found.GetParameters().Length == 0 ? null : [argument];
            if (
                found.Invoke(this, System.Reflection.BindingFlags.DoNotWrapExceptions, null, arguments, null)
                is IEnumerator steps
            )
            {
                StartRoutine(steps);
            }
        }
        catch (Exception exception)
        {
            EngineLog.Exception(exception, this);
        }
        return true;
    }

    public override string ToString() => $"{GetType().Name} on {Node.Path}";

    internal static Component Construct(ComponentKind kind, Node node) => Construct(kind.Construct, node);

    internal static T Construct<T>(Func<T> make, Node node)
        where T : Component
    {
        // Field initialisers run before the base constructor and may build other components in between.
        var outer = _nodeOfNext;
        _nodeOfNext = node;
        try
        {
            return make();
        }
        finally
        {
            _nodeOfNext = outer;
        }
    }
}
