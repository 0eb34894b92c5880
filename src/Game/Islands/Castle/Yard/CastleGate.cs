/*
 * Moves a gate along one animation, whose offset runs from 0 to 1. ActionDown clears the stop flag
 * and starts the loop sound, ActionStay advances the gate, and ActionUp silences it or, after a
 * short tap, starts a routine that carries on for some frames. Steps go through ProcessAnimation,
 * which at either end turns the direction and sets the stop flag, so that holding on does not send
 * the gate back.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>How far a gate has moved, and which way it goes next.</summary>
public class CastleGateMicroSaveData : StateMicroSaveData
{
    public float Offset;

    /// <summary>1 towards offset 1, -1 towards 0; 0 only in a fresh record.</summary>
    public int Dir;
}

/// <summary>A gate that moves for as long as it is held, and turns round at either end.</summary>
public class CastleGate : InteractableObject
{
    private const float Advance = -1;
    private const float LastOffset = 0.999f;
    private const float TapSeconds = 0.5f;
    private const int TapFrames = 25;

    public StateAnimator? m_Animator;
    public string m_AnimationStateName = "";
    public SoundType m_AnimationLoopSound;
    public SoundType m_AnimationEndSound;

    /// <summary>The share of the whole way that it moves in a second.</summary>
    public float m_AnimationSpeed;
    public Node? m_ParticlesLow;
    public Node? m_ParticlesHigh;

    protected CastleGateMicroSaveData m_Values = new();
    private bool m_Stopped;
    private AudioElement? m_Audio;
    private ParticleEmitter[]? m_PartL;
    private ParticleEmitter[]? m_PartH;
    private Routine? m_Routine;
    private float m_PressedTime;

    public override void Init()
    {
        base.Init();
        // With a direction of 0 each step would add nothing, and the gate would never leave its
        // place.
        if (m_Values.Dir == 0)
        {
            m_Values.Dir = 1;
        }
        m_Stopped = false;
        m_PartL = m_ParticlesLow?.GetAllBelow<ParticleEmitter>();
        m_PartH = m_ParticlesHigh?.GetAllBelow<ParticleEmitter>();
        m_Audio = Node.PrepareLoop(m_AnimationLoopSound);
    }

    public override void OnActivate()
    {
        base.OnActivate();
        ShowOffset();
    }

    /// <summary>A tap's run dies with the floor, and would leave its loop sounding.</summary>
    public override void OnDeactivate() => m_Audio?.Pause(true);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_PressedTime = Clock.Time;
        StartAnimation();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        ProcessAnimation(Advance);
        base.ActionStay(mousePosition);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        EndAnimation();
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Audio?.Pause(true);
    }

    public override StateMicroSaveData? GetState() => m_Values;

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is CastleGateMicroSaveData saved)
        {
            m_Values = saved;
            ShowOffset();
        }
    }

    public void StartAnimation()
    {
        m_Stopped = false;
        m_Audio?.Pause(false);
    }

    public void EndAnimation()
    {
        if (Clock.Time - m_PressedTime < TapSeconds && IsRunning)
        {
            // An earlier tap's run is stopped first, since two at once would each add their step
            // and double the speed.
            StopRoutine(m_Routine);
            m_Routine = StartRoutine(RoutineAnimation());
        }
        else
        {
            m_Audio?.Pause(true);
        }
    }

    /// <summary>The short run after a tap.</summary>
    public IEnumerator RoutineAnimation()
    {
        // Counts frames, not seconds: at a speed of 0.5 and 0.02 seconds a frame, each adds 0.01,
        // and all 25 cover a quarter of the way, unless an end comes first.
        for (var frame = 0; frame < TapFrames; frame++)
        {
            ProcessAnimation(Advance);
            yield return null;
        }
        // If the gate is held again by now, that press still needs the sound.
        if (!m_Pressed)
        {
            m_Audio?.Pause(true);
        }
        m_Routine = null;
    }

    /// <param name="value">The new offset or, if negative, one frame further.</param>
    public virtual void ProcessAnimation(float value)
    {
        if (m_Stopped)
        {
            m_Audio?.Pause(true);
            return;
        }
        m_Values.Offset = value < 0 ? m_Values.Offset + m_AnimationSpeed * m_Values.Dir * Clock.Delta : value;
        // Going up from 0.995 by 0.01 gives 1.005, which is clamped to 1; AnimationEnd then leaves
        // an offset of 0.999 and a direction of -1.
        if (m_Values.Offset is <= 0 or >= 1)
        {
            m_Values.Offset = Math.Clamp(m_Values.Offset, 0, 1);
            AnimationEnd();
        }
        ShowOffset();
    }

    public virtual void AnimationEnd()
    {
        m_Values.Dir = -m_Values.Dir;
        m_Values.Offset = Math.Clamp(m_Values.Offset, 0, LastOffset);
        m_Stopped = true;
        PlayEffects();
    }

    public virtual void PlayEffects()
    {
        Node.PlaySound(m_AnimationEndSound);
        // The direction is already turned here, so 1 means that the gate has just arrived at 0.
        PlayParticles(m_Values.Dir == 1 ? m_PartL : m_PartH);
    }

    public static void PlayParticles(ParticleEmitter[]? particles) =>
        Array.ForEach(particles ?? [], emitter => emitter.Play());

    private void ShowOffset()
    {
        // An inactive animator is skipped, so OnActivate calls this again to show the current
        // offset.
        if (m_Animator != null && m_Animator.Node.IsActive)
        {
            m_Animator.Play(m_AnimationStateName, 0, m_Values.Offset);
        }
    }
}
