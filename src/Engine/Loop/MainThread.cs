using System.Collections.Concurrent;

namespace Marrowvale.Engine.Loop;

/// <summary>The way back from a worker thread: the scene tree may be touched by the main thread only.</summary>
public static class MainThread
{
    private static ConcurrentQueue<Action> _posted = new();

    /// <summary>Runs the action at the start of a later frame.</summary>
    public static void Post(Action action) => _posted.Enqueue(action);

    internal static void RunPosted()
    {
        // What these actions post in their turn waits for the next frame.
        for (var left = _posted.IsEmpty ? 0 : _posted.Count; left > 0 && _posted.TryDequeue(out var action); left--)
        {
            Guard.Run(action);
        }
    }

    internal static void Abandon() => _posted = new();
}
