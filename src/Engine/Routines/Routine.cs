/*
 * Drives an iterator in slices: Start runs it at once up to its first wait, and later passes over
 * the shared Running list resume it when that wait is due. The timed pass serves clocks,
 * conditions and awaited work, while the physics and end-of-frame passes serve only their own kind
 * of wait. Nested iterators run from a stack, innermost first, and a routine that ends advances
 * its waiters itself.
 */
using System.Runtime.CompilerServices;

namespace Marrowvale.Engine.Routines;

/// <summary>Steps that a component runs over several frames. Yield the handle to wait for their end.</summary>
[Transient]
public sealed class Routine : Identified, IPending
{
    private static readonly ActiveList<Routine> Running = new();

    // Inner steps of stopped routines, so that one that is started again goes on where it was.
    [ProcessWide]
    private static readonly ConditionalWeakTable<IEnumerator, Stack<IEnumerator>> Interrupted = [];

    /// <summary>
    /// Counts passes of all three kinds, to tell a wait begun during a pass from an earlier one.
    /// </summary>
    private static int _pass;

    private readonly Component _owner;
    private Stack<IEnumerator>? _inner;
    private List<Routine>? _waiters;
    private object? _awaited;
    private Wait _wait = Wait.Frame;
    private double _deadline;
    private int _waitingSinceFrame;
    private int _waitingSincePass;

    internal Routine(Component owner, IEnumerator steps)
    {
        _owner = owner;
        Steps = steps;
    }

    /// <summary>Whether it has ended, been stopped, or never ran.</summary>
    public bool IsDone { get; private set; } = true;

    internal IEnumerator Steps { get; }

    public void Stop()
    {
        if (IsDone)
        {
            return;
        }
        IsDone = true;
        Running.Remove(this);
        _owner.Forget(this);
        if (_inner is { Count: > 0 })
        {
            Interrupted.AddOrUpdate(Steps, _inner);
        }
    }

    internal static void ResumeTimed() => ResumeAll(null);

    internal static void ResumeAfterPhysicsStep() => ResumeAll(WaitKind.PhysicsStep);

    internal static void ResumeAtEndOfFrame() => ResumeAll(WaitKind.EndOfFrame);

    // The compiler names an iterator's class "<Method>d__1".
    internal bool ComesFrom(string method) => Steps.GetType().Name.StartsWith($"<{method}>", StringComparison.Ordinal);

    internal void Start()
    {
        IsDone = false;
        Running.Add(this);
        // Takes over the inner stack that Stop saved for this same iterator, or null if there is
        // none.
        Interrupted.Remove(Steps, out _inner);
        Advance();
    }

    private static void ResumeAll(WaitKind? moment)
    {
        _pass++;
        foreach (var routine in Running)
        {
            try
            {
                if (routine.IsDue(moment))
                {
                    routine.Advance();
                }
            }
            catch (Exception exception)
            {
                // A condition that throws in IsDue ends its own routine here, and the others still
                // get their turn.
                routine.Stop();
                EngineLog.Exception(exception, routine._owner);
            }
        }
    }

    private bool IsDue(WaitKind? moment)
    {
        if (moment is not null)
        {
            // A wait begun in pass 7 is due from pass 8 on, so one pass can't meet two such yields
            // in a row.
            return _wait.Kind == moment && _pass > _waitingSincePass;
        }
        // The frame test holds even a zero wait until the next frame. A failed or cancelled task
        // counts as completed, so the steps go on.
        return Clock.Frame > _waitingSinceFrame
            && _wait.Kind switch
            {
                WaitKind.Seconds => Clock.HasReached(_deadline)
                    && _awaited is not (IPending { IsDone: false } or Task { IsCompleted: false }),
                WaitKind.RealSeconds => Clock.HasReallyReached(_deadline),
                WaitKind.Condition => _wait.Condition!(),
                _ => false,
            };
    }

    private void Advance()
    {
        try
        {
            RunToNextWait();
        }
        catch (Exception exception)
        {
            // Dropped before Stop, which would otherwise save the stack for a restart inside the
            // failed steps.
            _inner = null;
            Stop();
            EngineLog.Exception(exception, _owner);
        }
    }

    private void RunToNextWait()
    {
        while (!IsDone)
        {
            var isInner = _inner is { Count: > 0 };
            var steps = isInner ? _inner!.Peek() : Steps;
            if (!steps.MoveNext())
            {
                if (isInner)
                {
                    _inner!.TryPop(out _);
                }
                else
                {
                    Finish();
                }
            }
            else if (steps.Current is IEnumerator nested)
            {
                (_inner ??= new()).Push(nested);
            }
            else
            {
                BeginWaiting(steps.Current);
                return;
            }
        }
    }

    private void BeginWaiting(object? awaited)
    {
        _awaited = awaited;
        _wait = awaited as Wait ?? Wait.Frame;
        // Wait.Seconds(2) begun at time 10 gives 12. Null, a task or a routine waits as
        // Wait.Frame, whose zero duration makes the deadline now.
        _deadline = (_wait.Kind == WaitKind.RealSeconds ? Clock.ExactRealTime : Clock.ExactTime) + _wait.Duration;
        _waitingSinceFrame = Clock.Frame;
        _waitingSincePass = _pass;
        if (awaited is Routine { IsDone: false } other)
        {
            (other._waiters ??= []).Add(this);
        }
    }

    private void Finish()
    {
        Stop();
        // Waiters go on in this same frame. After a mere Stop they go on in a later timed pass,
        // once IsDue sees IsDone.
        _waiters?.ForEach(waiter => waiter.Advance());
    }
}
