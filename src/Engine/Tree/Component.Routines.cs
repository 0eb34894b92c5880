namespace Marrowvale.Engine.Tree;

public abstract partial class Component
{
    private List<Routine>? _routines;

    /// <summary>
    /// Runs the steps up to their first wait (see <see cref="Wait"/>), and the rest in later frames, until the node
    /// leaves play. On a node that is not in play, nothing runs and the handle is done already.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(this, steps);
        if (Node.IsActive && !IsDying)
        {
            (_routines ??= []).Add(routine);
            routine.Start();
        }
        return routine;
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopRoutine(IEnumerator? steps) => StopWhere(routine => ReferenceEquals(routine.Steps, steps));

    /// <summary>Stops every routine of this component that came from the method of that name.</summary>
    public void StopRoutinesNamed(string method) => StopWhere(routine => routine.ComesFrom(method));

    public void StopAllRoutines()
    {
        while (_routines is [.., var last])
        {
            last.Stop();
        }
    }

    /// <summary>Calls a method after some game time, in play or not, unless this is destroyed first.</summary>
    public void CallLater(Action method, float seconds) =>
        DelayedCall.Schedule(this, method.Method.Name, method, seconds);

    public void CallLater(string method, float seconds) =>
        DelayedCall.Schedule(this, method, () => Call(method), seconds);

    /// <summary>Cancels every pending call of the method of that name.</summary>
    public void CancelCall(string method) => DelayedCall.Cancel(this, method);

    public bool IsCallPending(string method) => DelayedCall.IsPending(this, method);

    internal void Forget(Routine routine) => _routines?.Remove(routine);

    private void StopWhere(Predicate<Routine> test) => _routines?.FindAll(test).ForEach(routine => routine.Stop());
}
