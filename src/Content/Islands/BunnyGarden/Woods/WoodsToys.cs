/*
 * Builds the cone and the nuts as edible toys that sound of wood, where each name picks a drawing
 * from the sheet of WoodsAnimals and each colour tints the crumbs.
 */
namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The wood's cones and nuts. Animals know them by these names.</summary>
[ToyBox]
internal static class WoodsToys
{
    public static Toy Garden_Pinecone() => Seed(nameof(Garden_Pinecone), "#b5743f");

    public static Toy Garden_Nuts1() => Seed(nameof(Garden_Nuts1), "#e0a24e");

    public static Toy Garden_Nuts2() => Seed(nameof(Garden_Nuts2), "#c2703c");

    private static Toy Seed(string name, string crumbs) =>
        new Toy(WoodsAnimals.Sheet[name])
            .Sounds(PickSounds.Wood, DropSounds.Wood)
            .Edible(Rgba.Hex(crumbs), FoodType.Grain)
            .OnPalm()
            .FitsTray();
}
