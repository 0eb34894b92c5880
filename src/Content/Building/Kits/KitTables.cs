using Marrowvale.Content.Dragons;

namespace Marrowvale.Content.Building;

/// <summary>The tables of the kits and the colour dragon, which are the same on every island.</summary>
internal static class KitTables
{
    /// <summary>A house's colours. Its trim is drawn in teal, which is turned round the colour wheel and brightened.</summary>
    private static readonly (string House, float Turn, float Brightness)[] Colours =
    [
        ("#f5705f", 0, 1),
        ("#fca94e", 0.08f, 1.2f),
        ("#ffdc68", 0.52f, 1.3f),
        ("#84d06a", 0.59f, 1.36f),
        ("#58ccc6", 0.53f, 1.34f),
        ("#62b4ea", 0.63f, 1.38f),
        ("#a892ea", 0.63f, 1.38f),
        ("#fba0c6", -0.04f, 1.12f),
        ("#cf9a6e", -0.2f, 1.05f),
        ("#fff6e2", 0.22f, 1.2f),
    ];

    // The toys that stand in each kit's empty slots, one for each type of part.
    private static readonly string[] DragonGhosts = [.. DragonParts.Types.Select(DragonParts.GhostOf)];

    public static readonly string[] ShipGhosts =
    [
        "ShipBodyGhost",
        "ShipBalloonGhost",
        "ShipTailGhost",
        "ShipWingsGhost",
    ];

    public static readonly string[] SnowmanGhosts =
    [
        "SnowmanGhostBody",
        "SnowmanGhostEyes",
        "SnowmanGhostNose",
        "SnowmanGhostMouth",
    ];

    public static int HouseColourCount => Colours.Length;

    public static void AddManager(Node managers) =>
        managers.Add<DragonHouseManager>(tables =>
        {
            tables.m_MainColor = Array.ConvertAll(Colours, row => Rgba.Hex(row.House));
            tables.m_RandomizatorColor = Array.ConvertAll(Colours, row => (Rgba.White * row.Brightness).WithAlpha(1));
            tables.m_Hue = Array.ConvertAll(Colours, row => row.Turn);
            ColorDragons.FillTables(tables);
            tables.m_ColorDragonParts = Array.ConvertAll(DragonGhosts, Toys.Template);
            tables.m_ShipParts = Array.ConvertAll(ShipGhosts, Toys.Template);
            tables.m_SnowmanParts = Array.ConvertAll(SnowmanGhosts, Toys.Template);
        });
}
