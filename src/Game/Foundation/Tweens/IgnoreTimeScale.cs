namespace Marrowvale.Game.Foundation;

/// <summary>A clock of real time in whole milliseconds, for motion that goes on while the game is paused.</summary>
public class IgnoreTimeScale : Component
{
    private float mRt;
    private float mTimeStart;
    private float mTimeDelta;
    private float mActual;
    private bool mTimeStarted;

    public float realTime => mRt;
    public float realTimeDelta => mTimeDelta;

    public override void OnActivate()
    {
        mTimeStarted = true;
        mTimeDelta = 0;
        mTimeStart = Clock.RealTime;
    }

    public float UpdateRealTimeDelta()
    {
        mRt = Clock.RealTime;
        mActual += mTimeStarted ? MathF.Max(mRt - mTimeStart, 0) : 0;
        var wholeMilliseconds = 0.001f * MathF.Round(mActual * 1000);
        mActual -= wholeMilliseconds;
        mTimeStarted = true;
        mTimeStart = mRt;
        return mTimeDelta = MathF.Min(wholeMilliseconds, 1);
    }
}
