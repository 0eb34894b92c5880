/*
 * Makes the roost's treats, its doll and its helmet, each from the picture of the same name in the
 * sheet "Roost/Toys". The methods return a finished toy and share nothing but that sheet.
 */
namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>Treats and playthings for the dragons, and a helmet for whoever rides one.</summary>
[ToyBox]
internal static class RoostToys
{
    private static ArtSheet Sheet => PlaygroundIsland.Sheet("Roost/Toys");

    /// <summary>
    /// RoostWing passes this method, not a finished toy, to the chili bush, which can so grow more
    /// than one.
    /// </summary>
    public static Toy FireChili() =>
        new Toy(Sheet["FireChili"])
            .Sounds(PickSounds.Plastic, DropSounds.Toy)
            .Edible(Hues.Red, FoodType.BrokolisMoliugas)
            .FitsTray()
            .OnPalm();

    public static Toy Marshmallows() =>
        new Toy(Sheet["Marshmallows"])
            .Sounds(PickSounds.Wood, DropSounds.Wood)
            .Edible(Hues.Cream, FoodType.CoockedComplexFood)
            .InHand()
            .LiesDown();

    public static Toy DragonDoll() =>
        new Toy(Sheet["DragonDoll"]).Sounds(PickSounds.Clothes, DropSounds.Toy).OnPalm().FitsTray();

    public static Toy KeeperHelmet() =>
        new Toy(Sheet["KeeperHelmet"]).Sounds(PickSounds.Clothes, DropSounds.Clothes).Hat();
}
