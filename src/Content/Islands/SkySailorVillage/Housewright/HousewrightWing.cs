namespace Marrowvale.Content.Islands.SkySailorVillage.Housewright;

internal static class HousewrightWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Housewright/Housewright");

    public static void Furnish(Floor wing) => DragonHouse.AddTo(wing);
}
