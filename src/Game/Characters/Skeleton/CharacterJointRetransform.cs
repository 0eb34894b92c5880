/*
 * Each late frame sets the bone's local X and Y to its direction at creation multiplied by
 * m_Length, and leaves the current local Z alone.
 */
namespace Marrowvale.Game.Characters;

/// <summary>Gives a bone another length than the clips were made for.</summary>
public class CharacterJointRetransform : Component
{
    public Node? m_Transform;
    public float m_Length;

    private Vec3 m_InitialLocalPosition;
    private Vec2 m_Direction;

    public override void OnCreate()
    {
        m_InitialLocalPosition = m_Transform.OrNull()?.LocalPosition ?? Vec3.Zero;
        m_Direction = m_InitialLocalPosition.XY.Normalized;
    }

    public override void OnLateFrame()
    {
        if (m_Transform != null)
        {
            // A bone that started at (3, 4) has the direction (0.6, 0.8), so an m_Length of 10
            // puts it at (6, 8).
            m_Transform.LocalPosition = (m_Direction * m_Length).WithZ(m_Transform.LocalPosition.Z);
        }
    }
}
