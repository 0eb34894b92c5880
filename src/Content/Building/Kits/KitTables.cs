namespace Marrowvale.Content.Building.Kits;

/// <summary>What the kits and the colour dragon look up, on every island.</summary>
internal static class KitTables
{
    /// <summary>One row for each swatch. The turn is what happens to the hue of a house's trim, which is drawn in teal.</summary>
    private static readonly (string House, float Turn, string Dragon, string Belly, string Spikes)[] Colours =
    [
        ("#f5705f", 0, "#f2685a", "#ffdcb0", "#ffd45e"),
        ("#fca94e", 0.08f, "#fba446", "#fff0b8", "#ea5a4f"),
        ("#ffdc68", 0.5f, "#ffd95e", "#fffaf0", "#f79a3e"),
        ("#84d06a", 0.58f, "#78c862", "#f3f0b4", "#f79a3e"),
        ("#58ccc6", 0.52f, "#4fc6c2", "#e2f8e4", "#f58fb4"),
        ("#62b4ea", 0.6f, "#58aee6", "#e0f3ff", "#ffd45e"),
        ("#a892ea", 0.62f, "#a08ae6", "#f8e0f6", "#5fd0c8"),
        ("#fba0c6", -0.06f, "#f996c0", "#fff0ec", "#a08ae6"),
        ("#cf9a6e", -0.2f, "#c08c64", "#fbe6c2", "#78c862"),
        ("#fff6e2", 0.22f, "#f2f4fc", "#cfe6fa", "#58aee6"),
    ];

    /// <summary>The templates under "DragonFires/", by fire kind.</summary>
    private static readonly string[] Fires = [];

    // The toys that stand in each kit's empty slots, one for each type of part.
    private static readonly string[] DragonGhosts = [];

    private static readonly string[] ShipGhosts = [];

    private static readonly string[] SnowmanGhosts = [];

    public static int ColourCount => Colours.Length;

    public static void AddManager(Node managers) =>
        managers.Add<DragonHouseManager>(tables =>
        {
            tables.m_MainColor = Array.ConvertAll(Colours, row => Rgba.Hex(row.House));
            tables.m_RandomizatorColor = Array.ConvertAll(Colours, _ => Rgba.White);
            tables.m_Hue = Array.ConvertAll(Colours, row => row.Turn);
            tables.m_DragonColor = Array.ConvertAll(Colours, row => Rgba.Hex(row.Dragon));
            tables.m_DragonColorAlternate = Array.ConvertAll(Colours, row => Rgba.Hex(row.Belly));
            tables.m_DragonColorAlternate2 = Array.ConvertAll(Colours, row => Rgba.Hex(row.Spikes));
            tables.m_FireNames = [.. Fires];
            tables.m_ColorDragonParts = Array.ConvertAll(DragonGhosts, Toys.Template);
            tables.m_ShipParts = Array.ConvertAll(ShipGhosts, Toys.Template);
            tables.m_SnowmanParts = Array.ConvertAll(SnowmanGhosts, Toys.Template);
        });
}
