/*
 * Builds one advertisement, keeps it hidden, and shows it when the stored counters allow.
 * GenerateCrossPromotion makes the layout and then calls ShowCrossPromotionPanel, which counts the
 * session and, on the right turn, starts the routine that downloads the picture and displays it.
 * The picture's address and the text come from CrossPromotionSettingsReceived, which has to run
 * before that routine, or there is no picture and nothing appears. The counters live in the
 * settings store, not in fields.
 */
using System.Globalization;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Hub;

// The advertisement for one game, and the rule for how often it appears.
public sealed partial class BrindleCrossPromotion
{
    public const string AdvertisementPath = "Brindle/CrossPromoAdvertisement";

    private const string ShownKey = "crossPromotionShown";
    private const string SessionsKey = "sessionsWithoutCrossPromotion";
    private const string DateKey = "crossPromotionCurrentDate";

    /// <summary>
    /// Null until MakeAdvertisement has run. The image, buttons and labels below are filled at the
    /// same time, so a test of this field covers them too.
    /// </summary>
    private Node? _crossPromotionAdvertisement;
    private UiImage crossPromoImage = null!;
    private UiButton closeButton = null!;
    private UiButton downloadButton = null!;
    private UiLabel downloadButtonText = null!;
    private UiLabel downloadText = null!;
    private string _displayText = "";
    private string _imageURL = "";
    private Texture? _crossPromotionImage;
    private bool _initialUIState;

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

        // Without a template an advertisement made earlier is kept, and the session is counted all
        // the same.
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
        // Has to come before the count is read, because on a new day it sets that count back to
        // zero.
        SetCurrentDaySessions();
        var shownToday = Settings.GetInt(ShownKey);
        if (
            Settings.GetInt(SdkKeys.CrossPromotionActive) != 1
            || shownToday >= Settings.GetInt(SdkKeys.CrossPromotionDisplayLimit)
        )
        {
            return;
        }

        // With an interval of 2 and a stored count of 1, two calls raise the count to 2 and then
        // 3, and the third call shows the advertisement and puts it back to 1.
        if (Settings.GetInt(SessionsKey) <= Settings.GetInt(SdkKeys.CrossPromotionSessionInterval))
        {
            Settings.SetInt(SessionsKey, Settings.GetInt(SessionsKey, 1) + 1);
            return;
        }

        // Both counters are written before the download starts, so a picture that fails to load
        // still uses up this turn and one of the day's showings.
        Settings.SetInt(SessionsKey, 1);
        Settings.SetInt(ShownKey, shownToday + 1);
        StartRoutine(ShowCrossPromotionTitle());
    }

    public void SetCurrentDaySessions()
    {
        var now = Clock.Now;
        // The stored value is the time of the day's first count, in ticks. If it is 09:00 today it
        // is not below today's midnight, and the count stands. If it is 23:59 yesterday it is
        // below, and the count restarts. Text that is not a number only gets replaced by the
        // current time.
        if (long.TryParse(Settings.GetText(DateKey), CultureInfo.InvariantCulture, out var counted))
        {
            if (counted >= now.Date.Ticks)
            {
                return;
            }

            Settings.SetInt(ShownKey, 0);
        }

        Settings.SetText(DateKey, now.Ticks.AsText());
    }

    public void TestCrossPromotion() => StartRoutine(ShowCrossPromotionTitle());

    public IEnumerator ShowCrossPromotionTitle()
    {
        if (_imageURL.Length > 1)
        {
            var download = WebCall.Get(_imageURL).Send();
            yield return download;
            // A failed download clears the picture, which makes DisplayCrossPromotionGame give up
            // rather than show an older one.
            _crossPromotionImage = download.Succeeded() ? PixelTexture.Decode(download.Bytes) : null;
        }

        DisplayCrossPromotionGame();
    }

    public void DisplayCrossPromotionGame()
    {
        if (_crossPromotionAdvertisement == null || _crossPromotionImage == null)
        {
            EngineLog.Info("The cross-promotion template was not found.");
            return;
        }

        // Has to be read before the interface is switched on below, since closing the
        // advertisement restores this state.
        _initialUIState = BrindleUI.uienabled;
        _crossPromotionAdvertisement.SetActive(true);
        BrindleUI.Instance.Toggle(true);
        downloadButton.Clicked.Add(OpenCrossPromotionURL);
        closeButton.Clicked.Add(CloseCrossPromoAdvertisement);
        downloadButtonText.Text = LocaliseDownloadText();
        downloadText.Text = _displayText;
        crossPromoImage.Sprite = Sprite.Of(_crossPromotionImage);
    }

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
        // The advertisement is hidden and not destroyed, so a later turn can show it again without
        // a template.
        _crossPromotionAdvertisement.OrNull()?.SetActive(false);
        BrindleUI.Instance.Toggle(_initialUIState);
    }

    private void MakeAdvertisement(Template template)
    {
        // The parent is the main menu for the current orientation, found by the name of its
        // spawned copy. If that menu is not on the stage, this component's own node is used.
        var menu = Controller.IsPortraitMode ? "MainMenuPanels(Clone)" : "MainMenuPanelsLandscape(Clone)";
        _crossPromotionAdvertisement = template.Spawn(Stage.Find(menu) ?? Node);
        // Stays hidden until DisplayCrossPromotionGame has a picture to put in it.
        _crossPromotionAdvertisement.SetActive(false);

        // The child names below must match the template's layout, as each part is looked up by its
        // path.
        var panel = _crossPromotionAdvertisement["Panel"];
        crossPromoImage = panel["CrossPromoImage"].Get<UiImage>()!;
        closeButton = panel["CloseButton"].Get<UiButton>()!;
        downloadButton = panel["DownloadButton"].Get<UiButton>()!;
        downloadButtonText = panel["DownloadButton/Text"].Get<UiLabel>()!;
        downloadText = panel["DownloadText"].Get<UiLabel>()!;
    }
}
