namespace Marrowvale.Game.Kits;

/// <summary>A piece of the wind machine that never stops turning.</summary>
public class WindRot : AdvancedBehaviour_Old
{
    /// <summary>In degrees a second.</summary>
    public float m_Speed;
    public Vec3 m_Rotation;

    public override void OnFrame()
    {
        m_Rotation.Z += Clock.Delta * m_Speed;
        Node.LocalAngles = m_Rotation;
    }
}
