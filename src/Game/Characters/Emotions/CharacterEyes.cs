/*
 * Switches child frames on and off, by timer while blinking or by request for a held state. In
 * Auto, each physics step runs the timer down and swaps frames 0 and 1; SetAnimationState picks
 * the frame for a held state, and SetEyes brings in a new set. They all reach the frames through
 * FixEyes, which keeps the shared list and empties it once a frame is destroyed.
 */
namespace Marrowvale.Game.Characters;

/// <summary>Blinks a character's eyes, or holds one of their frames: open, closed and up to three special ones.</summary>
public class CharacterEyes : InteractableObject
{
    /// <summary>Its children are the frames.</summary>
    public Node? m_Eyes;

    protected CharacterEyesState m_State;
    protected int m_Frame;
    protected float m_Time;
    protected Node[]? m_Transforms;

    public CharacterEyesState State => m_State;

    /// <summary>
    /// Must be 0 or 1, since the open frame is worked out as 1 minus this.
    /// </summary>
    protected virtual int ClosedFrame => 1;

    protected virtual float BlinkSeconds => Rng.Range(0.1f, 0.25f);

    public override void Init() => SetEyes(m_Eyes);

    public override void ResetState()
    {
        base.ResetState();
        SetAnimationState(CharacterEyesState.Auto);
    }

    public override void OnPhysicsStep()
    {
        // The countdown sits behind the state test, so the timer stands still while a frame is
        // held.
        if (m_State == CharacterEyesState.Auto && (m_Time -= Clock.PhysicsDelta) < 0)
        {
            NextFrame();
        }
    }

    public void SetEyes(Node? eyes)
    {
        m_Eyes = eyes;
        if (eyes != null)
        {
            m_Transforms = eyes.ChildrenSnapshot();
            // Set directly, so new eyes blink even if the old ones were locked shut.
            m_State = CharacterEyesState.Auto;
        }

        FixEyes();
    }

    public virtual void SetAnimationState(CharacterEyesState s)
    {
        if (m_State == CharacterEyesState.LockClosed && s != CharacterEyesState.UnLockClosed)
        {
            return;
        }

        m_State = s;
        switch (s)
        {
            case CharacterEyesState.Auto:
                ShowFrame(0);
                NextFrame();
                break;
            case CharacterEyesState.Closed or CharacterEyesState.LockClosed or CharacterEyesState.UnLockClosed:
                ShowFrame(ClosedFrame);
                break;
            case CharacterEyesState.Opened:
                ShowFrame(1 - ClosedFrame);
                break;
            case >= CharacterEyesState.Specific1 and <= CharacterEyesState.Specific3:
                // Special frames follow the blinking pair: Specific2 gives 2 + (4 - 3), frame 3.
                // The three values must stay consecutive.
                ShowFrame(2 + (s - CharacterEyesState.Specific1));
                break;
            case CharacterEyesState.All:
                Array.ForEach(FixEyes(), frame => frame.SetActive(true));
                break;
        }
    }

    public virtual void NextFrame()
    {
        m_Frame = (m_Frame + 1) % 2;
        // Frame 1 is the brief one: shut in ordinary eyes, open where ClosedFrame is 0.
        m_Time = m_Frame == 1 ? BlinkSeconds : Rng.Range(1f, 6f);
        ShowFrame(m_Frame);
    }

    /// <summary>Goes back to blinking, also from a lock.</summary>
    public void ContinueAuto()
    {
        NextFrame();
        m_State = CharacterEyesState.Auto;
    }

    /// <summary>The frames; none once any of them has been destroyed.</summary>
    public Node[] FixEyes()
    {
        // An empty array is not null, so an emptied list stays empty until SetEyes brings other
        // eyes.
        m_Transforms ??= m_Eyes.OrNull()?.ChildrenSnapshot() ?? [];
        return m_Transforms = m_Transforms.Any(frame => frame == null) ? [] : m_Transforms;
    }

    private void ShowFrame(int shown)
    {
        foreach (var (index, frame) in FixEyes().Index())
        {
            frame.SetActive(index == shown);
        }
    }
}

/// <summary>What a character's eyes do.</summary>
public enum CharacterEyesState
{
    /// <summary>Blinking.</summary>
    Auto = 0,
    Closed = 1,
    Opened = 2,
    Specific1 = 3,
    Specific2 = 4,
    Specific3 = 5,

    /// <summary>Shut, and deaf to everything but <see cref="UnLockClosed"/>.</summary>
    LockClosed = 6,
    /// <summary>
    /// Still shows the shut frame; blinking needs a further Auto.
    /// </summary>
    UnLockClosed = 7,
    All = 8,
}

public enum EyesMarkerType
{
    Left = 0,
    Right = 1,
    SingleEye = 2,
}

/// <summary>Marks where an eye is, for glasses and telescopes.</summary>
public class EyesMarker : Component
{
    public new EyesMarkerType Name;
}
