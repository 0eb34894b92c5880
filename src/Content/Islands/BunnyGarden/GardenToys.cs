namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The garden's small animals and tools.</summary>
[ToyBox]
internal static class GardenToys
{
    private static ArtSheet Sheet => Art.Sheet("Islands/BunnyGarden/Toys");

    public static Toy GardenBunny() =>
        new Toy(Sheet["GardenBunny"])
            .Sounds(PickSounds.Toy, DropSounds.Clothes)
            .Moves(new MotionClip("Idle", 2).Looping().Sway("Ears", 6).Squash("Body", 1, 1.03, 1))
            .Snaps();

    public static Toy WateringCan() =>
        new Toy(Sheet["WateringCan"]).Sounds(PickSounds.Metal, DropSounds.Metal).Pours(6).FullOf(Drinks.Water);

    public static Toy TulipPot() => Small(nameof(TulipPot), PickSounds.Clay, DropSounds.Clay);

    public static Toy Ladybird() => Small(nameof(Ladybird), ForestSounds.Bug1, DropSounds.Toy);

    public static Toy GardenSnail() => Small(nameof(GardenSnail), PickSounds.Gel, DropSounds.Gel);

    private static Toy Small(string name, SoundType pick, SoundType drop) =>
        new Toy(Sheet[name]).Sounds(pick, drop).OnPalm().FitsTray();
}
