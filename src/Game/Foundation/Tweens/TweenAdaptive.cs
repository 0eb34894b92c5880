/*
 * Moves, turns and scales one object over time in up to three independent channels, each with its
 * own target, time left and enabled flag. Callers chain setters after Begin and then call Go. Each
 * late frame waits out the delays, takes the first step once, steps the enabled channels and runs
 * the update callback. When no channel is left enabled, it stops itself and calls the finish
 * callback.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>
/// The one tween of an object, for its short moves and delayed callbacks. It adapts when something else moves the
/// object on the way, and ends exactly on its targets.
/// </summary>
public class TweenAdaptive : AdvancedBehaviour_Old
{
    public float m_Delay;
    /// <summary>
    /// Drops by 1 per frame while above 0, so 2.5 waits three frames.
    /// </summary>
    public float m_DelayFrames;
    public float m_SmoothOut = 1;
    public float m_SmoothIn;
    public float m_SmoothMul = 1;
    /// <summary>
    /// The place reached at the end of the last local step, in the terms of Place.
    /// </summary>
    public Vec3 m_Position;
    public Vec3 m_Rotation;
    public float m_ToPositionTime;
    public bool m_ToPositionEnabled;
    public Vec3 m_ToPosition;
    public bool m_ToPositionLocal;
    public float m_ToPositionVel;
    public float m_ToPositionMul = 1;
    public PositionBase? m_PositionBase;
    /// <summary>
    /// Used by local moves only. Stop switches it on and DontUseAdaptivity off, so call Stop first
    /// in a chain.
    /// </summary>
    public bool m_PositionAdaptivity;
    public float m_ToRotationTime;
    public bool m_ToRotationEnabled;
    public Vec3 m_ToRotation;
    public bool m_ValidateRotation;
    public float m_ToScaleTime;
    public bool m_ToScaleEnabled;
    public Vec3 m_ToScale;
    public NoArgumentDelegate? m_FinishMethod;
    public NoArgumentDelegate? m_StartMethod;
    public NoArgumentDelegate? m_UpdateMethod;
    public bool m_FirstFrame;
    public bool m_FastFlips;

    /// <summary>The game position when the object takes part in depth ordering, else the world position.</summary>
    private Vec3 Place
    {
        get => m_PositionBase != null ? m_PositionBase.GetGamePosition() : Node.Position;
        set
        {
            if (m_PositionBase != null)
            {
                m_PositionBase.SetGamePosition(value);
            }
            else
            {
                Node.Position = value;
            }
        }
    }

    /// <summary>Finds or adds the object's tween. It resets nothing: call <see cref="Stop"/> to start clean.</summary>
    public static TweenAdaptive Begin(Node go) => go.Get<TweenAdaptive>() ?? go.Add<TweenAdaptive>();

    public TweenAdaptive Delay(float d) => With(m_Delay = d);

    public TweenAdaptive DelayFrames(float d) => With(m_DelayFrames = d);

    public TweenAdaptive StartMethod(NoArgumentDelegate? d) => With(m_StartMethod = d);

    public TweenAdaptive UpdateMethod(NoArgumentDelegate? d) => With(m_UpdateMethod = d);

    public TweenAdaptive FinishMethod(NoArgumentDelegate? d) => With(m_FinishMethod = d);

    public TweenAdaptive DontUseAdaptivity() => With(m_PositionAdaptivity = false);

    public TweenAdaptive PositionVelocity(float vel) => With(m_ToPositionVel = vel);

    public TweenAdaptive NoValidateRotation() => With(m_ValidateRotation = false);

    /// <summary>Below 1 the time is used up more slowly than it passes, so the move eases out.</summary>
    public TweenAdaptive SmoothOut(float f) => With(m_SmoothOut = f);

    /// <summary>Eases in, reaching full speed after 10 / f seconds.</summary>
    public TweenAdaptive SmoothIn(float f)
    {
        m_SmoothIn = f;
        m_SmoothMul = 0;
        return this;
    }

    /// <summary>
    /// Leaves m_PositionBase as it is, so one given to an earlier Position call still decides what
    /// Place means until Stop.
    /// </summary>
    public TweenAdaptive LocalPosition(Vec3 position, float time)
    {
        m_ToPosition = position;
        m_ToPositionTime = time;
        m_ToPositionLocal = true;
        m_ToPositionEnabled = true;
        return this;
    }

    public TweenAdaptive Position(Vec3 position, float time, PositionBase? b = null)
    {
        m_ToPosition = position;
        m_ToPositionTime = time;
        m_ToPositionLocal = false;
        m_ToPositionEnabled = true;
        // Assigned even when null, which drops the one from an earlier call.
        m_PositionBase = b;
        return this;
    }

    public TweenAdaptive LocalRotation(Vec3 rotation, float time)
    {
        m_ToRotation = rotation;
        m_ToRotationTime = time;
        m_ToRotationEnabled = true;
        return this;
    }

    public TweenAdaptive LocalScale(Vec3 scale, float time, bool fastFlips = false)
    {
        m_ToScale = scale;
        m_ToScaleTime = time;
        m_FastFlips = fastFlips;
        m_ToScaleEnabled = true;
        return this;
    }

    public TweenAdaptive Go()
    {
        Enabled = true;
        // Makes the next running frame call the start callback and record the pose again, even if
        // the tween was already under way.
        m_FirstFrame = true;
        return this;
    }

    /// <summary>Ends the tween where it is, without its finish callback.</summary>
    public TweenAdaptive Stop()
    {
        // Only the flags are cleared; targets and times keep their last values.
        m_ToPositionEnabled = m_ToRotationEnabled = m_ToScaleEnabled = false;
        m_FinishMethod = m_StartMethod = m_UpdateMethod = null;
        m_ValidateRotation = m_PositionAdaptivity = true;
        m_Delay = m_DelayFrames = m_SmoothIn = m_ToPositionVel = 0;
        m_SmoothOut = m_SmoothMul = m_ToPositionMul = 1;
        m_PositionBase = null;
        Enabled = false;
        return this;
    }

    /// <summary>
    /// Still gives the last target after the tween has stopped.
    /// </summary>
    public Vec3 GetTargetPosition() => m_ToPosition;

    public float GetAngleDifference(float current, float target) =>
        AdaptiveStep.AngleDifference(current, target, m_ValidateRotation);

    public float ValidateAngle(float angle) => AdaptiveStep.Wrapped(angle, m_ValidateRotation);

    public override void OnLateFrame()
    {
        // Runs ahead of the delay checks, so the ease-in also advances while the tween waits.
        m_SmoothMul = AdaptiveStep.EaseIn(m_SmoothMul, m_SmoothIn);
        if (m_DelayFrames > 0)
        {
            m_DelayFrames--;
            return;
        }
        if (m_Delay > 0)
        {
            // The frame that uses up the delay still returns: 0.05 s at a delta of 0.02 waits
            // three frames and moves on the fourth.
            m_Delay -= Clock.Delta;
            return;
        }
        if (m_FirstFrame)
        {
            TakeFirstStep();
        }

        StepChannels();
        m_UpdateMethod?.Invoke();
        // Also true when no channel was ever set, which makes Delay with FinishMethod a plain
        // delayed callback.
        if (!m_ToPositionEnabled && !m_ToRotationEnabled && !m_ToScaleEnabled)
        {
            // Stop clears the field, so the callback is saved first. It runs after Stop so that it
            // can start a new tween on this object without having it wiped.
            var finish = m_FinishMethod;
            Stop();
            finish?.Invoke();
        }
    }

    private void TakeFirstStep()
    {
        // Runs before the pose is recorded, so the callback may still place the object or set
        // targets.
        m_StartMethod?.Invoke();
        m_FirstFrame = false;
        if (m_ToScaleEnabled)
        {
            AdaptiveStep.FlipTowards(Node, m_ToScale);
        }
        m_Position = Place;
        m_Rotation = Node.Angles;
    }

    private void StepChannels()
    {
        if (m_ToPositionEnabled)
        {
            StepPosition();
        }
        if (m_ToRotationEnabled)
        {
            // Turn returns true on arrival. It gets no smoothing values, so SmoothIn and SmoothOut
            // do not shape the rotation.
            m_ToRotationEnabled = !AdaptiveStep.Turn(
                Node,
                ref m_Rotation,
                m_ToRotation,
                ref m_ToRotationTime,
                m_ValidateRotation
            );
        }
        if (m_ToScaleEnabled)
        {
            Node.LocalScale = Move(Node.LocalScale, m_ToScale, ref m_ToScaleTime, Clock.Delta, out m_ToScaleEnabled);
        }
    }

    private void StepPosition()
    {
        var delta = Clock.Delta * m_ToPositionMul;
        // Changes the next step, not this one: PositionVelocity(2) at 0.1 s per frame gives deltas
        // of 0.1, 0.12 and 0.14. A negative velocity slows the move down.
        m_ToPositionMul += Clock.Delta * m_ToPositionVel;
        if (!m_ToPositionLocal)
        {
            // Starts from wherever the object is now, so a push from other code is taken into the
            // rest of the move.
            Place = Move(Place, m_ToPosition, ref m_ToPositionTime, delta, out m_ToPositionEnabled);
            return;
        }
        if (m_PositionAdaptivity)
        {
            // A parent that moved since the last step must not drag the object along.
            Place = m_Position;
        }
        // Reads the local position after the object was put back. If an unscaled, unrotated parent
        // goes from 0 to 3 while the object was at world 5, the step starts from local 2 instead
        // of 5.
        Node.LocalPosition = Move(
            Node.LocalPosition,
            m_ToPosition,
            ref m_ToPositionTime,
            delta,
            out m_ToPositionEnabled
        );
        // Recorded after the move, or the next step would undo this one.
        m_Position = Place;
    }

    private Vec3 Move(Vec3 current, Vec3 target, ref float timeLeft, float delta, out bool goesOn)
    {
        // Works on a copy of the position, so the caller must write the result back; only timeLeft
        // changes in place.
        goesOn = !AdaptiveStep.Move(ref current, target, ref timeLeft, delta, m_SmoothOut, m_SmoothMul);
        return current;
    }

    /// <summary>
    /// The argument is an assignment that has already run by the time of the call; its value is
    /// dropped.
    /// </summary>
    private TweenAdaptive With<T>(T _) => this;
}
