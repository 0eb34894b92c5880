namespace Marrowvale.Game.Scene;

/// <summary>Names of the sounds of the map and the sticker book.</summary>
public static class MapSounds
{
    public const string Map_IslandIn = "Map_IslandIn";
    public const string Map_IslandOut = "Map_IslandOut";
    public const string Map_ShipSignal = "Map_ShipSignal";
    public const string Map_ShipGoes = "Map_ShipGoes";
    public const string Map_StickerWrong = "Map_StickerWrong";
    public const string Map_StickerPageTurn = "Map_StickerPageTurn";
    public const string Map_StickerFanfare = "Map_StickerFanfare";
}
