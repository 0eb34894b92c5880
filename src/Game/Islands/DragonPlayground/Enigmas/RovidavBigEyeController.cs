namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>An eye on a stalk, which watches whatever the child drags and can be pulled about itself.</summary>
public class RovidavBigEyeController : StalkController
{
    /// <summary>The node of a <see cref="RovidavBigEyeAuto"/>.</summary>
    public Node m_AutoTransform = null!;

    /// <summary>A point of the stalk, from which a pulled eye looks away.</summary>
    public Node m_PrevPoint = null!;

    private Vec3 m_Rotation;

    public override void OnFrame()
    {
        base.OnFrame();
        if (m_ActiveTransform == m_AutoTransform)
        {
            SetRotationToVector(m_AutoTransform.LocalScale);
        }

        TurnTowards(m_Rotation);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        SetRotationToVector(m_RotationTransform.Position * 2 - m_PrevPoint.Position);
    }

    public override void SetAuto()
    {
        SetTransform(m_AutoTransform);
        SetRotationToVector(RovidavBigEyeAuto.FarLeft);
    }

    public override void SetStart()
    {
        base.SetStart();
        SetRotationToVector(RovidavBigEyeAuto.FarLeft);
    }

    public void SetRotationToVector(Vec3 lookAtPosition) =>
        m_Rotation = new(0, 0, Vectors.Angle((lookAtPosition - m_RotationTransform.Position).XY));
}

/// <summary>Where a big eye hovers: it circles, and leans towards what is being dragged.</summary>
/// <remarks>Its node's local scale carries the point to look at.</remarks>
public class RovidavBigEyeAuto : AdvancedBehaviour_Old
{
    public static readonly Vec3 FarLeft = new(-1000, 0, 0);

    private const float DegreesPerSecond = 90;
    private const float LeanKeptIdle = 0.9f;
    private const float LeanKept = 0.92f;
    private const float LeanGained = 0.08f;

    public Node m_Center = null!;

    /// <summary>How far the eye leans.</summary>
    public float m_Distance;

    /// <summary>The radius of its circling.</summary>
    public float m_NormalDistance;

    /// <summary>Which of several dragged things it prefers.</summary>
    public int m_PriorityIndex;

    private Vec2 m_CurNormal;
    private Vec3 m_Difrection;

    public override void OnFirstFrame() => m_CurNormal = Vectors.Rotate(Vec2.Right, Rng.Range(0f, 360f));

    public override void OnFrame()
    {
        m_CurNormal = Vectors.Rotate(m_CurNormal, DegreesPerSecond * Clock.Delta).Normalized;
        if (RegisterManager.Find<DragObjectsRegistrator>() is { Count: > 0 } drags)
        {
            var watched = drags.At(Math.Clamp(m_PriorityIndex, 0, drags.Count - 1)).GetTransform().Position;
            Vec3 lean = (watched - m_Center.Position).XY.Normalized * m_Distance;
            m_Difrection = m_Difrection * LeanKept + lean * LeanGained;
            Node.LocalScale = watched;
        }
        else
        {
            m_Difrection = m_Difrection * LeanKeptIdle;
            Node.LocalScale = FarLeft;
        }

        Node.Position = m_Center.Position + m_Difrection + (Vec3)(m_CurNormal * m_NormalDistance);
    }
}

/// <summary>The key that brings out the big eyes.</summary>
public class RovidavBigEyeButton : PeepingButton
{
    public RovidavBigEyeController[] m_Controller = [];

    protected override float WideEnough => 0.8f;

    protected override void Peep(bool outside)
    {
        foreach (var eye in m_Controller)
        {
            if (outside)
            {
                eye.SetAuto();
            }
            else
            {
                eye.SetStart();
            }
        }
    }
}

/// <summary>Marks the place where a big eye starts to move by itself.</summary>
public class RovidavBigEyeSwitchToAuto : AdvancedBehaviour_Old;
