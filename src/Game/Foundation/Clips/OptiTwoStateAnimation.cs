namespace Tumbocraft.Services.Utils;

/// <summary>Told which end an animated play has reached; true is forward.</summary>
public delegate void OptiTwoStateAnimationDelegate(bool direction);

/// <summary>Told how far along its clip an animation is, from 0 to 1.</summary>
public delegate void OptiTwoStateAnimationProcessDelegate(float f);

/// <summary>Runs a door, lid or lever between the start of its clip (back) and the end (forward).</summary>
public class OptiTwoStateAnimation : OptiAnimationBase
{
    // Both stop short of the end, where a looping clip would show its start.
    private const float JumpEnd = 0.999f;
    private const float PlayEnd = 0.9999f;

    public ClipPlayer m_Animation = null!;
    public float m_Direction;
    public bool m_MentDirection;
    public OptiTwoStateAnimationDelegate? m_Method;
    public OptiTwoStateAnimationProcessDelegate? m_PMethod;
    public List<OTATimeEvent> m_Events = [];
    public float m_Speed = 1;

    public override void OnCreate() => m_Animation.DefaultPlayback?.Speed = 0;

    public override void OnActivate() => Play(m_MentDirection, true);

    /// <summary>Heads for a state from wherever the clip stands, or with <paramref name="fast"/> jumps to it.</summary>
    public void Play(bool direction, bool fast)
    {
        if (!fast && direction == m_MentDirection)
        {
            return;
        }
        m_MentDirection = direction;
        StopAllRoutines();
        if (m_Animation.TakeOverDefaultClip() is not { } clip)
        {
            return;
        }

        if (fast)
        {
            clip.NormalizedTime = direction ? JumpEnd : 0;
            m_Animation.Sample();
            StartRoutine(RefreshRoutine(direction ? 1 : 0));
            StartRoutine(StopRoutine());
        }
        else
        {
            m_Direction = direction ? 1 : -1;
            StartRoutine(TimeRoutine(clip));
        }
    }

    public bool IsForwardDirection() => m_Direction > 0;

    public bool GetLastState() => m_MentDirection;

    public void SetAnimationEndMethod(OptiTwoStateAnimationDelegate? d) => m_Method = d;

    public void SetAnimationProcessMethod(OptiTwoStateAnimationProcessDelegate? d) => m_PMethod = d;

    public void SetSpeed(float speed) => m_Speed = speed;

    public void AddEvent(OTATimeEvent e) => m_Events.Add(e);

    private IEnumerator TimeRoutine(ClipPlayback clip)
    {
        var end = clip.Length * PlayEnd;
        while (true)
        {
            var time = clip.Time + Clock.Delta * m_Direction * m_Speed;
            var clamped = Maths.Clamp(time, 0, end);
            var factor = Maths.DivideOrZero(clamped, end);
            clip.Time = clamped;
            Report(factor);
            StartRoutine(RefreshRoutine(factor));
            if (time != clamped)
            {
                break;
            }
            yield return null;
        }
        yield return Wait.EndOfFrame;
        m_Animation.Rest();
        m_Method?.Invoke(m_MentDirection);
    }

    /// <summary>Reports the factor once more, now that the nodes have been posed at it.</summary>
    private IEnumerator RefreshRoutine(float factor)
    {
        yield return Wait.EndOfFrame;
        Report(factor);
    }

    private IEnumerator StopRoutine()
    {
        yield return Wait.EndOfFrame;
        m_Animation.Rest();
    }

    private void Report(float factor)
    {
        m_PMethod?.Invoke(factor);
        for (var i = 0; i < m_Events.Count; i++)
        {
            m_Events[i].RunIfNeeded(IsForwardDirection(), factor);
        }
    }
}

/// <summary>Something that happens when a two-state animation passes a factor in one direction.</summary>
public class OTATimeEvent(bool direction, float ramp)
{
    public float m_Prev = -1;
    public bool m_Direction = direction;
    public float m_Ramp = ramp;

    public void RunIfNeeded(bool direction, float cur)
    {
        var hasPassed = direction ? m_Prev < m_Ramp && cur >= m_Ramp : m_Prev > m_Ramp && cur <= m_Ramp;
        m_Prev = cur;
        if (direction == m_Direction && hasPassed)
        {
            Run();
        }
    }

    public virtual void Run() { }
}

/// <summary>A time event that runs a callback.</summary>
public class OTADelegateTimeEvent(Action? a, bool direction, float ramp) : OTATimeEvent(direction, ramp)
{
    public Action? m_Action = a;

    public override void Run() => m_Action?.Invoke();
}
