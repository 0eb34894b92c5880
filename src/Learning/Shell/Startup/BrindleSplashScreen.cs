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
    public List<Node> cloneObjects = [];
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
        box.VideoEnded += DownloadedVideoPlayEnded;
    }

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
