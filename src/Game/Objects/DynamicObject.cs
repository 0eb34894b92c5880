namespace Marrowvale.Game.Objects;

/// <summary>A thing that the child can pick up and move, and that a save re-creates from its template.</summary>
public class DynamicObject : SemiDynamicObject
{
    private const float BlockerRadius = 2;
    private const float ReleaseRadius = 2.5f;

    private static readonly DataDynamicObject DefaultParameters = new();

    /// <summary>While it is held, the object's bodies of each source role look out for bodies of the target role.</summary>
    private static readonly (PhysicsBodyType Targets, PhysicsBodyType Source)[] TrackedWhileHeld =
    [
        (PhysicsBodyType.DynamicInteraction, PhysicsBodyType.DynamicInteraction),
        (PhysicsBodyType.Sharpener, PhysicsBodyType.SharpeningEdge),
        (PhysicsBodyType.Lawn, PhysicsBodyType.LawnMover),
        (PhysicsBodyType.ScissorCutTarget, PhysicsBodyType.ScissorCutSource),
        (PhysicsBodyType.BallCollider, PhysicsBodyType.BallCollider),
        (PhysicsBodyType.BubblesTarget, PhysicsBodyType.BubblesSource),
    ];

    public Vec3 m_IdleRotation;
    public Vec3 m_DragRotation;
    public bool m_CanRecycle;
    public TrashType m_TrashType;
    public bool m_CentriseOnPick;

    /// <summary>Where the finger is, seen from the object: below it, so that the hand does not hide it.</summary>
    public Vec3 m_PiskOffset = new(0, -0.6f, 0);
    public float m_MoveSpeed = 30;

    /// <summary>Keeps the bodies of things nested in this one from tracking while it is held.</summary>
    public bool m_OnlySelfTracking;

    private readonly List<DynamicSimulationEntity> m_DynamicSimulations = [];
    private bool m_Registered;

    /// <summary>The object's sounds; the usual ones when it has no asset of its own.</summary>
    public DataDynamicObject Parameters => GetConvertedParameters<DataDynamicObject>() ?? DefaultParameters;

    /// <summary>False for one that is only a part of another, such as a statue in its block.</summary>
    public bool IsSaved => m_Registered;

    private bool IsStone => this.IsDecided<StonedDecisionType>();

    public override void OnCreate()
    {
        base.OnCreate();
        Enable();
        foreach (var (targets, source) in TrackedWhileHeld)
        {
            m_DynamicSimulations.Add(new DynamicSimulationEntity(targets, source, m_OnlySelfTracking));
        }
    }

    public override void OnTearDown()
    {
        Disable();
        m_DynamicSimulations.ForEach(simulation => simulation.Clear());
    }

    /// <summary>Enters the list of objects that are saved.</summary>
    public virtual void Enable()
    {
        if (!m_Registered)
        {
            RegisterManager.Find<DynamicObjectsRegistrator>()?.Register(this);
            m_Registered = true;
        }
    }

    public virtual void Disable()
    {
        if (m_Registered)
        {
            RegisterManager.Find<DynamicObjectsRegistrator>()?.Unregister(this);
            m_Registered = false;
        }
    }

    public override void SetId(string id)
    {
        var wasRegistered = m_Registered;
        Disable();
        base.SetId(id);
        if (wasRegistered)
        {
            Enable();
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_DynamicSimulations.ForEach(simulation => simulation.Create(mousePosition.XY, Node));
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        foreach (var simulation in m_DynamicSimulations)
        {
            simulation.Update(mousePosition.XY);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        ActionUpBlocks();
        base.ActionUp(mousePosition);
        ActionUpInteraction(PhysicsBodyType.StaticInteraction, mousePosition.XY, ReleaseRadius);
        m_DynamicSimulations.ForEach(simulation => simulation.Stop(mousePosition.XY, Node));
    }

    public virtual void ObjectPick() =>
        Announce("Object pick: ", IsStone ? PickSounds.HeavyRock : Parameters.m_PickedSound);

    public virtual void ObjectDrop() =>
        Announce("Object drop: ", IsStone ? DropSounds.HeavyRock : Parameters.m_DropedSound);

    public virtual float GetDragSpeed() => m_MoveSpeed;

    public Vec3 GetIdleRotation() => m_IdleRotation;

    public Vec3 GetDragRotation() => m_DragRotation;

    public Vec3 GetPickOffset() => m_PiskOffset;

    public bool MustLockPickPosition() => m_CentriseOnPick;

    public bool CanRecycle() => m_CanRecycle;

    public void SetCanRecycle(bool can) => m_CanRecycle = can;

    public TrashType GetTrashType() => m_TrashType;

    /// <summary>Reports the scenery under the object's foot, which hides every offer behind it.</summary>
    protected void ActionUpBlocks()
    {
        var foot = Node.Position.XY;
        Run<ObjectBottom>(bottom => foot += bottom.GetOffset(ObjectBottomType.Ground).XY);
        foreach (
            var blocker in PhysicsBroadphase.Instance.FreshRay(foot, BlockerRadius, PhysicsBodyType.InteractionBlock)
        )
        {
            AddInteraction(this, blocker, null, blocker.Node.Position.Z);
        }
    }

    /// <summary>Tells both sides of every contact that this object's own bodies of a role have, nearest first.</summary>
    protected void ActionUpInteraction(PhysicsBodyType type, Vec2 position, float radius)
    {
        var grid = PhysicsBroadphase.Instance;
        PhysicsSimulationZone? zone = null;
        foreach (var own in GetAllBelow<PhysicsBody>())
        {
            if (!own.IsEnabled() || own.m_BodyType != type || own.GetRoot() != Node)
            {
                continue;
            }

            zone ??= grid.AddSimulationZone(new PhysicsSimulationZone(position, radius, type));
            foreach (var contact in grid.GetCollisionsList(own, type).OrderBy(body => body.Node.Position.Z))
            {
                StaticRun<InteractableObject>(contact.GetRoot(), other => other.ColliderInteractsOnActionUp(own, true));
                Run<InteractableObject>(part => part.ColliderInteractsOnActionUp(contact, false));
            }
        }

        grid.RemoveSimulationZone(zone);
    }

    private void Announce(string what, SoundType sound)
    {
        Log.Info(what + Name);
        Node.PlaySound(sound);
        RegisterManager.Find<ObjectDropRegistrator>()?.Register(Name, Node.Position);
    }
}

/// <summary>An object that can fall, and so knows which layers count as ground for it.</summary>
public class SemiDynamicObject : ObjectBase
{
    public const int GroundAndOffshore = GroundLayers.GroundMask | GroundLayers.OffshoreMask;

    public int m_CollisionMask = GroundAndOffshore;

    public int GetMask() => m_CollisionMask;

    public void SetMask(int m) => m_CollisionMask = m;
}

/// <summary>The base of parameter assets: authored values that many components share and only read.</summary>
public class DataObject : Asset;

/// <summary>How a movable thing sounds when it is picked up and when it lands.</summary>
public class DataDynamicObject : DataObject
{
    public SoundType m_PickedSound = PickSounds.Pick;
    public SoundType m_DropedSound = DropSounds.Drop;
}
