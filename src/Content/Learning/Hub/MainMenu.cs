using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;

namespace Marrowvale.Content.Learning;

/// <summary>Everything that a signed-in family sees outside the game and the questions, from back to front.</summary>
internal static class MainMenu
{
    public static void Install()
    {
        HubPanels.Install();
        Catalog.AddTemplate(LearningPanels.MainMenu, Build);
    }

    private static Node Build()
    {
        var root = Ui.Screen("MainMenuPanelsLandscape");
        var home = root.Add<BrindleHomeGameScreen>();
        var panel = HomePanel.Add(home);
        HubPanels.Add(home);
        panel.rayCastResistant = home.homeGameScreen.AddBlocker().Hidden().Node;

        VideoScreen.Add(root);
        NamingScreen.Add(home);
        AddTracingBridge(home);
        AccountScreens.AddTo(root);
        return root;
    }

    // The bridge is outside the home panel, since breaks also come while the game is played.
    private static void AddTracingBridge(BrindleHomeGameScreen home)
    {
        var layer = home.AddLayer("Tracing");
        layer.Node.Add(() => new UiCanvas { OverridesSorting = true, SortingOrder = LearningOrder.Questions });
        home.brindleEngineJS = new();
        layer.Node.Add(() =>
            new BrindleEngineJSBridge
            {
                jSEventHost = layer.Node.Add(() =>
                    new BrindleEngineJSEventHost { brindleEngineJS = home.brindleEngineJS }
                ),
                rectTransform = layer,
                WebViewTemplate = new("Page", () => Ui.Root.AddLayer("Page").Node.Add<WebView>().Node),
            }
        );
    }
}
