/*
 * Slides a home screen button away while its list loads, reveals the list, and lets the mascot
 * show boredom in between. ShowVidListEventCall and ShowGameListEventCall raise static events;
 * VideoContent answers the video one, fetches its tiles and, once the thumbnails have settled,
 * calls loadThePanels, which leads through LoadThePanel to FadeIcon. Meanwhile OnFrame moves the
 * button for as long as Games or Videos is set, and either counts boredom or hides the mascot.
 * Reset puts things back with the positions that OnFirstFrame saved, so it must not run before the
 * first frame.
 */
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>What moves on the home screen: the buttons that slide away before their lists, and the mascot who gets bored.</summary>
public class HomeGameScreenTweens : Component
{
    public const int HomeMascot = (int)MascotAnimationHandler.Mascot.Owl;

    private const float Overshoot = 400;
    private const float CloseEnough = 2;
    private const float RevealSeconds = 0.2f;
    private const float WakeListSeconds = 0.25f;

    public Vec3 desiredPosition;
    public Vec3 desiredPositionGameBtn;
    public Vec3 desiredPositionvideoBtn;
    public Node GameIcon = null!;
    public Node gameButton = null!;
    public Node VideoIcon = null!;
    public Node VideoButton = null!;
    public Node VideoBg = null!;
    public Node GameBg = null!;

    /// <summary>Set while that list is opening or open.</summary>
    public bool Games,
        Videos;
    public Node GamesList = null!;
    public Node VideosList = null!;
    public Node HomegameScreenContent = null!;
    public float time_to_get_Bored = 20;
    public VideoContent videoContentRef = null!;

    /// <summary>While it is off, the mascot is away.</summary>
    public bool CanGetBored;

    /// <summary>Set from a press on a list's button until the list is closed.</summary>
    public bool justGameNVidBtnClk;

    /// <summary>The touch blocker.</summary>
    public Node rayCastResistant = null!;
    public float holderSpeed = 6000;

    private Vec3 initialGameBtnPos;
    private Vec3 initialGameIconPos;
    private Vec3 initialVideoBtnPos;
    private Vec3 initialVideoIconPos;
    private float levelTimer;

    public delegate void OpenGameListEvent();

    public delegate void OpenVideoListEvent();

    public delegate void BaloonPressEvent();

    public delegate void LoadPanel();

    public static event OpenGameListEvent? openGameList;

    public static event OpenVideoListEvent? openVideoList;

    public static event BaloonPressEvent? baloonPress;

    public static event LoadPanel? loadPanel;

    /// <summary>A list has been asked for and is not there yet.</summary>
    public bool IsListOpening => justGameNVidBtnClk && !GamesList.IsActiveSelf && !VideosList.IsActiveSelf;

    /// <summary>
    /// VideoContent calls this when its last thumbnail has settled; without a subscriber it does
    /// nothing.
    /// </summary>
    public static void loadThePanels() => loadPanel?.Invoke();

    public static void balloonPess() => baloonPress?.Invoke();

    public static void ShowVidListEventCall()
    {
        EngineLog.Info("Got it");
        openVideoList?.Invoke();
    }

    public static void ShowGameListEventCall()
    {
        EngineLog.Info("Got it ShowGameListEventCall ");
        openGameList?.Invoke();
    }

    public override void OnActivate()
    {
        // The instance may not exist yet at the first activation; OnFirstFrame then sets the
        // mascot.
        if (Mascots.instance != null)
        {
            Mascots.instance.SetMascot(HomeMascot);
            CanGetBored = !VideosList.IsActiveSelf;
        }
    }

    public override void OnFirstFrame()
    {
        var games = gameButton.Position;
        var videos = VideoButton.Position;
        desiredPosition += new Vec3(Screen.Center.X, GameIcon.Position.Y, 0);
        // On a screen 1080 wide, a games button at X 300 heads for 300 + 1080 + 400 = 1780 on the
        // right, and a videos button at X 800 for -(800 + 1080 - 400) = -1480 on the left. The +=
        // keeps whatever offset the fields already held.
        desiredPositionGameBtn += new Vec3(games.X + Screen.Width + Overshoot, games.Y, 0);
        desiredPositionvideoBtn += new Vec3(-(videos.X + Screen.Width - Overshoot), videos.Y, 0);
        // Must come before anything moves, since Reset treats these as the resting places.
        SavePos();
        Mascots.instance.SetMascot(HomeMascot);
        // The event is static, so OnTearDown has to take this handler off again, or a later call
        // would reach a component that is gone.
        loadPanel += LoadThePanel;
        BrindleHomeGameScreen.Instance.FetchAssetBundle();
        if (!Controller.IsPortraitMode)
        {
            // The list listens for its event only after it has been active once.
            VideosList.SetActive(true);
            CallLater(HideWokenList, WakeListSeconds);
        }
    }

