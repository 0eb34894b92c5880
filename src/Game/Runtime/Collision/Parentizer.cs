/*
 * Saves a node's parent and local transform, detaches it, and later restores both; the calls must
 * alternate, as a second UnParentize would overwrite the saved values with the detached ones.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Takes a node out to the world's origin for a while, and puts it back as it was.</summary>
public class Parentizer(Node transform)
{
    private readonly Node m_Transform = transform;
    private Node? m_Parent;
    private Vec3 m_LocalPosition;
    private Vec3 m_LocalScale;
    private Quat m_LocalRotation;

    public Node GetTransform() => m_Transform;

    public void UnParentize()
    {
        m_Parent = m_Transform.Parent;
        m_LocalPosition = m_Transform.LocalPosition;
        m_LocalRotation = m_Transform.LocalRotation;
        m_LocalScale = m_Transform.LocalScale;
        m_Transform.SetParent(null);
        SceneObjectHelper.Identity(m_Transform);
    }

    public void ParentizeBack()
    {
        // The parent comes first because the saved values are relative to it.
        m_Transform.SetParent(m_Parent);
        m_Transform.LocalPosition = m_LocalPosition;
        m_Transform.LocalRotation = m_LocalRotation;
        m_Transform.LocalScale = m_LocalScale;
        // Bodies stay where last refreshed, so they must catch up with the move.
        AdvancedBehaviour_Old.StaticRunChilds<PhysicsBody>(m_Transform, body => body.Refresh());
    }
}
