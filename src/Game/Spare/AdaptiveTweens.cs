/*
 * Runs timed changes of a node's position, rotation and scale, built up through chained calls.
 * Begin finds or adds the node's one tween, New picks a channel from it, Set gives that channel a
 * target and a time, and Go starts the run. OnLateFrame then waits out the delays, calls the start
 * callbacks once, and steps the channels frame by frame until each reports itself completed. Stop
 * resets the settings and channels and disables the component, so a finished tween has to be set
 * up again before the next Go. The arithmetic of each step lies in AdaptiveStep, while the
 * channels hold targets, remaining time and callbacks.
 */
namespace Tumbocraft.Services.Utils;

// Movements, fades and switches that motion clips make here.

/// <summary>The library's form of the adaptive tween, in which each channel is an entity with its own callbacks.</summary>
public class TweenAdaptive : Component
{
    public float m_Delay;
    public int m_DelayUpdateFrames;
    public int m_DelayFixedUpdateFrames;
    public Action? m_FinishMethod;
    public Action? m_StartMethod;
    public Action? m_UpdateMethod;
    public bool m_FirstFrameAfterGo;
    public List<TweenAdaptiveEntityBase> m_Entities = [];

    /// <summary>
    /// Reuses the node's tween without resetting it, so settings and channels from an earlier chain
    /// still apply unless Stop or Reset has run.
    /// </summary>
    public static TweenAdaptive Begin(Node go) => go.Get<TweenAdaptive>() ?? go.Add<TweenAdaptive>();

    /// <summary>The entity of this kind, with whatever was set on it; a clean one the first time.</summary>
    public T New<T>()
        where T : TweenAdaptiveEntityBase, new()
    {
        // Matching the exact type gives a tween one channel of each kind; setting a second local
        // position replaces the first target instead of queueing behind it.
        if (m_Entities.Find(entity => entity.GetType() == typeof(T)) is T known)
        {
            return known;
        }
        var made = new T();
        made.SetParent(this);
        made.Reset();
        m_Entities.Add(made);
        return made;
    }

    public TweenAdaptive Delay(float d) => With(m_Delay = d);

    public TweenAdaptive DelayUpdateFrames(int d) => With(m_DelayUpdateFrames = d);

    public TweenAdaptive DelayFixedUpdateFrames(int d) => With(m_DelayFixedUpdateFrames = d);

    public TweenAdaptive StartMethod(Action? d) => With(m_StartMethod = d);

    public TweenAdaptive UpdateMethod(Action? d) => With(m_UpdateMethod = d);

    public TweenAdaptive FinishMethod(Action? d) => With(m_FinishMethod = d);

    public TweenAdaptive Go()
    {
        Enabled = true;
        m_FirstFrameAfterGo = true;
        return this;
    }

    public TweenAdaptive Stop()
    {
        // Resetting also drops the finish callbacks, so stopping a tween early does not report it
        // as finished.
        Reset();
        Enabled = false;
        return this;
    }

    public void Reset()
    {
        ForEachEntity(entity => entity.Reset());
        m_Delay = m_DelayUpdateFrames = m_DelayFixedUpdateFrames = 0;
        m_FinishMethod = m_StartMethod = m_UpdateMethod = null;
        m_FirstFrameAfterGo = false;
    }

    public override void OnPhysicsStep()
    {
        // Counted here and not in IsStillWaiting, so these steps run down alongside the other two
        // delays rather than after them.
        if (m_DelayFixedUpdateFrames > 0)
        {
            m_DelayFixedUpdateFrames--;
        }
    }

    public override void OnLateFrame()
    {
        if (IsStillWaiting())
        {
            return;
        }
        // Channels note their starting state before any start callback runs, so a callback that
        // moves the node does not alter what they noted. The first step follows in this same
        // frame.
        if (m_FirstFrameAfterGo)
        {
            m_FirstFrameAfterGo = false;
            ForEachEntity(entity => entity.OnFirstFrameAfterGo());
            m_StartMethod?.Invoke();
            ForEachEntity(entity => entity.RunStartMethod());
        }

        ForEachEntity(entity => entity.Update());
        m_UpdateMethod?.Invoke();
        // Runs for each channel until the whole tween ends, so one that arrived early still gets
        // its update callback.
        ForEachEntity(entity => entity.RunUpdateMethod());
        // With no channels this is true at once, so a tween with just a delay and a finish method
        // works as a timer. A channel whose finish callback set a new target counts as unfinished,
        // and the tween goes on.
        if (m_Entities.TrueForAll(entity => entity.IsCompleted()))
        {
            // Stop clears m_FinishMethod, hence the copy. Calling it after Stop lets the callback
            // set up this same tween and Go again; the other way round, Stop would wipe that new
            // run.
            var finish = m_FinishMethod;
            Stop();
            finish?.Invoke();
        }
    }

