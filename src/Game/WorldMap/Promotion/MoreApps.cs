/*
 * Shows the studio's other games in a panel that slides over the title screen. OpenStore starts
 * the loading and opens the panel at once with a preloader. MoreAppsBase keeps the record and
 * gathers its pictures, either saving those embedded in it or requesting them by address. Setup
 * fills the banner and the list once the pictures are stored, and LayOut then measures the list,
 * places the footer and takes the preloader away. The link buttons are wired to ask KidLock before
 * an address is opened.
 */
using Tumbocraft.Services.Bindings;

namespace Marrowvale.Game.WorldMap;

/// <summary>The panel of the studio's other games. Every link on it leaves through the parental gate.</summary>
public class MoreApps : MoreAppsBase
{
    /// <summary>From the middle of the last entry to the end of the list.</summary>
    public const float ListEnd = 165 + 40;

    /// <summary>The room under the list.</summary>
    public const float FooterHeight = 215 + 200;

    public static MoreApps Instance = null!;

    public Node m_Preloader = null!;
    public UiImage m_MainBannerImage = null!;
    public UiImage m_MainBannerIcon = null!;
    public UiLabel m_MainBannerName = null!;
    public UiLabel m_MainBannerDescription = null!;
    public UiButton m_MainBannerButton = null!;
    public UiButton m_MainBannerVideoButton = null!;
    public Node m_BannerReference = null!;
    public Node m_BannerParent = null!;
    public UiRect m_Footer = null!;
    public UiRect m_ScrollContent = null!;
    public UiButton m_RateButton = null!;
    public UiButton m_WebsiteButton = null!;

    /// <summary>
    /// Set at the end of a complete Setup; until then each OpenStore starts the loading again.
    /// </summary>
    private bool m_AppsLoaded;
    private bool m_DialogOpened;
    private Node m_Dialog = null!;
    private Camera m_Camera = null!;

    public override void OnCreate()
    {
        EngineLog.Info("init more apps");
        Instance = this;
    }

    public override void OnTearDown() => Instance = null!;

    public override void OnFirstFrame()
    {
        (m_Camera, m_Dialog) = (Node["Camera"].Get<Camera>()!, Node["UI/Panel"]);
        m_Dialog["Back"].Get<UiButton>()!.Clicked.Add(BackButton);
        SidePage.Stow(m_Dialog, m_Camera);
    }

    public bool IsOpened() => m_DialogOpened;

    public void OpenStore()
    {
        if (!m_AppsLoaded)
        {
            m_Preloader.SetActive(true);
            StartLoading();
        }

        ShowDialog(true);
    }

    public void BackButton()
    {
        GuiSounds.Click(Node);
        ShowDialog(false);
    }

    public void ShowDialog(bool value)
    {
        StateManager.ShowStateElements(!value, "MoreApps");
        AdvancedBehaviour_Old.StaticSafeRun(() =>
        {
            // Follows the request, not the movement, so IsOpened turns false while the panel is
            // still sliding out.
            m_DialogOpened = value;
            Log.Info(value ? "Open MoreApps" : "Close MoreApps");
            SidePage.Slide(m_Dialog, m_Camera, value);
        });
    }

    /// <summary>
    /// Works all or nothing: if the banner, its icon or any app's picture is not stored, it returns
    /// before it touches the panel, and m_AppsLoaded stays false. It adds handlers and entries
    /// without removing old ones, so it should complete only once; m_AppsLoaded keeps OpenStore
    /// from loading again afterwards.
    /// </summary>
    public override void Setup()
    {
        // Keep must have stored the record before this runs.
        var info = m_MoreAppsInfo!;
        var apps = info.AppList ?? [];
        var icons = Array.ConvertAll(apps, app => StoredPicture(app.Name));
        var banner = StoredPicture(BannerName);
        var bannerIcon = StoredPicture(BannerIconName);
        if (banner is null || bannerIcon is null || icons.Contains(null))
        {
            return;
        }

        // The texts have to be loaded before FillBanner and AddEntry, which translate the
        // description keys through Describe.
        LanguageManager.Instance.Load2(info.Languages, true);
        m_MainBannerImage.Sprite = banner;
        m_MainBannerIcon.Sprite = bannerIcon;
        FillBanner(info);
        // The icons were made from the same array, so pairing by position gives each app its own
        // picture.
        foreach (var (app, icon) in apps.Zip(icons))
        {
            AddEntry(app, icon);
        }

        m_RateButton.Clicked.Add(() => RateApp(info.RateUrl));
        m_WebsiteButton.Clicked.Add(OpenWebsite);
        StartRoutine(LayOut());
        m_AppsLoaded = true;
    }

