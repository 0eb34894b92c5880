/*
 * Tests the video screen from tapping a tile to the viewing that is reported to the services. A
 * film comes in chunks, and two players take turns so that the next chunk is ready when one ends.
 * Most tests step a simulated clock; where real ffmpeg works, they switch to real time until it
 * has caught up. Viewings and the calls counted by the services show what was reported and
 * fetched.
 */
using Marrowvale.Learning.Hub;

namespace Marrowvale.Desktop.Tests.Media;

public sealed class VideoScreenTests
{
    private static VideoPlayerController Player => VideoPlayerController.instance;

    /// <summary>
    /// Collected afresh on each use. Index 0 plays the first chunk and index 1 the second.
    /// </summary>
    private static VideoPlayer[] Players => Player.GetAllBelow<VideoPlayer>();

    private static List<VideoIcon> Tiles => HomeGameScreen.instance.videoIcons;

    [Fact]
    public void A_real_film_plays_across_its_chunks_without_a_gap_and_is_reported()
    {
        using var play = RealMedia.AtHome();
        play.WatchFirstVideo(0.1);
        var film = Tiles[0];
        Assert.Equal(2, film.NoOfChunks);

        // The stepped clock outruns ffmpeg, so it gets the time that the rest of the chunk would really take.
        play.RunUntil(() => Players[1].Url != "");
        Player.ResetUi();
        // Pausing holds the film still while real time passes and the second player prepares; the
        // second tap resumes it.
        play.TapUi("Pause");
        play.RunInRealTimeUntil(() => Players[1].IsPrepared);
        play.TapUi("Pause");
        // Stops stepping just before the end and lets the first player finish in real time. The
        // next chunk must then play after a single step, which is what "without a gap" means here.
        play.RunUntil(() => Players[0].Time > Players[0].Length - 0.1);
        play.RunInRealTimeUntil(() => !Players[0].IsPlaying);
        play.Step();
        Assert.True(Players[1].IsPlaying);
        Assert.False(play.OverlayIsUp);
        Assert.Equal(960, Player.image.Texture!.Width);

        play.RunUntil(() => Players[1].Time > Players[1].Length - 0.1);
        play.RunInRealTimeUntil(() => play.Services.Viewings.Count > 0);
        Assert.Equal(
            (film.videoID, film.VideoLength),
            play.Services.Viewings.Select(v => (v.VideoId, v.Seconds)).Single()
        );
        // By the time the report is in, the screen has already moved on to the next tile.
        Assert.Equal(Tiles[1].CurrentVideoTitle(), Player.VideoTitle.Text);
    }

    [Fact]
    public void The_last_film_is_followed_by_the_first_and_a_refused_report_is_repeated_as_it_was()
    {
        using var play = LearningPlaytest.SignedIn();
        play.OpenVideos();
        // A day makes the sign-in too old for the services, so the report is refused at first and
        // has to be sent again.
        play.AgeServices(TimeSpan.FromDays(1));
        play.TapUi(Tiles[2].Node["Card"]);
        play.RunUntil(() => play.Services.Viewings.Count > 0, 10);

        Assert.Equal((Tiles[2].videoID, 4), (play.Services.Viewings[0].VideoId, play.Services.Viewings[0].Seconds));
        // Chunks are numbered from 0, and one call for each of the four shows that none was
        // fetched twice.
        Assert.All(Enumerable.Range(0, 4), chunk => Assert.Equal(1, play.CallsTo($"stars-en_{chunk}.mp4")));
        Assert.Same(Tiles[0], Player.currentVideoIcon);

        // Ends the first film by hand: after the wrap from tile 2 to tile 0, the order goes on to
        // tile 1.
        Tiles[0].CurrentVideoCompleted(Players[0]);
        Assert.Equal(Tiles[1].CurrentVideoTitle(), Player.VideoTitle.Text);
    }

    [Fact]
    public void The_controls_hide_come_back_pause_and_leave()
    {
        using var play = LearningPlaytest.SignedIn();
        // Long enough that the film cannot end by itself during the test.
        play.Video.Length = 60;
        play.OpenVideos();
        play.TapUi(Tiles[0].Node["Card"]);
        play.Run(5.5f);
        Assert.False(play.ShowsUi("Controls"));

        ((TestWorld)play).Tap(Screen.Center);
        play.Run(7);
        play.TapUi("Pause");
        play.Run(5);
        play.TapUi("Controls/Back");
        GameLoop.ReportPause(true);
        GameLoop.ReportPause(false);
        play.Run(1.5f);

        // The film ran for 5.5 and then 7 seconds, reported as 12 whole ones; the 5 seconds on
        // pause do not count.
        Assert.Equal(12, play.Services.Viewings.Single().Seconds);
        Assert.False(play.OverlayIsUp || Player.PauseBool);
        play.TapUi("Page/Back");
    }

    [Fact]
    public void A_film_that_is_minimised_while_it_prepares_waits_for_the_child()
    {
        using var play = LearningPlaytest.SignedIn();
        play.OpenVideos();
        // Started directly and minimised before a step is run, so the pause falls while the film
        // is still preparing.
        Tiles[0].PlayVideo();
        GameLoop.ReportPause(true);
        GameLoop.ReportPause(false);
        play.Run(7);
        // Even after 7 seconds nothing may play by itself. A tap brings the controls back, and
        // Pause then starts the film, as the report proves.
        Assert.DoesNotContain(Players, player => player.IsPlaying);
        Assert.False(play.ShowsUi("Controls"));

        ((TestWorld)play).Tap(Screen.Center);
        play.TapUi("Pause");
        play.RunUntil(() => play.Services.Viewings.Count == 1);
    }

    [Theory]
    [InlineData("no ffmpeg", 0)]
    [InlineData("_1.mp4", 1)]
    [InlineData("no chunks", 0)]
    public void A_film_that_cannot_be_played_gives_a_message_and_the_list(string trouble, int reports)
    {
        using var play = LearningPlaytest.SignedIn();
        play.OpenVideos();
        switch (trouble)
        {
            case "no ffmpeg":
                play.UseRealMedia();
                // Points both programs at a file that does not exist, after UseRealMedia has made
                // the game depend on them.
                LocalConfig.Set("ffmpeg", Path.Combine(play.DataFolder, "none"));
                LocalConfig.Set("ffprobe", Path.Combine(play.DataFolder, "none"));
                break;
            case "no chunks":
                Tiles[0].NoOfChunks = 0;
                break;
            default:
                play.Break(trouble, Fault.ServerError);
                break;
        }

        play.TapUi(Tiles[0].Node["Card"]);
        play.RunInRealTimeUntil(() => play.ShowsMessage);
        play.Run(0.5f);
        Assert.Empty(play.ClippedTexts());
        play.TapUi("OK");
        play.TapUi("Page/Back");
        Assert.Equal(reports, play.Services.Viewings.Count);
    }
}
