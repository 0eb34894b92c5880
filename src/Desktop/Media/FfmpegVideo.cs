/*
 * Decodes a video in the background while the game plays it by its own clock. DecodeAsync copies
 * the stream to a file, probes it, and runs the picture and sound decoders side by side. AdvanceTo
 * takes frames from one channel and hands their buffers back through another; the time it stores
 * also paces the sound. A failure in either run is kept for the game and cancels the other.
 */
using System.Runtime.InteropServices;
using System.Threading.Channels;
using static System.FormattableString;

namespace Marrowvale.Desktop.Media;

/// <summary>One video, decoded by the system's ffmpeg: one run of it for the pictures and one for the sound.</summary>
internal sealed class FfmpegVideo(Stream mp4, TimeSpan patience) : IVideoStream
{
    private const int FrameRate = 30;
    /// <summary>
    /// The number of frame buffers made for a video: six at 30 frames a second hold 0.2 seconds.
    /// </summary>
    private const int FramesAhead = 6;
    /// <summary>
    /// A tenth of a second of one channel, in bytes.
    /// </summary>
    private const int SoundBlockBytes = SoundStream.Rate / 10 * sizeof(float);
    private const double SoundSecondsAhead = SoundStream.BufferSeconds / 2.0;
    /// <summary>
    /// At 30 frames a second, a video of 10 seconds passes with 285 frames, which is 9.5 seconds,
    /// and fails with 284.
    /// </summary>
    private const double MostMissingSeconds = 0.5;

    private readonly string? _ffmpeg = Programs.Ffmpeg;
    private readonly string? _ffprobe = Programs.Ffprobe;
    private readonly CancellationTokenSource _stop = new();
    private readonly Channel<byte[]> _decoded = Channel.CreateUnbounded<byte[]>();
    private readonly Channel<byte[]> _spare = Channel.CreateUnbounded<byte[]>();
    private volatile VideoFacts? _facts;
    private volatile SoundStream? _sound;
    private volatile string? _failure;
    private volatile bool _hasPicture;
    private volatile bool _hasSound;
    /// <summary>
    /// Written by the game and read by the sound decoder on another thread, hence the volatile
    /// access.
    /// </summary>
    private double _playedSeconds;
    private int _framesTaken;

    public bool IsReady => _hasPicture && _hasSound;

    /// <summary>
    /// True once the pictures have ended well and the last frame is taken. After a failure the
    /// channel is not completed, so Failure must be watched as well.
    /// </summary>
    public bool IsDrained => _decoded.Reader.Completion.IsCompleted;

    public string? Failure => _failure;

    public double Length => _facts?.Length ?? 0;

    public SoundClip? Sound => _sound;

    public void AdvanceTo(double seconds, FrameSink show)
    {
        Volatile.Write(ref _playedSeconds, seconds);
        // The first frame is due at 0, so 0.5 seconds gives 15 + 1 = 16 frames. From the video's
        // end on, all that remain are due.
        var framesDue = seconds >= Length ? int.MaxValue : (int)(seconds * FrameRate) + 1;
        while (_framesTaken < framesDue && _decoded.Reader.TryRead(out var frame))
        {
            _framesTaken++;
            // Shows the last frame that is due, or the newest there is when decoding lags. Earlier
            // ones are skipped unseen.
            if (_framesTaken == framesDue || !_decoded.Reader.TryPeek(out _))
            {
                show(frame, _facts!.Width, _facts.Height);
                // The decoder refills as fast as this empties; one picture a frame is enough.
                framesDue = _framesTaken;
            }
            // Only after it was shown, because the decoder overwrites the buffer.
            _spare.Writer.TryWrite(frame);
        }
    }

    // Cancelled from another thread, so that ending the program never holds up a frame.
    public void Dispose() => _ = _stop.CancelAsync();

