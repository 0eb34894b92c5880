/*
 * Builds the list of games and the list of videos as hidden layers and wires them to the
 * components that run them. AddGames and AddVideos each store their layer in the HomeGameScreen,
 * make a one-row grid and pass a tile method as the factory for its entries. Both finish with
 * AddHeader, whose back button gets two handlers: one for the list's own component and one that
 * closes the content, with a flag for which list it was.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HomeArt;

namespace Marrowvale.Content.Learning;

/// <summary>The list of other games and the list of videos, with their tiles.</summary>
internal static class HomeLists
{
    // The games' cells are made for a telephone, on which one tile fills the screen.
    private const float GamesScale = 0.62f;

    public static void AddGames(Node parent, BrindleHomeGameScreen home, HomeGameScreen panel)
    {
        var page = panel.GamesList = parent.AddLayer("GamesList").Hidden().Node;
        // The width is divided by the scale that the node gets below, so the list still spans the
        // full screen. A tile of 1174 by 880 appears at about 728 by 546.
        var list = page.AddScrollGrid("List", Ui.Width / GamesScale, 1060, new(1174, 880), rows: 1, spacing: 70)
            .At(0, 20);
        list.Content.Get<UiGrid>()!.Padding = 70;
        list.Node.LocalScale = Vec3.One * GamesScale;
        home.gamesPanelScrollReact = list;
        home.gamesPanel = list.Content.Node;
        home.showmoreBtnParent = page.AddBox("More").At(0, -440).Node;
        home.gameButton = new("Game", GameTile);
        home.ShowMoreBtn = new("SeeAll", SeeAll);
        // This reads the tile factory and the holder from home, so both must be assigned before
        // it.
        page.Add(() => new GamesContent { gameIcon = home.gameButton, VideosHolder = home.gamesPanel });
        page.Add<GameRecommendationContent>();
        AddHeader(page, "GamesTitle", panel.GameCloseHelpMenu)
            .OnClick(home.BackButtonRecommendationEvent)
            .OnClick(() => panel.CloseContent(isVideoScreenActive: false));
    }

    public static void AddVideos(Node parent, HomeGameScreen panel)
    {
        var root = panel.VideosList = parent.AddLayer("VideosList").Hidden().Node;
        var page = root.AddLayer("Page").Node;
        root.Add(() => new ShownOnceOpened { Panel = panel, Page = page });
        // The list is taller than its cells of 480 because the cards are 740 high and need the
        // extra room.
        var list = page.AddScrollGrid("List", Ui.Width, 860, new(640, 480), rows: 1, spacing: 40).At(0, -70);
        var videos = panel.videoContentRef = root.Add<VideoContent>();
        videos.scrollViewRect = list;
        videos.VideosHolder = list.Content;
        videos.videoObject = new("Video", VideoTile);
        AddHeader(page, "VideosTitle", panel.CloseHelpMenu)
            .OnClick(videos.BackButtonEvent)
            .OnClick(() => panel.CloseContent(isVideoScreenActive: true));
    }

    /// <summary>
    /// Wires the help button itself and returns the back button, so that each caller can add its
    /// own handlers.
    /// </summary>
    private static UiButton AddHeader(Node page, string title, Action help)
    {
        page.AddTitle("Title", Text(title)).At(0, 475);
        page.AddRoundButton("Help", Icon.Help, Tone.Blue).Pin(Alignment.TopRight, 36, 30).OnClick(help);
        return page.AddBackButton();
    }

    /// <summary>
    /// The instance is looked up on the click and not while building, so it need not exist yet when
    /// the button is made.
    /// </summary>
    private static Node SeeAll() =>
        Ui
            .Root.AddPillButton("SeeAll", Text("SeeAll"), Tone.Blue, 560, Icon.Lock)
            .OnClick(() => BrindleNumbernook.Instance.ShowAllGameButton())
            .Node;

    private static Node GameTile()
    {
        var card = Ui.Root.AddCard("Game", 1174, 880);
        // Undoes the list's scale for the border, 1 / 0.62 or about 1.6, so that it looks as thick
        // as on unscaled cards.
        card.BorderScale = 1 / GamesScale;
        return card
            .Node.Add<GameIcon>(tile =>
            {
                tile.iconImage = card.AddRoundedPicture("Icon", Picture("NoPicture"), 600, 600, new(-236, 90));
                tile.nameText = card.AddLabel("Name", "", 1060, 150, 96).Bolded().At(0, -305);
                tile.DescriptionText = card.AddLabel("Description", "", 440, 420, 62).At(318, 170).Hidden();
                card.AddBadge("Lock", Icon.Lock, Tone.Blue, 170).At(318, -125).Untouchable();
                // The whole card is the button, which is why the badge on it lets touches through.
                tile.getButton = card.AsButton();
            })
            .Node;
    }

    // The card reaches beyond its cell, which is only as large as the picture.
    private static Node VideoTile()
    {
        var cell = Ui.Root.AddBox("Video", 640, 480);
        var tile = cell.Node.Add<VideoIcon>();
        var card = cell.AddCard("Card", 640, 740);
        tile.Thumbnail = card.AddRoundedPicture("Thumbnail", Picture("NoFilm"), 584, 438, new(0, 122));
        card.AddBadge("Arrow", Icon.Play, Tone.Green, 140).At(215, -70).Untouchable();
        tile.Title = card.AddLabel("Title", "", 570, 80, 54).Bolded().At(0, -180);
        tile.VideoDescriptionText = card.AddLabel("Description", "", 570, 110, 38).Tinted(Palette.SoftInk).At(0, -275);
        card.AsButton().OnClick(tile.PlayVideo);
        return cell.Node;
    }
}
