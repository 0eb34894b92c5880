/*
 * Builds drinking and pouring vessels. Each factory gives a picture and a capacity to Clay or
 * Clear, which differ only in their sounds and share Vessel, where the toy learns to pour and
 * becomes pocketable. The filled ones add FullOf with a colour from Drinks.
 */
namespace Marrowvale.Content.Playthings;

/// <summary>Cups, glasses, jugs and bottles, empty and full.</summary>
[ToyBox]
internal static class Vessels
{
    public static Toy Cup() => Clay("Cup", 1);

    public static Toy Mug() => Clay("Mug", 1);

    public static Toy CocoaMug() => Clay("Mug", 1).FullOf(Drinks.Cocoa);

    public static Toy Glass() => Clear("Glass", 1);

    public static Toy MilkGlass() => Clear("Glass", 1).FullOf(Drinks.Milk);

    public static Toy Goblet() => Clear("Goblet", 1);

    public static Toy Jug() => Clear("Jug", 3);

    /// <summary>
    /// Repeats the picture and capacity of Jug, and nothing ties the two together, so a change to
    /// one must be made in the other and in WaterJug.
    /// </summary>
    public static Toy JuiceJug() => Clear("Jug", 3).FullOf(Drinks.OrangeJuice);

    public static Toy WaterJug() => Clear("Jug", 3).FullOf(Drinks.Water);

    public static Toy MilkPitcher() => Clay("Pitcher", 3).FullOf(Drinks.Milk);

    public static Toy Bottle() => Clear("Bottle", 2);

    public static Toy BerryBottle() => Clear("Bottle", 2).FullOf(Drinks.BerryJuice);

    public static Toy LemonadeBottle() => Clear("Bottle", 2).FullOf(Drinks.Lemonade);

    public static Toy Flask() => Clear("Flask", 2);

    public static Toy MintFlask() => Clear("Flask", 2).FullOf(Drinks.MintTea);

    private static Toy Clay(string picture, float capacity) =>
        Vessel(picture, capacity).Sounds(PickSounds.Clay, DropSounds.Clay);

    private static Toy Clear(string picture, float capacity) =>
        Vessel(picture, capacity).Sounds(PickSounds.Glass, DropSounds.Glass);

    /// <summary>
    /// The picture is passed by hand and not taken from the caller's name, so several vessels can
    /// share a drawing, as Mug and CocoaMug do.
    /// </summary>
    private static Toy Vessel(string picture, float capacity) =>
        new Toy(Art.Sheet("Playthings/Vessels")[picture]).Pours(capacity).Pocketable();
}
