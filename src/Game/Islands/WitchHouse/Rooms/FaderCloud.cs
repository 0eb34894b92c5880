namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A puff of cloud that turns slowly, at a pace of its own.</summary>
public class FaderCloud : Component
{
    private const float SlowestDegrees = 10;
    private const float FastestDegrees = 40;

    private Vec3 m_Rotation;
    private float m_Mul;

    public override void OnFirstFrame()
    {
        m_Rotation = Node.LocalAngles;
        m_Mul = Rng.Range(SlowestDegrees, FastestDegrees);
    }

    public override void OnFrame() =>
        Node.LocalAngles = m_Rotation = m_Rotation.WithZ(m_Rotation.Z + Clock.Delta * m_Mul);
}
