namespace Tumbocraft.Services.Functional;

/// <summary>A value that is given once, and tells its subscribers inside that call.</summary>
public class Future<T> : IFuture<T>, IPromise<T>
{
    private readonly List<Action<T>> actions = new(1);
    private T result = default!;
    private bool isCompleted;

    public virtual Option<T> CurrentValue => isCompleted ? Option.Some(result) : Option.None<T>();

    public virtual void Subscribe(Action<T> action)
    {
        if (isCompleted)
        {
            action(result);
        }
        else
        {
            actions.Add(action);
        }
    }

    public virtual void Complete(T a)
    {
        if (isCompleted)
        {
            Log.Error($"Trying to complete Future with {a}, when it is already completed with {result}.");
        }
        else
        {
            CompleteInternal(a);
        }
    }

    public virtual void TryComplete(T a)
    {
        if (!isCompleted)
        {
            CompleteInternal(a);
        }
    }

    private void CompleteInternal(T a)
    {
        result = a;
        isCompleted = true;
        actions.ForEach(action => action(a));
        actions.Clear();
    }
}

/// <summary>Makes futures.</summary>
public static class Future
{
    public static IFuture<T> Create<T>(out IPromise<T> promise)
    {
        var future = new Future<T>();
        promise = future;
        return future;
    }
}

/// <summary>A value that will be known later.</summary>
public interface IFuture<T>
{
    Option<T> CurrentValue { get; }

    /// <summary>Calls the action with the value, at once if it is known already.</summary>
    void Subscribe(Action<T> action);
}

/// <summary>The side of a future that gives it its value.</summary>
public interface IPromise<in T>
{
    /// <summary>A second value is logged as an error and ignored.</summary>
    void Complete(T a);

    /// <summary>A second value is ignored.</summary>
    void TryComplete(T a);
}

/// <summary>Chains futures, and awaits them.</summary>
public static class Extensions
{
    public static IFuture<TResult> Map<T, TResult>(this IFuture<T> future, Func<T, TResult> fn)
    {
        var mapped = Future.Create<TResult>(out var promise);
        future.Subscribe(a => promise.Complete(fn(a)));
        return mapped;
    }

    public static IFuture<TResult> FlatMap<T, TResult>(this IFuture<T> future, Func<T, IFuture<TResult>> fn)
    {
        var mapped = Future.Create<TResult>(out var promise);
        future.Subscribe(a => fn(a).Subscribe(promise.Complete));
        return mapped;
    }

    /// <summary>A task that looks for the value once a frame.</summary>
    public static Task<T> ToAwaitableTask<T>(this IFuture<T> future)
    {
        var source = new TaskCompletionSource<T>();
        Poll();
        return source.Task;

        void Poll()
        {
            try
            {
                if (future.CurrentValue.ValueOut(out var value))
                {
                    source.SetResult(value);
                }
                else
                {
                    MainThread.Post(Poll);
                }
            }
            catch (Exception failure)
            {
                source.SetException(failure);
            }
        }
    }
}
