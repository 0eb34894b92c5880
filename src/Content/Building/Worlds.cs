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
}
