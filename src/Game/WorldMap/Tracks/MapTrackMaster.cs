namespace Marrowvale.Game.WorldMap;

/// <summary>A smooth closed loop on the map, with a position that runs round it.</summary>
public class MapTrackMaster : Component
{
    private const float Tension = 0.05f;
    private const float Bias = 0.5f;

    public float m_Speed;

    /// <summary>Its children are the points of the loop.</summary>
    public Node m_PathTransform = null!;

    private Vec3[] m_Positions = [];
    private float[] m_Lengths = [];
    private float m_Length;
    private float m_FPosition;

    public override void OnCreate()
    {
        m_Positions = [.. m_PathTransform.Children.Select(point => point.Position)];
        m_Lengths =
        [
            .. m_Positions.Select((point, k) => Vec2.Distance(point.XY, m_Positions[(k + 1) % m_Positions.Length].XY)),
        ];
        m_Length = m_Lengths.Sum();
        m_FPosition = Rng.Range(0f, 1f);
    }

    public override void OnFrame() => m_FPosition = (m_FPosition + m_Speed / m_Length * Clock.Delta) % 1;

    public float GetPositionFactor() => m_FPosition;

    public float GetLength() => m_Length;

    /// <summary>The point at a share of the way round.</summary>
    public Vec3 GetPosition(float a)
    {
        var leg = 0;
        var left = m_Length * a;
        while (leg < m_Lengths.Length - 1 && left > m_Lengths[leg])
        {
            left -= m_Lengths[leg++];
        }
        return Hermite.Hermite3DLoop(
            m_Positions,
            leg,
            MathF.Min(Maths.DivideOrZero(left, m_Lengths[leg]), 1),
            Tension,
            Bias
        );
    }
}
