namespace Tumbocraft.Services.Utils;

/// <summary>How far a <see cref="FetchInstanceBehaviour{T}"/> has come.</summary>
public enum FetchType
{
    NotFetched = 0,
    Fetched = 1,
    Finished = 2,
}

/// <summary>A single instance that fetches its data first and makes callers wait for it.</summary>
public class FetchInstanceBehaviour<T> : InstanceBehaviour<T>
    where T : FetchInstanceBehaviour<T>
{
    protected FetchType m_Status;
    private Action? m_Delegates;

    public override void OnFirstFrame() => StartRoutine(Fetch());

    public override void OnFrame()
    {
        if (m_Status == FetchType.Fetched)
        {
            m_Status = FetchType.Finished;
            OnFetched();
        }
    }

    public void RegisterRunAfterFetch(Action? callback)
    {
        if (m_Status == FetchType.NotFetched)
        {
            m_Delegates += callback;
        }
        else
        {
            callback?.Invoke();
        }
    }

    /// <summary>Overrides load over as many frames as they need, then set the status to fetched.</summary>
    protected virtual IEnumerator Fetch()
    {
        yield return null;
    }

    protected virtual void OnFetched() => m_Delegates?.Invoke();
}

/// <summary>The utility library's component base, with the broadcasts of <see cref="Misc"/>.</summary>
public class AdvancedBehaviour : Component
{
    public void Run<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => Misc.Run(this, f);

    public void RunChilds<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => Misc.RunChilds(this, f);

    public void RunChildsObjectScope<T, T2>(ComponentRunnerDelegate<T>.Run? f)
        where T : class
        where T2 : class => Misc.RunChildsObjectScope<T, T2>(this, f);

    public void RunParent<T>(ComponentRunnerDelegate<T>.Run? f)
        where T : class => Misc.RunParent(this, f);
}

/// <summary>A component with one live instance: the last one created, until any of them is destroyed.</summary>
public class InstanceBehaviour<T> : AdvancedBehaviour
    where T : InstanceBehaviour<T>
{
    public static T? Instance;

    public override void OnCreate() => Instance = (T)this;

    public override void OnTearDown() => Instance = null;
}

/// <summary>The one object of a plain class, made when first asked for.</summary>
public class Singleton<T>
    where T : class, new()
{
    private static T? instance;

    public static T Instance => instance ??= new T();
}
