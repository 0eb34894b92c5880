/*
 * Shows the splash and tells the rest of the start when it is over. CheckAndPlayVideo plays a film
 * already on the device through BrindleVideoBox, and otherwise starts a download and plays the
 * animation through BrindleSplashAnimation. Either one is cloned from a template and takes the
 * place of the logo. Both endings, including a film that fails, meet in LocalAnimationIsCompleted,
 * which sets videoEnded and asks for the Android permission. DestroyCloneObjects clears the clones
 * only after that.
 */
using Marrowvale.Engine.Media;

namespace Marrowvale.Learning.Shell;

/// <summary>The first thing a child sees: the publisher's film if it is on the device, else an animation.</summary>
public sealed class BrindleSplashScreen : Component
{
    public static BrindleSplashScreen instance = null!;

    public Node backgroundLogo = null!;
    public SoundSource? audioSource;
    public Node brindleAnimationParent = null!;
    public Node brindleDownloadedVideoParent = null!;
    public Template brindleLocalVideoTemplate = null!;
    public Template brindleDownloadedVideoTemplate = null!;
    /// <summary>
    /// ShowInPlaceOfLogo adds each clone here so that DestroyCloneObjects can remove it later.
    /// </summary>
    public List<Node> cloneObjects = [];
    /// <summary>
    /// Set for the film as well as for the animation, and also when a film could not be played.
    /// </summary>
    public bool videoEnded;

    public override void OnCreate() => instance = this;

    public override void OnFirstFrame() => backgroundLogo.SetActive(true);

    public bool IsSplashVideoAvailable() => Facade.CheckSplashVideoAvailable();

    public bool VideoAnimationEnded() => videoEnded;

    /// <summary>A film that is not on the device yet is fetched for the next start.</summary>
    public void CheckAndPlayVideo()
    {
        var address = Facade.SplashVideoUrl();

        // The path is empty when the server's name for the file would lead out of the splash folder.
        var path = Facade.SplashVideoLocalStoragePath();
        if (address != "" && path != "")
        {
            if (IsSplashVideoAvailable())
            {
                EngineLog.Info("isSplashVideoAvailable  true");
                PlayDownloadedVideo(path);
                return;
            }

            // The old film goes before the new one is fetched. Nothing waits for the download, so
            // the animation below plays this time and a later start finds the file.
            Facade.DeletePreviousVideoFile();
            Facade.DownloadMediaViaUrl(address, path, onFinished: null, DownloadMediaError);
            EngineLog.Info("isSplashVideoAvailable  false");
        }

        backgroundLogo.SetActive(true);
        PlayLocalAnimation();
    }

    public void PlayLocalAnimation()
    {
        ShowInPlaceOfLogo<BrindleSplashAnimation>(brindleLocalVideoTemplate, brindleAnimationParent)
            .CheckForAnimationCOmpleted(LocalAnimationIsCompleted);
        Controller.Reach(BrindleScreenNames.LocalSplashScreen, EventName.SplashLocalAnimationVideo_reached);
    }

    public void DestroyCloneObjects()
    {
        // A call made while the splash is still playing does nothing, so the caller has to ask
        // again after the end.
        if (videoEnded)
        {
            BrindleInstantiateObject.DestroyClonesObject(cloneObjects);
        }
    }

    private static void DownloadMediaError(string error) => EngineLog.Info("DownloadMediaError  " + error);

    private static void AskAndroidPermissionNow() => Controller.ShowAndroidPermission();

    private void PlayDownloadedVideo(string path)
    {
        var box = ShowInPlaceOfLogo<BrindleVideoBox>(brindleDownloadedVideoTemplate, brindleDownloadedVideoParent);
        box.SetVideoData(path);
        box.StartVideo();
        // Subscribing after StartVideo is in time, because the box waits half a second before it
        // prepares the film, and nothing can end or fail before that.
        box.VideoEnded += DownloadedVideoPlayEnded;
    }

    /// <summary>
    /// The component T must sit on the template's root node, since it is looked up on the clone
    /// itself. The logo is hidden only once the clone is in place.
    /// </summary>
    private T ShowInPlaceOfLogo<T>(Template template, Node parent)
        where T : Component
    {
        var clone = BrindleInstantiateObject.Clone(template.Root, parent)!;
        cloneObjects.Add(clone);
        backgroundLogo.SetActive(false);
        return clone.Get<T>()!;
    }

    private void LocalAnimationIsCompleted()
    {
        videoEnded = true;
        AskAndroidPermissionNow();
    }

    private void DownloadedVideoPlayEnded()
    {
        EngineLog.Info("<color=red>DownloadedVideoPlayEnded</color>");
        LocalAnimationIsCompleted();
    }
}

/// <summary>The splash that ships with the game; it tells when it has played.</summary>
public sealed class BrindleSplashAnimation : Component
{
    // Measured against the normalised time, so only a clip of 2.5 s plays exactly once.
    private const float PlaysPerSecondOfLength = 0.4f;

    public StateAnimator animator = null!;
    /// <summary>
    /// Must equal the name of the animator's state, or the overload that waits for the clip never
    /// reports.
    /// </summary>
    public string animationClipName = "SplashAnimation_Stars";

    /// <summary>
    /// A 2.5 s clip ends at 0.4 × 2.5 = 1.0, one full play. A 5 s clip would need 2.0, two plays or
    /// 10 s, and a 1 s clip would be cut off at 0.4 of its length. The state measured is whichever
    /// is current, not the named clip.
    /// </summary>
    public void CheckForAnimationCOmpleted(Action completed) =>
        StartRoutine(Await(state => state.NormalizedTime >= PlaysPerSecondOfLength * state.Length, completed));

    /// <summary>Reports as soon as the clip is the current state.</summary>
    public void CheckForAnimationCOmpleted(Action<bool> reached) =>
        StartRoutine(Await(state => state.Name == animationClipName, () => reached(true)));

    /// <summary>
    /// The animator is read afresh at each check, so the condition follows changes of state, and
    /// the action runs once.
    /// </summary>
    private IEnumerator Await(Predicate<CurrentState> condition, Action then)
    {
        yield return Wait.Until(() => condition(animator.Current()));
        then();
    }
}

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

    /// <summary>
    /// The path is kept as well as given to the player, because GiveUp needs it to delete the file.
    /// </summary>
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
        // Subscribed before Prepare, so that a failure while preparing is caught too.
        videoPlayer.Failed += GiveUp;
        videoPlayer.Prepare();

        // Counted in real time from here. If the clock reads 100, the wait ends when the film is
        // ready or at the first check past 108.
        var deadline = Clock.RealTime + MostPrepareSeconds;
        yield return Wait.Until(() => videoPlayer.IsPrepared || Clock.RealTime > deadline);
        if (!videoPlayer.IsPrepared)
        {
            GiveUp(videoPlayer, "It was not ready in time.");
            yield break;
        }

        // From here the end of the film is reported by EndReached; until then only GiveUp can
        // report it.
        videoPlayer.Ended += EndReached;
        image.Texture = videoPlayer.Texture;
        image.Enabled = true;
        videoPlayer.Play();
    }

    private void GiveUp(VideoPlayer player, string reason)
    {
        EngineLog.Warning("The splash video cannot be played: " + reason);
        // Stopping the routines keeps a waiting PrepareAndPlay from giving up a second time at its
        // deadline. The player is stopped before its file is deleted, and with the file gone a
        // later start downloads the film again. VideoEnded comes last and lets the splash move on.
        StopAllRoutines();
        player.Stop();
        DownloadedFiles.Delete(url);
        VideoEnded?.Invoke();
    }
}
