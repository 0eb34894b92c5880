namespace Marrowvale.Game.Props;

/// <summary>A round or long touch shape of a kit part.</summary>
public class CompositorClickPhysicsCapsule : PhysicsCapsule, ICompositorClickShape
{
    /// <summary>A root that it is given wins over the part that it is in.</summary>
    public bool m_RootPriority;
    public CompositorClickPhysicsType m_Brand;

    /// <summary>Unlike a plain capsule, it keeps one end when only the other is missing.</summary>
    public override void OnCreate() => FillEnds();

    public override void OnFirstFrame()
    {
        FillEnds();
        base.OnFirstFrame();
    }

    public override Node GetRoot() => ICompositorClickShape.RootOf(this, m_RootPriority);

    public CompositorClickPhysicsType GetBrand() => m_Brand;

    private void FillEnds()
    {
        m_AObject = m_AObject.OrNull() ?? Node;
        m_BObject = m_BObject.OrNull() ?? Node;
    }
}
