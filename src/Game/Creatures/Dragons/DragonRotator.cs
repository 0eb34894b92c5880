/*
 * Turns a node towards its goal by at most 60 degrees a second. Disabling takes only the Z goal to
 * zero, so the tilt eases out while X and Y keep their goals.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>Eases a part of a body towards a tilt, which changes sides when the creature turns round.</summary>
public class DragonRotator : Component
{
    private const float DegreesPerSecond = 60;

    public Node m_Transform = null!;
    public Vec3 m_Rotation;
    public bool m_Flip;
    public bool m_Enabled = true;

    public void Enable(bool on) => m_Enabled = on;

    public void SetFlip(bool flip)
    {
        if (flip != m_Flip)
        {
            // Mirrored at once, so the way left stays equal: 10 heading for 30 becomes -10 heading
            // for -30.
            m_Transform.LocalAngles = m_Transform.LocalAngles.WithZ(-m_Transform.LocalAngles.Z);
            m_Flip = flip;
        }
    }

    public override void OnFrame()
    {
        var tilt = m_Enabled ? m_Rotation.Z : 0;
        var now = m_Transform.LocalAngles;
        m_Transform.LocalAngles = new(
            Ease(now.X, m_Rotation.X),
            Ease(now.Y, m_Rotation.Y),
            Ease(now.Z, m_Flip ? -tilt : tilt)
        );
    }

    private static float Ease(float from, float to) => Maths.MoveTowardsAngle(from, to, DegreesPerSecond * Clock.Delta);
}
