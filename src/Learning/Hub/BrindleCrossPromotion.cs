/*
 * Fills a panel with other games and occasionally shows an advertisement for one. The first frame
 * requests the list, and CrossPromotionGamesRecieved builds an entry for each game while its icon
 * is still loading. The advertisement is built hidden by GenerateCrossPromotion, which then counts
 * a session; stored counters and limits decide whether its picture is downloaded and shown.
 * CrossPromotionSettingsReceived has to supply the picture's address and text before that turn
 * comes. Links open through OutsideLinks.OpenBehindGate.
 */
using System.Globalization;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

/// <summary>Lists the publisher's other games, and now and then advertises one. Every link lies behind the gate.</summary>
public sealed class BrindleCrossPromotion : Component
{
    public const string AdvertisementPath = "Brindle/CrossPromoAdvertisement";

    private const int IconSize = 180;
    /// <summary>
    /// How often the advertisement had its turn on the current day; SetCurrentDaySessions puts it
    /// back to zero.
    /// </summary>
    private const string ShownKey = "crossPromotionShown";
    /// <summary>
    /// Runs across days: a new date doesn't reset it, only a turn of the advertisement does.
    /// </summary>
    private const string SessionsKey = "sessionsWithoutCrossPromotion";
    /// <summary>
    /// Holds the time of the day's first counted session, as ticks in text form.
    /// </summary>
    private const string DateKey = "crossPromotionCurrentDate";

    public Template CrossPromotionTemplate = null!;

    private Node _crossPromotionPanel = null!;
    private Node _crossPromotionContent = null!;
    private Node? _crossPromotionAdvertisement;
    private UiImage crossPromoImage = null!;
    private UiButton closeButton = null!;
    private UiButton downloadButton = null!;
    private UiLabel downloadButtonText = null!;
    private UiLabel downloadText = null!;
    private string _displayText = "";
    private string _imageURL = "";
    private Texture? _crossPromotionImage;
    /// <summary>
    /// Whether the interface was enabled before the advertisement opened, so that closing can
    /// restore it.
    /// </summary>
    private bool _initialUIState;

    public static BrindleCrossPromotion Instance { get; private set; } = null!;

    public override void OnCreate()
    {
        // The first component keeps the role; a later one removes itself and leaves Instance
        // alone.
        if (Instance != null)
        {
            EngineLog.Warning($"{nameof(BrindleCrossPromotion)} already exists!");
            Destroy();
            return;
        }

        Instance = this;
    }

    public override void OnFirstFrame()
    {
        _crossPromotionPanel = Node["CrossPromoPanel"];
        _crossPromotionContent = _crossPromotionPanel["Scroll View"].Children[0].Children[0];
        // The interface must be created before the next line asks for it.
        CrossPromotionInterface.CreateInstance(this);
        StartRoutine(CrossPromotionInterface.GetInstance.GetCrossPromotionGames(GameName));
    }

    public void OpenCrossPromoPanel() => _crossPromotionPanel.SetActive(true);

    public void CloseCrossPromoPanel() => _crossPromotionPanel.SetActive(false);

    public void LocalisePanel() { }

    public void CrossPromotionGamesRecieved(List<CrossPromotionInterface.CrossPromotionGame> games)
    {
        foreach (var game in games)
        {
            var entry = CrossPromotionTemplate.Spawn(_crossPromotionContent);
            var element = entry.Get<BrindleCrossPromotionElement>()!;
            element.Id = game.Id;
            element.Link = game.Link;
            entry.GetBelow<UiLabel>(includeInactive: true)!.Text = game.Name;
            // The handler keeps the element and reads its link at the click, not now.
            entry.Get<UiButton>()!.Clicked.Add(() => CrossPromotionElementClicked(element));

            // The entry shows this texture from the start, and the routine below is given the same
            // object to fill once the icon arrives.
            var icon = new PixelTexture(IconSize, IconSize);
            entry.GetBelow<UiImage>(includeInactive: true)!.Sprite = new(
                icon,
                new Rect(0, 0, IconSize, IconSize),
                Vec2.Zero
            );
            StartRoutine(CrossPromotionInterface.GetInstance.GetCrossPromotionGameImage(game.IconLink, icon));
        }
    }

    /// <summary>
    /// The current game's name goes straight after the link, so a link has to end where such a
    /// value can follow.
    /// </summary>
    public void CrossPromotionElementClicked(BrindleCrossPromotionElement element) =>
        OutsideLinks.OpenBehindGate(element.Link + GameName);

    // The advertisement for one game, and the rule for how often it appears.

    private static SettingsStore Settings => StoredSettings.Learning;

    /// <summary>A bundle holds only pictures and sounds, so the advertisement's layout is the built-in one.</summary>
    public static void DownloadedCrosspromotionAssetbundle(BundleRequest request) =>
        GenerateCrossPromotion(Catalog.Load<Template>(AdvertisementPath));

    public static void GenerateCrossPromotion(Template? template)
    {
        if (Instance == null)
        {
            return;
        }

        // Without a template no advertisement is built, but the session below is still considered.
        if (template != null)
        {
            Instance.MakeAdvertisement(template);
        }

        Instance.ShowCrossPromotionPanel();
    }

