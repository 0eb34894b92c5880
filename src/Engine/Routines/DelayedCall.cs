namespace Marrowvale.Engine.Routines;

/// <summary>A call that waits for its time, once or over and over, and dies with its owner.</summary>
internal sealed class DelayedCall(Entity owner, string? name, Action action, double due, float interval) : Identified
{
    private static readonly ActiveList<DelayedCall> Pending = new();

    private double _due = due;

    public static void Schedule(Entity owner, string? name, Action action, float delay, float interval = 0) =>
        Pending.Add(new(owner, name, action, Clock.ExactTime + delay, interval));

    public static void Cancel(Entity owner, string? name)
    {
        foreach (var call in Pending)
        {
            if (call.Matches(owner, name))
            {
                Pending.Remove(call);
            }
        }
    }

    public static bool IsPending(Entity owner, string? name)
    {
        foreach (var call in Pending)
        {
            if (call.Matches(owner, name))
            {
                return true;
            }
        }
        return false;
    }

    public static void FireDue()
    {
        foreach (var call in Pending)
        {
            call.FireIfDue();
        }
    }

    // A call without a name is a timed destruction, which cannot be taken back.
    private bool Matches(Entity entity, string? method) =>
        ReferenceEquals(owner, entity) && name is not null && (method is null || method == name);

    private void FireIfDue()
    {
        if (owner.IsGone)
        {
            Pending.Remove(this);
        }
        else if (Clock.HasReached(_due))
        {
            _due = Math.Max(_due + interval, Clock.ExactTime);
            if (interval <= 0)
            {
                Pending.Remove(this);
            }
            Guard.Run(action);
        }
    }
}
