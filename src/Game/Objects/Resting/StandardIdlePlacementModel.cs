using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Game.Objects;

/// <summary>An object at rest: in the depth order, free to be picked up, and costing nothing in a frame.</summary>
public class StandardIdlePlacementModel : StandardDynamicPlacementModel
{
    protected Vec3 m_LocalPosition;

    public override void Construct() => StandardConstruct();

    public override void Destruct()
    {
        base.Destruct();
        foreach (var registry in RegistriesOfGround())
        {
            registry.Unregister(GetTransform());
        }

        UnregisterFromOrdering();
    }

    public void StandardConstruct()
    {
        RegisterToOrdering();
        foreach (var registry in RegistriesOfGround())
        {
            registry.Register(GetTransform());
        }
    }

    public virtual void RegisterToOrdering()
    {
        m_LocalPosition = GetTransform().LocalPosition;
        OwnDepth?.RegisterToOrdering(false);
    }

    public virtual void UnregisterFromOrdering() => OwnDepth?.UnregisterFromOrdering();

    /// <summary>Keeps the object on its spot of a ship or platform that has moved.</summary>
    public void RefreshByLocalPosition()
    {
        GetTransform().LocalPosition = m_LocalPosition;
        OwnGamePosition = GetTransform().Position;
    }

    /// <summary>Leaves the depth order at the resting spot, for a creature that carries the object away.</summary>
    public void MoveToLocalPosition()
    {
        UnregisterFromOrdering();
        GetTransform().LocalPosition = m_LocalPosition;
    }

    /// <summary>The snake dragon keeps track of what lies about on its island and in its lair.</summary>
    private IEnumerable<RestingObjectsRegistrator> RegistriesOfGround()
    {
        var ground = OwnDepth?.GetHub()?.Node;
        if (ground?.Has<SnakeDragonMarker>() == true && RegisterManager.Find<SnakeDragonRegistrator>() is { } island)
        {
            yield return island;
        }

        if (
            ground?.Has<SnakeDragonLairGroundMarker>() == true
            && RegisterManager.Find<SnakeDragonLairRegistrator>() is { } lair
        )
        {
            yield return lair;
        }
    }
}

/// <summary>A floating object hovering in place.</summary>
public class StandardIdleLeviathatingPlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterAutoFly(m_Parent);
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterAutoFly(m_Parent);
        base.Destruct();
    }

    public override void RegisterToOrdering()
    {
        m_LocalPosition = GetTransform().LocalPosition;
        OwnDepth?.RegisterToOrdering(leviathating: true);
    }
}
