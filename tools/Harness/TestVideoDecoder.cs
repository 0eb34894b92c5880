namespace Marrowvale.Harness;

/// <summary>Plays any data as a silent, plain blue video that is ready at once.</summary>
public sealed class TestVideoDecoder : IVideoDecoder
{
    /// <summary>The length in seconds of the videos opened from now on.</summary>
    public double Length { get; set; } = 1;

    /// <summary>When set, the videos opened from now on fail with this reason.</summary>
    public string? Failure { get; set; }

    /// <summary>When set, the videos opened from now on never get ready.</summary>
    public bool Hangs { get; set; }

    IVideoStream IVideoDecoder.Open(Stream mp4)
    {
        mp4.Dispose();
        return new PlainVideo(Length, Failure, IsReady: !Hangs);
    }

    private sealed record PlainVideo(double Length, string? Failure, bool IsReady) : IVideoStream
    {
        public bool IsDrained => true;
        public SoundClip? Sound => null;

        public void AdvanceTo(double seconds, FrameSink show) => show([70, 150, 220, 255], 1, 1);

        public void Dispose() { }
    }
}
