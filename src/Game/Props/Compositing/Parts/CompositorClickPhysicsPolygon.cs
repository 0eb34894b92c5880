namespace Marrowvale.Game.Props;

/// <summary>A kit part's touch shape that follows its outline.</summary>
public class CompositorClickPhysicsPolygon : PhysicsPolygon, ICompositorClickShape
{
    /// <summary>A root that it is given wins over the part that it is in.</summary>
    public bool m_RootPriority;
    public CompositorClickPhysicsType m_Brand;

    public override Node GetRoot() => ICompositorClickShape.RootOf(this, m_RootPriority);

    public CompositorClickPhysicsType GetBrand() => m_Brand;
}
