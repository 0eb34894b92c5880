namespace Marrowvale.Engine.Tree;

/// <summary>
/// An event that content can bind listeners to. Bound listeners run first, follow the tree when it is copied and
/// survive <see cref="RemoveAll"/>; added ones belong to the running game. One failing listener stops no other.
/// </summary>
public abstract class SignalBase<TListener>
    where TListener : Delegate
{
    private TListener[] _bound = [];

    [Transient]
    private TListener[]? _added;

    public void Bind(TListener listener) => _bound = [.. _bound, listener];

    public void Unbind(TListener listener) => _bound = Array.FindAll(_bound, other => !other.Equals(listener));

    public void Add(TListener listener) => _added = [.. _added ?? [], listener];

    /// <summary>Removes every added listener that equals this one.</summary>
    public void Remove(TListener listener) => _added = Array.FindAll(_added ?? [], other => !other.Equals(listener));

    public void RemoveAll() => _added = null;

    /// <summary>Makes this the only added listener.</summary>
    public void ReplaceWith(TListener listener) => _added = [listener];

    private protected void Raise<TArgument>(TArgument argument, Action<TListener, TArgument> call)
    {
        foreach (var listeners in (ReadOnlySpan<TListener[]>)[_bound, _added ?? []])
        {
            foreach (var listener in listeners)
            {
                try
                {
                    call(listener, argument);
                }
                catch (Exception exception)
                {
                    EngineLog.Exception(exception, listener.Target);
                }
            }
        }
    }
}

/// <inheritdoc/>
public class Signal : SignalBase<Action>
{
    public void Raise() => Raise(0, static (listener, _) => listener());
}

/// <inheritdoc/>
public class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T argument) => Raise(argument, static (listener, value) => listener(value));
}

/// <inheritdoc/>
public class Signal<T1, T2> : SignalBase<Action<T1, T2>>
{
    public void Raise(T1 first, T2 second) =>
        Raise((first, second), static (listener, pair) => listener(pair.first, pair.second));
}
