/*
 * Advances a factor by the time passed and lets subclasses apply it to a property. Begin reuses or
 * adds the node's tween and resets its run; each frame, Step waits out the delay, moves the factor
 * and passes it to Sample, which eases it, shapes it with the curve and calls OnUpdate. A tween
 * with the style Once ends in Finish, while the others wrap and go on. The base component supplies
 * the unscaled clock, and TweenBetween adds typed end values.
 */
using AnimationOrTween;

namespace Marrowvale.Game.Foundation;

/// <summary>Turns time into a factor from 0 to 1, which each kind of tween applies to one property.</summary>
public abstract class UITweener : IgnoreTimeScale
{
    /// <summary>
    /// Begin raises shorter durations to this, which limits the rate it sets to 1000 a second.
    /// </summary>
    private const float ShortestDuration = 0.001f;
    private const float NearlyThere = 0.95f;
    private const float QuarterTurn = 1.5707964f;
    private const float FullTurn = 6.2831855f;

    private static readonly Curve IdentityCurve = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0));

    public OnFinished? onFinished;

    /// <summary>Runs once, the first time the eased factor is nearly 1.</summary>
    public OnFinished? onMaxValue;
    public Method method;
    public Style style;
    /// <summary>
    /// Applied after the easing; null passes the eased factor on unchanged.
    /// </summary>
    public Curve? animationCurve = IdentityCurve;
    public bool ignoreTimeScale = true;
    public float delay;
    public float duration = 1;
    public bool steeperCurves;
    public int tweenGroup;
    public Node? eventReceiver;
    public string? callWhenFinished;

    private bool mStarted;
    /// <summary>
    /// The moment the delay ends, on whichever clock ignoreTimeScale selects.
    /// </summary>
    private float mStartTime;
    private float mDuration;
    /// <summary>
    /// The sign holds the direction of play, and the size is the rate.
    /// </summary>
    private float mAmountPerDelta = 1;
    private float mFactor;

    public delegate void OnFinished();

    public enum Style
    {
        Once,
        Loop,
        PingPong,
    }

    /// <summary>The change of the factor per second. A changed duration makes it positive again.</summary>
    public float amountPerDelta
    {
        get
        {
            // The rate is worked out again only when the duration differs from the last one seen:
            // 0.5 seconds gives 2 a second.
            if (mDuration != duration)
            {
                mDuration = duration;
                mAmountPerDelta = duration > 0 ? 1 / duration : 1000;
            }
            return mAmountPerDelta;
        }
    }

    public float tweenFactor => mFactor;
    public Direction direction => mAmountPerDelta < 0 ? Direction.Reverse : Direction.Forward;

    /// <summary>Starts the object's tween of this kind afresh. Its easing, delay and clock stay as they were.</summary>
    public static T Begin<T>(Node go, float duration)
        where T : UITweener, new()
    {
        // A node's existing tween of this type is taken over, so a second Begin replaces the first
        // run instead of competing with it.
        var tween = go.Get<T>() ?? go.Add<T>();
        tween.mStarted = false;
        tween.mFactor = 0;
        tween.mAmountPerDelta = MathF.Abs(tween.mAmountPerDelta);
        tween.duration = MathF.Max(duration, ShortestDuration);
        tween.style = Style.Once;
        tween.animationCurve = IdentityCurve;
        tween.onFinished = null;
        tween.eventReceiver = null;
        tween.callWhenFinished = null;
        tween.Enabled = true;
        return tween;
    }

    public void Play(bool forward)
    {
        // Reading the property first takes in a changed duration, so that the next read in Step
        // does not undo the sign set here.
        mAmountPerDelta = MathF.Abs(amountPerDelta) * (forward ? 1 : -1);
        Enabled = true;
        Step();
    }

    public void Toggle()
    {
        // A tween at 0 can only go forward; anywhere else it turns round, so a rate of 2 becomes
        // -2.
        mAmountPerDelta = mFactor > 0 ? -amountPerDelta : MathF.Abs(amountPerDelta);
        Enabled = true;
    }

    public void Reset()
    {
        mStarted = false;
        // A reversed tween starts from 1. Clearing mStarted makes the next step count the delay
        // again.
        mFactor = mAmountPerDelta < 0 ? 1 : 0;
        Sample(mFactor, false);
    }

    public void Sample(float factor, bool isFinished)
    {
        // Only the input is clamped, so a curve may still send OnUpdate a factor outside 0 to 1.
        var eased = Eased(Maths.Clamp01(factor));
        if (eased >= NearlyThere && onMaxValue is { } reached)
        {
            reached();
            onMaxValue = null;
        }
        OnUpdate(animationCurve?.Evaluate(eased) ?? eased, isFinished);
    }

    /// <summary>Applies a factor without easing.</summary>
    public void ApplyPosition(float val)
    {
        // Stored so that the next step goes on from this point.
        mFactor = val;
        OnUpdate(animationCurve?.Evaluate(val) ?? val, false);
    }

    public override void OnFirstFrame() => Step();

    public override void OnFrame() => Step();

    public override void OnDeactivate() => mStarted = false;

    protected abstract void OnUpdate(float factor, bool isFinished);

    /// <summary>A tween that was asked for with no duration shows its end at once, and reports no finish.</summary>
    protected static T AtOnce<T>(T tween, float duration)
        where T : UITweener
    {
        // Takes the duration as the caller gave it, since Begin has already raised the tween's own
        // above 0. Ends and other settings must be in place before this call, because Sample uses
        // them at once.
        if (duration <= 0)
        {
            tween.Sample(1, true);
            tween.Enabled = false;
        }
        return tween;
    }

    /// <summary>
    /// Not clamped: from 0 to 10, a factor of 1.2 gives 12.
    /// </summary>
    protected static float Mix(float from, float to, float factor) => from * (1 - factor) + to * factor;

    protected static Vec3 Mix(Vec3 from, Vec3 to, float factor) => from * (1 - factor) + to * factor;

    private void Step()
    {
        // The delta must come before the time, because UpdateRealTimeDelta refreshes the value
        // that realTime returns.
        var delta = ignoreTimeScale ? UpdateRealTimeDelta() : Clock.Delta;
        var time = ignoreTimeScale ? realTime : Clock.Time;
        if (!mStarted)
        {
            mStarted = true;
            mStartTime = time + delay;
        }
        // Time spent waiting is dropped, so the factor does not jump when the delay ends.
        if (time < mStartTime)
        {
            return;
        }

        mFactor += delta * amountPerDelta;
        // A factor of exactly 1 is still an ordinary sample; the finish comes on the step that
        // passes it.
        if (style == Style.Once && mFactor is < 0 or > 1)
        {
            Finish();
            return;
        }
        Wrap();
        Sample(mFactor, false);
    }

    private void Wrap()
    {
        if (style == Style.Loop && mFactor > 1)
        {
            // Keeps the overshoot for an even pace: 1.25 becomes 0.25.
            mFactor %= 1;
        }
        else if (style == Style.PingPong && mFactor is < 0 or > 1)
        {
            // Reflects the overshoot at either end, so 1.2 becomes 0.8 and -0.2 becomes 0.2, and
            // the rate changes sign to match.
            mFactor = mFactor > 1 ? 1 - mFactor % 1 : -mFactor % 1;
            mAmountPerDelta = -mAmountPerDelta;
        }
    }

    private void Finish()
    {
        // Lands the last sample on the end itself, as when 1.03 becomes 1.
        mFactor = Maths.Clamp01(mFactor);
        Sample(mFactor, true);
        if (eventReceiver != null && !string.IsNullOrEmpty(callWhenFinished))
        {
            eventReceiver.Call(callWhenFinished, this);
        }
        // Checked after the receiver's call, so a receiver that reverses the tween keeps it
        // running. Disabling comes before onFinished, so a callback that starts the tween again is
        // not overruled.
        if ((mFactor == 1 && mAmountPerDelta > 0) || (mFactor == 0 && mAmountPerDelta < 0))
        {
            Enabled = false;
        }
        onFinished?.Invoke();
    }

    public enum Method
    {
        Linear,
        EaseIn,
        EaseOut,
        EaseInOut,
        BounceIn,
        BounceOut,
    }

    /// <summary>
    /// BounceIn bounces as it nears 1, and BounceOut mirrors it to bounce just after 0.
    /// </summary>
    private float Eased(float v) =>
        method switch
        {
            Method.EaseIn => Steepened(1 - MathF.Sin(QuarterTurn * (1 - v))),
            Method.EaseOut => Flattened(MathF.Sin(QuarterTurn * v)),
            Method.EaseInOut => FlattenedAtBothEnds(v - MathF.Sin(FullTurn * v) / FullTurn),
            Method.BounceIn => BounceLogic(v),
            Method.BounceOut => 1 - BounceLogic(1 - v),
            _ => v,
        };

    private float Steepened(float e) => steeperCurves ? Square(e) : e;

    private float Flattened(float e) => steeperCurves ? 1 - Square(1 - e) : e;

    private float FlattenedAtBothEnds(float e) =>
        steeperCurves ? Maths.Sign(2 * e - 1) * Flattened(MathF.Abs(2 * e - 1)) * 0.5f + 0.5f : e;

    /// <summary>
    /// The limits pick the parabola: 0.5 falls in the second and gives about 0.766.
    /// </summary>
    private static float BounceLogic(float v) =>
        v switch
        {
            < 0.363636f => 7.5685f * Square(v),
            < 0.727272f => 7.5625f * Square(v - 0.545454f) + 0.75f,
            < 0.90909f => 7.5625f * Square(v - 0.818181f) + 0.9375f,
            _ => 7.5625f * Square(v - 0.9545454f) + 0.984375f,
        };

    private static float Square(float value) => value * value;
}

