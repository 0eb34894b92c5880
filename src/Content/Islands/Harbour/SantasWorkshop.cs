namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The top floor: a snowy village, the reindeer's stable, and the workshop with its tree.</summary>
internal static class SantasWorkshop
{
    public static void AddTo(Island island)
    {
        var village = island.AddLanding("SnowVillage", Soundscape.WinterWorkshop);
        village.AddWing(HarbourIsland.Sheet("Workshop"));
    }
}