    public override void OnFrame()
    {
        // Games wins if both flags are set, and the whole branch repeats each frame while its flag
        // is up.
        if (Games)
        {
            VideoIcon.SetActive(false);
            GameBg.SetActive(true);
            ListTransAnimation(gameButton, desiredPositionGameBtn);
        }
        else if (Videos)
        {
            VideoBg.SetActive(true);
            GameIcon.SetActive(false);
            ListTransAnimation(VideoButton, desiredPositionvideoBtn);
        }

        if (CanGetBored)
        {
            CountBoredom();
        }
        else
        {
            Mascots.instance.DisableMascotHomeScreen();
        }
    }

    public override void OnTearDown() => loadPanel -= LoadThePanel;

    public void StopMascot() => CanGetBored = false;

    public void ResumeMascot() => CanGetBored = true;

    public void HandleRayCast(bool blocks)
    {
        EngineLog.Info($"HandleRayCast: {blocks}");
        rayCastResistant.SetActive(blocks);
    }

    public void SavePos()
    {
        initialGameBtnPos = gameButton.Position;
        initialGameIconPos = GameIcon.Position;
        initialVideoBtnPos = VideoButton.Position;
        initialVideoIconPos = VideoIcon.Position;
    }

    /// <summary>Reveals the list that is opening.</summary>
    public void LoadThePanel()
    {
        CanGetBored = false;
        if (Games || Videos)
        {
            StartRoutine(FadeIcon(Games ? GameIcon : VideoIcon));
        }
    }

    /// <summary>Closes both lists and puts everything back.</summary>
    public void Reset()
    {
        CanGetBored = true;
        levelTimer = 0;
        Games = false;
        Videos = false;
        GamesList.SetActive(false);
        VideosList.SetActive(false);
        HomegameScreenContent.SetActive(false);
        HomegameScreenContent.SetActive(true);
        PutBack(gameButton, initialGameBtnPos, GameIcon, initialGameIconPos);
        PutBack(VideoButton, initialVideoBtnPos, VideoIcon, initialVideoIconPos);
        VideoBg.SetActive(false);
        GameBg.SetActive(false);
    }

    /// <summary>
    /// Needs an icon with a UiImage and at least one child, the one that FadeIcon switched off.
    /// </summary>
    private static void PutBack(Node button, Vec3 buttonPlace, Node icon, Vec3 iconPlace)
    {
        button.Position = buttonPlace;
        icon.Position = iconPlace;
        icon.Children[0].SetActive(true);
        icon.Get<UiImage>()!.Alpha = 1;
        icon.SetActive(true);
        button.SetActive(true);
    }

    private void HideWokenList() => VideosList.SetActive(false);

    /// <summary>
    /// Past time_to_get_Bored the mascot acts once and the count starts again from zero, so with 20
    /// it repeats about every 20 seconds. StopMascot freezes the count rather than clearing it;
    /// Reset clears it.
    /// </summary>
    private void CountBoredom()
    {
        if (levelTimer > time_to_get_Bored)
        {
            levelTimer = 0;
            PlaySound("PobbleImpatient");
            Mascots.instance.SetCharecterState(MascotAnimation.Thinking);
        }
        else
        {
            levelTimer += Clock.Delta;
        }

        Mascots.instance.EnableMascotHomeScreen();
    }

    /// <summary>
    /// A frame covers at most holderSpeed * Clock.Delta, which is 100 units at 6000 and a sixtieth
    /// of a second. Arrival is judged on X alone.
    /// </summary>
    private void ListTransAnimation(Node holder, Vec3 target)
    {
        if (MathF.Abs(holder.Position.X - target.X) >= CloseEnough)
        {
            holder.Position = Vec3.MoveTowards(holder.Position, target, holderSpeed * Clock.Delta);
        }
    }

    /// <summary>
    /// Waits, then swaps the icon's first child for the list without changing any alpha. The flags
    /// are read again after the wait, so a Reset within those 0.2 seconds leaves both lists closed.
    /// </summary>
    private IEnumerator FadeIcon(Node icon)
    {
        yield return Wait.Seconds(RevealSeconds);
        icon.Children[0].SetActive(false);
        if (Games)
        {
            GamesList.SetActive(true);
        }
        else if (Videos)
        {
            VideosList.SetActive(true);
            Overlay.Release();
        }

        HandleRayCast(false);
    }
}