    private bool IsStillWaiting()
    {
        // Has side effects, so it must be called once a frame. Frames are counted off first, then
        // seconds: a delay of 0.05 with frames of 0.02 waits three frames and starts on the
        // fourth, and the overshoot is not carried into the movement.
        if (m_DelayUpdateFrames >= 1)
        {
            m_DelayUpdateFrames--;
            return true;
        }
        if (m_Delay > 0)
        {
            m_Delay -= Clock.Delta;
            return true;
        }
        return m_DelayFixedUpdateFrames > 0;
    }

    // By index, because an entity's callback may ask for a new entity.
    private void ForEachEntity(Action<TweenAdaptiveEntityBase> step)
    {
        for (var i = 0; i < m_Entities.Count; i++)
        {
            step(m_Entities[i]);
        }
    }

    /// <summary>
    /// The argument is an assignment, carried out before the call; its value is thrown away and the
    /// tween returned, so a setter fits on one line and still chains.
    /// </summary>
    private TweenAdaptive With<T>(T _) => this;
}

/// <summary>Moves the object to a local position.</summary>
public class LocalPositionTA : PositionEntity<LocalPositionTA>
{
    protected override Vec3 Place
    {
        get => Node.LocalPosition;
        set => Node.LocalPosition = value;
    }
}

/// <summary>Turns the object the short way to local angles.</summary>
public class LocalRotationTA : TweenAdaptiveEntity<LocalRotationTA>
{
    public bool m_ToRotationEnabled;
    public float m_ToRotationTime;
    public Vec3 m_ToRotation;
    public bool m_ValidateRotation;
    public Vec3 m_Rotation;

    public LocalRotationTA Set(Vec3 target, float time) =>
        With((m_ToRotation, m_ToRotationTime, m_ToRotationEnabled) = (target, time, true));

    /// <summary>
    /// Hands AdaptiveStep the angles without wrapping. Reset turns wrapping on again, so this has
    /// to be repeated for each run.
    /// </summary>
    public LocalRotationTA NoValidateRotation() => With(m_ValidateRotation = false);

    public float ValidateAngle(float angle) => AdaptiveStep.Wrapped(angle, m_ValidateRotation);

    public float GetAngleDifference(float cur, float target) =>
        AdaptiveStep.AngleDifference(cur, target, m_ValidateRotation);

    public override bool IsCompleted() => !m_ToRotationEnabled;

    /// <summary>
    /// The turn continues from this stored copy, which Turn updates by reference, rather than from
    /// angles read back from the node each frame.
    /// </summary>
    public override void OnFirstFrameAfterGo() => m_Rotation = Node.Angles;

    public override void Reset()
    {
        base.Reset();
        m_ToRotationEnabled = false;
        m_ToRotationTime = 0;
        m_ValidateRotation = true;
        m_ToRotation = m_Rotation = Vec3.Zero;
    }

    public override void Update()
    {
        base.Update();
        if (
            m_ToRotationEnabled
            && AdaptiveStep.Turn(Node, ref m_Rotation, m_ToRotation, ref m_ToRotationTime, m_ValidateRotation)
        )
        {
            Arrive(out m_ToRotationEnabled);
        }
    }
}

/// <summary>Grows or shrinks the object to a local scale.</summary>
public class LocalScaleTA : TweenAdaptiveEntity<LocalScaleTA>
{
    public bool m_ToScaleEnabled;
    public float m_ToScaleTime;
    public Vec3 m_ToScale;

    public LocalScaleTA Set(Vec3 target, float time) =>
        With((m_ToScale, m_ToScaleTime, m_ToScaleEnabled) = (target, time, true));

    public override bool IsCompleted() => !m_ToScaleEnabled;

    public override void Reset()
    {
        base.Reset();
        m_ToScaleEnabled = false;
        m_ToScaleTime = 0;
        m_ToScale = Vec3.Zero;
    }

    public override void OnFirstFrameAfterGo()
    {
        // Without a target, m_ToScale is merely the zero left by Reset and must not affect the
        // node.
        if (m_ToScaleEnabled)
        {
            AdaptiveStep.FlipTowards(Node, m_ToScale);
        }
    }

    public override void Update()
    {
        base.Update();
        if (!m_ToScaleEnabled)
        {
            return;
        }
        // A property cannot be passed by reference, so a copy is stepped and written back. That
        // happens before Arrive, so the finish callback sees the final scale.
        var scale = Node.LocalScale;
        var arrived = MoveVector3(ref scale, m_ToScale, ref m_ToScaleTime, Clock.Delta);
        Node.LocalScale = scale;
        if (arrived)
        {
            Arrive(out m_ToScaleEnabled);
        }
    }
}

