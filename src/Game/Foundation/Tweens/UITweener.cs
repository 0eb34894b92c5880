using AnimationOrTween;

namespace Marrowvale.Game.Foundation;

/// <summary>Turns time into a factor from 0 to 1, which each kind of tween applies to one property.</summary>
public abstract partial class UITweener : IgnoreTimeScale
{
    private const float ShortestDuration = 0.001f;
    private const float NearlyThere = 0.95f;

    private static readonly Curve IdentityCurve = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0));

    public OnFinished? onFinished;

    /// <summary>Runs once, the first time the eased factor is nearly 1.</summary>
    public OnFinished? onMaxValue;
    public Method method;
    public Style style;
    public Curve? animationCurve = IdentityCurve;
    public bool ignoreTimeScale = true;
    public float delay;
    public float duration = 1;
    public bool steeperCurves;
    public int tweenGroup;
    public Node? eventReceiver;
    public string? callWhenFinished;

    private bool mStarted;
    private float mStartTime;
    private float mDuration;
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
        mAmountPerDelta = MathF.Abs(amountPerDelta) * (forward ? 1 : -1);
        Enabled = true;
        Step();
    }

    public void Toggle()
    {
        mAmountPerDelta = mFactor > 0 ? -amountPerDelta : MathF.Abs(amountPerDelta);
        Enabled = true;
    }

    public void Reset()
    {
        mStarted = false;
        mFactor = mAmountPerDelta < 0 ? 1 : 0;
        Sample(mFactor, false);
    }

    public void Sample(float factor, bool isFinished)
    {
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
        if (duration <= 0)
        {
            tween.Sample(1, true);
            tween.Enabled = false;
        }
        return tween;
    }

    protected static float Mix(float from, float to, float factor) => from * (1 - factor) + to * factor;

    protected static Vec3 Mix(Vec3 from, Vec3 to, float factor) => from * (1 - factor) + to * factor;

    private void Step()
    {
        var delta = ignoreTimeScale ? UpdateRealTimeDelta() : Clock.Delta;
        var time = ignoreTimeScale ? realTime : Clock.Time;
        if (!mStarted)
        {
            mStarted = true;
            mStartTime = time + delay;
        }
        if (time < mStartTime)
        {
            return;
        }

        mFactor += delta * amountPerDelta;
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
            mFactor %= 1;
        }
        else if (style == Style.PingPong && mFactor is < 0 or > 1)
        {
            mFactor = mFactor > 1 ? 1 - mFactor % 1 : -mFactor % 1;
            mAmountPerDelta = -mAmountPerDelta;
        }
    }

    private void Finish()
    {
        mFactor = Maths.Clamp01(mFactor);
        Sample(mFactor, true);
        if (eventReceiver != null && !string.IsNullOrEmpty(callWhenFinished))
        {
            eventReceiver.Call(callWhenFinished, this);
        }
        if ((mFactor == 1 && mAmountPerDelta > 0) || (mFactor == 0 && mAmountPerDelta < 0))
        {
            Enabled = false;
        }
        onFinished?.Invoke();
    }
}
