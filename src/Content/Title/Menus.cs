namespace Marrowvale.Content.Title;

/// <summary>The title screen and all that opens over it or over the map.</summary>
internal static class Menus
{
    public static void Install()
    {
        Add("Intro_Dragons", TitleScreen.Build);
        Add("BackPanel", Dialogs.Exit);
        Add("MapCleanPanel", Dialogs.Reset);
        Add("CheckUpdatesIcon", Dialogs.UpdateIcon);
        Add("RateAndReview", Dialogs.Rating);
    }

    /// <summary>Adds the pages that live in the game scene itself.</summary>
    public static void AddToScene(Node gui)
    {
        ParentsPage.Build();
        MoreGamesPage.Build(gui);
        Gate.Build();
    }

    private static void Add(string name, Func<Node> build) =>
        Catalog.AddTemplate(GuiTemplatesManager.Folder + name, build);
}