/// <summary>A clock of real time in whole milliseconds, for motion that goes on while the game is paused.</summary>
public class IgnoreTimeScale : Component
{
    private float mRt;
    private float mTimeStart;
    private float mTimeDelta;
    /// <summary>
    /// The time not yet handed out, which is negative after rounding up.
    /// </summary>
    private float mActual;
    private bool mTimeStarted;

    public float realTime => mRt;
    public float realTimeDelta => mTimeDelta;

    public override void OnActivate()
    {
        mTimeStarted = true;
        mTimeDelta = 0;
        // Time that passed before activation is not counted.
        mTimeStart = Clock.RealTime;
    }

    public float UpdateRealTimeDelta()
    {
        mRt = Clock.RealTime;
        // A clock that steps back counts as 0.
        mActual += mTimeStarted ? MathF.Max(mRt - mTimeStart, 0) : 0;
        // Rounding loses nothing over many frames: 16.6 ms is given as 17, and the -0.4 left over
        // makes the next 16.6 come out as 16.
        var wholeMilliseconds = 0.001f * MathF.Round(mActual * 1000);
        mActual -= wholeMilliseconds;
        mTimeStarted = true;
        mTimeStart = mRt;
        // A long stall moves a tween by one second at most; the rest is discarded.
        return mTimeDelta = MathF.Min(wholeMilliseconds, 1);
    }
}

/// <summary>A tween from one value to another.</summary>
public abstract class TweenBetween<TValue> : UITweener
{
    public TValue from = default!;
    public TValue to = default!;

    protected static T Between<T>(Node go, float duration, TValue from, TValue to)
        where T : TweenBetween<TValue>, new()
    {
        // Begin leaves the end values alone, so both are replaced here.
        var tween = Begin<T>(go, duration);
        tween.from = from;
        tween.to = to;
        return tween;
    }
}
