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
