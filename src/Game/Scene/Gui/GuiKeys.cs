namespace Marrowvale.Game.Scene;

/// <summary>The keys of the GUI elements that several owners hide.</summary>
public static class GuiKeys
{
    /// <summary>An island's buttons.</summary>
    public const string Dock = "Dock";
    public const string MoreAppsIcon = "MoreAppsIcon";
    public const string MapHome = "MapHome";
    public const string MapReload = "MapReload";
    public const string MapZoom = "MapZoom";
    public const string StickerBack = "StickerBack";
    public const string XMassGifts = "XMassGifts";
}
