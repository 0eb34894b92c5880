/*
 * Registers the hub's pictures and its advertisement template, then joins the grown-ups' screens
 * to the home screen. Install fills the catalog, and Add needs the nodes that HomePanel.Add has
 * made, since it finds them by name.
 */
using Marrowvale.Learning.Hub;

namespace Marrowvale.Content.Learning;

/// <summary>The grown-ups' half of the main menu.</summary>
internal static class HubPanels
{
    /// <summary>
    /// Each name is used twice: after TopicLooks.Folder as the catalog path, and alone as the
    /// picture's name on the sheet.
    /// </summary>
    private static readonly string[] TopicPictures =
    [
        "advanced",
        "numbers",
        "combined",
        "geometry",
        "subtraction",
        "movement",
        "multiplication",
        "division",
        "fractions",
        "addition",
        "mystery",
    ];

    public static void Install()
    {
        foreach (var name in TopicPictures)
        {
            Catalog.Add(TopicLooks.Folder + name, () => HubArt.Picture(name));
        }

        Catalog.AddTemplate(BrindleCrossPromotion.AdvertisementPath, PromotionPanels.Advertisement);
    }

    /// <summary>Puts the parents' screen on the home panel, and the hub's page over it.</summary>
    public static void Add(BrindleHomeGameScreen home)
    {
        var hub = home.Node.Add<BrindleNumbernook>();
        hub._homeGamesPanel = home.homeGameScreen;
        hub.KidsContent = home.homeGameScreen["KidsContent"];
        hub.KidsScreenParentButton = home.topPanel["Parents"];
        hub.KidsScreenParentButton.Get<UiButton>()!.Clicked.Bind(hub.ShowParentScreen);
        home.topPanel["Player"].Get<UiButton>()!.Clicked.Bind(hub.OpenUpdatePlayerPage);

        // The pages come after the parents' screen so that they lie over it.
        ParentsScreen.Add(hub, home);
        SubjectPages.Add(hub, home);
        PromotionPanels.AddList(home.Node);
    }
}
