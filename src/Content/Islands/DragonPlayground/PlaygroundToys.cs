/*
 * Defines the baby dragon, the eggs and the sand toys, each by a factory that takes its picture
 * from one shared sheet. Small builds the three plain ones, while the dragon and the spade have
 * chains of their own for motion, feeding or grip.
 */
namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>A young dragon, its brothers and sisters to be, and their beach things.</summary>
[ToyBox]
internal static class PlaygroundToys
{
    private static ArtSheet Sheet => Art.Sheet("Islands/DragonPlayground/Toys");

    public static Toy BabyDragon() =>
        new Toy(Sheet["BabyDragon"])
            .Sounds(VikingSounds.BabyYes1, DropSounds.Toy)
            .Moves(new MotionClip("Idle", 1.8f).Looping().Sway("Wing", 14).Squash("Body", 1, 1.03, 1))
            .Snaps()
            .OnPalm()
            .Fed("MiniDragonsEater");

    public static Toy SpottedEgg() => Small(nameof(SpottedEgg), PickSounds.Clay, DropSounds.Clay);

    public static Toy StripedEgg() => Small(nameof(StripedEgg), PickSounds.Clay, DropSounds.Clay);

    public static Toy SandPail() => Small(nameof(SandPail), PickSounds.Plastic, DropSounds.Plastic);

    public static Toy SandSpade() =>
        new Toy(Sheet["SandSpade"]).Sounds(PickSounds.Plastic, DropSounds.Plastic).InHand(lean: 15).LiesDown();

    /// <summary>
    /// The name is the key into the sheet, and callers pass nameof of their own method, so renaming
    /// a toy also means renaming its drawing.
    /// </summary>
    private static Toy Small(string name, SoundType pick, SoundType drop) =>
        new Toy(Sheet[name]).Sounds(pick, drop).OnPalm().FitsTray();
}
