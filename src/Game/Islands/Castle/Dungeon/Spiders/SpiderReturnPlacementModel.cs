namespace Marrowvale.Game.Islands.Castle;

/// <summary>A spider that is let go springs back to its anchor in a jittery swing.</summary>
public class SpiderReturnPlacementModel : PlacementModelBase
{
    private const float AtAnchor = 0.01f;
    private const float UnitsPerSecond = 3;
    private const float LeastSeconds = 0.3f;
    private const float PoseSeconds = 0.2f;
    private const float Jitter = 0.15f;
    private const float Momentum = 0.7f;
    private const float Pull = 0.3f;
    private const float Speed = 80;

    private float m_Time;
    private bool m_Update;
    private Vec3 m_Velocity;

    public override void Construct()
    {
        var node = GetTransform();
        var offset = node.LocalPosition.WithZ(0);
        m_Update = offset.Length > AtAnchor;
        if (!m_Update)
        {
            InstantFinalization();
            return;
        }

        m_Velocity = -offset / offset.Length;
        m_Time = offset.Length / UnitsPerSecond + LeastSeconds;
        node.LocalPosition = offset;
        TweenAdaptive.Begin(node).Stop().LocalScale(Vec3.One, PoseSeconds).LocalRotation(Vec3.Zero, PoseSeconds).Go();
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        if (!m_Update)
        {
            return;
        }

        var position = GetTransform().LocalPosition;
        var shaken = position + new Vec3(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f), 0) * (Jitter * position.Length);
        m_Velocity = m_Velocity * Momentum - (shaken.Length > 1 ? shaken.Normalized : shaken) * Pull;
        RefreshBodies();
    }

    public override void Update()
    {
        if (!m_Update)
        {
            return;
        }

        m_Time -= Clock.Delta;
        var node = GetTransform();
        node.LocalPosition = (node.LocalPosition + m_Velocity * (Clock.Delta * Speed)) * MathF.Min(m_Time, 1);
        if (m_Time <= 0)
        {
            RefreshBodies();
            InstantFinalization();
            m_Update = false;
        }
    }

    public override void InstantFinalization()
    {
        SceneObjectHelper.Identity(GetTransform());
        m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    private void RefreshBodies() => RunChilds<PhysicsBody>(body => body.Refresh());
}
