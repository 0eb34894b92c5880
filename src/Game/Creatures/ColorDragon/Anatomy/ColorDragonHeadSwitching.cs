/*
 * Moves the final nodes each late frame to a mix of two poses, by m_ControlFactor: 0 is the clip's
 * pose and 1 the animator's. SetControl only sets the direction and OnLateFrame moves the factor,
 * so a full change takes a third of a second either way.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>Blends neck and head from the pose of their clip ("animation") to the one in the finger ("animator").</summary>
public class ColorDragonHeadSwitching : AdvancedBehaviour_Old
{
    public const float FireAngle = 240;

    private const float BlendPerSecond = 3;

    /// <summary>
    /// The final arrays set the counts; the animator and animation arrays are read at the same
    /// index and must be at least as long.
    /// </summary>
    public Node[] m_FinalPositions = [];
    public Node[] m_FinalRotations = [];
    public Node[] m_AnimatorPositions = [];
    public Node[] m_AnimatorRotations = [];
    public Node[] m_AnimationPositions = [];
    public Node[] m_AnimationRotations = [];
    public Node? m_Fire;

    [Transient]
    public bool m_Control;

    [Transient]
    public float m_ControlFactor;

    public void SetControl(bool on) => m_Control = on;

    public override void OnLateFrame()
    {
        m_ControlFactor = Maths.Clamp01(m_ControlFactor + Clock.Delta * (m_Control ? BlendPerSecond : -BlendPerSecond));
        for (var i = 0; i < m_FinalPositions.Length; i++)
        {
            m_FinalPositions[i].Position = Vec3.Lerp(
                m_AnimationPositions[i].Position,
                m_AnimatorPositions[i].Position,
                m_ControlFactor
            );
        }

        for (var i = 0; i < m_FinalRotations.Length; i++)
        {
            var final = m_FinalRotations[i];
            var held = m_AnimatorRotations[i];
            var angle = Maths.Lerp(AngleOf(m_AnimationRotations[i]), AngleOf(held), m_ControlFactor);
            final.LocalAngles = final.LocalAngles.WithZ(angle);
            // Copied whole, so a mirrored held head mirrors the final one at once.
            final.LocalScale = held.LocalScale;
            m_Fire?.LocalAngles = new(0, 0, FireAngle);
        }
    }

    private static float AngleOf(Node node) => Vectors.ValidateAngle180(node.LocalAngles.Z);
}
