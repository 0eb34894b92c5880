namespace Marrowvale.Engine.Tweens;

/// <summary>
/// A short timed change, such as <c>ScreenTween.Scale(node, Vec3.One, 0.3f).Eased(Ease.OutBack).Then(Shown)</c>.
/// Tweens may overlap, run on nodes that are out of play, and end silently when their owner is destroyed.
/// </summary>
[Transient]
public sealed partial class ScreenTween : Identified, IPending
{
    private const float Slack = 1e-5f;

    private static readonly ActiveList<ScreenTween> Running = new();

    private readonly Entity? _owner;
    private readonly float _duration;
    private readonly Func<Action<float>> _begin;
    private Action<float>? _apply;
    private Action<float>? _stepped;
    private Action? _done;
    private Func<float, float>? _shape;
    private float _delay;
    private float _elapsed;
    private int _legs = 1;
    private bool _swings;
    private bool _realTime;

    private ScreenTween(Entity? owner, float seconds, Func<Action<float>> begin)
    {
        _owner = owner;
        _duration = seconds;
        _begin = begin;
        Running.Add(this);
    }

    /// <summary>What the tween can be cancelled by. Never 0, and never used again.</summary>
    public int Id => Serial;

    public bool IsDone { get; private set; }

    /// <summary>The base of every other kind.</summary>
    /// <param name="owner">Whose destruction ends the tween, if anyone's.</param>
    /// <param name="seconds">How long it takes.</param>
    /// <param name="begin">Runs when the delay ends, reads the start value, and returns what applies 0 to 1.</param>
    public static ScreenTween Start(Entity? owner, float seconds, Func<Action<float>> begin) =>
        new(owner, seconds, begin);

    /// <summary>Stops a tween where it is, without its completion callback. An id that has ended is ignored.</summary>
    public static void Cancel(int? id) => CancelWhere(tween => tween.Id == id);

    /// <summary>Cancels the tweens of a node and of its components.</summary>
    public static void CancelAll(Node node) => CancelWhere(tween => tween.BelongsTo(node));

    public static bool AnyOn(Node node) => Running.ToArray().Any(tween => tween.BelongsTo(node));

    public ScreenTween Delayed(float seconds) => With(() => _delay = seconds);

    public ScreenTween Eased(Ease ease) => With(() => _shape = t => ease.Apply(t));

    public ScreenTween Eased(Curve curve) => With(() => _shape = curve.Evaluate);

    /// <summary>There and back, so many times; for ever if not told.</summary>
    public ScreenTween PingPong(int roundTrips = 0) =>
        With(() =>
        {
            _swings = true;
            _legs = 2 * roundTrips;
        });

    /// <summary>Runs on while game time stands still.</summary>
    public ScreenTween InRealTime(bool realTime = true) => With(() => _realTime = realTime);

    /// <summary>Called after each step with the eased progress.</summary>
    public ScreenTween OnStep(Action<float> stepped) => With(() => _stepped += stepped);

    public ScreenTween Then(Action? done) => With(() => _done += done);

    public void Cancel()
    {
        IsDone = true;
        Running.Remove(this);
    }

    internal static void StepAll()
    {
        foreach (var tween in Running)
        {
            try
            {
                tween.Step();
            }
            catch (Exception exception)
            {
                tween.Cancel();
                EngineLog.Exception(exception, tween._owner);
            }
        }
    }

    private static void CancelWhere(Predicate<ScreenTween> test)
    {
        foreach (var tween in Running)
        {
            if (test(tween))
            {
                tween.Cancel();
            }
        }
    }

    private bool BelongsTo(Node node) => ReferenceEquals((_owner as Component)?.Node ?? _owner, node);

    private ScreenTween With(Action option)
    {
        option();
        return this;
    }

    private float FrameDelta => _realTime ? Clock.RealDelta : Clock.Delta;

    private void Step()
    {
        if (_owner is { IsGone: true })
        {
            Cancel();
            return;
        }
        _elapsed += FrameDelta;
        var time = _elapsed - _delay;
        if (time < -Slack)
        {
            return;
        }

        var legsDone = _duration > 0 ? (time + Slack) / _duration : _legs;
        var finished = _legs > 0 && legsDone >= _legs;
        var progress =
            finished ? (_swings ? 0 : 1)
            : _swings ? Maths.PingPong(legsDone, 1)
            : legsDone % 1;
        progress = _shape?.Invoke(progress) ?? progress;
        (_apply ??= _begin())(progress);
        _stepped?.Invoke(progress);

        if (finished && !IsDone)
        {
            Cancel();
            _done?.Invoke();
        }
    }
}
