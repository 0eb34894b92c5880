namespace Marrowvale.Game.Foundation;

/// <summary>Spins an object in the world, whatever its parent does. Speeds are in degrees a second.</summary>
public class Rotate : Component
{
    public Vec3 m_Angle;
    public float m_SpeedY = 50;
    public float m_SpeedX;
    public float m_SpeedZ;

    public override void OnFirstFrame() => m_Angle = Node.Angles;

    public override void OnFrame() => Node.Angles = m_Angle += new Vec3(m_SpeedX, m_SpeedY, m_SpeedZ) * Clock.Delta;
}

/// <summary>Turns a wheel or a sail about its own axle, in degrees a second.</summary>
public class RotatingElement : Component
{
    public float m_Speed;

    public override void OnFrame() => Node.Turn(Vec3.Forward * (m_Speed * Clock.Delta));
}
