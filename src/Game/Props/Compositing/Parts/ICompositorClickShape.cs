namespace Marrowvale.Game.Props;

/// <summary>A kit part's touch shape, of either form.</summary>
public interface ICompositorClickShape
{
    CompositorClickPhysicsType GetBrand();

    /// <summary>The root that a finished build gave the body, if that counts; else the part that it is in.</summary>
    static Node RootOf(PhysicsBody body, bool rootPriority) =>
        rootPriority && body.m_Root != null
            ? body.m_Root
            : InteractableObject.StaticGetParentObject(body.Node)?.Node ?? body.Node;
}
