using System.Diagnostics;

namespace Marrowvale.Desktop.Tests.Media;

public class VideoTests
{
    /// <summary>A second and a half with a tone: red, then green, then blue, each above a white half.</summary>
    private static readonly Lazy<byte[]> Film = new(() =>
    {
        const string Pictures =
            "color=red:s=64x24:r=30:d=0.5[r];color=lime:s=64x24:r=30:d=0.5[g];color=blue:s=64x24:r=30:d=0.5[b];"
            + "[r][g][b]concat=n=3,pad=64:48:0:0:white;sine=d=1.5";
        var file = Path.GetTempFileName();
        using var maker = Process.Start(
            "ffmpeg",
            ["-nostdin", "-v", "error", "-y", "-filter_complex", Pictures, "-movflags", "faststart", "-f", "mp4", file]
        );
        maker.WaitForExit();
        var film = File.ReadAllBytes(file);
        File.Delete(file);
        return film;
    });

    [Fact]
    public void A_film_plays_to_its_end_with_the_right_pictures_and_its_sound_in_step()
    {
        using var world = new MediaWorld();
        world.Web.Answer("film.mp4", _ => new WebAnswer(200, Film.Value));
        var (player, events) = CreatePlayer("https://example.org/film.mp4");
        player.Speaker = player.Node.Add<SoundSource>();

        player.Prepare();
        world.StepUntil(() => events.Count > 0);
        Assert.Equal(1.5, player.Length, 0.05);
        Assert.Equal(1, player.Texture.Width);

        foreach (var colour in new[] { "#ff0000", "#00ff00", "#0000ff" })
        {
            player.Play();
            world.Run(0.25f);
            player.Pause();
            var pausedAt = player.Time;
            world.Run(0.5f);
            Assert.Equal((pausedAt, false), (player.Time, player.Speaker.IsPlaying));

            player.Play();
            // Time all but stands still while the decoder catches up.
            RealTime.Until(() =>
            {
                world.StepBy(0.00001f);
                return Shows(player.Texture.PixelAt(32, 8), colour);
            });
            Assert.True(Shows(player.Texture.PixelAt(32, 40), "#ffffff"));
            Assert.Equal(player.Time, player.Speaker.Time, 0.04);
            world.Run(0.25f);
        }

        world.StepUntil(() => !player.IsPlaying);
        Assert.Equal(["prepared", "ended"], events);
        Assert.Equal(player.Length, player.Time);
    }

    [Theory]
    [InlineData("missing", null)]
    [InlineData("crashing", "kill -SEGV $$")]
    [InlineData("hanging", "exec tail -n 0 -f $0")]
    public void A_broken_ffmpeg_ends_in_the_error_event(string kind, string? script)
    {
        using var world = new MediaWorld(patienceSeconds: kind == "hanging" ? 1 : 60);
        world.Replace("ffmpeg", script);

        AssertFails(world, Film.Value);
    }

    [Fact]
    public void A_damaged_or_disguised_film_ends_in_the_error_event()
    {
        using var world = new MediaWorld();
        var other = DataFolder.PathOf("other.mp4");
        File.WriteAllBytes(other, Film.Value);

        AssertFails(world, Film.Value[..(Film.Value.Length / 2)]);
        AssertFails(
            world,
            System.Text.Encoding.UTF8.GetBytes($"#EXTM3U\n#EXT-X-TARGETDURATION:2\n#EXTINF:2,\n{other}\n#EXT-X-ENDLIST")
        );
        AssertFails(world, null);
    }

    private static void AssertFails(MediaWorld world, byte[]? film)
    {
        var path = DataFolder.PathOf(Path.GetRandomFileName());
        if (film != null)
        {
            File.WriteAllBytes(path, film);
        }
        var (player, events) = CreatePlayer(path);

        player.Play();
        Assert.Empty(events);
        world.StepUntil(() => events.Contains("failed") || events.Contains("ended"));
        world.Step(3);

        Assert.Equal(["failed"], events.Where(name => name != "prepared"));
    }

    private static (VideoPlayer, List<string>) CreatePlayer(string url)
    {
        var events = new List<string>();
        var player = new Node("Video").Add(() => new VideoPlayer { Url = url });
        player.Prepared += _ => events.Add("prepared");
        player.Ended += _ => events.Add("ended");
        player.Failed += (_, _) => events.Add("failed");
        return (player, events);
    }

    internal static bool Shows(Rgba seen, string colour)
    {
        var wanted = Rgba.Hex(colour);
        return Math.Abs(seen.R - wanted.R) + Math.Abs(seen.G - wanted.G) + Math.Abs(seen.B - wanted.B) < 0.2f;
    }
}
