using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Props;

/// <summary>Flits about inside a capsule like a fly, chasing one random point after another.</summary>
public class RandomZigZagEntity : InteractableObject
{
    public const float UsualSpeedDistance = 0.3f;
    public const float UsualSpeedDistanceLimitation = 2.1f;

    private const float ArrivalDistance = 0.1f;
    private const float Smoothing = 0.05f;
    private const float NoPullPower = 0.0001f;
    private const int FramesToFinalPosition = 1500;
    private const float CentringSeconds = 0.3f;

    /// <summary>In units a frame.</summary>
    public float m_Speed;
    public float m_InertionV;
    public float m_InertionNormalization;

    /// <summary>Frames until it gives up on a target.</summary>
    public int m_IterationsChangeTime;

    /// <summary>How firmly it is kept in its area.</summary>
    public float m_Pow = 10000;

    /// <summary>Beyond this distance from the target it hurries, the more the further.</summary>
    public float m_SpeedDistance = UsualSpeedDistance;
    public float m_SpeedDistanceLimitation = UsualSpeedDistanceLimitation;
    public float m_startZ;
    public PhysicsCapsule? m_Body;
    public bool m_AutoEnabled = true;

    private ActionDelegate? m_FinalAction;
    private Vec3 m_InitialLocalPosition;
    private int m_Time;
    private Vec2 m_Inertion;
    private Vec2 m_NextPosition;

    // The raw position jitters; what is shown is a smoothed copy.
    private Vec2 m_Position;
    private Vec2 m_OPosition;
    private Vec2 m_PrevOPosition;

    private RandomZigZagFlyHub? m_Hub;

    private bool IsGrounded => !m_AutoEnabled || (m_Hub != null && !m_Hub.IsEnabled());

    public override void OnCreate()
    {
        base.OnCreate();
        m_InitialLocalPosition = Node.LocalPosition;
        m_startZ = Get<Cloud>()?.m_OriginalZ ?? m_startZ;
        m_Hub = GetAbove<RandomZigZagFlyHub>(includeInactive: true);
        if (m_Hub != null && m_Body == null)
        {
            m_Body = m_Hub.GetBody();
            StartPosition();
        }
    }

    public void SetAlpha(float a) => RunChilds<SpriteView>(view => view.Tint = view.Tint.WithAlpha(a));

    public PhysicsCapsule? GetBody() => m_Body;

    public void SetBody(PhysicsCapsule capsule)
    {
        m_Body = capsule;
        StartPosition();
        m_Inertion = new Vec2(-0.1f, 0.3f);
    }

    /// <summary>Takes the area that its hub uses now.</summary>
    public void RefreshBody() => m_Body = m_Hub.OrNull()?.GetBody() ?? m_Body;

    public Vec3 GetInitialLocalPosition() => m_InitialLocalPosition;

    /// <summary>Sends it to one point. The action runs there, and again at every target after it.</summary>
    public void SetFinalPosition(Vec3 v, ActionDelegate? action)
    {
        m_NextPosition = v.XY;
        m_Time = FramesToFinalPosition;
        m_FinalAction = action;
    }

    /// <summary>Takes the whole flight along with an object that is dragged.</summary>
    public void Displace(Vec2 p)
    {
        m_Position += p;
        m_OPosition += p;
        m_PrevOPosition += p;
        m_NextPosition += p;
    }

    /// <summary>Off, it settles on its parent's origin; on, it flies on from where it is.</summary>
    public void EnableAuto(bool e)
    {
        m_AutoEnabled = e;
        var tween = TweenAdaptive.Begin(Node).Stop();
        if (e)
        {
            m_Position = m_OPosition = m_PrevOPosition = Node.Position.XY;
        }
        else
        {
            tween.LocalPosition(Vec3.Zero, CentringSeconds).Go();
        }
    }

    public void StartPosition()
    {
        m_Position = m_OPosition = m_PrevOPosition = Node.Position.XY;
        m_Inertion = Vec2.Zero;
        m_NextPosition = m_Body.OrNull()?.GetRandomPoint() ?? m_Position;
    }

    public override void PostLoad()
    {
        base.PostLoad();
        StartPosition();
    }

    public override void OnFrame()
    {
        if (m_Body == null || IsGrounded)
        {
            return;
        }

        m_PrevOPosition = m_OPosition;
        Chase(m_Body);
        m_OPosition = KeptInside(m_Body, Vec2.Lerp(m_OPosition, m_Position, Smoothing));
    }

    public override void OnLateFrame()
    {
        if (m_Body != null && !IsGrounded)
        {
            Node.Position = m_OPosition * AdvancedTime.Instance.m_Cur + m_PrevOPosition * AdvancedTime.Instance.m_Prev;
            Node.LocalPosition = Node.LocalPosition.WithZ(m_startZ);
        }
    }

    private void Chase(PhysicsCapsule area)
    {
        var before = m_Position;
        var excess = MathF.Min(Vec2.Distance(m_NextPosition, m_Position) - m_SpeedDistance, m_SpeedDistanceLimitation);
        m_Position = Vec2.MoveTowards(m_Position, m_NextPosition, m_Speed * MathF.Pow(MathF.Max(excess, 0) + 1, 5));
        if (--m_Time < 0 || Vec2.Distance(m_Position, m_NextPosition) < ArrivalDistance)
        {
            m_FinalAction?.Invoke();
            m_NextPosition = area.GetRandomPoint();
            m_Time = m_IterationsChangeTime;
        }

        m_Position += m_Inertion * m_InertionV;
        m_Inertion = (m_Position - before).Normalized * m_InertionNormalization;
    }

    private Vec2 KeptInside(PhysicsCapsule area, Vec2 point)
    {
        var axis = Segments.PointDistanceToSegment(area.GetA().Position.XY, area.GetB().Position.XY, point);
        if (m_Pow <= NoPullPower || axis.Distance <= area.m_Radius)
        {
            return point;
        }

        // Beyond twice the radius a high power would throw the flier out to infinity.
        var reach = area.m_Radius * (MathF.Pow(axis.Distance / area.m_Radius - 1, m_Pow) + 1);
        return axis.Position
            + (point - axis.Position).Normalized * (m_Pow > 1 ? MathF.Min(reach, axis.Distance) : reach);
    }
}
