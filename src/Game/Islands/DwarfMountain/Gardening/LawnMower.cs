/*
 * Drives a mower's clip, loops and wheels, and decides when a pressed mower or rake throws grass.
 * LawnMoverInteractionComponent tracks the lawns in contact and, on every second physics step of a
 * press, sends its verdict through EmitionStay to Emit. Emit sets the particles and gives
 * LawnMower one of three states, which SetAnimationState turns into clip, sound and pitch.
 * RakeOnGrass overrides both methods, asking for movement as well and leaving the mower out.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>How hard a mower works.</summary>
public enum LawnMowerState
{
    Idle = 0,
    Pressed = 1,
    PressedLawnMoving = 2,
}

/// <summary>The mower's look and sound: it chugs in the hand, and revs up on grass.</summary>
public class LawnMower : InteractableObject
{
    // The clips' names are the other way round.
    public const string m_IdleAnimation = "LawnMowerPressed";
    public const string m_PressedAnimation = "LawnMowerIdle";
    private const float ChuggingSpeed = 2;
    private const float CuttingSpeed = 5;
    private const float LowestPitch = 0.6f;
    private const float WheelDegreesPerUnit = -300;
    private static readonly Volume Loud = new(1);
    private static readonly Volume UnderMotor = new(0.5f);

    public ClipPlayer m_Animation = null!;
    public Node m_Wheel1 = null!;
    public Node m_Wheel2 = null!;
    private AudioElement? m_AudioLoop;
    private AudioElement? m_AudioLoopSlow;

    /// <summary>Below 1 while the motor is revving up.</summary>
    private float m_Pitch = 1;

    public override void Init()
    {
        base.Init();
        m_AudioLoop = Node.PrepareLoop(MountainSounds.Floor2.LawnMover);
        m_AudioLoopSlow = Node.PrepareLoop(MountainSounds.Floor2.LawnMoverSlow);
    }

    public override void OnActivate() => SetAnimationState(LawnMowerState.Idle);

    public override void OnPhysicsStep()
    {
        if (m_Pitch < 1)
        {
            m_Pitch += Clock.PhysicsDelta;
            // Maps m_Pitch from 0..1 to a pitch of 0.6..1; halfway, 0.5 * 0.4 + 0.6 gives 0.8.
            m_AudioLoop?.SetParameter(new AudioPitch(m_Pitch * (1 - LowestPitch) + LowestPitch));
        }
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        // The angle follows the pointer's X itself, not its speed, so moving back rolls the wheels
        // back; 0.1 units turn them 30 degrees.
        m_Wheel1.LocalAngles = m_Wheel2.LocalAngles = new(0, 0, mousePosition.X * WheelDegreesPerUnit);
    }

    public void SetAnimationState(LawnMowerState state)
    {
        switch (state)
        {
            case LawnMowerState.Idle:
                m_Animation.Play(m_IdleAnimation);
                m_AudioLoop?.Pause(true);
                m_AudioLoopSlow?.Pause(true);
                m_Pitch = 1;
                break;
            case LawnMowerState.Pressed:
                RunEngine(cutting: false);
                m_Pitch = 1;
                break;
            case LawnMowerState.PressedLawnMoving:
                RunEngine(cutting: true);
                // This state arrives again and again while grass is cut. Exactly 1, which the
                // other two states set, starts the climb at 0; another value, such as 0.4 in
                // mid-climb or slightly over 1 at its end, is kept, so the motor does not restart
                // its climb at each check.
                m_Pitch = m_Pitch == 1 ? 0 : m_Pitch;
                break;
        }
    }

    private void RunEngine(bool cutting)
    {
        m_Animation.Play(m_PressedAnimation);
        m_Animation[m_PressedAnimation]?.Speed = cutting ? CuttingSpeed : ChuggingSpeed;
        m_AudioLoop?.Pause(!cutting);
        // The slow loop also runs under the cutting loop, only at half volume.
        m_AudioLoopSlow?.Pause(false);
        m_AudioLoopSlow?.SetParameter(cutting ? UnderMotor : Loud);
    }
}

/// <summary>Marks a patch of grass that can be mown and raked.</summary>
public class Lawn : Component;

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
        // Called before the base, this would still see the press and leave the slow loop running.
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
        // Drops contacts noted before the load, so that grass does not fly for a patch no longer
        // touched.
        m_Transforms.Clear();
        Emit(false);
    }

    public override void OnPhysicsStep()
    {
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
        // The zone serves this one query and must be taken out again, or each check would leave
        // another behind.
        grid.RemoveSimulationZone(zone);
        inTheWay.ExceptWith(GetAllBelow<PhysicsBody>());
        return inTheWay.Count == 0;
    }
}

/// <summary>A rake, from which grass flies only while it moves.</summary>
public class RakeOnGrass : LawnMoverInteractionComponent
{
    private const float LeastStroke = 0.01f;

    private Vec3 m_Position;
    private Vec3 m_NextPosition;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        // Both points start at the press, so the jump from the last stroke's end does not count as
        // movement.
        m_Position = m_NextPosition = mousePosition;
        base.ActionDown(mousePosition, index);
    }

    public override void ActionStay(Vec3 mousePosition) => m_NextPosition = mousePosition;

    public override void EmitionStay(bool emit)
    {
        Emit(emit && Vec2.Distance(m_NextPosition.XY, m_Position.XY) > LeastStroke);
        // Moves on even if no grass flew, so a drift of 0.005 per check never adds up to a stroke.
        m_Position = m_NextPosition;
    }

    public override void Emit(bool emit) => EmitParticles(emit);
}