    public void CrossPromotionSettingsReceived(JsonTable settings)
    {
        _imageURL = settings.Text("imageLink");
        _displayText = settings.Text("text");
    }

    /// <summary>Counts one session, and shows the advertisement if its turn has come.</summary>
    public void ShowCrossPromotionPanel()
    {
        SetCurrentDaySessions();
        var shownToday = Settings.GetInt(ShownKey);
        // When the promotion is inactive or has reached its daily limit, the method ends here and
        // the session isn't counted.
        if (
            Settings.GetInt(SdkKeys.CrossPromotionActive) != 1
            || shownToday >= Settings.GetInt(SdkKeys.CrossPromotionDisplayLimit)
        )
        {
            return;
        }

        // With an interval of 3 and a stored 1, three sessions raise the count to 2, 3 and 4; the
        // fourth finds 4 > 3 and shows the advertisement. The count then restarts at 1.
        if (Settings.GetInt(SessionsKey) <= Settings.GetInt(SdkKeys.CrossPromotionSessionInterval))
        {
            Settings.SetInt(SessionsKey, Settings.GetInt(SessionsKey, 1) + 1);
            return;
        }

        Settings.SetInt(SessionsKey, 1);
        Settings.SetInt(ShownKey, shownToday + 1);
        StartRoutine(ShowCrossPromotionTitle());
    }

    public void SetCurrentDaySessions()
    {
        var now = Clock.Now;
        if (long.TryParse(Settings.GetText(DateKey), CultureInfo.InvariantCulture, out var counted))
        {
            // Anything from today's midnight onwards belongs to today. A stamp from yesterday
            // 18:00 is smaller, so the daily count is cleared and a new stamp written; one from
            // 08:00 today changes nothing.
            if (counted >= now.Date.Ticks)
            {
                return;
            }

            Settings.SetInt(ShownKey, 0);
        }

        // Also reached when no readable stamp exists. The daily count is then left as it is.
        Settings.SetText(DateKey, now.Ticks.AsText());
    }

    public void TestCrossPromotion() => StartRoutine(ShowCrossPromotionTitle());

    public IEnumerator ShowCrossPromotionTitle()
    {
        if (_imageURL.Length > 1)
        {
            var download = WebCall.Get(_imageURL).Send();
            // Waits for the download. A failure leaves the picture null, and
            // DisplayCrossPromotionGame then shows nothing.
            yield return download;
            _crossPromotionImage = download.Succeeded() ? PixelTexture.Decode(download.Bytes) : null;
        }

        DisplayCrossPromotionGame();
    }

    public void DisplayCrossPromotionGame()
    {
        // Both the built layout and a decoded picture are needed; lacking either, the interface is
        // left untouched.
        if (_crossPromotionAdvertisement == null || _crossPromotionImage == null)
        {
            EngineLog.Info("The cross-promotion template was not found.");
            return;
        }

        // Must be read before Toggle(true), or closing would always leave the interface enabled.
        _initialUIState = BrindleUI.uienabled;
        _crossPromotionAdvertisement.SetActive(true);
        BrindleUI.Instance.Toggle(true);
        downloadButton.Clicked.Add(OpenCrossPromotionURL);
        closeButton.Clicked.Add(CloseCrossPromoAdvertisement);
        downloadButtonText.Text = LocaliseDownloadText();
        downloadText.Text = _displayText;
        crossPromoImage.Sprite = Sprite.Of(_crossPromotionImage);
    }

    /// <summary>
    /// Three codes share the Norwegian text, and a language not listed gets the English word.
    /// </summary>
    public string LocaliseDownloadText() =>
        Device.LanguageCode switch
        {
            "da" => "Hent",
            "sv" => "Ladda Ner",
            "nb" or "nn" or "no" => "Nedlasting",
            _ => "Download",
        };

    public void OpenCrossPromotionURL() => OutsideLinks.OpenBehindGate(Settings.GetText(SdkKeys.CrossPromotionLink));

    public void CloseCrossPromoAdvertisement()
    {
        _crossPromotionAdvertisement.OrNull()?.SetActive(false);
        BrindleUI.Instance.Toggle(_initialUIState);
    }

    private void MakeAdvertisement(Template template)
    {
        // The menu's name depends on the orientation. If that menu isn't on the stage, the
        // advertisement hangs under this component's own node.
        var menu = Controller.IsPortraitMode ? "MainMenuPanels(Clone)" : "MainMenuPanelsLandscape(Clone)";
        _crossPromotionAdvertisement = template.Spawn(Stage.Find(menu) ?? Node);
        // Stays hidden until its turn comes and its picture is ready.
        _crossPromotionAdvertisement.SetActive(false);

        var panel = _crossPromotionAdvertisement["Panel"];
        crossPromoImage = panel["CrossPromoImage"].Get<UiImage>()!;
        closeButton = panel["CloseButton"].Get<UiButton>()!;
        downloadButton = panel["DownloadButton"].Get<UiButton>()!;
        downloadButtonText = panel["DownloadButton/Text"].Get<UiLabel>()!;
        downloadText = panel["DownloadText"].Get<UiLabel>()!;
    }
}

/// <summary>One of the publisher's other games on the panel that lists them.</summary>
public sealed class BrindleCrossPromotionElement : Component
{
    public string Id { get; set; } = "";

    public string Link { get; set; } = "";
}
