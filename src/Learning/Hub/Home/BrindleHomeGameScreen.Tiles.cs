/*
 * Builds the home screen's game panel and takes the overlay away once this game's icon has loaded
 * or failed. ShowGameRecommendation starts the icon and lays out tiles from the recommendations,
 * while SetDefaultRecommendations uses the built-in icons instead. Reveal marks the screen as
 * initialized, and SetNewRecommendations relies on that mark to know whether it must release the
 * overlay itself. SetupIconImages and LoadImage form a separate chain that fills gameLinkButtons
 * one picture at a time.
 */
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

// The first display: this game's icon, and the tiles of the publisher's other games.
public sealed partial class BrindleHomeGameScreen
{
    private const int MostTiles = 8;
    private const int MostEmptyAnswers = 3;
    private const int TileIconVersion = 1;

    public UiImage currentGame = null!;
    public UiLabel? loggedInText;
    public Node gamesPanel = null!;
    public Node showmoreBtnParent = null!;
    public UiScrollView? gamesPanelScrollReact;
    public Template ShowMoreBtn = null!;
    public Template gameButton = null!;

    /// <summary>Built-in icons, each named by its game's id; <see cref="oneLinkUrl"/> has their links in the same order.</summary>
    public List<Sprite> fallbackSprite = [];
    public List<string> oneLinkUrl = [];
    public Texture? defaultTexture;
    public List<UiImage> gameLinkButtons = [];
    public int version;

    private bool allImagesLoaded;
    private int imageIndex;
    /// <summary>
    /// Set as a side effect of GetSprite, and then used to find the matching link in oneLinkUrl.
    /// </summary>
    private int indexGameURL;
    private int _emptyAnswers;

    public Queue<string> iconLinkList { get; } = [];

    /// <summary>
    /// Turns true once the tiles are laid out, without waiting for downloads, so pictures may still
    /// be arriving.
    /// </summary>
    public bool AreAllImagesLoaded
    {
        get => allImagesLoaded;
        set => allImagesLoaded = value;
    }

    private static BrindleDownloadHandler Pictures => BrindleDownloadHandler.instance;

    /// <summary>
    /// Counts what the panel holds at this moment, including tiles from an earlier call. With 8
    /// children, further games are skipped.
    /// </summary>
    private bool HasRoomForTile => gamesPanel.Children.Count < MostTiles;

    public void ShowGameRecommendation()
    {
        homeGameScreen.SetActive(true);
        iconLinkList.Clear();
        loggedInText?.Text = LocalisationHandler
            .Localise(BrindleDynamicJsonKeys.Generic_Account_loggedIntext)
            .Replace("(email)", Facade.GetUserEmailID());
        // Both outcomes reach Reveal: the Texture overload of LoadCurrentGameIcon calls it after
        // setting the picture, and a failure calls it directly.
        Pictures.LoadImage(Facade.CurrentGameLink(), Facade.GameRecommendationVersion(), LoadCurrentGameIcon, Reveal);
        SetNewRecommendations();
        FinishDisplay();
    }

    public void SetNewRecommendations()
    {
        Overlay.Hold();
        var ids = Facade.GameRecommendationIDs();
        // The first and second empty lists ask again; the third makes the count 3 and goes on with
        // no tiles. The counter isn't reset here, so later empty lists go straight on.
        if (ids.Count == 0 && ++_emptyAnswers < MostEmptyAnswers)
        {
            FetchGamesList();
            return;
        }

        ids.ForEach(AddRecommendation);
        FinishTiles();
        if (HomeGameScreenInitialized)
        {
            // The icon that lifts the overlay has come already.
            Overlay.Release();
        }
    }

    public void FetchGamesList() => RecommendedGames.Fetch(OnSuccesRecommendation, OnFailureRecommendation);

    public void SetDefaultRecommendations()
    {
        foreach (var name in fallbackSprite.Select(picture => picture.Name))
        {
            if (name == GameName)
            {
                LoadCurrentGameIcon(GetSprite(name));
            }
            else if (HasRoomForTile)
            {
                // Must come before AddTile, because GetSprite moves indexGameURL. An icon found at
                // index 2 takes oneLinkUrl[2], so the two lists need equal order and length.
                var picture = GetSprite(name);
                AddTile(name, oneLinkUrl[indexGameURL], name).iconImage.Sprite = picture;
            }
        }

        FinishTiles();
    }

