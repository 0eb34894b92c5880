/*
 * Makes the mountain's gems, nugget, cart and shovel as toys from one drawing sheet. The four
 * treasures share the recipe in Treasure and differ only in drawing and pick-up sound.
 */
namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>What the dwarves dig up, and what they dig with.</summary>
[ToyBox]
internal static class MountainToys
{
    private static ArtSheet Sheet => Art.Sheet("Islands/DwarfMountain/Toys");

    public static Toy RubyGem() => Treasure(nameof(RubyGem), PickSounds.DiamondBig1);

    public static Toy EmeraldGem() => Treasure(nameof(EmeraldGem), PickSounds.DiamondBig2);

    public static Toy SapphireGem() => Treasure(nameof(SapphireGem), PickSounds.DiamondBig3);

    public static Toy GoldNugget() => Treasure(nameof(GoldNugget), PickSounds.Treasure);

    public static Toy MineCart()
    {
        var cart = new Toy(Sheet["MineCart"]).Sounds(PickSounds.Car, DropSounds.Metal);
        cart.HoldsAnything(widest: 1.45f);
        Spots.MakeRoom(cart, [cart["Seat"]], SeatWords.Room);
        // This holder is separate from the one for loose things: it accepts what carries
        // Figure.Tag and seats it in the ground-sitting pose.
        cart.Part("Seat").AddTubSeat(cart["Seat"]);
        return cart;
    }

    public static Toy MinersShovel() =>
        new Toy(Sheet["MinersShovel"]).Sounds(PickSounds.Tool, DropSounds.Metal).InHand(lean: 15).LiesDown();

    /// <summary>
    /// The name is the key of the drawing, and callers pass nameof of themselves, so renaming such
    /// a method also changes the drawing it asks for.
    /// </summary>
    private static Toy Treasure(string name, SoundType pick) =>
        new Toy(Sheet[name]).Sounds(pick, DropSounds.Diamond).OnPalm().Body(PhysicsBodyType.Mount).FitsTray();
}
