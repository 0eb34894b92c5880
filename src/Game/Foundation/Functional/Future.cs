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
