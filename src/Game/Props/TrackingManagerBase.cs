namespace Marrowvale.Game.Props;

/// <summary>Runs short-lived effects that each follow some node.</summary>
public class TrackingManagerBase : AdvancedBehaviour_Old
{
    protected readonly List<TrackingManagerEntityBase> m_Entities = [];

    public override void OnLateFrame()
    {
        for (var i = m_Entities.Count - 1; i >= 0; i--)
        {
            if (!m_Entities[i].LateUpdate())
            {
                m_Entities[i].Destroy();
                m_Entities.RemoveAt(i);
            }
        }
    }

    public void StartEntity(TrackingManagerEntityBase entity) => m_Entities.Add(entity);

    /// <summary>Ends them all, as when the island is left.</summary>
    public void Reset()
    {
        m_Entities.ForEach(entity => entity.Destroy());
        m_Entities.Clear();
    }
}

/// <summary>One effect that starts after a delay and follows a node until its time is up.</summary>
[Transient]
public class TrackingManagerEntityBase
{
    protected float m_Time;
    protected Vec3 m_Position;
    protected Node? m_Root;
    protected Node m_Parent = null!;
    protected float m_Delay;
    protected bool m_Created;
    protected float m_Length;

    public void Construct(Node root, Node parent, float delay, float length)
    {
        m_Root = root;
        m_Position = root.Position;
        m_Time = Clock.Time;
        m_Parent = parent;
        m_Delay = delay;
        m_Length = length;
        if (delay <= 0)
        {
            StartEffectIfNeeded();
        }
    }

    /// <summary>It stays where it is from now on.</summary>
    public void ResetRoot() => m_Root = null;

    public virtual void StartEffectIfNeeded()
    {
        if (m_Created)
        {
            return;
        }
        m_Created = true;
        if (m_Root != null)
        {
            m_Position = m_Root.Position;
            CreateObject();
            SetPosition(m_Position);
        }
    }

    public virtual void CreateObject() { }

    public virtual void SetPosition(Vec3 position) { }

    /// <returns>Whether it lives on.</returns>
    public virtual bool LateUpdate()
    {
        if (m_Delay > 0)
        {
            m_Delay -= Clock.Delta;
        }
        else
        {
            StartEffectIfNeeded();
            m_Position = m_Root == null ? m_Position : m_Root.Position;
            SetPosition(m_Position);
        }
        return Clock.Time - m_Time < m_Delay + m_Length;
    }

    public virtual void Destroy() { }

    /// <summary>It ends at the next pass.</summary>
    public virtual void Kill() => m_Time = float.MinValue;
}
