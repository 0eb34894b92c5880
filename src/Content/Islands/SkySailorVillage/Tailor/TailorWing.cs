namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The deck where wool becomes clothes: the sheep's lawn, the yarn machine and the tailor's tent.</summary>
internal static class TailorWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Tailor/Tailor");

    public static ArtSheet Things => VillageIsland.Sheet("Tailor/Things");

    public static void Furnish(Floor wing)
    {
        foreach (var part in wing.Art.Children)
        {
            Liveliness.SetMoving(wing.NodeOf(part), part);
        }

        YarnMachine.AddTo(wing);
        FittingStand.AddTo(wing);
        wing.Put(People.Granny, at: "KnitterSpot");
        wing.Put(People.Boy, at: "CustomerSpot");
    }
}
