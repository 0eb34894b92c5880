/*
 * Holds the offset, rotation and scale of a piece of clothing relative to its bone, with factories
 * for the starting poses of body, arms and legs.
 */
namespace Marrowvale.Game.Characters;

/// <summary>How one piece of clothing sits on its bone.</summary>
public class TransformStruct
{
    private const float Depth = 0.01f;

    public Vec3 m_Position;
    public Vec3 m_Rotation;
    public Vec3 m_Scale = Vec3.One;

    /// <summary>Whether the skin under the piece is hidden.</summary>
    public bool m_HideUnder = true;

    public TransformStruct() { }

    public TransformStruct(bool NegativeScale, bool NegativePosition)
    {
        // Only the sign of the depth and of the x scale varies: OnArm(right: true) gives z -0.01
        // and x scale -1, and OnLeg(right: false) gives 0.01 and 1.
        m_Position = new Vec3(0, 0, NegativePosition ? -Depth : Depth);
        m_Scale = new Vec3(NegativeScale ? -1 : 1, 1, 1);
    }

    public TransformStruct(Node t)
    {
        // Copies the local values of the node; m_HideUnder stays true.
        m_Position = t.LocalPosition;
        m_Rotation = t.LocalAngles;
        m_Scale = t.LocalScale;
    }

    internal static TransformStruct OnBody() => new(NegativeScale: false, NegativePosition: true);

    internal static TransformStruct OnArm(bool right) => new(NegativeScale: right, NegativePosition: true);

    internal static TransformStruct OnLeg(bool right) => new(NegativeScale: right, NegativePosition: false);
}
