/*
 * Opens the games and videos lists from the home screen and checks their content, help, links,
 * layout and the way back. Most tests sign in, open a list by tapping or with OpenVideos, and look
 * at the shown texts and nodes. The size test needs no home screen and calls the tile calculations
 * on bare grids, while the last test calls the older filling methods directly on objects it
 * prepares itself.
 */
using Marrowvale.Learning.Hub;

namespace Marrowvale.Playthroughs.Learning.Home;

public sealed class ListTests
{
    private static BrindleHomeGameScreen Home => BrindleHomeGameScreen.Instance;

    [Fact]
    public void Both_lists_open_help_scroll_and_put_everything_back()
    {
        using var play = LearningPlaytest.SignedIn();
        play.Run(1);
        var panel = HomeGameScreen.instance;
        // The positions are taken before a list opens and compared at the very end, so buttons
        // that were moved aside and not brought back exactly are noticed.
        var places = (panel.gameButton.Position, panel.VideoButton.Position);

        play.TapUi("Games");
        play.Run(2);
        Assert.Contains("Bubblewick Bay", play.ShownTexts());
        // The mascot is gone while the games list is open.
        Assert.True(Mascots.instance.mascot == null);
        ((TestWorld)play).Drag(new Vec2(1700, 600), new Vec2(100, 600));
        Assert.Single(play.Events, "GameRecomScreen_user_scrolled");
        play.TapUi("GamesList/Back");

        play.OpenVideos();
        Assert.False(play.OverlayIsUp);
        Assert.Empty(play.ClippedTexts());
        play.TapUi("Page/Help");
        play.Run(0.5f);
        play.TapUi("OK");
        play.TapUi("Page/Back");

        play.OpenVideos();
        // This is the second opening, so three children show that the videos were not added again
        // to those of the first.
        Assert.Equal(3, panel.videoContentRef.VideosHolder.Node.Children.Count);
        play.TapUi("Page/Back");
        play.Run(0.5f);
        Assert.Equal(places, (panel.gameButton.Position, panel.VideoButton.Position));
        play.PressPlay();
    }

    [Fact]
    public void Videos_are_listed_without_their_thumbnails_and_an_empty_list_leads_back()
    {
        using var play = LearningPlaytest.SignedIn();
        // The thumbnails fail while the list request works, so the page must open without a
        // message or a waiting overlay.
        play.Break("thumbnail-", Fault.NoConnection);
        play.OpenVideos();
        Assert.False(play.OverlayIsUp || play.ShowsMessage);
        play.TapUi("Page/Back");

        // An empty list is a valid reply but leaves nothing to show, so it leads to a message and,
        // after OK, back to a usable home screen.
        play.Web.Answer("/videos?", """{"video":[]}""");
        play.OpenVideos();
        play.TapUi("OK");
        play.PressPlay();
    }

    [Theory]
    [InlineData("https://example.org/kite", 1)]
    [InlineData("file:///bin/sh?http", 0)]
    public void A_games_tile_opens_only_a_web_address_and_only_behind_the_gate(string link, int opened)
    {
        using var play = LearningPlaytest.SignedIn();
        play.Run(1);
        play.TapUi("Games");
        play.Run(2);
        var tile = Home.gamesPanel.GetBelow<GameIcon>()!;
        tile.gameUrl = link;
        play.TapUi(tile.Node);
        // The tap alone must open nothing; the link is acted on after the gate has been passed.
        Assert.Empty(play.OpenedAddresses);
        play.PassGate();
        Assert.Equal(opened, play.OpenedAddresses.Count);
    }

    [Theory]
    [InlineData("Games", "GamesList/Help", "Más juegos")]
    [InlineData("Videos", "Page/Help", "Tres barquitos")]
    public void The_lists_and_their_help_fit_in_Spanish(string list, string help, string text)
    {
        using var play = LearningPlaytest.SignedIn(before: _ => Device.Locale = "es-ES");
        play.Run(1);
        play.TapUi(list);
        play.Run(2);
        Assert.Contains(text, play.ShownTexts());
        play.Click(help);
        // Cut-off texts and texts with an underscore are gathered in one list. An underscore
        // points to a key shown in place of its translation, such as "Parents_Help".
        Assert.Empty(play.ClippedTexts().Concat(play.ShownTexts().Where(shown => shown.Contains('_'))));
    }

