/*
 * Builds simple toys from the Nursery sheet. Every factory calls Plain with a pick and a drop
 * sound, and Plain finds the picture by the factory's name and makes the toy pocketable. A few
 * chain one more trait: the blocks can be recycled, and the pony sheds.
 */
using System.Runtime.CompilerServices;

namespace Marrowvale.Content.Playthings;

/// <summary>Plain toys to carry about, put away and float.</summary>
[ToyBox]
internal static class Nursery
{
    public static Toy Ball() => Plain(PickSounds.Toy, DropSounds.Ball);

    public static Toy Teddy() => Plain(PickSounds.Clothes, DropSounds.Clothes);

    public static Toy Bunny() => Plain(PickSounds.Clothes, DropSounds.Clothes);

    /// <summary>
    /// BlockPile in Furnishings hands out this block, HeartBlock and MoonBlock by passing the
    /// methods themselves, so all three must stay callable without arguments.
    /// </summary>
    public static Toy StarBlock() => Plain(PickSounds.Wood, DropSounds.Wood).Recycles(TrashType.Material);

    public static Toy HeartBlock() => Plain(PickSounds.Wood, DropSounds.Wood).Recycles(TrashType.Material);

    public static Toy MoonBlock() => Plain(PickSounds.Wood, DropSounds.Wood).Recycles(TrashType.Material);

    public static Toy ToyBoat() => Plain(PickSounds.Wood, DropSounds.Wood);

    public static Toy Drum() => Plain(PickSounds.Shaker, DropSounds.Ball);

    public static Toy SpinningTop() => Plain(PickSounds.Plastic, DropSounds.Plastic);

    public static Toy RubberDuck() => Plain(PickSounds.Toy, DropSounds.Toy);

    public static Toy ToyTrain() => Plain(PickSounds.Car, DropSounds.Wood);

    public static Toy Robot() => Plain(PickSounds.Metal, DropSounds.Metal);

    public static Toy StackingRings() => Plain(PickSounds.Plastic, DropSounds.Plastic);

    public static Toy PictureBook() => Plain(PickSounds.Book, DropSounds.Book);

    /// <summary>A toy pony that sheds under the brush.</summary>
    public static Toy Pony() => Plain(PickSounds.Clothes, DropSounds.Clothes).Sheds(Hues.Violet);

    /// <summary>
    /// Adding a toy takes a drawing on the sheet with exactly the method's name, since that name is
    /// the lookup key.
    /// </summary>
    private static Toy Plain(SoundType pick, SoundType drop, [CallerMemberName] string name = "") =>
        new Toy(Art.Sheet("Playthings/Nursery")[name]).Sounds(pick, drop).Pocketable();
}
