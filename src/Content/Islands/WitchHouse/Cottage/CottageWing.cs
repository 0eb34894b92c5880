namespace Marrowvale.Content.Islands.WitchHouse.Cottage;

internal static class CottageWing
{
    public static ArtSheet Drawing => WitchIsland.Sheet("Cottage/Cottage");

    public static void Furnish(Floor wing) { }
}
