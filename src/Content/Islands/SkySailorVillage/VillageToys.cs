/*
 * Makes the small beach toys from a single sheet. All but LittleCloud go through Small, which
 * finds the drawing by the toy's method name, so renaming a method means renaming its drawing too.
 * LittleCloud is built on CloudBehaviourModel instead and gets neither a palm pose nor a tray fit.
 */
namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>What the tide and the sky sailors leave on the beach.</summary>
[ToyBox]
internal static class VillageToys
{
    private static ArtSheet Sheet => Art.Sheet("Islands/SkySailorVillage/Toys");

    public static Toy PaintedShield() => Small(nameof(PaintedShield), PickSounds.Wood, DropSounds.Wood);

    public static Toy Starfish() => Small(nameof(Starfish), PickSounds.Gel, DropSounds.Gel);

    public static Toy Conch() => Small(nameof(Conch), RovidavSounds.Horn, DropSounds.Clay);

    /// <summary>
    /// The claws sway by opposite angles, 14 and -14, so they mirror each other.
    /// </summary>
    public static Toy LittleCrab() =>
        Small(nameof(LittleCrab), PickSounds.Shaker, DropSounds.Plastic)
            .Moves(new MotionClip("Idle", 1.6f).Looping().Sway("LeftClaw", 14).Sway("RightClaw", -14));

    public static Toy ToyAirship() => Small(nameof(ToyAirship), PickSounds.Toy, DropSounds.Wood, lean: 24);

    public static Toy LittleCloud() =>
        Toy.Of<CloudBehaviourModel>(Sheet["LittleCloud"])
            .Sounds(RovidavSounds.CloudImpact, DropSounds.Clothes)
            .Stirs(new MotionClip("Puff", 0.7f).Squash("Body", 1, 0.85, 1.1, 0.95, 1));

    private static Toy Small(string name, SoundType pick, SoundType drop, float lean = 0) =>
        new Toy(Sheet[name]).Sounds(pick, drop).OnPalm(lean).FitsTray();
}