    public void RateApp(string url) => OpenBehindGate(url);

    public void OpenWebsite() => OpenBehindGate(StudioLinks.Website);

    /// <summary>
    /// The click sounds at once, but the event and the address wait for the gate. An app named
    /// Puzzle with the type BTN logs MA_Click_Puzzle_BTN; the banner passes an empty type, so its
    /// event ends with the underscore.
    /// </summary>
    public void SetButtonEvent(UiButton button, string clickUrl, string appName, string buttonType) =>
        button.Clicked.Add(() =>
        {
            GuiSounds.Click(Node);
            KidLock.Guard(() =>
            {
                Analytics.instance.LogEvent($"MA_Click_{appName}_{buttonType}");
                App.OpenURL(clickUrl);
            });
        });

    public void SetVideoButtonEvent(UiButton button, string? videoId)
    {
        // A button that leads nowhere is not shown.
        button.Node.SetActive(!string.IsNullOrEmpty(videoId));
        if (!string.IsNullOrEmpty(videoId))
        {
            // The id is escaped because it goes into a query: a&b becomes a%26b and cannot begin
            // another parameter.
            button.Clicked.Add(() =>
                KidLock.Guard(() => App.OpenURL(StudioLinks.VideoPage + Uri.EscapeDataString(videoId)))
            );
        }
    }

    public Node CreateButton(string name)
    {
        var entry = m_BannerReference.Copy(m_BannerParent, copy => copy.Name = name);
        // Makes the copy visible even where the template itself is kept hidden.
        entry.SetActive(true);
        return entry;
    }

    private static void Describe(LocalizedText text, string key)
    {
        // The key goes in as the label's text first, so that the translation that follows works on
        // the new key and not on the template's text.
        text.Get<UiLabel>()!.Text = key;
        text.ReTranslate();
    }

    /// <summary>
    /// Unlike SetButtonEvent, it logs no event for the link.
    /// </summary>
    private void OpenBehindGate(string url)
    {
        GuiSounds.Click(Node);
        KidLock.Guard(() => App.OpenURL(url));
    }

    private void FillBanner(MoreAppsInfo info)
    {
        m_MainBannerName.Text = info.MainBannerAppName;
        Describe(m_MainBannerDescription.Get<LocalizedText>()!, info.MainBannerAppDescriptionKey);
        SetButtonEvent(m_MainBannerButton, info.MainBannerClickUrl, info.MainBannerAppName, "");
        SetButtonEvent(m_MainBannerIcon.Get<UiButton>()!, info.MainBannerClickUrl, info.MainBannerAppName, "");
        SetVideoButtonEvent(m_MainBannerVideoButton, info.MainBannerVideoUrl);
    }

    private void AddEntry(MoreAppsOtherApps app, Sprite? icon)
    {
        var entry = CreateButton(app.Name).Get<MoreAppsButton>()!;
        entry.m_Icon.Sprite = icon;
        entry.m_AppName.Text = app.Name;
        Describe(entry.m_Description, app.DescriptionKey);
        // BTN and IC tell in the events whether the button or the icon was pressed; both open the
        // same address.
        SetButtonEvent(entry.m_Open, app.ClickUrl, app.Name, "BTN");
        SetButtonEvent(entry.m_Icon.Get<UiButton>()!, app.ClickUrl, app.Name, "IC");
        SetVideoButtonEvent(entry.m_WatchVideo, app.VideoUrl);
    }

    private IEnumerator LayOut()
    {
        yield return Wait.EndOfFrame;
        // Forces the new entries into place, because the next lines read the position of the last
        // one.
        UiSystem.LayOutNow(m_BannerParent);
        var list = m_BannerParent.UiRect;
        // Positions grow more negative downwards. A last entry at -600 gives 205 + 600 = 805, and
        // an empty list gives 205.
        var height = ListEnd - (m_BannerParent.Children is [.., var last] ? last.UiRect.AnchoredPosition.Y : 0);
        list.Height = height;
        // The footer starts where the list ends: with the list at -300 and a height of 805 it goes
        // to -1105, and the scroll content becomes 805 + 300 + 415 = 1520.
        m_Footer.AnchoredPosition = new(0, list.AnchoredPosition.Y - height);
        m_ScrollContent.Height = height - list.AnchoredPosition.Y + FooterHeight;
        // Taken away last, so the preloader stays until the list has its final size.
        m_Preloader.SetActive(false);
    }
}

