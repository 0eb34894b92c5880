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
            m_AudioLoop?.SetParameter(new AudioPitch(m_Pitch * (1 - LowestPitch) + LowestPitch));
        }
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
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
                m_Pitch = m_Pitch == 1 ? 0 : m_Pitch;
                break;
        }
    }

    private void RunEngine(bool cutting)
    {
        m_Animation.Play(m_PressedAnimation);
        m_Animation[m_PressedAnimation]?.Speed = cutting ? CuttingSpeed : ChuggingSpeed;
        m_AudioLoop?.Pause(!cutting);
        m_AudioLoopSlow?.Pause(false);
        m_AudioLoopSlow?.SetParameter(cutting ? UnderMotor : Loud);
    }
}
