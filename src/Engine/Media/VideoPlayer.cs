namespace Marrowvale.Engine.Media;

/// <summary>Plays an MP4 from an address or a file into a texture. Its events come in its own frame, never inside a call.</summary>
public sealed class VideoPlayer : Component
{
    private readonly FrameSink _show;
    private WebCall? _download;
    private IVideoStream? _stream;
    private string? _failure;
    private bool _wantsToPlay;
    private bool _hasEnded;

    public VideoPlayer() => _show = (pixels, width, height) => Texture.Update(pixels, width, height);

    public event Action<VideoPlayer>? Prepared;

    public event Action<VideoPlayer>? Ended;

    /// <summary>The video cannot be fetched or played; the text says why. The player has stopped.</summary>
    public event Action<VideoPlayer, string>? Failed;

    /// <summary>An http or https address, or the full path of a file. Changing it stops the player.</summary>
    public string Url
    {
        get;
        set
        {
            if (field != value)
            {
                Stop();
                field = value;
            }
        }
    } = "";

    /// <summary>Players may share one: a player draws into it only while it plays.</summary>
    public TargetTexture Texture
    {
        get => field ??= new TargetTexture(1, 1);
        set;
    }

    /// <summary>Where the video's sound goes; without one it is silent.</summary>
    public SoundSource? Speaker { get; set; }

    public bool IsPrepared { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds played. After the end it stays at the length until the player is stopped.</summary>
    public double Time { get; private set; }

    public double Length { get; private set; }

    /// <summary>Fetches the video and decodes its beginning, so that <see cref="Play" /> starts without a gap.</summary>
    public void Prepare()
    {
        if (_hasEnded)
        {
            Stop();
        }
        if (_download != null || _stream != null || _failure != null)
        {
            return;
        }
        if (Network.TryParseAddress(Url, out _))
        {
            _download = WebCall.Get(Url).Send();
            return;
        }
        OpenFile();
    }

    /// <summary>Plays on, or from the start after the end; an unprepared video starts as soon as it is prepared.</summary>
    public void Play()
    {
        Prepare();
        _wantsToPlay = true;
        if (IsPrepared && !IsPlaying)
        {
            Start();
        }
    }

    public void Pause()
    {
        _wantsToPlay = IsPlaying = false;
        if (Speaker != null && _stream?.Sound is { } sound && Speaker.Clip == sound)
        {
            Speaker.Stop();
        }
    }

    /// <summary>Lets go of the video. The texture keeps its last picture.</summary>
    public void Stop()
    {
        Pause();
        _stream?.Dispose();
        _stream = null;
        _download = null;
        _failure = null;
        IsPrepared = _hasEnded = false;
        Time = Length = 0;
    }

    public override void OnFrame()
    {
        if (_download is { IsDone: true } fetched)
        {
            OpenDownload(fetched);
        }
        if ((_failure ?? _stream?.Failure) is { } reason)
        {
            Fail(reason);
        }
        else if (!IsPrepared && _stream is { IsReady: true })
        {
            BecomePrepared(_stream);
        }
        else if (IsPlaying)
        {
            Advance(_stream!);
        }
    }

    public override void OnDeactivate() => Stop();

    public override void OnTearDown() => Stop();

    private void OpenFile()
    {
        try
        {
            Open(File.OpenRead(Url));
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or ArgumentException)
        {
            _failure = problem.Message;
        }
    }

    private void OpenDownload(WebCall fetched)
    {
        _download = null;
        if (fetched.Error.Length > 0)
        {
            _failure = fetched.Error;
            return;
        }
        Open(new MemoryStream(fetched.Bytes));
    }

    private void Open(Stream mp4)
    {
        _stream = MediaHost.VideoDecoder?.Open(mp4);
        if (_stream == null)
        {
            mp4.Dispose();
            _failure = "There is no video decoder.";
        }
    }

    private void BecomePrepared(IVideoStream video)
    {
        IsPrepared = true;
        Length = video.Length;
        if (_wantsToPlay)
        {
            Start();
        }
        Prepared?.Invoke(this);
    }

    private void Start()
    {
        IsPlaying = true;
        _stream!.AdvanceTo(Time, _show);
        if (Speaker != null && _stream.Sound != null)
        {
            Speaker.Stop();
            Speaker.Clip = _stream.Sound;
            Speaker.Time = (float)Time;
            Speaker.Play();
        }
    }

    private void Advance(IVideoStream video)
    {
        Time = Math.Min(Length, Time + Clock.RealDelta);
        video.AdvanceTo(Time, _show);
        if (Time >= Length && video.IsDrained)
        {
            Pause();
            _hasEnded = true;
            Ended?.Invoke(this);
        }
    }

    private void Fail(string reason)
    {
        Stop();
        EngineLog.Warning($"Cannot play {Url}: {reason}");
        Failed?.Invoke(this, reason);
    }
}
