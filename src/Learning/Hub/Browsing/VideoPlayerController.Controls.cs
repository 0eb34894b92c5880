/*
 * Runs the player's controls and its way out. ResetUi shows the controls when a video is set up or
 * a press arrives; OnFrame hides them once the first chunk is ready and time_to_get_Bored has
 * passed. Pause, OnPause and Halt share PauseBool, which the PlayVideo routine also watches, and
 * backBtn records what was watched before Close clears the state.
 */
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

// The pause and back buttons, which hide while the child watches.
public sealed partial class VideoPlayerController : IPressListener, IDragListener
{
    private const float CloseSeconds = 1;

    public Node VideoUI = null!;
    public UiImage VideoButton = null!;
    public Sprite PlayBtn = null!;
    public Sprite PauseBtn = null!;

    /// <summary>Seconds before the controls hide.</summary>
    public float time_to_get_Bored = 5;

    private float levelTimer;
    private bool levelTimerCountBool;
    private bool isFirstChunkPrepared;

    public bool PauseBool { get; private set; }

    public override void OnFrame()
    {
        if (!levelTimerCountBool || !isFirstChunkPrepared)
        {
            return;
        }

        if (levelTimer > time_to_get_Bored)
        {
            levelTimer = 0;
            levelTimerCountBool = false;
            VideoUI.SetActive(false);
        }
        else
        {
            levelTimer += Clock.Delta;
        }
    }

    /// <summary>
    /// Coming back has no branch of its own: the video stays halted until Pause is pressed.
    /// </summary>
    public override void OnPause(bool paused)
    {
        if (paused && VideoPlayerContent.IsActiveSelf)
        {
            Halt();
        }
    }

    public void OnPointerDown(PointerEvent pointer) => ResetUi();

    // There is no seeking; listening only keeps a drag from whatever lies around the player.
    public void OnBeginDrag(PointerEvent pointer) { }

    public void OnDrag(PointerEvent pointer) { }

    public void OnEndDrag(PointerEvent pointer) { }

    /// <summary>Shows the controls, which then stay until the next video begins.</summary>
    public void ResetUi()
    {
        levelTimer = 0;
        levelTimerCountBool = true;
        // OnFrame does not count while this is off, and FirstChunkIsPrepared turns it on.
        isFirstChunkPrepared = false;
        VideoUI.SetActive(true);
    }

    public void Pause()
    {
        if (!PauseBool)
        {
            ReportPlayback(EventName.video_playback_paused);
            LeaveCrumb(BreadCrumbs.VideoPlayer_Pause_Button);
            Halt();
            return;
        }

        ReportPlayback(EventName.video_playback_resumed);
        LeaveCrumb(BreadCrumbs.VideoPlayer_Resume_Button);
        (PauseBool, VideoButton.Sprite) = (false, PauseBtn);
        CurrentPlayer?.Play();
        // Halt stopped the look-ahead, so it starts anew; it ends at once if the next chunk was
        // already requested.
        StartRoutine(loadChunk());
    }

    public void backBtn()
    {
        // Has to precede DropPlayers, which forgets the players and their times. With 40 seconds
        // counted and the chunk at 12, the total becomes 52; the report below adds 0 for the
        // missing player and also says 52.
        CalculateConsumedVideoLength(currentVP);
        DropPlayers();
        Overlay.Hold();
        PostVideoConsumed();
        // Close zeroes totalWatchTime, so the record has to be made before it runs.
        CallLater(Close, CloseSeconds);
        ReportPlayback(EventName.BackBtnFromVideoPlayer);
        LeaveCrumb(BreadCrumbs.VideoPlayer_Back_Button);
    }

    public void ResetVideoPlayer()
    {
        (PauseBool, totalWatchTime, VideoButton.Sprite) = (false, 0, PauseBtn);
        videoURL.Clear();
        videoTexture.Release();
    }

    private void Halt()
    {
        StopRoutinesNamed(nameof(loadChunk));
        (PauseBool, VideoButton.Sprite) = (true, PlayBtn);
        CurrentPlayer?.Pause();
    }

    private void Close()
    {
        Overlay.Release();
        DropPlayers();
        ResetVideoPlayer();
        VideoPlayerContent.SetActive(false);
    }
}