    /// <summary>
    /// The inner reports let one failing run cancel the other at once; WhenAll alone would wait for
    /// both. The outer one covers copying and probing.
    /// </summary>
    public Task DecodeAsync(string folder) =>
        ReportFailureAsync(async () =>
        {
            // MP4 cannot be read from a pipe, since its index may come last.
            var file = await CopyToAsync(folder);
            if (_ffmpeg == null || _ffprobe == null)
            {
                throw new FileNotFoundException("ffmpeg is not installed.");
            }
            var found = _facts = await VideoFacts.ProbeAsync(_ffprobe, file, patience, _stop.Token);
            await Task.WhenAll(
                ReportFailureAsync(() => DecodePicturesAsync(file, found)),
                ReportFailureAsync(() => DecodeSoundAsync(file, found))
            );
        });

    private async Task ReportFailureAsync(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception problem)
        {
            // Keeps the first message, so that the cancellation it causes in the other run does
            // not replace it.
            _failure ??= problem.Message;
            await _stop.CancelAsync();
        }
    }

    private async Task<string> CopyToAsync(string folder)
    {
        await using (mp4)
        {
            var file = Path.Combine(Directory.CreateDirectory(folder).FullName, "video.mp4");
            // Closed before the method's task ends, so the probe finds the whole file.
            await using var copy = File.Create(file);
            await mp4.CopyToAsync(copy, _stop.Token);
            return file;
        }
    }

    private async Task DecodePicturesAsync(string file, VideoFacts video)
    {
        // The fixed rate makes a frame's number stand for its time, on which AdvanceTo and the
        // length check rely.
        var filters = Invariant($"fps={FrameRate},scale={video.Width}:{video.Height}");
        await using var decoder = StartFfmpeg(
            file,
            ["-map", "0:v:0", "-vf", filters, "-pix_fmt", "rgba", "-f", "rawvideo"]
        );
        var count = 0;
        for (; ; count++)
        {
            // After the first six, waits for a shown buffer. Meanwhile ffmpeg is held back by its
            // full pipe, and memory stays bounded.
            var frame = count < FramesAhead ? new byte[video.FrameBytes] : await _spare.Reader.ReadAsync(_stop.Token);
            // A short read means the output has ended; a partial frame is dropped.
            if (await decoder.ReadAsync(frame) < frame.Length)
            {
                break;
            }
            _decoded.Writer.TryWrite(frame);
            _hasPicture = true;
        }
        await decoder.ExpectSuccessAsync();
        if (count == 0 || (double)count / FrameRate < video.Length - MostMissingSeconds)
        {
            throw new InvalidDataException("The video breaks off before its end.");
        }
        _decoded.Writer.Complete();
    }

    private async Task DecodeSoundAsync(string file, VideoFacts video)
    {
        if (video.HasSound)
        {
            var stream = _sound = new SoundStream("Video", video.Length);
            await using var decoder = StartFfmpeg(
                file,
                ["-map", "0:a:0", "-ac", "1", "-ar", Invariant($"{SoundStream.Rate}"), "-f", "f32le"]
            );
            var block = new byte[SoundBlockBytes];
            // The last block may be shorter, and 0 means the end.
            while (await decoder.ReadAsync(block) is > 0 and var length)
            {
                stream.Write(MemoryMarshal.Cast<byte, float>(block.AsSpan(0, length)));
                _hasSound = true;
                // Stays at most about half a buffer ahead of playback, and stops waiting when
                // cancelled.
                while (stream.WrittenUntil > Volatile.Read(ref _playedSeconds) + SoundSecondsAhead)
                {
                    await Task.Delay(TimeSpan.FromSeconds(0.1), _stop.Token);
                }
            }
            await decoder.ExpectSuccessAsync();
        }
        // Also reached without a sound track or any block, so that a silent video can become
        // ready.
        _hasSound = true;
    }

    /// <summary>
    /// Needs _ffmpeg, which DecodeAsync has checked. With -xerror a decoding error ends the run,
    /// which ExpectSuccessAsync then reports.
    /// </summary>
    private ChildProgram StartFfmpeg(string file, string[] output) =>
        new(_ffmpeg!, ["-nostdin", "-xerror", .. VideoFacts.Input(file), .. output, "pipe:1"], patience, _stop.Token);
}
