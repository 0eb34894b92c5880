namespace Marrowvale.Game.Objects;

/// <summary>Marks an area, such as a ground or a shelf, whose objects are ordered in depth together.</summary>
public class PositionHub : AdvancedBehaviour_Old
{
    /// <summary>Hubs with the same key form one group; left empty, the hub stands alone.</summary>
    public string m_Key = "";

    public bool m_Dirty { get; private set; }

    /// <summary>Changes whenever an object joins or leaves.</summary>
    public int m_HubHash { get; private set; }

    public override void OnCreate() => GetKey();

    public virtual void OnRegister(PositionBase p, bool leviathating) => m_HubHash++;

    public virtual void OnUnregister(PositionBase p) => m_HubHash++;

    public string GetKey() => m_Key.Length > 0 ? m_Key : m_Key = this.HashKey();

    public bool IsDirty() => m_Dirty;

    public void SetDirty() => m_Dirty = true;

    public void ResetDirty() => m_Dirty = false;

    public int GetHubHash() => m_HubHash;

    /// <summary>The parts of a kind on the movable object that a position belongs to.</summary>
    protected static T[] PartsOfMovable<T>(PositionBase p)
        where T : class =>
        InteractableObject.StaticGetParentObject(p.Node) is DynamicObject movable ? movable.GetAll<T>() : [];
}
