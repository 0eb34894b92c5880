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

/// <summary>Which kit a touch shape belongs to.</summary>
public enum CompositorClickPhysicsType
{
    Dragon = 0,
    DragonsHouse = 1,
    Ship = 2,
    Snowman = 3,
}

/// <summary>A kit part's touch shape that follows its outline.</summary>
public class CompositorClickPhysicsPolygon : PhysicsPolygon, ICompositorClickShape
{
    /// <summary>A root that it is given wins over the part that it is in.</summary>
    public bool m_RootPriority;
    public CompositorClickPhysicsType m_Brand;

    public override Node GetRoot() => ICompositorClickShape.RootOf(this, m_RootPriority);

    public CompositorClickPhysicsType GetBrand() => m_Brand;
}
