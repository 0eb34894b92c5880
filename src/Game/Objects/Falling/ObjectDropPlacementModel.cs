namespace Marrowvale.Game.Objects;

/// <summary>Where a thrown thing is to come down, and how high it flies.</summary>
public class ObjectDropPlacementModelParams(Vec3 position, float height) : PlacementModelBaseParams
{
    /// <summary>It lands where it would if it were let go here.</summary>
    public Vec3 m_Position = position;
    public float m_Height = height;
}

/// <summary>The arc of a thing that pops out of a machine or a tree; at its end it counts as just released.</summary>
public class ObjectDropPlacementModel : StandardDynamicPlacementModel
{
    private const float Speed = 6;
    private const float ShortestArcSeconds = 0.01f;
    private const float GrowSeconds = 0.15f;
    private const float SettleSeconds = 0.05f;

    protected Vec3 m_PrevPosition;
    protected Vec3 m_Position;

    /// <summary>The top of the arc.</summary>
    protected Vec3 m_Center;
    protected float m_Time;
    protected float m_MaxTime;
    protected float m_CenterTime;

    private string Session => "Gravity_" + this.HashKey();

    public override void Construct()
    {
        var node = GetTransform();
        var aim = m_Parameters as ObjectDropPlacementModelParams ?? new(node.Position, 0);
        m_PrevPosition = node.Position;
        node.Position = aim.m_Position;
        var landing = GravityManager.Instance.GetGravityFallPosition(this, OwnGroundMask);
        m_Position = landing.Position;
        PlanArc(aim.m_Height);

        node.SetParent(landing.Parent);
        node.Position = m_PrevPosition.WithZ(m_Position.Z);
        FreshTween().LocalScale(Vec3.One, GrowSeconds, fastFlips: true).Go();
        OwnDepth?.RegisterToOrdering(false);
        SetProcessing(true);
    }

    public override void FixedUpdate() => m_Parent.LockBySession(Session);

    public override void Update()
    {
        if (m_Time >= m_MaxTime)
        {
            return;
        }

        m_Time = MathF.Min(m_Time + Clock.Delta, m_MaxTime);
        OwnGamePosition =
            m_Time < m_CenterTime
                ? TowardsTop(m_PrevPosition, m_Time / m_CenterTime)
                : TowardsTop(m_Position, Maths.DivideOrZero(m_MaxTime - m_Time, m_MaxTime - m_CenterTime));
        if (m_Time >= m_MaxTime)
        {
            FallFinished();
        }
    }

    public override void AllTweensFinished() => Finalization();

    public override void InstantFinalization()
    {
        JumpToPose(m_Position, OwnIdleRotation, Vec3.One);
        Finalization();
        FinalizeSuccessor();
    }

    public override void Destruct()
    {
        base.Destruct();
        OwnDepth?.UnregisterFromOrdering();
        SetProcessing(false);
    }

    public virtual void FallFinished() =>
        FreshTween()
            .LocalScale(Vec3.One, SettleSeconds, fastFlips: true)
            .LocalRotation(OwnIdleRotation, SettleSeconds)
            .FinishMethod(AllTweensFinished)
            .Go();

    public virtual void Finalization()
    {
        m_Parent.UnLockBySession(Session);
        RefreshOwnBodies();
        m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
    }

    /// <summary>The further the thing has to fall, the nearer the top stays to where it set out.</summary>
    private void PlanArc(float height)
    {
        var total = height + MathF.Abs(m_PrevPosition.Y - m_Position.Y);
        m_Center = Vec3.LerpUnclamped(m_PrevPosition, m_Position, total == 0 ? 1 : height / total)
            .WithY(m_PrevPosition.Y + height);
        m_CenterTime = Vec2.Distance(m_PrevPosition.XY, m_Center.XY) / Speed;
        m_MaxTime = MathF.Max(m_CenterTime + Vec2.Distance(m_Center.XY, m_Position.XY) / Speed, ShortestArcSeconds);
    }

    /// <summary>A point on one leg of the arc, from its foot (0) to the top (1).</summary>
    private Vec3 TowardsTop(Vec3 foot, float t) =>
        Vec3.Lerp(foot, m_Center, t).WithY(Maths.Lerp(foot.Y, m_Center.Y, MathF.Sin(t * MathF.PI / 2)));
}