    /// <summary>
    /// Returns null for an unknown name and then leaves indexGameURL at its previous value. Among
    /// equal names the first one wins.
    /// </summary>
    public Sprite? GetSprite(string name)
    {
        var index = fallbackSprite.FindIndex(picture => picture.Name == name);
        return index < 0 ? null : fallbackSprite[indexGameURL = index];
    }

    public void ModifyCellSize(UiGrid grid) =>
        TileSizes.ForGames(grid, Screen.Size, Controller.IsPortraitMode, grid.Node.Parent!.UiRect.Height);

    public void LoadCurrentGameIcon(Texture texture)
    {
        LoadCurrentGameIcon(Sprite.Of(texture));
        Reveal();
    }

    public void LoadCurrentGameIcon(Sprite? picture) => currentGame.Sprite = picture;

    /// <summary>Fills <see cref="gameLinkButtons"/> from <see cref="iconLinkList"/>, one picture after another.</summary>
    public void SetupIconImages()
    {
        if (!iconLinkList.TryDequeue(out var address))
        {
            Overlay.Release();
            FinishDisplay();
            return;
        }

        try
        {
            // A failed download still calls LoadImage, with the default picture, because that call
            // is what moves the chain on to the next address.
            Pictures.LoadImage(address, version, LoadImage, () => LoadImage(defaultTexture));
        }
        catch (ArgumentException problem)
        {
            EngineLog.Info("SetupIconImages Exception " + problem.Message);
            LoadImage(defaultTexture);
        }
    }

    public void LoadImage(Texture? texture)
    {
        // A missing picture or a missing button is skipped without an error.
        if (texture != null && gameLinkButtons.ElementAtOrDefault(imageIndex) is { } image)
        {
            image.Sprite = Sprite.Of(texture);
            image.Node.SetActive(true);
        }

        // Advances even when nothing was shown, so each later address still meets its own button.
        imageIndex++;
        SetupIconImages();
    }

    private void OnSuccesRecommendation(string answer) => SetNewRecommendations();

    private void OnFailureRecommendation(string answer, int status) => RecoverOrApologise(status, FetchGamesList);

    private void AddRecommendation(int id)
    {
        var link = Facade.GameRecommendationGameUrl(id);
        var icon = Facade.GameRecommendationIconUrl(id);
        // This game's own entry updates the main icon and takes no tile.
        if (link == Facade.CurrentGameLink())
        {
            Pictures.LoadImage(icon, TileIconVersion, LoadCurrentGameIcon);
            Overlay.Release();
        }
        else if (HasRoomForTile)
        {
            var tile = AddTile(Facade.GameRecommendationName(id), link, Facade.GameRecommendationGameName(id));
            tile.SetGameIconDescriptionText(Facade.GameRecommendationDescription(id));
            // Each callback holds its own tile, so pictures may arrive in any order.
            Pictures.LoadImage(icon, TileIconVersion, texture => tile.iconImage.Sprite = Sprite.Of(texture));
        }
    }

    private GameIcon AddTile(string id, string link, string title)
    {
        var tile = gameButton.Spawn(gamesPanel).Get<GameIcon>()!;
        tile.gameName = id;
        tile.gameUrl = link;
        tile.nameText.Text = title;
        return tile;
    }

    private void FinishTiles()
    {
        ModifyCellSize(gamesPanel.Get<UiGrid>()!);
        ShowMoreBtn.Spawn(showmoreBtnParent);
        iconLinkList.Clear();
        allImagesLoaded = true;
    }

    private void FinishDisplay()
    {
        allImagesLoaded = true;
        homeGameScreen.SetActive(true);
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.FIRST_TIME_APP_OPEN, BrindlePlayerPrefs.ALREADY);
        UpdateScreen();
    }

    // With this game's icon or without it. A target that has to wait for something shows the overlay again.
    private void Reveal()
    {
        if (Controller.isPushDataExist)
        {
            // The overlay is released before the push target opens, so an overlay that the target
            // shows isn't taken away again.
            Overlay.Release();
            CallLater(OpenScreen, 0);
        }
        else if (CheckAppleInAppEventExistence())
        {
            Overlay.FreezeScreen = false;
        }
        else
        {
            Overlay.Release();
        }

        // Set on all three paths, so a list that arrives later releases the overlay itself.
        HomeGameScreenInitialized = true;
    }
}
