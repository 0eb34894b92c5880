namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A zig-zag flight that ends at a target, which pulls harder and harder once it is near.</summary>
public class BeeZigZagPointNearStatePlacementModel : BeeZigZagPointPlacementModel
{
    private const float Near = 1.5f;
    private const float PullGain = 0.0003f;

    protected Node m_Target = null!;
    protected bool m_NearState;
    protected float m_Speed;

    public override void FixedUpdate()
    {
        if (m_NearState)
        {
            m_Speed += PullGain;
            m_Position = Vec3.MoveTowards(m_Position, m_NextPosition, m_Speed);
        }
        base.FixedUpdate();

        var wasNear = m_NearState;
        m_NearState = IsWithin(Near, m_Target.Position);
        if (m_NearState && !wasNear)
        {
            m_Speed = 0;
        }
    }
}
