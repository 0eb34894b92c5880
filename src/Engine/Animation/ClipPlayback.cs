namespace Marrowvale.Engine.Animation;

/// <summary>Where one player stands in one of its clips.</summary>
public sealed class ClipPlayback
{
    /// <summary>A still pose is timed as this long, so that it ends in its first frame.</summary>
    internal const float Instant = 1e-4f;

    private double _progress;
    private double _eventsUpTo;
    private bool _isAtStart = true;
    private float _fadeTarget;
    private float _fadeRate;

    internal ClipPlayback(string name, MotionClip clip)
    {
        Name = name;
        Clip = clip;
        End = clip.End;
    }

    public string Name { get; }
    public MotionClip Clip { get; }
    public float Length => Clip.Length;
    public ClipEnd End { get; set; }

    /// <summary>May be negative. At 0 the clip still poses, and setting its time raises the events passed.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>True while the clip plays or fades.</summary>
    public bool Enabled { get; set; }

    public float Weight { get; set; } = 1;

    public float Time
    {
        get => (float)(_progress * Length);
        set => NormalizedTime = Maths.DivideOrZero(value, Length);
    }

    /// <summary>The time in lengths of the clip; in a loop it grows past 1.</summary>
    public float NormalizedTime
    {
        get => (float)_progress;
        set
        {
            _progress = float.IsFinite(value) ? value : 0;
            if (Speed != 0 || !Enabled)
            {
                _eventsUpTo = _progress;
                _isAtStart = true;
            }
        }
    }

    internal Binding?[]? Bindings { get; set; }
    internal float Place => Timeline.PlaceOf(_progress, End);
    internal bool IsFadingOut => _fadeRate > 0 && _fadeTarget == 0;
    internal bool HasFadedOut => IsFadingOut && Weight == 0;

    /// <summary>A clip that is still fading holds its last frame until the fade is over.</summary>
    internal bool HasEnded => End == ClipEnd.Stop && SecondsLeft <= 0 && (_fadeRate == 0 || Weight == _fadeTarget);

    internal float SecondsLeft =>
        Speed == 0 || End != ClipEnd.Stop
            ? float.PositiveInfinity
            : (float)((Speed > 0 ? 1 - _progress : -_progress) * MathF.Max(Length, Instant) / Speed);

    internal void FadeTo(float weight, float seconds)
    {
        _fadeTarget = weight;
        _fadeRate = MathF.Max(MathF.Abs(weight - Weight), Instant) / MathF.Max(seconds, Instant);
        Weight = seconds > 0 ? Weight : weight;
    }

    internal void Advance(float seconds, List<ClipEvent> due)
    {
        if (_fadeRate > 0)
        {
            Weight = Maths.MoveTowards(Weight, _fadeTarget, _fadeRate * seconds);
            _fadeRate = Weight == _fadeTarget && Weight > 0 ? 0 : _fadeRate;
        }
        _progress += (double)seconds * Speed / MathF.Max(Length, Instant);
        if (End == ClipEnd.Stop)
        {
            _progress = Math.Clamp(_progress, 0, 1);
        }
        if (_progress != _eventsUpTo)
        {
            Timeline.Collect(Clip, End, _eventsUpTo, _progress, _isAtStart, due);
            SkipEvents();
        }
    }

    internal void SkipEvents()
    {
        _isAtStart &= _progress == _eventsUpTo;
        _eventsUpTo = _progress;
    }

    internal void Rewind()
    {
        _progress = 0;
        _eventsUpTo = 0;
        _isAtStart = true;
    }

    internal void Stop()
    {
        Enabled = false;
        Weight = 1;
        _fadeRate = 0;
        Rewind();
    }
}
