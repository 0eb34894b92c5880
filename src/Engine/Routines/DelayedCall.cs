/*
 * Holds actions until game time reaches their due moment, fixed by Schedule as the current time
 * plus the delay. FireDue walks the shared list, drops calls whose owner is gone and runs those
 * that are due. Entries leave during such walks, so the list must allow removal while it is
 * enumerated.
 */
namespace Marrowvale.Engine.Routines;

/// <summary>A call that waits for its time and dies with its owner.</summary>
internal sealed class DelayedCall(Entity owner, string? name, Action action, double due) : Identified
{
    private static readonly ActiveList<DelayedCall> Pending = new();

    public static void Schedule(Entity owner, string? name, Action action, float delay) =>
        Pending.Add(new(owner, name, action, Clock.ExactTime + delay));

    /// <summary>
    /// Takes out each match, since Schedule lets several calls share an owner and name.
    /// </summary>
    public static void Cancel(Entity owner, string name)
    {
        foreach (var call in Pending)
        {
            if (call.Matches(owner, name))
            {
                Pending.Remove(call);
            }
        }
    }

    public static bool IsPending(Entity owner, string name)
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
    private bool Matches(Entity entity, string method) => ReferenceEquals(owner, entity) && method == name;

    private void FireIfDue()
    {
        if (owner.IsGone)
        {
            Pending.Remove(this);
        }
        else if (Clock.HasReached(due))
        {
            // Leaves the list first, so a repeat that the action schedules is a separate entry.
            Pending.Remove(this);
            Guard.Run(action);
        }
    }
}
