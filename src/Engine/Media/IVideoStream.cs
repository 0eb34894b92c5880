namespace Marrowvale.Engine.Media;

/// <summary>One video being decoded, a little ahead of where it plays. The player asks it once a frame.</summary>
public interface IVideoStream : IDisposable
{
    /// <summary>The first picture is there, and <see cref="Length" /> and <see cref="Sound" /> are known.</summary>
    bool IsReady { get; }

    /// <summary>Every picture has been handed over.</summary>
    bool IsDrained { get; }

    string? Failure { get; }

    double Length { get; }

    SoundClip? Sound { get; }

    /// <summary>Shows the latest picture that is due at the time, if it is a new one; late ones are skipped.</summary>
    void AdvanceTo(double seconds, FrameSink show);
}
