namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The terrace halfway up: a garden in the sun, and behind it grottoes for sculpting, cooking and dancing.</summary>
internal static class TerraceWing
{
    public static ArtSheet Drawing => Sheet("Garden");

    public static ArtSheet Grottoes => Sheet("Grottoes");

    public static ArtSheet ToySheet => Sheet("Toys");

    public static void Furnish(Floor garden)
    {
        var grottoes = garden.AddWing(Grottoes);
        foreach (var wing in (Floor[])[garden, grottoes])
        {
            wing.SetMoving(wing.Art.Descendants());
        }

        DwarfGarden.Furnish(garden);
        PicnicGround.Furnish(garden);
        SculptorsWorkshop.Furnish(grottoes);
        KitchenGrotto.Furnish(grottoes);
        DiscoGrotto.Furnish(grottoes);
        garden.DrawsOn(Sheet("Beyond")["Rock"]);
    }

    private static ArtSheet Sheet(string name) => MountainIsland.Sheet($"Terrace/{name}");
}
