namespace Marrowvale.Game.Foundation;

/// <summary>Lets a plain object run routines on a component, and stop its own without touching the component's.</summary>
[Transient]
public class Routiner(Component host)
{
    private readonly List<Routine> _started = [];

    public void StartRoutine(IEnumerator routine)
    {
        if (host.StartRoutine(routine) is { } started)
        {
            _started.Add(started);
        }
    }

    public void StopAllRoutines()
    {
        _started.ForEach(routine => host.StopRoutine(routine));
        _started.Clear();
    }
}
