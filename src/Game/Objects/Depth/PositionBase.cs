namespace Marrowvale.Game.Objects;

/// <summary>Keeps where an object stands in the game apart from the depth at which it is drawn.</summary>
public abstract class PositionBase : InteractableObject
{
    private const float Clearance = 0.015f;
    private const float NotablyThick = 0.05f;

    /// <summary>How far the object's parts reach in front of its pivot.</summary>
    public float m_Distance = 0.2f;

    public float m_InitialDistance { get; private set; }
    public PositionHub? m_PositionHub { get; private set; }
    public Vec3 m_Position { get; private set; }
    public Vec3 m_RenderPosition { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        m_InitialDistance = m_Distance;
    }

    public override void OnTearDown() => UnregisterFromOrdering();

    public override void ResetState()
    {
        base.ResetState();
        UnregisterFromOrdering();
    }

    /// <summary>A save holds the game depth, or objects would creep nearer with every visit.</summary>
    public override void PreSave()
    {
        if (m_PositionHub != null)
        {
            Node.Position = m_Position;
        }
    }

    public override void PostSave() => m_PositionHub?.SetDirty();

    /// <summary>Joins the order of the nearest hub, from where the node is now.</summary>
    /// <param name="leviathating">Whether the object hovers above the hub rather than resting in it.</param>
    public virtual void RegisterToOrdering(bool leviathating = false)
    {
        if (RegisterManager.Find<ZetArrangerRegistrator>() is not { } arranger)
        {
            return;
        }

        UnregisterFromOrdering();
        m_PositionHub = arranger.Register(this, leviathating);
        m_PositionHub?.SetDirty();
        m_Position = m_RenderPosition = Node.Position;
    }

    /// <summary>Leaves the order and puts the node back at its game position.</summary>
    public virtual void UnregisterFromOrdering()
    {
        // Not "== null": a hub that was destroyed first still has this object in its group.
        if (m_PositionHub is not { } hub || RegisterManager.Find<ZetArrangerRegistrator>() is not { } arranger)
        {
            return;
        }

        arranger.Unregister(this, hub);
        hub.SetDirty();
        m_PositionHub = null;
        SetRenderPosition(m_Position);
    }

    public virtual void SetRenderPosition(Vec3 p) => Node.Position = m_RenderPosition = p;

    /// <summary>Moves the object; one that is ordered keeps its drawn depth until the next ordering.</summary>
    public void SetGamePosition(Vec3 p)
    {
        var deeperOrNearer = p.Z != m_Position.Z;
        m_Position = p;
        if (m_PositionHub == null)
        {
            SetRenderPosition(p);
            return;
        }

        if (deeperOrNearer)
        {
            m_PositionHub.SetDirty();
        }

        SetRenderPosition(p.WithZ(m_RenderPosition.Z));
    }

    public Vec3 GetGamePosition() => m_Position;

    public Vec3 GetRenderPosition() => m_RenderPosition;

    public PositionHub? GetHub() => m_PositionHub;

    /// <summary>The depth that the next object in front must keep clear.</summary>
    public float GetDistance()
    {
        if (Node == null)
        {
            Log.Error("HIDDEN. positionbase get distance transform == null");
            return Clearance;
        }

        return m_Distance * MathF.Abs(Node.LocalScale.Z) + Clearance;
    }

    public void SetDistance(float d)
    {
        if (d != m_Distance)
        {
            m_Distance = d;
            m_PositionHub?.SetDirty();
        }
    }

    /// <summary>Authoring: brings all parts in front of the pivot and measures how far they reach.</summary>
    public void AutoCalc()
    {
        var depths = Node.Subtree().Select(part => part.Position.Z - Node.Position.Z).ToArray();
        var fix = depths.Max();
        foreach (var child in Node.Children)
        {
            child.Position = child.Position.WithZ(child.Position.Z - fix);
        }

        m_Distance = m_InitialDistance = fix - depths.Min();
        var report = FormattableString.Invariant($"{Name} {fix} {m_Distance}");
        Log.Debug(report);
        if (m_Distance > NotablyThick)
        {
            Log.Warning(report);
        }
    }
}

/// <summary>The depth of a movable object, which its placement models register while it falls or rests.</summary>
public class DynamicPosition : PositionBase;

/// <summary>The depth of a fixed prop that movable things can stand in front of and behind.</summary>
public class StaticPosition : PositionBase
{
    private Vec3 m_LocalPosition;
    private bool m_Ready;

    public override void Init()
    {
        base.Init();
        MakeReady();
    }

    /// <summary>A prop keeps its place in the order for life.</summary>
    public override void ResetState() { }

    public void MakeReady()
    {
        if (m_Ready)
        {
            return;
        }

        m_Ready = true;
        m_LocalPosition = Node.LocalPosition;
        RegisterToOrdering(false);
    }

    /// <summary>Follows a parent that has moved.</summary>
    public void RefreshByLocalPosition()
    {
        MakeReady();
        Node.LocalPosition = m_LocalPosition;
        SetGamePosition(Node.Position);
    }

    /// <summary>Takes the depth of the ground under the prop, if there is any.</summary>
    public void UsePosition()
    {
        if (GroundDepth() is { } z)
        {
            SetGamePosition(Node.Position.WithZ(z));
        }
    }

    /// <summary>Authoring: stands the node at the depth of the ground under it.</summary>
    public void FindPositionByGravity()
    {
        if (GroundDepth() is { } z)
        {
            Log.Debug(FormattableString.Invariant($"{Node.Position.XY} {z}"));
            Node.Position = Node.Position.WithZ(z);
        }
    }

    private float? GroundDepth()
    {
        var point = Node.Position.XY;
        if (ColliderQuery.At(point, GroundLayers.GroundMask) is not { } ground)
        {
            return null;
        }

        var landing = new GravityManager.GravityResult { Collider = ground, Position2d = point };
        GravityManager.CalcZet(landing);
        return landing.Zet;
    }
}
