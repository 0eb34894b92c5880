/*
 * Keeps the newest picture of the page ready for the game. RestartPictures queues a stop and start
 * for the command loop, OnPicture decodes what arrives into one slot, and TakePicture empties that
 * slot. The atomic exchange gives a bitmap one owner, who disposes it. Two delayed restarts cover
 * pictures that were lost on the way.
 */
using System.Text.Json;
using PuppeteerSharp;
using SkiaSharp;

namespace Marrowvale.Desktop.Media;

internal sealed partial class ChromiumPage
{
    private const int PictureQuality = 90;

    private static readonly TimeSpan AnswerTime = TimeSpan.FromSeconds(1.5);
    private static readonly TimeSpan SettlingTime = TimeSpan.FromSeconds(0.25);

    private volatile bool _watched;
    private volatile bool _isAwaitingPicture;
    private volatile byte[] _lastJpeg = [];
    private SKBitmap? _picture;

    /// <summary>
    /// Switching off also passes through the loop, but only once: the queued command then stops the
    /// pictures without starting them.
    /// </summary>
    public void SetWatched(bool watched)
    {
        _watched = watched;
        _isAwaitingPicture = watched;
        _ = AskUntilAnsweredAsync();
    }

    /// <summary>
    /// Shows nothing if no new picture came since the last call. The pixels are valid only during
    /// the callback, as the bitmap is disposed on return.
    /// </summary>
    public void TakePicture(FrameSink show)
    {
        using var latest = Interlocked.Exchange(ref _picture, null);
        if (latest != null)
        {
            show(latest.GetPixelSpan(), latest.Width, latest.Height);
        }
    }

    /// <summary>A start that comes while the browser is changing pages can be lost.</summary>
    private async Task AskUntilAnsweredAsync()
    {
        do
        {
            RestartPictures();
            await Task.Delay(AnswerTime);
        } while (_isAwaitingPicture && !_stop.IsCancellationRequested);
    }

    /// <summary>Starting makes the browser send the picture of the moment, and then one for each change.</summary>
    private void RestartPictures() =>
        _commands.Writer.TryWrite(async page =>
        {
            await page.SendAsync("Page.stopScreencast", null, waitForCallback: false);
            // Read when the command runs, not when it is queued, so a late command follows the
            // newest wish.
            if (_watched)
            {
                await page.SendAsync(
                    "Page.startScreencast",
                    new { format = "jpeg", quality = PictureQuality },
                    waitForCallback: false
                );
            }
        });

    private void OnPicture(ICDPSession page, JsonElement frame)
    {
        _isAwaitingPicture = false;
        var jpeg = frame.GetProperty("data").GetBytesFromBase64();
        // A restart on a still page can bring the same bytes again. Settling those too would
        // restart without end.
        if (!jpeg.AsSpan().SequenceEqual(_lastJpeg))
        {
            _lastJpeg = jpeg;
            using var codec = SKCodec.Create(new MemoryStream(jpeg));
            var decoded = SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888));
            // A picture that nobody took in time is disposed here.
            Interlocked.Exchange(ref _picture, decoded)?.Dispose();
            _ = SettleAsync(jpeg);
        }
        var sessionId = frame.GetProperty("sessionId").GetInt32();
        _ = page.SendAsync("Page.screencastFrameAck", new { sessionId }, waitForCallback: false);
    }

    /// <summary>The browser drops pictures while earlier ones are unacknowledged, perhaps the last of a movement.</summary>
    private async Task SettleAsync(byte[] jpeg)
    {
        await Task.Delay(SettlingTime);
        // Compares references: if a newer picture has come, its own settling takes over.
        if (_lastJpeg == jpeg)
        {
            RestartPictures();
        }
    }
}
