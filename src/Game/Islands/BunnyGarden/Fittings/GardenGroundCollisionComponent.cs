namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Keeps track of the pieces of garden ground that a thing touches.</summary>
public class GardenGroundCollisionComponent : InteractableObject
{
    protected readonly HashSet<PhysicsBody> m_Bodies = [];

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.Node.Has<GardenGroundComponent>())
        {
            m_Bodies.Add(p);
            Refresh();
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (m_Bodies.Remove(p))
        {
            Refresh();
        }
    }

    public override void PostLoad() => Refresh();

    /// <summary>For a subclass to react to the pieces in contact.</summary>
    public virtual void Refresh() { }
}

/// <summary>Marks the body of a piece of garden ground.</summary>
public class GardenGroundComponent : InteractableObject;
