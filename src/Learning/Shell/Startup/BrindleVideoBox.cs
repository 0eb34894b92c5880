/*
 * Prepares and plays a film from a local path, and raises VideoEnded when it finishes or has to be
 * given up. SetVideoData must come before StartVideo, as the path is used both for playing and for
 * deleting a bad file. StartVideo then runs a routine that waits, prepares within a time limit and
 * plays.
 */
using Marrowvale.Engine.Media;

namespace Marrowvale.Learning.Shell;

/// <summary>Plays the downloaded splash film. One that cannot be played is deleted and counts as ended.</summary>
public sealed class BrindleVideoBox : Component
{
    private const float StartSeconds = 0.5f;
    private const float MostPrepareSeconds = 8;

    public VideoPlayer videoPlayer = null!;
    public string url = "";
    public SoundSource audioSource = null!;
    public UiTexture image = null!;
    public Action? VideoEnded;

    public void SetVideoData(string url) => videoPlayer.Url = this.url = url;

    public void StartVideo()
    {
        EngineLog.Info("Startvideo called");
        StartRoutine(PrepareAndPlay());
    }

    public void EndReached(VideoPlayer player)
    {
        EngineLog.Info("<color=red>EndReached</color>");
        VideoEnded?.Invoke();
    }

    private IEnumerator PrepareAndPlay()
    {
        yield return Wait.Seconds(StartSeconds);
        Controller.Reach(BrindleScreenNames.DownloadedSplashScreen, EventName.SplashDownloadedVideo_reached);
        audioSource.Volume = 1;
        videoPlayer.Speaker = audioSource;
        videoPlayer.Failed += GiveUp;
        videoPlayer.Prepare();

        var deadline = Clock.RealTime + MostPrepareSeconds;
        yield return Wait.Until(() => videoPlayer.IsPrepared || Clock.RealTime > deadline);
        // The wait also ends at the deadline, so readiness is checked again before the texture is
        // used.
        if (!videoPlayer.IsPrepared)
        {
            GiveUp(videoPlayer, "It was not ready in time.");
            yield break;
        }

        videoPlayer.Ended += EndReached;
        image.Texture = videoPlayer.Texture;
        image.Enabled = true;
        videoPlayer.Play();
    }

    private void GiveUp(VideoPlayer player, string reason)
    {
        EngineLog.Warning("The splash video cannot be played: " + reason);
        // Ends a PrepareAndPlay that is still waiting, which would otherwise report the same
        // failure again at its deadline.
        StopAllRoutines();
        player.Stop();
        DownloadedFiles.Delete(url);
        VideoEnded?.Invoke();
    }
}
