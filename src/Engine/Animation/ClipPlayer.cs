using System.Numerics;

namespace Marrowvale.Engine.Animation;

/// <summary>
/// Plays named clips on the nodes below it, one at a time or fading from one to the next. What an earlier clip moved
/// and the present one does not key returns to its rest pose.
/// </summary>
public sealed class ClipPlayer : MotionPlayer
{
    public const float DefaultFade = 0.3f;

    private readonly List<ClipPlayback> _playbacks = [];
    private readonly Queue<string> _queued = [];

    // A fade that starts while nothing plays starts from the pose that was left standing.
    private (Binding Binding, Vector4 Value, Vector4 Mask)[] _leftPose = [];
    private bool _fadesFromStill;

    public List<MotionClip> Clips = [];
    public bool PlaysOnActivate = true;

    [Authored]
    private MotionClip? _default;

    /// <summary>The clip meant when none is named; the first one unless another is set.</summary>
    public MotionClip? DefaultClip
    {
        get => _default ?? Clips.FirstOrDefault();
        set => _default = value;
    }

    public override IEnumerable<MotionClip> AllClips => _default == null ? Clips : Clips.Union([_default]);

    public IEnumerable<ClipPlayback> Playbacks => AllClips.Select(clip => this[clip.Name]!).ToArray();

    public ClipPlayback? DefaultPlayback => this[DefaultClip?.Name];

    public bool IsAnyPlaying => _playbacks.Exists(playback => playback.Enabled);

    /// <summary>The player's place in the clip of that name, or none for an unknown name.</summary>
    public ClipPlayback? this[string? name]
    {
        get
        {
            foreach (var playback in _playbacks)
            {
                if (playback.Name == name)
                {
                    return playback;
                }
            }
            if (ClipNamed(name) is not { } clip)
            {
                return null;
            }
            _playbacks.Add(new ClipPlayback(clip.Name, clip));
            return _playbacks[^1];
        }
    }

    public MotionClip? ClipNamed(string? name) => AllClips.FirstOrDefault(clip => clip.Name == name);

    /// <summary>The seconds that a clip lasts, or 0 for an unknown name.</summary>
    public float LengthOf(string? name) => this[name]?.Length ?? 0;

    public bool IsPlaying(string? name) => this[name] is { Enabled: true };

    /// <summary>Adds a clip in place of any other of its name.</summary>
    public void AddClip(MotionClip clip)
    {
        RemoveClip(clip.Name);
        Clips.Add(clip);
    }

    public void RemoveClip(string name)
    {
        Clips.RemoveAll(clip => clip.Name == name);
        _playbacks.RemoveAll(playback => playback.Name == name);
        _default = _default?.Name == name ? null : _default;
    }

    public void Play() => Play(DefaultClip?.Name);

    /// <summary>Cuts to a clip. One that is already playing goes on where it is.</summary>
    public void Play(string? name) => CrossFade(name, 0);

    public void CrossFade(string? name, float seconds = DefaultFade)
    {
        if (this[name] is { } next)
        {
            _queued.Clear();
            FadeIn(next, seconds);
        }
    }

    /// <summary>Fades to a clip as the playing one ends, or at once if none plays.</summary>
    public void Queue(string name)
    {
        if (!IsAnyPlaying)
        {
            CrossFade(name);
            return;
        }
        _queued.Enqueue(name);
    }

    /// <summary>Plays a clip beside the others. They mix in the proportion of their weights.</summary>
    public void Blend(string name, float weight)
    {
        if (this[name] is { } playback)
        {
            _fadesFromStill = false;
            Start(playback);
            playback.FadeTo(weight, DefaultFade);
        }
    }

    /// <summary>Stops and rewinds every clip, and leaves the pose as it is.</summary>
    public void Stop()
    {
        _queued.Clear();
        _playbacks.ForEach(playback => playback.Stop());
    }

    public void Rewind() => _playbacks.ForEach(playback => playback.Rewind());

    public void Rewind(string name) => this[name]?.Rewind();

    /// <summary>Poses the nodes now, at the times of the playing clips. Events that were jumped over are dropped.</summary>
    public void Sample()
    {
        _playbacks.ForEach(playback => playback.SkipEvents());
        Pose();
    }

    /// <summary>Jumps to a share of a clip and poses it now, whether or not it is playing.</summary>
    public void Sample(string? name, float normalizedTime)
    {
        if (this[name] is { } playback)
        {
            playback.NormalizedTime = normalizedTime;
            playback.SkipEvents();
            ShowFrame(playback.Clip, playback.Place);
        }
    }

    public override void OnActivate()
    {
        base.OnActivate();
        if (PlaysOnActivate && !IsAnyPlaying)
        {
            Play();
        }
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        // A pop-up that is hidden half-way plays its entrance from the start the next time.
        if (PlaysOnActivate && !Node.IsActive && DefaultPlayback is { End: ClipEnd.Stop, Speed: not 0 } entrance)
        {
            entrance.Stop();
        }
    }

    private protected override void Step(float seconds)
    {
        foreach (var playback in _playbacks)
        {
            if (playback.Enabled)
            {
                playback.Advance(seconds, DueEvents);
            }
        }
        Pose();
        foreach (var playback in _playbacks)
        {
            if (playback.Enabled && (playback.HasEnded || playback.HasFadedOut))
            {
                playback.Stop();
            }
        }
        StartQueued();
        RaiseEvents();
    }

    private void FadeIn(ClipPlayback next, float seconds)
    {
        if (seconds <= 0 || !IsAnyPlaying)
        {
            _leftPose = seconds > 0 ? Mixer.Snapshot() : [];
            _fadesFromStill = seconds > 0;
        }
        foreach (var other in _playbacks)
        {
            if (other == next || !other.Enabled)
            {
                continue;
            }
            if (seconds > 0)
            {
                other.FadeTo(0, seconds);
            }
            else
            {
                other.Stop();
            }
        }
        Start(next);
        next.FadeTo(1, seconds);
    }

    private static void Start(ClipPlayback playback)
    {
        if (!playback.Enabled)
        {
            playback.Enabled = true;
            playback.Weight = 0;
            playback.Bindings = null;
        }
    }

    private void StartQueued()
    {
        if (!_queued.TryPeek(out var next))
        {
            return;
        }
        foreach (var playback in _playbacks)
        {
            if (playback.Enabled && !playback.IsFadingOut && playback.SecondsLeft > DefaultFade)
            {
                return;
            }
        }
        _queued.Dequeue();
        if (this[next] is { } following)
        {
            FadeIn(following, DefaultFade);
        }
    }

    private void Pose()
    {
        var total = 0f;
        foreach (var playback in _playbacks)
        {
            total += playback.Enabled ? playback.Weight : 0;
        }
        if (total <= 0)
        {
            return;
        }
        var leftWeight = _fadesFromStill ? MathF.Max(1 - total, 0) : 0;
        _fadesFromStill = leftWeight > 0;
        for (var i = 0; _fadesFromStill && i < _leftPose.Length; i++)
        {
            Mixer.Add(_leftPose[i].Binding, _leftPose[i].Value, _leftPose[i].Mask, leftWeight);
        }
        foreach (var playback in _playbacks)
        {
            if (playback.Enabled)
            {
                playback.Bindings ??= Mixer.Bind(playback.Clip);
                Mixer.Add(playback.Clip, playback.Bindings, playback.Place, playback.Weight / (total + leftWeight));
            }
        }
        Mixer.EndLayer();
        Mixer.Apply();
    }
}
