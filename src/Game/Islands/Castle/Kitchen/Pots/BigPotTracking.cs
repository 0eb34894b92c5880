namespace Marrowvale.Game.Islands.Castle;

/// <summary>The soup pot's eyes, which follow what the child is dragging: one eye each when there are two things.</summary>
public class BigPotTracking : InteractableObject
{
    public const string Idle = "Idle";

    public StateAnimator m_Animator = null!;

    /// <summary>Unturned, the left eye looks left and the right eye right.</summary>
    public Node m_LeftEye = null!;
    public Node m_RightEye = null!;

    /// <summary>The direction from one point to another, from 0 to 360 degrees.</summary>
    public static float GetRelativeAngle(Vec3 origin, Vec3 point)
    {
        var angle = float.RadiansToDegrees(MathF.Atan2(point.Y - origin.Y, point.X - origin.X));
        return angle < 0 ? angle + 360 : angle;
    }

    public override void OnFrame()
    {
        if (
            m_Animator.Current().Name != Idle
            || RegisterManager.Find<DragObjectsRegistrator>()?.GetObjectsArrayCopy() is not [_, ..] drags
        )
        {
            return;
        }

        var newest = drags[^1].GetTransform().Position;
        var oldest = drags[0].GetTransform().Position;
        var (left, right) = newest.X < oldest.X ? (newest, oldest) : (oldest, newest);
        m_LeftEye.LocalAngles = new(0, 0, GetRelativeAngle(m_LeftEye.Position, left) + 180);
        m_RightEye.LocalAngles = new(0, 0, GetRelativeAngle(m_RightEye.Position, right));
    }
}
