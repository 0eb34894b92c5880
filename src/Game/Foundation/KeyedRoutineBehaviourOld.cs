namespace Marrowvale.Game.Foundation;

/// <summary>A component whose routines are kept by key and go on where they were when it is activated again.</summary>
public class KeyedRoutineBehaviourOld : AdvancedBehaviour_Old
{
    private readonly OrderedDictionary<string, IEnumerator> m_Routines = [];

    public override void OnActivate()
    {
        // A routine's first step may stop or replace the ones after it.
        foreach (var routine in m_Routines.Values.ToArray())
        {
            if (m_Routines.ContainsValue(routine))
            {
                // Merely disabling the component left it running; it must not run twice over.
                StopRoutine(routine);
                StartRoutine(routine);
            }
        }
    }

    /// <summary>Replaces the key's routine. On an inactive node the new one waits for activation.</summary>
    public void StartRoutine(string key, IEnumerator routine)
    {
        StopRoutine(key);
        if (Node.IsActive)
        {
            StartRoutine(routine);
        }

        m_Routines[key] = routine;
    }

    public void StopRoutine(string key)
    {
        if (m_Routines.Remove(key, out var routine))
        {
            StopRoutine(routine);
        }
    }

    public new void StopAllRoutines()
    {
        base.StopAllRoutines();
        m_Routines.Clear();
    }
}

/// <summary>A component whose <see cref="Init"/> runs once, however often its first frame is called for.</summary>
public class AdvancedBehaviourOldWithInit : AdvancedBehaviour_Old
{
    [Transient]
    public bool m_Initialized;

    /// <summary>Call this by hand to use a fresh copy before the engine reaches it.</summary>
    public override void OnFirstFrame()
    {
        if (m_Initialized)
        {
            return;
        }

        Init();
        m_Initialized = true;
    }

    public virtual void Init() { }
}
