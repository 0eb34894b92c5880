/*
 * Defines the hatchery's keeper and three small toys, which all start from Small and then add what
 * sets them apart.
 */
namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The keeper of the eggs, and what baby dragons need.</summary>
[ToyBox]
internal static class HatcheryToys
{
    public static Figure EggKeeper() =>
        Figure.Of(new("EggKeeper", Voice.Man with { Pitch = 165 }, 1.02f) { Outfit = Outfit.Dungarees });

    public static Toy HatchlingBottle() =>
        Small(nameof(HatchlingBottle), PickSounds.Plastic).Body(PhysicsBodyType.DynamicInteraction);

    public static Toy HatchlingRattle() =>
        Small(nameof(HatchlingRattle), PickSounds.Toy, lean: 35).SoundsWhileHeld(PickSounds.Shaker);

    public static Toy CosyEgg() =>
        Small(nameof(CosyEgg), PickSounds.Clothes).Answers(EverydayWords.Hop(), PickSounds.Toy);

    /// <summary>
    /// The name must be a key in the nest's sheet, so a factory and its art are renamed together.
    /// Without a lean the toy is held at 0, while the rattle is tilted by 35.
    /// </summary>
    private static Toy Small(string name, SoundType pick, float lean = 0) =>
        new Toy(DragonKit.Sheet[name]).Sounds(pick, DropSounds.Toy).Snaps().FitsTray().OnPalm(lean);
}
