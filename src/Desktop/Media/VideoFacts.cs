/*
 * Asks ffprobe about a file and turns its JSON report into the size, length and sound that
 * decoding needs. The scaled size serves both ffmpeg's filter and FrameBytes, so a buffer matches
 * a decoded frame exactly. Input gives probing and decoding the same restrictions.
 */
using System.Text;

namespace Marrowvale.Desktop.Media;

/// <summary>What a video file holds, with its picture scaled down to fit the screen.</summary>
internal sealed record VideoFacts(int Width, int Height, double Length, bool HasSound)
{
    private const int MostReportBytes = 1 << 16;
    private const string Wanted = "stream=codec_type,width,height,duration";

    /// <summary>
    /// Four bytes a pixel, matching the rgba output asked of ffmpeg.
    /// </summary>
    public int FrameBytes => Width * Height * 4;

    /// <summary>The file is only ever read as MP4: other formats can name further files and addresses to open.</summary>
    public static string[] Input(string file) =>
        ["-v", "error", "-protocol_whitelist", "file", "-f", "mp4", "-i", file];

    public static async Task<VideoFacts> ProbeAsync(
        string ffprobe,
        string file,
        TimeSpan patience,
        CancellationToken stop
    )
    {
        await using var probe = new ChildProgram(
            ffprobe,
            [.. Input(file), "-show_entries", Wanted, "-of", "json"],
            patience,
            stop
        );
        var buffer = new byte[MostReportBytes];
        // Read before waiting for the exit, since a program with unread output may not end. The
        // report must fit the buffer.
        var text = Encoding.UTF8.GetString(buffer, 0, await probe.ReadAsync(buffer));
        await probe.ExpectSuccessAsync();

        var tracks = RecordJson.ReadLenient<Report>(text).Streams;
        // Only the first video track is judged, the same one that ffmpeg is told to decode.
        if (tracks.Find(track => track.Codec_Type == "video") is not { Width: > 0, Height: > 0, Duration: > 0 } video)
        {
            throw new InvalidDataException("The file holds no video.");
        }
        // Never enlarges. On a screen of 960 by 540, 1920 by 1080 is halved, and 3840 by 2 would
        // become 960 by 0 without the minimum of 1.
        var scale = Math.Min(1, Math.Min((double)Screen.Width / video.Width, (double)Screen.Height / video.Height));
        return new VideoFacts(
            Math.Max(1, (int)(video.Width * scale)),
            Math.Max(1, (int)(video.Height * scale)),
            video.Duration,
            tracks.Exists(track => track.Codec_Type == "audio")
        );
    }

    private sealed class Report
    {
        public List<Track> Streams = [];
    }

    /// <summary>
    /// The names mirror the report's keys. A key that is absent leaves the default, as the width of
    /// a sound track does.
    /// </summary>
    private sealed class Track
    {
        public string Codec_Type = "";
        public int Width = 0;
        public int Height = 0;
        public double Duration = 0;
    }
}
