/*
 * Builds on futures without blocking. Map and FlatMap subscribe to the source and complete a new
 * future from its value, while ToAwaitableTask polls CurrentValue.
 */
namespace Tumbocraft.Services.Functional;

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
        // Two subscriptions in a row: the source's value picks the inner future, whose value then
        // completes the result.
        future.Subscribe(a => fn(a).Subscribe(promise.Complete));
        return mapped;
    }

    /// <summary>A task that looks for the value once a frame.</summary>
    public static Task<T> ToAwaitableTask<T>(this IFuture<T> future)
    {
        var source = new TaskCompletionSource<T>();
        // The first look happens at once, so a value already known gives a finished task.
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
                // An exception while reading the value fails the task and ends the polling.
                source.SetException(failure);
            }
        }
    }
}
