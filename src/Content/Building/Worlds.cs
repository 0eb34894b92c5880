namespace Marrowvale.Content.Building;

/// <summary>The world name of each island. Names that differ only after the "#" are floors of one scene.</summary>
internal static class Worlds
{
    public const string Oakhollow = "Castle";
    public const string DwarfMountain = "Mountain";
    public const string WitchHouse = "WitchHouse";
    public const string SkySailorVillage = "Vikings";
    public const string DragonPlayground = "Rovidav";
    public const string SantasWorkshop = "RevazarErozavo#2";
    public const string GiantsHarbour = "RevazarErozavo";
    public const string BunnyGarden = "Gardens";
    public const string HalloweenMarket = "RevazarErozavo#1";

    /// <summary>Each island's world name, its name on the map, and the folder of its code and tests.</summary>
    public static readonly (string World, string Label, string Folder)[] All =
    [
        (Oakhollow, nameof(Oakhollow), "Castle"),
        (DwarfMountain, nameof(DwarfMountain), nameof(DwarfMountain)),
        (WitchHouse, nameof(WitchHouse), nameof(WitchHouse)),
        (SkySailorVillage, nameof(SkySailorVillage), nameof(SkySailorVillage)),
        (DragonPlayground, nameof(DragonPlayground), nameof(DragonPlayground)),
        (BunnyGarden, nameof(BunnyGarden), nameof(BunnyGarden)),
        (GiantsHarbour, nameof(GiantsHarbour), "Harbour"),
        (HalloweenMarket, nameof(HalloweenMarket), "Harbour"),
        (SantasWorkshop, nameof(SantasWorkshop), "Harbour"),
    ];

    public static string LabelOf(string world) => Array.Find(All, island => island.World == world).Label;

    /// <summary>The world name of an island that is asked for by any of its names. Others are left as they are.</summary>
    public static string Find(string name) =>
        Array.Find(All, island => name == island.World || name == island.Label || name == island.Folder).World ?? name;
}
