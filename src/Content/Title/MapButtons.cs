/*
 * Builds the screen "Map" with its home and reload buttons in opposite top corners;
 * MapLoader.Instance is looked up at each click, so the loader need not exist when the screen is
 * built.
 */
using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Title;

/// <summary>The buttons that lie over the world map.</summary>
internal static class MapButtons
{
    public static Node Build()
    {
        var root = Ui.Screen("Map");
        root.AddScaleButton("Home", Icon.Home)
            .OnClick(() => MapLoader.Instance.OnHome())
            .Docked(GuiKeys.MapHome, Alignment.TopLeft);
        root.AddScaleButton("Reload", Icon.Reload, Tone.Teal, 124)
            .OnClick(() => MapLoader.Instance.OnReload())
            .Docked(GuiKeys.MapReload, Alignment.TopRight);
        return root;
    }
}
