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

    /// <summary>It stands at the left end for as long as its cargo is being loaded.</summary>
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

    public float GetFactorFromPosition(Vec3 position) =>
        Maths.Clamp01(Maths.DivideOrZero(position.X - m_Left.Position.X, m_Right.Position.X - m_Left.Position.X));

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
        // Its floor may be switched off before the frame's clips are played.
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
