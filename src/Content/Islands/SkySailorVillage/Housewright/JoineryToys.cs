/*
 * Makes the housewright and the toys about her bench. A toy's method name is also the key of its
 * drawing, through nameof, so renaming a method means renaming the drawing.
 */
namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The housewright, and what lies about her bench.</summary>
[ToyBox]
internal static class JoineryToys
{
    public static ArtSheet Sheet => VillageIsland.Sheet("Housewright/Toys");

    public static Figure Housewright() =>
        Figure.Of(
            new("Housewright", Voice.Woman with { Pitch = 230, Pace = 1.15 }, 1.04f) { Outfit = Outfit.Dungarees }
        );

    /// <summary>
    /// Built without Small, because the saw snaps, fits a tray and has its own hold instead of
    /// going into a pocket.
    /// </summary>
    public static Toy JoinersSaw() =>
        new Toy(Sheet[nameof(JoinersSaw)])
            .Sounds(VikingSounds.SawSwing, DropSounds.Wood)
            .Snaps()
            .FitsTray()
            .OnPalm(lean: 100)
            .HeldAt(20);

    public static Toy JoinersPlane() => Small(nameof(JoinersPlane), PickSounds.Wood);

    public static Toy HousePaintPot() => Small(nameof(HousePaintPot), VikingSounds.PaintBrush);

    public static Toy CarvedDragon() =>
        Small(nameof(CarvedDragon), PickSounds.Wood).Answers(EverydayWords.Hop(), PickSounds.Toy);

    public static Toy NestBox() =>
        Small(nameof(NestBox), PickSounds.Wood).Moves(new MotionClip("Peep", 2.6f).Looping().Sway("Body", 12));

    /// <summary>
    /// What the small toys share: the caller chooses the sound of picking up, while dropping sounds
    /// of wood for all of them, even the paint pot.
    /// </summary>
    private static Toy Small(string name, SoundType pick) =>
        new Toy(Sheet[name]).Sounds(pick, DropSounds.Wood).Pocketable();
}
