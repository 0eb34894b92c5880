using System.Globalization;

namespace Marrowvale.Game.WorldMap;

/// <summary>How the map's camera movers show and hide the buttons.</summary>
public static class MapGui
{
    public const string IslandButtonsKey = "MapButton1";

    public static string LevelButtonsKey(int islandIndex) =>
        "MapButton2_" + islandIndex.ToString(CultureInfo.InvariantCulture);

    internal static void ShowZoomButton(bool shown) => Show(GuiKeys.MapZoom, "Movers", shown);

    internal static void ShowReloadButton(bool shown) => Show(GuiKeys.MapReload, "MapZoomIn", shown);

    internal static void ShowStateElements(bool shown) =>
        StateManager.Current?.SetGuiElementsVisible(shown, "MapAnimation");

    // Movers also call this as they are torn down, when the manager may be gone.
    internal static void Show(string key, string owner, bool shown) =>
        GuiElementsManager.Instance.OrNull()?.SetElementStatus(key, owner, !shown);
}
