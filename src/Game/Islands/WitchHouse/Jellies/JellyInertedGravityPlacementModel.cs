namespace Marrowvale.Game.Islands.WitchHouse;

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

    /// <summary>It may have drifted over other ground, such as a pond, and has to come to rest as a part of that.</summary>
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
