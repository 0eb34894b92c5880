/*
 * Runs the grindstone as a small state machine that OnFrame advances. Presses and blade contacts
 * mostly just set the state, the target and the time of contact; each frame then derives the speed
 * from the state, hands it to the animator, and turns on sparks and sound once a blade has been
 * held long enough. A press spins the stone at full speed and letting go lets it run down to IDLE,
 * while a held blade speeds it up by itself. Init must run before either loop can be heard.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The grindstone: it spins when pressed, and strikes sparks from a blade that is held to it.</summary>
public class GrindWheel : InteractableObject
{
    public const string BladeTag = "SharpeningEdge";
    public const string EdgeName = "Edge";
    public const string SpeedParameter = "Speed";
    public const string SmileParameter = "Smile!";

    private const float TopSpeed = 2;
    private const float VolumePerSpeed = 0.5f;
    private const float SecondsToSparks = 0.5f;
    private const float SecondsToSharpen = 1;
    private const float WheelFadeSeconds = 0.6f;
    private const float BladeFadeSeconds = 0.2f;
    private const float RewardSoundDelay = 0.1f;
    private const float EffectSeconds = 2;
    private const float SecondsToSettle = 10;

    public ParticleEmitter m_Particle = null!;
    public StateAnimator m_Animator = null!;
    /// <summary>
    /// Both rates are changes of speed per second: at these defaults, going from 0 to 2 takes 40
    /// seconds and from 2 to 0 takes 80.
    /// </summary>
    public float m_Acceleration = 0.05f;
    public float m_Deceleration = -0.025f;

    private AudioElement? m_Audio;
    private AudioElement? m_SharpeningAudio;
    private Node? m_Target;
    private float m_Speed;
    private State m_State = State.IDLE;
    private float m_TimeEntered;

    public enum State
    {
        DECELERATING,
        ACCELERATING,
        TRIGGERED,
        BURST,
        IDLE,
    }

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(CastleSounds.Floor3.SharpeningGuns, new PauseStopTime(WheelFadeSeconds));
        m_SharpeningAudio = Node.PrepareLoop(CastleSounds.Floor3.SharpeningMetal, new PauseStopTime(BladeFadeSeconds));
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Enter(State.BURST);
        m_Audio?.Pause(false);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Enter(State.DECELERATING);
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot().Tag != BladeTag)
        {
            return;
        }
        m_Target = p.GetRoot().Find(EdgeName);
        if (m_Target != null)
        {
            // Set directly and not through Enter, so the smile stays as it is until the sparks
            // start. TRIGGERED leaves the speed unchanged.
            m_State = State.TRIGGERED;
            m_TimeEntered = Clock.Time;
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        var blade = p.GetRoot();
        // Another blade may have become the target since, and the exit of the earlier one must not
        // end the contact of the later.
        if (m_Target == null || blade.Tag != BladeTag || blade.Find(EdgeName) != m_Target)
        {
            return;
        }
        Misc.EnableEmission(m_Particle, false);
        // Sparks start after 0.5 seconds but the reward needs more than 1: a contact of 0.8
        // seconds gives sparks and no dust.
        if (Clock.Time - m_TimeEntered > SecondsToSharpen)
        {
            var onEdge = new Vec3(0, m_Target.LocalPosition.Y, -1);
            ParticleManager.CreateEffect(ParticleType.MagicDust, onEdge, blade, EffectSeconds);
            Node.PlaySound(CastleSounds.MagicDust, RewardSoundDelay);
        }
        m_State = State.DECELERATING;
        m_TimeEntered = 0;
        m_Target = null;
        m_SharpeningAudio?.Pause(true);
    }

    public override void ResetState()
    {
        base.ResetState();
        PauseLoops(true);
        m_Target = null;
        m_Speed = 0;
        m_TimeEntered = 0;
        Enter(State.IDLE);
        m_Animator.SetFloat(SpeedParameter, 0);
        m_Animator.Advance(SecondsToSettle);
    }

    public override void OnFrame()
    {
        // This comes before the IDLE test, so the frame in which the stone stops returns early and
        // leaves m_Speed just below 0. The clamp below keeps such a value from the animator in
        // later frames.
        ChangeSpeed();
        if (m_State == State.IDLE)
        {
            return;
        }
        m_Speed = Maths.Clamp(m_Speed, 0, TopSpeed);
        m_Animator.SetFloat(SpeedParameter, m_Speed);
        SharpeningProcess();
    }

    private void ChangeSpeed()
    {
        m_Speed = m_State switch
        {
            State.DECELERATING => m_Speed + m_Deceleration * Clock.Delta,
            State.ACCELERATING => m_Speed + m_Acceleration * Clock.Delta,
            State.BURST => TopSpeed,
            _ => m_Speed,
        };
        if (m_State == State.DECELERATING && m_Speed < 0)
        {
            Enter(State.IDLE, smiling: true);
            PauseLoops(true);

            // The last speed that was written is a little above nothing, and would keep the stone creeping.
            m_Animator.SetFloat(SpeedParameter, 0);
        }
    }

    private void SharpeningProcess()
    {
        if (m_Target == null || Clock.Time - m_TimeEntered <= SecondsToSparks)
        {
            return;
        }
        PauseLoops(false);
        // At the top speed of 2 the volume is 2 * 0.5 = 1, and at speed 0.5 it is 0.25.
        m_Audio?.SetParameter(new Volume(m_Speed * VolumePerSpeed));
        Misc.EnableEmission(m_Particle, true);
        // Repeated in each frame while the blade stays, so the DECELERATING that ActionUp sets
        // lasts only until the next frame that gets here.
        Enter(State.ACCELERATING);
        m_Particle.Node.Position = m_Particle.Node.Position.WithX(m_Target.Position.X);
    }

    private void Enter(State state, bool smiling = false)
    {
        m_State = state;
        m_Animator.SetBool(SmileParameter, smiling);
    }

    private void PauseLoops(bool paused)
    {
        m_Audio?.Pause(paused);
        m_SharpeningAudio?.Pause(paused);
    }
}
