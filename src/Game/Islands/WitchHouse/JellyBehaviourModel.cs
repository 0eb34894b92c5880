namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of a wobbly piece of jelly, which can also be spat out.</summary>
public class JellyBehaviourModel : StandardDynamicBehaviourModel
{
    /// <summary>A fall with a sideways push.</summary>
    public const string PostDragInertion = "PostDragInertion";

    public JellyBehaviourModel()
    {
        Add(PostDragInertion, typeof(JellyInertedGravityPlacementModel));
        Add(PlacementStates.ShrinkDestroy, typeof(JellyShrinkAndDestroyPlacementModel));
    }
}

/// <summary>The direction and strength of the push that a jelly is spat out with.</summary>
public class JellyInertionGravityPlacementModelParams(Vec2 inertion) : PlacementModelBaseParams
{
    public Vec2 m_Inertion = inertion;
}

/// <summary>The fall of a jelly that was spat out: it drifts sideways for a second, and chases the ground below.</summary>
public class JellyInertedGravityPlacementModel : StandardGravityPlacementModel
{
    private const float DriftSpeed = 7;
    private const float ChaseSpeed = 6;

    /// <summary>What is left of the push.</summary>
    private float m_Time = 1;

    public override void FixedUpdate()
    {
        if (!m_Locked)
        {
            this.SetWobbling(true);
        }
        base.FixedUpdate();
    }

    public override void Update()
    {
        if (m_Parameters is not JellyInertionGravityPlacementModelParams push)
        {
            return;
        }

        push.m_Inertion.Y = 0;
        m_Time = Maths.Clamp01(m_Time - Clock.Delta);
        OwnGamePosition += Vec3.Right * (push.m_Inertion.X * m_Time * DriftSpeed * Clock.Delta);
        AimBelow();
        var seconds = Vec2.Distance(GetTransform().Position.XY, m_Position.XY) / ChaseSpeed;
        TweenAdaptive.Begin(GetTransform()).Position(m_Position, seconds, OwnDepth).PositionVelocity(0).Go();
    }

    /// <summary>The jelly may have drifted over other ground, such as a pond, and must come to rest there.</summary>
    private void AimBelow()
    {
        m_GravityResult = GravityManager.Instance.GetGravityFallPosition(this, OwnGroundMask);
        m_Position = m_GravityResult.Position;
        if (GetTransform().Parent != m_GravityResult.Parent)
        {
            GetTransform().SetParent(m_GravityResult.Parent);
            OwnDepth?.RegisterToOrdering(false);
        }
    }
}

/// <summary>The end of a jelly that is eaten or binned; it holds still while it shrinks.</summary>
public class JellyShrinkAndDestroyPlacementModel : StandardMoveShrinkDestroyPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        this.SetWobbling(false);
    }
}

/// <summary>Keeps a part of a jelly, such as its face, on the spine as that sways and stretches.</summary>
public class JellyMonsterHead : AdvancedBehaviour_Old
{
    public Node m_Root = null!;

    /// <summary>With <see cref="m_3"/>, the two points of the spine between which it sways.</summary>
    public Node m_2 = null!;
    public Node m_3 = null!;

    /// <summary>The node whose height it keeps.</summary>
    public Node m_LineRoot = null!;

    /// <summary>The share of <see cref="m_2"/> in the sway.</summary>
    public float m_Func;

    /// <summary>-1 where the part hangs in a mirrored group.</summary>
    public float m_Direction = 1;

    public override void OnLateFrame()
    {
        var sway = m_Root.ToLocal(m_2.Position).X * m_Func + m_Root.ToLocal(m_3.Position).X * (1 - m_Func);
        Node.LocalPosition = new(m_Direction * sway, m_Root.ToLocal(m_LineRoot.Position).Y, Node.LocalPosition.Z);
    }
}

/// <summary>What the states of all jellies have in common.</summary>
internal static class JellySteps
{
    public static void SetWobbling(this PlacementModelBase model, bool wobbling) =>
        DynamicVerletSystem.SafeRunForSystem(model.GetTransform(), system => system.SetActivity(wobbling));
}

/// <summary>A jelly's soft spine, which also stretches up and down for a while after it was moved.</summary>
public class JellyVerletSystem : DynamicVerletSystem
{
    private const float FadePerSecond = 0.5f;
    private const float GainPerUnit = 0.5f;

    public Node m_LineRootTransform = null!;

    /// <summary>The stretch at full amplitude, as a share of the height.</summary>
    public float m_WiggleDistance;

    /// <summary>In radians a second.</summary>
    public float m_WiggleSpeed;
    public float m_Amplitude;
    private float m_Time;

    public override void OnFrame()
    {
        base.OnFrame();
        if (!m_Active || m_Amplitude <= 0)
        {
            return;
        }

        m_Time += m_WiggleSpeed * Clock.Delta;
        m_LineRootTransform.LocalScale = new(1, 1 + MathF.Sin(m_Time) * m_Amplitude * m_WiggleDistance, 1);
        m_Amplitude = Maths.Clamp01(m_Amplitude - FadePerSecond * Clock.Delta);
    }

    public override void ObjectMoved(float distance) =>
        m_Amplitude = Maths.Clamp01(m_Amplitude + GainPerUnit * distance);
}
