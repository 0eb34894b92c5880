namespace Marrowvale.Game.Props;

/// <summary>How a released thing drifts about; see <see cref="RandomZigZagEntity"/> for the values.</summary>
public class ZigZagPlacementParams() : PlacementModelBaseParams
{
    public float m_Speed = 0.004f;
    public float m_InertionV = 0.15f;
    public float m_InertionNormalization = 0.03f;
    public int m_IterationsChangeTime = 50;
    public PhysicsCapsule? m_Area;
    public float m_Pow = 1;
    public float m_SpeedDistance;
    public float m_SpeedDistanceLimitation;

    /// <param name="iterations">Has no effect.</param>
    /// <param name="checkDistance">Whether it hurries towards a target that is far away.</param>
    public ZigZagPlacementParams(
        int iterations,
        float speed,
        float inertion,
        float normalization,
        int changeTime,
        PhysicsCapsule area,
        float pow,
        bool checkDistance
    )
        : this()
    {
        m_Speed = speed;
        m_InertionV = inertion;
        m_InertionNormalization = normalization;
        m_IterationsChangeTime = changeTime;
        m_Area = area;
        m_Pow = pow;
        if (checkDistance)
        {
            m_SpeedDistance = RandomZigZagEntity.UsualSpeedDistance;
            m_SpeedDistanceLimitation = RandomZigZagEntity.UsualSpeedDistanceLimitation;
        }
    }
}
