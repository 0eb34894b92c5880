namespace Marrowvale.Content.Islands.SkySailorVillage.Housewright;

/// <summary>What lies about the housewright's bench.</summary>
[ToyBox]
internal static class JoineryToys
{
    public static ArtSheet Sheet => VillageIsland.Sheet("Housewright/Toys");

    public static Toy JoinersSaw() => Small(nameof(JoinersSaw), VikingSounds.SawSwing).HeldAt(20);

    public static Toy JoinersPlane() => Small(nameof(JoinersPlane), PickSounds.Wood);

    public static Toy HousePaintPot() => Small(nameof(HousePaintPot), VikingSounds.PaintBrush);

    public static Toy CarvedDragon() => Small(nameof(CarvedDragon), PickSounds.Wood).Answers(EverydayWords.Hop(), PickSounds.Toy);

    public static Toy NestBox() =>
        Small(nameof(NestBox), PickSounds.Wood).Moves(new MotionClip("Peep", 2.6f).Looping().Sway("Body", 12));

    private static Toy Small(string name, SoundType pick) => new Toy(Sheet[name]).Sounds(pick, DropSounds.Wood).Pocketable();
}
