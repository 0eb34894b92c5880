/*
 * Turns pointer movement into grass: ActionStay records the newest position, and EmitionStay
 * compares it with the one kept from its own previous call.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A rake, from which grass flies only while it moves.</summary>
public class RakeOnGrass : LawnMoverInteractionComponent
{
    private const float LeastStroke = 0.01f;

    private Vec3 m_Position;
    private Vec3 m_NextPosition;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        // Both start at the touch, so no distance is left over from an earlier stroke.
        m_Position = m_NextPosition = mousePosition;
        base.ActionDown(mousePosition, index);
    }

    public override void ActionStay(Vec3 mousePosition) => m_NextPosition = mousePosition;

    public override void EmitionStay(bool emit)
    {
        // Depth is ignored, and a move of exactly 0.01 still counts as standing still.
        Emit(emit && Vec2.Distance(m_NextPosition.XY, m_Position.XY) > LeastStroke);
        m_Position = m_NextPosition;
    }

    public override void Emit(bool emit) => EmitParticles(emit);
}
