/*
 * Runs the page for grown-ups that slides over the title screen. OnCreate finds the parts, wires
 * the buttons and stows the panel out of sight. Open asks KidLock first, and only a right answer
 * leads to ShowDialog, which slides the page, keeps the opened flag and resizes the scroll content
 * a little later. The outgoing links share Follow, and GrownUpsIcon reaches the page through its
 * static Instance.
 */
using static Tumbocraft.Services.Bindings.Analytics;

namespace Marrowvale.Game.WorldMap;

/// <summary>The parents' page behind the gate: some reading, the music switch and a link to the studio.</summary>
public class GrownUps : AdvancedBehaviour_Old
{
    /// <summary>
    /// The animator's parameter for the music switch, so it must match the name used in the
    /// animator.
    /// </summary>
    public const string IsOn = "IsOn";

    public static GrownUps Instance = null!;

    public string m_WebsiteLink = StudioLinks.Website;
    public string m_FaceBookLink = StudioLinks.Facebook;
    public string m_InstagramLink = StudioLinks.Instagram;

    private Camera m_Camera = null!;
    private Node m_Panel = null!;
    private Node m_SlideContent = null!;
    private UiRect m_SettingsRect = null!;
    private StateAnimator m_MusicAnimator = null!;
    private bool m_DialogOpened;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        (m_Camera, m_Panel) = (Node["Camera"].Get<Camera>()!, Node["UI/Panel"]);
        m_SlideContent = m_Panel["Scroll View/SlideContent"];
        m_Panel["Back"].Get<UiButton>()!.Clicked.Add(Close);
        // Both social entries are taken out before the page is first shown, and OnCreate wires no
        // button to FacebookLike or InstagramLike.
        m_SlideContent["Facebook"].DestroyNow();
        m_SlideContent["Instagram"].DestroyNow();
        m_SlideContent["Footer/Footer"].Get<UiButton>()!.Clicked.Add(WebsiteOpen);
        SetUpSettings(m_SlideContent["Settings"]);
        SidePage.Stow(m_Panel, m_Camera);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public bool IsOpened() => m_DialogOpened;

    /// <summary>
    /// Returns before the page is shown: the event and the slide wait for the right answer, and a
    /// gate that is closed unanswered leaves neither.
    /// </summary>
    public void Open() =>
        KidLock.Guard(() =>
        {
            AnalyticsBinding.instance.LogEvent("Grown_ups_reading_opened");
            ShowDialog(true);
        });

    public void Close()
    {
        GuiSounds.Click(Node);
        ShowDialog(false);
    }

    public void ShowDialog(bool value)
    {
        StateManager.ShowStateElements(!value, "GrownUpsDialog");
        // Changes as the slide starts, so IsOpened is already false while the page is still moving
        // out.
        m_DialogOpened = value;
        SidePage.Slide(m_Panel, m_Camera, value);
        if (value)
        {
            // Read afresh at each opening, so the switch shows the sound manager's state even if
            // something else changed it meanwhile.
            m_MusicAnimator.SetBool(IsOn, SoundManager.Instance.IsMusicEnabled());
        }

        StartRoutine(ResizeAfterDrawing());
    }

    public void ToggleMusic()
    {
        var on = !SoundManager.Instance.IsMusicEnabled();
        SoundManager.Instance.EnableMusic(on);
        m_MusicAnimator.SetBool(IsOn, on);
    }

    public void WebsiteOpen() => Follow(m_WebsiteLink, "Grown_ups_web_page_opened");

    public void FacebookLike() => Follow(m_FaceBookLink, "Grown_ups_facebook_liked");

    public void InstagramLike() => Follow(m_InstagramLink, "Grown_ups_instagram_pressed");

    /// <summary>
    /// Adds up the heights of the direct children with no spacing: 300, 120 and 80 give 500, and no
    /// children give 0.
    /// </summary>
    public void ResizeScroll() =>
        m_SlideContent.UiRect.Height = m_SlideContent.Children.Sum(child => child.UiRect.Height);

    private void SetUpSettings(Node settings)
    {
        var music = settings["ButtonMusicToggle"];
        var camera = settings["ButtonCameraToggle"];
        (m_SettingsRect, m_MusicAnimator) = (settings.UiRect, music.Get<StateAnimator>()!);
        music.Get<UiButton>()!.Clicked.Add(ToggleMusic);
        // Takes the camera switch's drawn height off the row, so 100 units at a scale of 0.8
        // remove 80. It must be read before the switch is destroyed, and ResizeScroll later counts
        // the reduced row.
        m_SettingsRect.Height -= camera.UiRect.Height * camera.LocalScale.Y;
        camera.DestroyNow();
    }

    /// <summary>
    /// Asks no gate of its own, because Open has already passed one. The event is logged before the
    /// link can take the player out of the game.
    /// </summary>
    private void Follow(string link, string eventName)
    {
        GuiSounds.Click(Node);
        AnalyticsBinding.instance.LogEvent(eventName);
        App.OpenURL(link);
    }

    private IEnumerator ResizeAfterDrawing()
    {
        // Waits until the frame is drawn, so that the children's heights are settled before they
        // are added up.
        yield return Wait.EndOfFrame;
        ResizeScroll();
    }
}

/// <summary>The form in which the parents' reading could come in several languages.</summary>
public class GrownUpData
{
    public string CacheVersion = "";
    public GrownUpLanguage[] GrownUpStuff = [];
}

/// <summary>The parents' reading in one language.</summary>
public class GrownUpLanguage
{
    public string Language = "";
    public string Title = "";
    public string Content = "";
    public string Content2 = "";
    public string HowToPlay1 = "";
    public string HowToPlay2 = "";
    public string HowToPlay3 = "";
    public string HowToPlay4 = "";
    public string Footer = "";
    public string Instructions = "";
}

/// <summary>The title screen's button for grown-ups.</summary>
public class GrownUpsIcon : AdvancedBehaviour_Old
{
    public static GrownUpsIcon Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void OpenGrownUps()
    {
        GuiSounds.Click(Node);
        // Needs a GrownUps that has already been created; the gate itself is opened inside Open.
        GrownUps.Instance.Open();
    }
}
