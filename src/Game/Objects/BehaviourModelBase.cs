namespace Marrowvale.Game.Objects;

/// <summary>An object's state machine: runs one placement model at a time, and knows who owns the object.</summary>
public class BehaviourModelBase : InteractableObject
{
    /// <summary>The last state asked for, even when the table had no row for it.</summary>
    [Transient]
    public string m_CurModelType = "";

    /// <summary>The session of the finger, fall or holder that owns the object; empty when nobody does.</summary>
    [Transient]
    public string m_LockerString = "";

    [Transient]
    public PlacementModelBase? m_PlacementModel;

    /// <summary>The state before this one, which tells a finger what it took the object from.</summary>
    public string LastModelType { get; private set; } = "";

    protected Dictionary<string, Type> m_Creators = [];
    protected readonly Dictionary<string, PlacementModelBaseParams> m_Params = [];

    /// <summary>Sets a row of the state table; subclasses call it from their constructors.</summary>
    public virtual void Add(string key, Type t, PlacementModelBaseParams? prm = null)
    {
        m_Creators[key] = t;
        if (prm is not null)
        {
            m_Params[key] = prm;
        }
    }

    /// <summary>Switches state, unless another session holds the lock. Switching itself never locks.</summary>
    /// <returns>The model that is current afterwards; null when refused, or when the table has no such state.</returns>
    public virtual PlacementModelBase? CreatePlacementModel(
        string type,
        string session = "",
        PlacementModelBaseParams? parameters = null
    )
    {
        if (!Allows(session))
        {
            return null;
        }

        EndCurrentModel();
        LastModelType = m_CurModelType;
        m_CurModelType = type;
        if (!m_Creators.TryGetValue(type, out var modelType))
        {
            return null;
        }

        var model = (PlacementModelBase)Activator.CreateInstance(modelType)!;
        m_PlacementModel = model;
        model.SetParent(this);
        model.SetParameters(parameters);
        model.SetCtrParameters(m_Params.GetValueOrDefault(type));
        model.Construct();

        // Constructing may already have moved on to another state.
        return m_PlacementModel;
    }

    public bool LockBySession(string session) => ChangeLock(session, to: session);

    public bool UnLockBySession(string session) => ChangeLock(session, to: "");

    public void UnLockForced() => m_LockerString = "";

    public string GetLockSession() => m_LockerString;

    public PlacementModelBase? GetCurModel() => m_PlacementModel;

    public string GetCurModelType() => m_CurModelType;

    public void InstantFinalization() => m_PlacementModel?.InstantFinalization();

    public void ShowType() => Log.Debug($"Placement model {m_CurModelType} {m_PlacementModel}");

    public override void ResetState()
    {
        InstantFinalization();
        m_PlacementModel = null;
        m_CurModelType = "";
        UnLockForced();
        CreatePlacementModel("");
    }

    public override void PreSave()
    {
        if (m_PlacementModel is null)
        {
            return;
        }

        InstantFinalization();
        Run<DynamicPosition>(position => position.PreSave());
    }

    public override StateMicroSaveData? GetState() =>
        new BehaviourModelBaseMicroSaveData
        {
            Model = m_CurModelType,
            ModelParameters = m_PlacementModel?.GetState() ?? "",
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not BehaviourModelBaseMicroSaveData saved)
        {
            return;
        }

        try
        {
            CreatePlacementModel(saved.Model)?.ApplyState(saved.ModelParameters);
        }
        catch
        {
            // A half-made state, such as a drag without a finger, would fail every later save.
            UnLockForced();
            CreatePlacementModel("");
            throw;
        }
    }

    public override void OnTearDown() => EndCurrentModel();

    /// <summary>Gives this instance a table of its own before it changes one that its class shares.</summary>
    private protected void StopSharing(Dictionary<string, Type> shared)
    {
        if (m_Creators == shared)
        {
            m_Creators = new Dictionary<string, Type>(shared);
        }
    }

    private bool Allows(string session) => m_LockerString.Length == 0 || m_LockerString == session;

    private bool ChangeLock(string session, string to)
    {
        if (!Allows(session))
        {
            return false;
        }

        m_LockerString = to;
        return true;
    }

    private void EndCurrentModel()
    {
        m_PlacementModel?.Destruct();
        m_PlacementModel = null;
    }
}

/// <summary>The saved state name of an object, with whatever its placement model keeps.</summary>
public class BehaviourModelBaseMicroSaveData : StateMicroSaveData
{
    public string Model = "";
    public string ModelParameters = "";
}
