/*
 * Gives a channel its fluent setters, its smoothing and its callbacks. The tween calls
 * RunStartMethod once, then Update and RunUpdateMethod each frame, and a subclass calls Arrive
 * when its own move ends. A subclass's Update must call this one first, so that its move uses the
 * current frame's ease-in.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>A channel with its own smoothing and callbacks. Its delays are only stored: the tween's own apply.</summary>
public class TweenAdaptiveEntity<T> : TweenAdaptiveEntityBase
    where T : TweenAdaptiveEntity<T>
{
    public float m_Delay;
    public float m_DelayFixedUpdateFrames;
    public float m_DelayUpdateFrames;
    public float m_SmoothOut;
    public float m_SmoothIn;
    public float m_SmoothMul;
    public Action? m_FinishMethod;
    public Action? m_StartMethod;
    public Action? m_UpdateMethod;

    /// <summary>
    /// Needs SetParent to have run, as New does right after construction.
    /// </summary>
    protected Node Node => m_Parent.Node;

    public T Delay(float d) => With(m_Delay = d);

    public T DelayUpdateFrames(float d) => With(m_DelayUpdateFrames = d);

    public T DelayFixedUpdateFrames(float d) => With(m_DelayFixedUpdateFrames = d);

    public T StartMethod(Action? d) => With(m_StartMethod = d);

    public T UpdateMethod(Action? d) => With(m_UpdateMethod = d);

    public T FinishMethod(Action? d) => With(m_FinishMethod = d);

    public T SmoothOut(float f) => With(m_SmoothOut = f);

    /// <summary>
    /// Starts the multiplier at 0, from which Update raises it.
    /// </summary>
    public T SmoothIn(float f) => With((m_SmoothIn, m_SmoothMul) = (f, 0));

    public override void Reset()
    {
        m_Delay = m_DelayFixedUpdateFrames = m_DelayUpdateFrames = m_SmoothIn = 0;
        m_FinishMethod = m_StartMethod = m_UpdateMethod = null;
        m_SmoothOut = m_SmoothMul = 1;
    }

    public override void Update() => m_SmoothMul = AdaptiveStep.EaseIn(m_SmoothMul, m_SmoothIn);

    public override void RunUpdateMethod() => m_UpdateMethod?.Invoke();

    public override void RunStartMethod() => m_StartMethod?.Invoke();

    public override Action? GetFinishMethod() => m_FinishMethod;

    protected bool MoveVector3(ref Vec3 cur, Vec3 target, ref float timeLeft, float delta) =>
        AdaptiveStep.Move(ref cur, target, ref timeLeft, delta, m_SmoothOut, m_SmoothMul);

    protected void Arrive(out bool isEnabled)
    {
        // The out argument is the caller's own field, so the channel already reads as completed
        // inside the callback, which may arm it again.
        isEnabled = false;
        m_FinishMethod?.Invoke();
    }

    /// <summary>
    /// The argument is only there to carry an assignment. The cast holds as long as each subclass
    /// names itself as T.
    /// </summary>
    protected T With<TValue>(TValue _) => (T)this;
}
