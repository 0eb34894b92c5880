namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The states of a cart that is pushed along a track; its whole position is one moment of a clip.</summary>
public class WheelBarrowBehaviourModel : StandardStaticBehaviourModel
{
    public const string Inertion = "Inertion";
    public const string Idle = "Idle";

    public SoundType m_MoveSound;
    public Node m_AudioTransform = null!;

    /// <summary>The ends of the track, which must not move with the cart.</summary>
    public Node m_Left = null!;
    public Node m_Right = null!;
    public OptiMomentFactorAnimation m_Animation = null!;

    /// <summary>Whether the cart stands at the left end while its cargo is being loaded.</summary>
    public bool m_InitialPlaceAtLoad;

    private AudioElement? m_Audio;
    private float m_LoadValue;

    public WheelBarrowBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(WheelBarrowPlacementModelBase));
        Add(Inertion, typeof(WheelBarrowInertionPlacementModelBase));
        Add(Idle, typeof(PlacementModelBase));
    }

    public override void Init()
    {
        base.Init();
        m_Audio = m_AudioTransform.PrepareLoop(m_MoveSound, new RandomTime(true));
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Pause(true);
    }

    public override StateMicroSaveData? GetState() => new FloatMicroSaveData { ValueF = GetCurAnimationPosition() };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is FloatMicroSaveData saved)
        {
            m_LoadValue = saved.ValueF;
            JumpTo(m_InitialPlaceAtLoad ? 0 : m_LoadValue);
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        if (m_InitialPlaceAtLoad)
        {
            JumpTo(m_LoadValue);
        }
    }

    /// <summary>Beyond the track's ends, it is below 0 or above 1.</summary>
    public float GetFactorFromPosition(Vec3 position) =>
        Maths.DivideOrZero(position.X - m_Left.Position.X, m_Right.Position.X - m_Left.Position.X);

    public float GetCurAnimationPosition() => m_Animation.GetF();

    public void SetAnimationPosition(float f) => m_Animation.SetF(f);

    public void AudioPause(bool pause, float volume)
    {
        m_Audio?.Pause(pause);
        m_Audio?.SetParameter(new Volume(volume));
    }

    public void RefreshBodies() => RunChilds<PhysicsBody>(body => body.Refresh());

    private void JumpTo(float factor)
    {
        SetAnimationPosition(factor);
        // The cart's floor may be switched off before the frame's clips are played.
        m_Animation.m_Animation.Sample();
        RefreshBodies();
        StartRoutine(RefreshAfterFrame());
    }

    private IEnumerator RefreshAfterFrame()
    {
        yield return Wait.EndOfFrame;
        RefreshBodies();
    }
}

/// <summary>A cart under a finger, which it follows along its track a little late.</summary>
public class WheelBarrowPlacementModelBase : StandardStaticdraggingPlacementModel
{
    private const float RampPerSecond = 8;
    private const float ShareOfGapPerFrame = 0.2f;
    private const float SlowestHeard = 0.0005f;
    private const float LowestVolume = 0.2f;

    private float m_F;
    private float m_TargetF;
    private float m_Speed;
    private float m_LastDif;

    /// <summary>How far from the cart's own place the finger took hold.</summary>
    private float m_Dif;

    private WheelBarrowBehaviourModel Cart => (WheelBarrowBehaviourModel)m_Parent;

    public override void Construct()
    {
        m_Parent.LockBySession(DragParameters.LockSession);
        SetProcessing(true);
        FrameManager.Instance.Register(this.HashKey());
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        // With this, a save under the finger lets go of the cart's other parts too.
        m_Down = true;
        m_LastPosition = worldPos;
        base.InputActionDown(worldPos, index);
        m_F = Cart.GetCurAnimationPosition();
        m_TargetF = Cart.GetFactorFromPosition(worldPos);
        m_Dif = m_TargetF - m_F;
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant) =>
        m_TargetF = Cart.GetFactorFromPosition(mousePosition);

    public override void Update()
    {
        m_Speed = Maths.MoveTowards(m_Speed, 1, RampPerSecond * Clock.Delta);
        m_LastDif = m_Speed * (Maths.Clamp01(m_TargetF - m_Dif) - m_F) * ShareOfGapPerFrame;
        m_F += m_LastDif;
        Cart.SetAnimationPosition(Maths.Clamp01(m_F));

        var pace = MathF.Abs(m_LastDif);
        var volume = pace * WheelBarrowInertionPlacementModelBase.VolumePerPace;
        Cart.AudioPause(pace < SlowestHeard, Maths.Clamp(volume, LowestVolume, 1));
    }

    public override void Finalization()
    {
        base.Finalization();
        var rolling = m_Parent.CreatePlacementModel(WheelBarrowBehaviourModel.Inertion);
        (rolling as WheelBarrowInertionPlacementModelBase)?.SetDirection(m_LastDif);
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        FrameManager.Instance?.Unregister(this.HashKey());
    }
}

/// <summary>A cart that rolls on after a push, until it has slowed down or reached an end.</summary>
public class WheelBarrowInertionPlacementModelBase : PlacementModelBase
{
    internal const float VolumePerPace = 100;

    private const float ShareOfPush = 0.7f;
    private const float KeptPerStep = 0.9f;
    private const float Standstill = 0.00001f;

    /// <summary>The change of the factor in a frame.</summary>
    public float m_Direction;

    private WheelBarrowBehaviourModel Cart => (WheelBarrowBehaviourModel)m_Parent;

    public override void Construct()
    {
        SetProcessing(true);
        FrameManager.Instance.Register(this.HashKey());
    }

    public override void Update()
    {
        var before = Cart.GetCurAnimationPosition();
        var after = Maths.Clamp01(before + m_Direction);
        Cart.SetAnimationPosition(after);
        Cart.AudioPause(false, MathF.Min(MathF.Abs(m_Direction) * VolumePerPace, 1));
        if (after == before)
        {
            Finalization();
        }
    }

    public override void FixedUpdate()
    {
        m_Direction *= KeptPerStep;
        if (MathF.Abs(m_Direction) < Standstill)
        {
            Finalization();
        }

        Cart.RefreshBodies();
    }

    public override void InstantFinalization() => Finalization();

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        FrameManager.Instance?.Unregister(this.HashKey());
    }

    public void SetDirection(float direction) => m_Direction = direction * ShareOfPush;

    public void Finalization()
    {
        Cart.AudioPause(true, 0);
        m_Parent.CreatePlacementModel(WheelBarrowBehaviourModel.Idle);
    }
}
