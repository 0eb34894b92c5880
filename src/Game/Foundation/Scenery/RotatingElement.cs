namespace Marrowvale.Game.Foundation;

/// <summary>Turns a wheel or a sail about its own axle, in degrees a second.</summary>
public class RotatingElement : Component
{
    public float m_Speed;

    public override void OnFrame() => Node.Turn(Vec3.Forward * (m_Speed * Clock.Delta));
}