    [Fact]
    public void An_open_list_does_not_collect_memory_every_frame()
    {
        using var play = LearningPlaytest.SignedIn();
        play.OpenVideos();
        // The count covers full collections in the whole process, so the limit below allows ten
        // over 120 frames and does not demand zero.
        var before = GC.CollectionCount(GC.MaxGeneration);
        play.Step(120);
        Assert.InRange(GC.CollectionCount(GC.MaxGeneration) - before, 0, 10);
    }

    [Theory]
    [InlineData(1080, 2400, 630, 630)]
    [InlineData(720, 1280, 670, 670)]
    [InlineData(1536, 2048, 100, 100)]
    [InlineData(2400, 1080, 640.32, 640.32)]
    [InlineData(1920, 1080, 1173.92, 640.32)]
    [InlineData(1024, 768, 400.2, 400.2)]
    public void Tiles_are_sized_to_the_screen(int width, int height, double game, double video)
    {
        using var world = new TestWorld();
        var games = new Node().Add<UiGrid>();
        var videos = new Node().Add<UiGrid>();
        // A screen counts as upright when it is higher than wide, and the list height stays at 750
        // in each case, so the screen alone changes the result.
        TileSizes.ForGames(games, new(width, height), height > width, listHeight: 750);
        TileSizes.ForVideos(videos, new(width, height), height > width, listHeight: 750);

        Assert.Equal(game, games.CellSize.X, 0.01);
        Assert.Equal(video, videos.CellSize.X, 0.01);
    }

    [Fact]
    public void The_older_ways_to_fill_the_games_list_still_work()
    {
        using var play = LearningPlaytest.SignedIn();
        // Destroying a tile changes the list of children, so the loop goes over a snapshot.
        Array.ForEach(Home.gamesPanel.ChildrenSnapshot(), tile => tile.DestroyNow());
        // Sprite names and links belong together by index. The sprite named like the running game
        // goes to the current game, so just "kite" becomes a tile, with the second link.
        Home.fallbackSprite = [Named(LearningPlaytest.Shell.GetBrindleSettings().BrindleGameName), Named("kite")];
        Home.oneLinkUrl = ["https://example.org/ours", "https://example.org/kite"];
        Home.SetDefaultRecommendations();
        var tile = Assert.Single(Home.gamesPanel.GetAllBelow<GameIcon>(includeInactive: true));
        Assert.Equal((Home.fallbackSprite[0], Home.oneLinkUrl[1]), (Home.currentGame.Sprite, tile.gameUrl));

        Home.gameLinkButtons = [Home.currentGame, tile.iconImage];
        // Links are used in the order of the buttons: the missing picture belongs to the current
        // game, which keeps its fallback, and the second one replaces the tile's sprite.
        Home.iconLinkList.Enqueue(play.Services.Root + "/media/no-such-picture.png");
        Home.iconLinkList.Enqueue(play.Services.Root + "/media/game-robot.png");
        Home.SetupIconImages();
        play.RunUntil(() => tile.iconImage.Sprite != Home.fallbackSprite[1]);
        Assert.Same(Home.fallbackSprite[0], Home.currentGame.Sprite);

        var older = new Node().Add<GameRecommendationContent>();
        older.PendingIcons.Enqueue(1);
        older.AssignScreenImages(tile.iconImage, Home.fallbackSprite[1].Texture);
        Assert.Same(Home.fallbackSprite[1].Texture, tile.iconImage.Sprite!.Texture);

        var loose = new Template("Loose", () => new Node().Add<UiGroup>().Node);
        // The callback fills in the games and the template before the component starts; the step
        // after it then makes one entry for each of the two games.
        new Node().Add<GamesContent>(list =>
        {
            list.games = [new(), new()];
            list.gameIcon = loose;
            list.VideosHolder = list.Node;
        });
        play.Step();
        // The name is compared with its "(Clone)" ending, so that just copies made from the
        // template are counted.
        var made = Stage.FindAll<UiGroup>().Count(group => group.Name == "Loose(Clone)");
        Assert.Equal(2, made);

        static Sprite Named(string name) => new(new PixelTexture(2, 2), new(0, 0, 2, 2), Vec2.Zero) { Name = name };
    }
}
