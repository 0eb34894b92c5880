namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The wall dragon's head, which turns with the end of its neck.</summary>
public class RovidavWallDragonController : StalkController
{
    /// <summary>Where it looks about while it is out; a clip moves this.</summary>
    public Node m_AnimationTransform = null!;

    /// <summary>The head's angles in the wall.</summary>
    public Vec3 m_AutoRotationValue;

    /// <summary>The end of the neck.</summary>
    public Node m_To = null!;
    public float m_AngleSpeed;
    public LineOnTransforms m_Line = null!;

    public static float Angle(Vec2 vector) => Vectors.Angle(vector);

    public override void SetAuto() => SetTransform(m_AnimationTransform);

    public override void OnLateFrame()
    {
        m_RotationTransform.Position = m_To.Position;
        TurnTowards(m_ActiveTransform == m_StartTransform ? m_AutoRotationValue : new(0, 0, AlongNeck()));
    }

    private float AlongNeck() =>
        Maths.MoveTowardsAngle(
            m_RotationTransform.LocalAngles.Z,
            -Angle((m_To.Position - m_Line.GetPreEndPosition()).XY),
            m_AngleSpeed * Clock.Delta
        );
}
