namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The enchanted forest at dusk: the broom shed, the fairies' glade, the waterfall and the sweets volcano.</summary>
internal static class ForestWing
{
    public static ArtSheet Drawing => WitchIsland.Sheet("Forest/Forest");

    public static ArtSheet Props => WitchIsland.Sheet("Forest/Props");

    public static ArtSheet ToySheet => WitchIsland.Sheet("Forest/Toys");

    public static void Furnish(Floor wing)
    {
        wing.SetMoving(wing.Art.Children.Where(part => part.HasClass("sway")));
        wing["GladeFireflies"].Sparkles().Within(3.5, 0.5).Stream(7);
        wing["PondFireflies"].Sparkles().Within(1.6).Stream(3);
        wing.Put(People.Elf, at: "PilotSpot");
        wing.Put(People.Prince, at: "FencerSpot");

        wing.AddGlade();
        wing.AddWaterfall();
        wing.AddWorm(at: "WormSpot");
        wing.AddCraters();
    }
}
