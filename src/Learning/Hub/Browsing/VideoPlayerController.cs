/*
 * Plays a video cut into numbered chunks with up to two players that take turns.
 * GenerateVideoChunkURL builds the addresses and prepares the first chunk; FirstChunkIsPrepared
 * starts PlayVideo, which starts loadChunk, and that prepares the next chunk on the other player.
 * VideoCompleted swaps players, while CurrentVideoLastChunkCompleted records the watched time and
 * moves on to the next tile. currentVP, nextVP and videoURL tie these steps together, and
 * totalWatchTime gathers the seconds. currentVideoIcon must be set before a video starts, because
 * the reports read it.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>The video screen. A video comes in chunks, and while one player shows a chunk the other prepares the next.</summary>
public sealed partial class VideoPlayerController : Component
{
    // An address ends in the chunk's number, one character long, and an extension.
    private const int ExtensionLength = 4;
    private const int NoPlayer = -1;

    // A server's count is not trusted with the memory.
    private const int MostChunks = 10_000;

    public static VideoPlayerController instance = null!;

    public UiLabel VideoTitle = null!;
    public Node VideoPlayerContent = null!;
    public Node videoPlayersHolder = null!;
    public UiTexture image = null!;
    public TargetTexture videoTexture = null!;
    public VideoIcon currentVideoIcon = null!;
    /// <summary>
    /// Index into videoPlayerList; a video of one chunk has a single player, so 1 would be out of
    /// range there.
    /// </summary>
    public int firstVP;

    // The chunks still to play; the last one that was handed to a player comes first.
    private List<string> videoURL = [];
    private List<VideoPlayer> videoPlayerList = [];
    private int currentVP = NoPlayer;
    private int nextVP = NoPlayer;
    private bool reachedHalfWay;
    private double totalWatchTime;

    private VideoPlayer? CurrentPlayer => videoPlayerList.ElementAtOrDefault(currentVP);

    public override void OnCreate()
    {
        if (instance != null)
        {
            Node.Destroy();
            return;
        }

        instance = this;
    }

    /// <summary>Starts a video. The overlay stays until its first chunk plays.</summary>
    public void GenerateVideoChunkURL(string url, int chunks, string title, UiImage thumbnail)
    {
        DropPlayers();
        if (chunks is < 1 or > MostChunks || url.Length <= ExtensionLength)
        {
            GiveUp();
            return;
        }

        image.Texture = thumbnail.Sprite?.Texture;
        VideoTitle.Text = title;
        // For three chunks, clip0.mp4 loses its last five characters and yields clip0.mp4,
        // clip1.mp4 and clip2.mp4; chunk 10 would be clip10.mp4.
        var stem = url[..^(ExtensionLength + 1)];
        var extension = url[^ExtensionLength..];
        videoURL = [.. Enumerable.Range(0, chunks).Select(chunk => stem + chunk.AsText() + extension)];
        videoPlayerList = [.. Enumerable.Range(1, Math.Min(chunks, 2)).Select(AddPlayer)];
        // Comes before Prepare, as it clears isFirstChunkPrepared, which the prepared callback
        // sets.
        ResetUi();
        VideoPlayerContent.SetActive(true);
        Prepare(videoPlayerList[firstVP], FirstChunkIsPrepared);
    }

    public IEnumerator PlayVideo(int index)
    {
        // The first picture is drawn a frame after the player is told of it.
        yield return Wait.Frame;
        Overlay.ToggleWorkingScreen(false);
        // Halt does not stop this routine, so a pause between two chunks is waited out here.
        while (PauseBool)
        {
            yield return Wait.Frame;
        }

        var player = videoPlayerList[index];
        image.Texture = player.Texture;
        player.Play();
        reachedHalfWay = false;
        currentVP = index;
        // Turns 0 into 1 and 1 into 0. With a single chunk this points at no player, but
        // PrepareNextChunk then does not use it.
        nextVP = 1 - index;
        EndMoment(Moments.PlayVideo);
        StartRoutine(loadChunk());
    }

    /// <summary>Prepares the next chunk once a third of this one has played.</summary>
    public IEnumerator loadChunk()
    {
        // A resumed video comes through here again; if its next chunk was already requested, a
        // second request would skip one.
        if (reachedHalfWay || CurrentPlayer is not { } player)
        {
            yield break;
        }

        yield return Wait.Until(() => player.IsPrepared && player.Time >= player.Length / 3);
        PrepareNextChunk();
    }

    /// <summary>
    /// Stores the sum, so it should run once per chunk: a second call would count the same seconds
    /// again. CalculateCurrentConsumedVideoLength gives the same sum without storing it, and an
    /// index without a player adds 0.
    /// </summary>
    public double CalculateConsumedVideoLength(int index) =>
        totalWatchTime = CalculateCurrentConsumedVideoLength(index);

    public double CalculateCurrentConsumedVideoLength(int index) =>
        totalWatchTime + (videoPlayerList.ElementAtOrDefault(index)?.Time ?? 0);

    public EventParameters CurrentVideoDictForEvent(bool justStarted)
    {
        var parameters = new EventParameters
        {
            [BrindleEventParameters.video_title] = currentVideoIcon.CurrentVideoTitle(),
            [BrindleEventParameters.video_length] = currentVideoIcon.GetVideoLength(),
        };
        if (!justStarted)
        {
            parameters["consumed_video_length"] = CalculateCurrentConsumedVideoLength(currentVP);
        }

        return parameters;
    }

    public void PostVideoConsumed() =>
        Post(
            new()
            {
                VideoID = currentVideoIcon.VideoID(),
                ScreenTime = (int)totalWatchTime,
                PlayerID = Family.CurrentPlayerID(),
            }
        );

    public void ResetVideoPlayer(VideoPlayer player)
    {
        player.Url = "";
        player.Stop();
    }

    // A repeat sends the same record, though another video may be playing by then.
    private static void Post(BrindleVideoConsumedAPIBody watched) =>
        Facade.PostVideoConsumedLength(
            watched,
            Token,
            answer => EngineLog.Info(answer),
            (_, status) => Family.RecoverOrLog(status, () => Post(watched))
        );

    private VideoPlayer AddPlayer(int number)
    {
        var node = new Node("VP" + number.AsText(), videoPlayersHolder);
        var player = node.Add<VideoPlayer>();
        // Both players draw to one texture, so they must not play at the same time.
        player.Texture = videoTexture;
        player.Speaker = node.Add<SoundSource>();
        player.Failed += (_, _) => OnChunkFailed();
        return player;
    }

    private void DropPlayers()
    {
        // Routines go first, since they index into the list that is emptied next.
        StopAllRoutines();
        videoPlayerList.ForEach(ResetVideoPlayer);
        videoPlayerList.Clear();
        Array.ForEach(videoPlayersHolder.ChildrenSnapshot(), player => player.Destroy());
        currentVP = nextVP = NoPlayer;
    }

    private void PrepareNextChunk()
    {
        reachedHalfWay = true;
        // For chunks 0, 1, 2 the list shrinks from [0, 1, 2] to [1, 2] and then [2]; a lone entry
        // is the chunk now playing, so nothing is left to prepare.
        if (videoURL.Count > 1)
        {
            videoURL.RemoveAt(0);
            Prepare(videoPlayerList[nextVP], NextChunkisPrepared);
        }
    }

    private void Prepare(VideoPlayer player, Action<VideoPlayer> prepared)
    {
        player.Url = videoURL[0];
        player.Prepared += prepared;
        player.Ended += videoURL.Count == 1 ? CurrentVideoLastChunkCompleted : VideoCompleted;
        player.Prepare();
    }

    private void FirstChunkIsPrepared(VideoPlayer player)
    {
        isFirstChunkPrepared = true;
        Overlay.FreezeScreen = false;
        Controller.previousScreen = BrindleScreenNames.VideoContentScreen;
        ReportPlayback(EventName.video_playback_started, justStarted: true);
        // The player is used again for a later chunk, and this handler would then restart from
        // firstVP.
        player.Prepared -= FirstChunkIsPrepared;
        StartRoutine(PlayVideo(firstVP));
    }

    /// <summary>
    /// Readiness alone starts nothing here; VideoCompleted begins the chunk when the one before it
    /// ends.
    /// </summary>
    private void NextChunkisPrepared(VideoPlayer player) => player.Prepared -= NextChunkisPrepared;

    private void VideoCompleted(VideoPlayer player)
    {
        CalculateConsumedVideoLength(currentVP);
        player.Stop();
        // Prepare adds a handler for each chunk, so one left behind would run again on the reused
        // player.
        player.Ended -= VideoCompleted;
        if (!reachedHalfWay)
        {
            // A very short chunk can end before its look-ahead has had a turn.
            StopRoutinesNamed(nameof(loadChunk));
            PrepareNextChunk();
        }

        // Until PlayVideo names the next player, the ended chunk must not be counted again.
        currentVP = NoPlayer;
        StartRoutine(PlayVideo(nextVP));
    }

    private void CurrentVideoLastChunkCompleted(VideoPlayer player)
    {
        CalculateConsumedVideoLength(currentVP);
        PostVideoConsumed();
        ReportPlayback(EventName.video_playback_completed, justStarted: true);
        Overlay.Hold();
        // Looked up before currentVideoIcon changes, because it is keyed by the video that just
        // ended. The record and the report above need the old tile too.
        var title = Facade.NextVideoTitle(currentVideoIcon.CurrentVideoURL());
        var next = currentVideoIcon = NextTile();
        totalWatchTime = 0;
        videoTexture.Release();
        GenerateVideoChunkURL(next.CurrentVideoURL(), next.NumberOfChunks(), title, next.Thumbnail);
        Catalog.ReleaseUnused();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    private VideoIcon NextTile()
    {
        var tiles = HomeGameScreen.instance.videoIcons;
        var index = tiles.FindIndex(tile => tile.VideoUrl == currentVideoIcon.VideoUrl);
        // After the last tile comes the first: with five tiles, index 4 leads to 0. If the tile is
        // not in the list, the same video plays again.
        return index < 0 ? currentVideoIcon : tiles[(index + 1) % tiles.Count];
    }

    private void OnChunkFailed()
    {
        // Either player can fail, also the one preparing ahead; the seconds watched so far are
        // still recorded, unless there are none.
        if (CalculateConsumedVideoLength(currentVP) > 0)
        {
            PostVideoConsumed();
        }

        GiveUp();
    }

    private void GiveUp()
    {
        Close();
        Apologise(NoVideoKey);
    }

    private void ReportPlayback(EventName name, bool justStarted = false) =>
        HomeGameScreen.instance.SentEvents(name.ToString(), CurrentVideoDictForEvent(justStarted));
}
