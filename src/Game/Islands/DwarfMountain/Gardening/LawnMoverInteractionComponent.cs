/*
 * Decides when a pressed tool throws grass. Collider events keep the set of lawn roots in contact,
 * and on every second physics step during a press OnPhysicsStep combines that set with IsWayClear.
 * The answer goes through EmitionStay, which a subclass can narrow, to Emit, which sets the
 * particles and the mower's state together.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The part of a mower that feels the lawn: grass flies while nothing else is in the way.</summary>
public class LawnMoverInteractionComponent : InteractableObject
{
    private const float SearchRadius = 2;

    public ParticleEmitter m_MovingParticles = null!;

    /// <summary>A rake has none.</summary>
    public LawnMower? m_LawnMover;
    public PhysicsBody m_PhysicsBody = null!;

    /// <summary>The patches that it touches.</summary>
    private readonly HashSet<Node> m_Transforms = [];
    private int m_Time;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        Emit(false);
        base.ActionDown(mousePosition, index);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        // Must follow the base call: Emit reads m_Pressed to choose between Idle and Pressed, and
        // the press has to be over for the mower to fall idle.
        Emit(false);
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot().Has<Lawn>())
        {
            m_Transforms.Add(p.GetRoot());
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider) => m_Transforms.Remove(p.GetRoot());

    public override void PostLoad()
    {
        m_Transforms.Clear();
        Emit(false);
    }

    public override void OnPhysicsStep()
    {
        // The counter runs on between presses, so the first check comes one or two steps after a
        // press begins.
        if (++m_Time % 2 == 0 && m_Pressed)
        {
            EmitionStay(m_Transforms.Count > 0 && IsWayClear());
        }
    }

    public virtual void EmitionStay(bool emit) => Emit(emit);

    public virtual void Emit(bool emit)
    {
        EmitParticles(emit);
        var withoutGrass = m_Pressed ? LawnMowerState.Pressed : LawnMowerState.Idle;
        m_LawnMover?.SetAnimationState(emit ? LawnMowerState.PressedLawnMoving : withoutGrass);
    }

    public void EmitParticles(bool emit) => m_MovingParticles.Emitting = emit;

    private bool IsWayClear()
    {
        var grid = PhysicsBroadphase.Instance;
        var zone = grid.AddSimulationZone(new(m_PhysicsBody.Node.Position.XY, SearchRadius, PhysicsBodyType.Click));
        var inTheWay = grid.GetCollisions(m_PhysicsBody, PhysicsBodyType.Click);
        grid.RemoveSimulationZone(zone);
        // The tool's own bodies do not count as obstacles, or it could block itself.
        inTheWay.ExceptWith(GetAllBelow<PhysicsBody>());
        return inTheWay.Count == 0;
    }
}