/// <summary>The studio's other games: a featured one and a list. A picture comes as Base64 or else by its address.</summary>
public class MoreAppsInfo
{
    public string CurAppName = "";
    public string CurOs = "";
    public string MainBannerAppName = "";
    public string MainBannerAppDescriptionKey = "";
    public string RateUrl = "";
    public string MainBannerImageUrl = "";
    public string MainBannerImageBinary = "";
    public string MainBannerIconUrl = "";
    public string MainBannerIconBinary = "";
    public string MainBannerClickUrl = "";

    /// <summary>The id of a video, not its address.</summary>
    public string MainBannerVideoUrl = "";
    /// <summary>
    /// Null stops RequestPngs, while an empty array is accepted and leaves just the banner.
    /// </summary>
    public MoreAppsOtherApps[]? AppList;

    /// <summary>An encoded table with the texts of the description keys.</summary>
    public string Languages = "";
}

/// <summary>One game of the list.</summary>
public class MoreAppsOtherApps
{
    /// <summary>
    /// Serves as label, node name, picture name and part of the event name, so it must be a plain
    /// file name.
    /// </summary>
    public string Name = "";
    public string DescriptionKey = "";
    /// <summary>
    /// Used only when IconBinary holds no embedded picture.
    /// </summary>
    public string IconUrl = "";
    public string IconBinary = "";
    public string ClickUrl = "";
    public string VideoUrl = "";
}

/// <summary>Fetches and stores what the panel of the studio's other games shows.</summary>
public class MoreAppsBase()
    : VersionedAdverts<MoreAppsInfo>("MoreAppsInfo", "MoreAppsVersion", "MoreAppsVersion", "MoreApps", "MoreAppsV2")
{
    /// <summary>
    /// Setup looks the picture up by this name, and app pictures are named the same way, so no app
    /// may be called this.
    /// </summary>
    protected const string BannerName = "Main";
    protected const string BannerIconName = "MainIcon";

    protected MoreAppsInfo? m_MoreAppsInfo;

    public override void RequestPngs(MoreAppsInfo record)
    {
        // Names become file names, so they are all checked before anything is saved. One
        // unsuitable name or a missing list stops the whole record; an empty list passes, since
        // All is true for it.
        if (record.AppList?.All(app => DataFolder.IsPlainName(app.Name)) != true)
        {
            Stop();
            return;
        }

        // Starts afresh, so that requests of an earlier record do not carry over.
        m_PngRequests = [];
        Obtain(BannerName, record.MainBannerImageBinary, record.MainBannerImageUrl);
        Obtain(BannerIconName, record.MainBannerIconBinary, record.MainBannerIconUrl);
        foreach (var app in record.AppList)
        {
            Obtain(app.Name, app.IconBinary, app.IconUrl);
        }
    }

    protected override void Keep(MoreAppsInfo description) => m_MoreAppsInfo = description;

    /// <summary>
    /// An embedded picture is saved right here and needs no download; otherwise its address is
    /// added to the requests under the same name.
    /// </summary>
    private void Obtain(string name, string binary, string url)
    {
        if (IsEmbedded(binary))
        {
            SaveFileFrom64(GetPersistentPath(), binary, name + Png);
        }
        else
        {
            AddPngRequest(url, name);
        }
    }
}

/// <summary>The parts of one entry in the list of other games.</summary>
public class MoreAppsButton : Component
{
    public UiLabel m_AppName = null!;
    /// <summary>
    /// Must sit on a node that also has a UiLabel, because Describe writes the key there.
    /// </summary>
    public LocalizedText m_Description = null!;

    /// <summary>It also carries a button.</summary>
    public UiImage m_Icon = null!;
    public UiButton m_Open = null!;
    /// <summary>
    /// SetVideoButtonEvent hides it for an app without a video id.
    /// </summary>
    public UiButton m_WatchVideo = null!;
}
