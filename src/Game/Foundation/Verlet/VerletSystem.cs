namespace Marrowvale.Game.Foundation;

/// <summary>A rope, tail or soft body: lets the atoms below it swing, holds them together, and sleeps when they rest.</summary>
public class VerletSystem : InteractableObject
{
    private const float RestCheckSeconds = 0.5f;
    private const float KickStrength = 0.2f;

    public Vec3 m_Gravity;
    public int m_Iterations = 6;

    /// <summary>The share of the object's own movement that free atoms follow.</summary>
    public float m_Compensation;
    public string m_DefaultState = "";
    public string m_DefaultGameState = "";
    public bool m_UseStandBy;
    public float m_StandByTreshold = 0.0002f;

    /// <summary>Systems that wake whenever this one is held.</summary>
    public VerletSystem[] m_SlaveSystems = [];

    protected VerletAtom[] m_Atoms = [];
    protected VerletConstrain[] m_Constrain = [];

    private readonly HashSet<int> m_Controller = [];
    private float m_StandByCheckTime;

    /// <summary>Whether it is awake.</summary>
    public bool m_Update { get; protected set; }

    public override void Init()
    {
        m_Atoms = GetAllBelow<VerletAtom>();
        m_Constrain = GetAllBelow<VerletConstrain>();
        ColdStartOrReset();
    }

    public override void ResetState()
    {
        base.ResetState();
        ColdStartOrReset();
    }

    public override void OnPhysicsStep()
    {
        if (!m_Update)
        {
            return;
        }
        foreach (var atom in m_Atoms)
        {
            atom.FixedProcess(m_Gravity.XY);
        }
        Satisfy();
        if (m_UseStandBy)
        {
            CheckForRest();
        }
    }

    public override void OnFrame()
    {
        for (var i = 0; m_Update && i < m_Atoms.Length; i++)
        {
            m_Atoms[i].Process();
        }
    }

    public virtual void Satisfy()
    {
        for (var pass = 0; pass < m_Iterations; pass++)
        {
            foreach (var constraint in m_Constrain)
            {
                constraint.FixedProcess(1);
            }
        }
    }

    public void SatisfyConstrains() => Satisfy();

    public string Save()
    {
        var states = GetAllBelow<VerletObject>().Select(part => part.BaseSave(new(), part.Save()));
        return RecordJson.Write(new VerletSaveData { Data = [.. states.Where(entity => entity.State != "")] });
    }

    /// <summary>Entries for parts that are not there are skipped; without a document the pose stays as it is.</summary>
    public virtual void Load(string state)
    {
        foreach (var entity in state == "" ? [] : RecordJson.Read<VerletSaveData>(state).Data)
        {
            Node.Find(entity.Path)?.GetAll<VerletObject>().ElementAtOrDefault(entity.SequenceIndex)?.Load(entity.State);
        }
    }

    public void SaveDefaultState() => m_DefaultState = Save();

    public void SaveDefaultGameState() => m_DefaultGameState = Save();

    public void LoadDefaultState() => Load(m_DefaultState);

    public void LoadDefaultGameState() => Load(m_DefaultGameState == "" ? m_DefaultState : m_DefaultGameState);

    public virtual void ResetMotionWithInternalPosition() =>
        Array.ForEach(m_Atoms, atom => atom.ResetMotionWithInternalPosition());

    /// <summary>Back to the rest pose, whose lengths are measured with the owner upright and at its natural size.</summary>
    public virtual void ColdStartOrReset()
    {
        var owner = GetParentObject()?.Node ?? Node;
        var parent = owner.Parent;
        var place = owner.SiblingIndex;
        var pose = (owner.LocalPosition, owner.LocalRotation, owner.LocalScale);
        owner.SetParent(null);
        owner.LocalRotation = Quat.Identity;
        owner.LocalScale = Vec3.One;

        Load(m_DefaultState);
        Array.ForEach(m_Constrain, constraint => constraint.PostLoad());
        m_Update = !m_UseStandBy;
        m_Controller.Clear();
        m_StandByCheckTime = 0;

        owner.SetParent(parent);
        owner.SiblingIndex = place;
        (owner.LocalPosition, owner.LocalRotation, owner.LocalScale) = pose;
    }

    /// <summary>A controller takes hold or lets go. The system does not sleep while any holds it.</summary>
    public void UsedController(bool used, int hash)
    {
        Array.ForEach(m_SlaveSystems, slave => slave.UsedController(used, hash));
        if (!m_UseStandBy)
        {
            return;
        }
        if (used)
        {
            m_Controller.Add(hash);
            m_Update = true;
            m_StandByCheckTime = 0;
        }
        else
        {
            m_Controller.Remove(hash);
        }
    }

    /// <summary>Gives every atom a little kick in a random direction.</summary>
    public void AddForce()
    {
        m_Update = true;
        foreach (var atom in m_Atoms)
        {
            atom.Velocity = Vectors.RandomNormal(insidePoint: true).XY * KickStrength;
            atom.Position += atom.Velocity;
        }
    }

    private void CheckForRest()
    {
        m_StandByCheckTime += Clock.PhysicsDelta;
        if (m_StandByCheckTime < RestCheckSeconds)
        {
            return;
        }
        m_StandByCheckTime %= RestCheckSeconds;
        var allowance = m_StandByTreshold * m_Atoms.Length;
        for (var i = 0; i < m_Atoms.Length && allowance > 0; i++)
        {
            allowance -= m_Atoms[i].Velocity.Length;
        }
        m_Update = m_Controller.Count > 0 || allowance <= 0;
    }
}

/// <summary>The pose of a whole rope, as a document.</summary>
public class VerletSaveData
{
    public List<VerletSaveEntity> Data = [];
}

/// <summary>One part's state, and where in the rope that part is.</summary>
public class VerletSaveEntity
{
    public int SequenceIndex;
    public string Path = "";
    public string State = "";
}
