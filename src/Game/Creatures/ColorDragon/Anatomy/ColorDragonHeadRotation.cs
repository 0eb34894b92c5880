/*
 * Aims m_Transform at m_To on every ActionStay, starting from the neck's pre-end position, and
 * sets it straight again on ActionUp.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>Turns a held head towards a target, and over when the target is behind it.</summary>
public class ColorDragonHeadRotation : InteractableObject
{
    private const float NoseUp = 30;

    public Node m_Transform = null!;
    public Node m_To = null!;

    /// <summary>The neck.</summary>
    public AdvancedLineOnTransforms m_Line = null!;

    public override void ActionStay(Vec3 mousePosition)
    {
        var way = (m_To.Position - m_Line.GetPreEndPosition()).XY;
        // A target straight above or below, where X is 0, counts as left and leaves the head
        // unturned unless the dragon is flipped.
        var facing = way.X > 0;
        var angle = -90 - Vectors.Angle(way) + (facing ? NoseUp : -NoseUp);
        // No dragger above counts as not flipped.
        if (GetAbove<ColorDragonFlipDragger>()?.GetFlip() == true)
        {
            facing = !facing;
            angle = 180 - angle;
        }

        Pose(angle, facing);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Pose(0, turnedOver: false);
    }

    private void Pose(float angle, bool turnedOver)
    {
        m_Transform.LocalAngles = new(0, 0, angle);
        m_Transform.LocalScale = new(1, turnedOver ? -1 : 1, 1);
    }
}
