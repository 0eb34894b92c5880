/*
 * Runs late in the frame, copies m_A's position but keeps the node's own starting local Z, then
 * turns it about Z to face m_B.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Keeps the float on one point of the line, turned towards another.</summary>
public class FishingFloater : Component
{
    private const float Coincident = 1e-15f;

    public Node m_A = null!;
    public Node m_B = null!;

    private Vec3 m_InitialPosition;

    public override void OnCreate() => m_InitialPosition = Node.LocalPosition;

    public override void OnLateFrame()
    {
        Node.Position = m_A.Position;
        Node.LocalPosition = Node.LocalPosition.WithZ(m_InitialPosition.Z);
        var along = m_B.Position.XY - m_A.Position.XY;
        // Gives 0 to 180 degrees; the sign comes from Y below, so (0, -2) gives 90 and then -90.
        var angle = float.RadiansToDegrees(MathF.Atan2(MathF.Abs(along.Y), along.X));
        Node.LocalAngles = new(
            0,
            0,
            along.Length < Coincident ? 0
                : along.Y > 0 ? angle
                : -angle
        );
    }
}
