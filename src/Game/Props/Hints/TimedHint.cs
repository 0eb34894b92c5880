namespace Marrowvale.Game.Props;

/// <summary>A hint that stays, finger or no finger, until its pointer has played a few times.</summary>
public abstract class TimedHint : DynamicHint
{
    /// <summary>Whether a touch starts it. Only a plain <see cref="StaticHint"/> heeds this.</summary>
    public bool m_ActionDownCatch;
    public int m_TimesToRepeat = 2;

    protected Routine? m_TimeRoutine;

    public override void ActionDown(Vec3 mousePosition, int index) => m_Pressed = true;

    public override void ActionUp(Vec3 mousePosition) => m_Pressed = false;

    public virtual void StartHint()
    {
        if (ShowPointer() is { } hint)
        {
            // The timer of a showing that was stopped early must not cut this one short.
            StopRoutine(m_TimeRoutine);
            m_TimeRoutine = StartRoutine(DisableHintTimeMethod(hint.GetLength() * m_TimesToRepeat));
        }
    }

    public virtual IEnumerator DisableHintTimeMethod(float seconds) => Delayed(StopHint, seconds);

    public virtual void StopHint() => HidePointer();
}
