/*
 * Adds to the view's size by the camera's distance from the segment between two nodes, whose
 * positions are read once in OnCreate, so moving them later changes nothing.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Widens the view near a line, fading out with the distance from it.</summary>
public class CameraZoomerEntity : ZoomerEntityBase
{
    public Node m_A = null!;
    public Node m_B = null!;
    public float m_MinDistance;
    public float m_MaxDistance;
    public float m_ZoomSize;

    private Vec2 m_PositionA;
    private Vec2 m_PositionB;

    public override void OnCreate()
    {
        m_PositionA = m_A.Position.XY;
        m_PositionB = m_B.Position.XY;
    }

    public override float GetFactor(Vec2 position)
    {
        var distance = Segments.PointDistanceToSegment(m_PositionA, m_PositionB, position).Distance;
        // With distances 2 and 6 and a zoom size of 1.5, a camera 3 away gets three quarters,
        // 1.125.
        return distance > m_MaxDistance
            ? 0
            : m_ZoomSize * (1 - Maths.InverseLerp(m_MinDistance, m_MaxDistance, distance));
    }
}