/// <summary>What the local and the world position channel share.</summary>
public abstract class PositionEntity<T> : TweenAdaptiveEntity<T>
    where T : PositionEntity<T>
{
    public bool m_ToPositionEnabled;
    public float m_ToPositionTime;
    public Vec3 m_ToPosition;
    public float m_ToPositionMul;
    public float m_ToPositionVel;
    public bool m_PositionAdaptivity;

    /// <summary>
    /// The one thing in which the position channels differ: Update reads and writes whichever
    /// position the subclass picks here.
    /// </summary>
    protected abstract Vec3 Place { get; set; }

    public T Set(Vec3 target, float time) =>
        With((m_ToPosition, m_ToPositionTime, m_ToPositionEnabled) = (target, time, true));

    public T DontUseAdaptivity() => With(m_PositionAdaptivity = false);

    public override bool IsCompleted() => !m_ToPositionEnabled;

    public override void Reset()
    {
        base.Reset();
        m_ToPositionEnabled = false;
        m_ToPositionTime = 0;
        m_ToPosition = Vec3.Zero;
        m_ToPositionMul = 1;
        m_ToPositionVel = 0;
        m_PositionAdaptivity = true;
    }

    public override void Update()
    {
        base.Update();
        if (!m_ToPositionEnabled)
        {
            return;
        }
        var place = Place;
        // The multiplier speeds up the channel's own clock. At the reset values of 1 and 0 it
        // changes nothing; with a velocity of 2 it grows from 1 to 2 in half a second, and steps
        // then count double. This frame uses the value from before the increase.
        var delta = Clock.Delta * m_ToPositionMul;
        m_ToPositionMul += Clock.Delta * m_ToPositionVel;
        var arrived = MoveVector3(ref place, m_ToPosition, ref m_ToPositionTime, delta);
        Place = place;
        if (arrived)
        {
            Arrive(out m_ToPositionEnabled);
        }
    }
}

/// <summary>Moves the object to a world position.</summary>
public class PositionTA : PositionEntity<PositionTA>
{
    public Vec3 m_Position;

    protected override Vec3 Place
    {
        get => Node.Position;
        set => Node.Position = value;
    }

    public override void OnFirstFrameAfterGo() => m_Position = Node.Position;
}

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

    protected Node Node => m_Parent.Node;

    public T Delay(float d) => With(m_Delay = d);

    public T DelayUpdateFrames(float d) => With(m_DelayUpdateFrames = d);

    public T DelayFixedUpdateFrames(float d) => With(m_DelayFixedUpdateFrames = d);

    public T StartMethod(Action? d) => With(m_StartMethod = d);

    public T UpdateMethod(Action? d) => With(m_UpdateMethod = d);

    public T FinishMethod(Action? d) => With(m_FinishMethod = d);

    public T SmoothOut(float f) => With(m_SmoothOut = f);

    /// <summary>
    /// Starts the ease-in multiplier at 0 instead of the 1 that Reset leaves; Update then passes it
    /// through EaseIn each frame.
    /// </summary>
    public T SmoothIn(float f) => With((m_SmoothIn, m_SmoothMul) = (f, 0));

    public override void Reset()
    {
        m_Delay = m_DelayFixedUpdateFrames = m_DelayUpdateFrames = m_SmoothIn = 0;
        m_FinishMethod = m_StartMethod = m_UpdateMethod = null;
        m_SmoothOut = m_SmoothMul = 1;
    }

    /// <summary>
    /// Subclasses call this before they move, so the step uses this frame's multiplier.
    /// </summary>
    public override void Update() => m_SmoothMul = AdaptiveStep.EaseIn(m_SmoothMul, m_SmoothIn);

    public override void RunUpdateMethod() => m_UpdateMethod?.Invoke();

    public override void RunStartMethod() => m_StartMethod?.Invoke();

    public override Action? GetFinishMethod() => m_FinishMethod;

    protected bool MoveVector3(ref Vec3 cur, Vec3 target, ref float timeLeft, float delta) =>
        AdaptiveStep.Move(ref cur, target, ref timeLeft, delta, m_SmoothOut, m_SmoothMul);

    /// <summary>
    /// The out parameter is the channel's own flag, cleared before the callback runs. A callback
    /// that calls Set again therefore switches the channel back on, and that stays.
    /// </summary>
    protected void Arrive(out bool isEnabled)
    {
        isEnabled = false;
        m_FinishMethod?.Invoke();
    }

    /// <summary>
    /// The cast holds because a channel names itself as T, as LocalScaleTA does; one that named
    /// another class would throw here.
    /// </summary>
    protected T With<TValue>(TValue _) => (T)this;
}

/// <summary>One channel of the library's adaptive tween.</summary>
public class TweenAdaptiveEntityBase
{
    public TweenAdaptive m_Parent = null!;

    public void SetParent(TweenAdaptive parent) => m_Parent = parent;

    /// <summary>Continues a chain on the owning tween.</summary>
    public TweenAdaptive Next() => m_Parent;

    public virtual void Reset() { }

    public virtual void Update() { }

    public virtual void OnFirstFrameAfterGo() { }

    public virtual void RunUpdateMethod() { }

    public virtual void RunStartMethod() { }

    /// <summary>
    /// A channel that does not override this never holds up the end of its tween.
    /// </summary>
    public virtual bool IsCompleted() => true;

    public virtual Action? GetFinishMethod() => null;
}
