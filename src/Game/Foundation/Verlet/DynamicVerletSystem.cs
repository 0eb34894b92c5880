namespace Marrowvale.Game.Foundation;

public delegate void VerletSystemDelegate(DynamicVerletSystem system);

/// <summary>A rope on something that is carried about: it trails behind, and grows and shrinks with its owner.</summary>
public class DynamicVerletSystem : StaticVerletSystem
{
    private const float SmallestMoveSquared = 0.000005f;

    public bool m_InitialScaleOne;

    protected bool m_Active = true;
    protected Vec2 m_Position;
    private Vec3 m_Scale = Vec3.One;

    /// <summary>Reaches every rope under a node, also those that are switched off for being out of view.</summary>
    public static void SafeRunForSystem(Node root, VerletSystemDelegate callback)
    {
        var hidden = Array.FindAll(root.GetAllBelow<EnableOnVisible>(), part => !part.IsVisible());
        Array.ForEach(hidden, part => part.OnShown());
        StaticRunChilds<DynamicVerletSystem>(root, callback.Invoke);
        Array.ForEach(hidden, part => part.OnHidden());
    }

    public override void OnCreate() => Init();

    public override void Init()
    {
        m_Scale = m_InitialScaleOne ? Vec3.One : Node.WorldScale;
        base.Init();
    }

    public override void OnPhysicsStep()
    {
        if (m_Active)
        {
            base.OnPhysicsStep();
        }
    }

    public override void OnFrame()
    {
        FollowOwner();
        if (m_Active)
        {
            base.OnFrame();
        }
    }

    /// <summary>Passes run to and fro, so that a tug is felt at once from either end.</summary>
    public override void Satisfy()
    {
        var scale = MathF.Abs(Maths.DivideOrZero(Node.WorldScale.Y, m_Scale.Y));
        for (var pass = 0; pass < m_Iterations; pass++)
        {
            for (var i = 0; i < m_Constrain.Length; i++)
            {
                m_Constrain[pass % 2 == 0 ? i : ^(i + 1)].FixedProcess(scale);
            }
        }
    }

    public override void Load(string state)
    {
        base.Load(state);
        m_Position = Node.Position.XY;
    }

    public override void ResetMotionWithInternalPosition()
    {
        FollowOwner();
        base.ResetMotionWithInternalPosition();
    }

    public virtual void ObjectMoved(float distance) { }

    /// <summary>While switched off, the rope is frozen and moves with its owner as one piece.</summary>
    public virtual void SetActivity(bool active)
    {
        if (active && !m_Active)
        {
            m_Update = true;
            FollowOwner();
        }
        m_Active = active;
    }

    private void FollowOwner()
    {
        var moved = Node.Position.XY - m_Position;
        if (moved.LengthSquared <= SmallestMoveSquared)
        {
            return;
        }
        foreach (var atom in m_Atoms)
        {
            atom.DynamicMove(moved, m_Active ? m_Compensation : 1);
        }
        m_Position = Node.Position.XY;
        m_Update = m_Active;
        if (m_Active)
        {
            ObjectMoved(moved.Length);
        }
    }
}

/// <summary>A rope on something that never moves.</summary>
public class StaticVerletSystem : VerletSystem;
