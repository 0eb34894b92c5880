using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Title;

/// <summary>The common frame of the two pages that slide over the title.</summary>
internal static class Pages
{
    public const float ColumnWidth = 1440;

    /// <summary>Makes a page with a heading and a button "Back", and gives the column that scrolls on it.</summary>
    public static UiRect Add(string name, string titleKey, Backdrop backdrop)
    {
        var panel = GameWidgets
            .Overlay(name, SidePage.CanvasHeight, CanvasOrder.Pages)["UI"]
            .AddSheet(SidePage.CanvasHeight);
        panel.AddBackdrop(backdrop);
        panel.AddCard("Card", ColumnWidth + 160, 1040).At(0, -30);

        var view = panel.AddScrollView("Scroll View", ColumnWidth + 100, 890).At(10, -64);
        var column = view.Content;
        column.Node.Name = "SlideContent";
        column.Node.SetParent(view.Node, keepWorldPose: false);
        view.Node["Viewport"].DestroyNow();
        view.Node.Add<UiClip>();

        panel.AddRibbon("Title", titleKey, 900).Localized().At(0, 476);
        panel.AddBackButton().Quiet();
        return column;
    }
}
