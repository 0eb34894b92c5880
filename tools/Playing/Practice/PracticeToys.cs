namespace Marrowvale.Playing;

/// <summary>The plainest toys there are, for the practice island.</summary>
[ToyBox]
internal static class PracticeToys
{
    private static ArtSheet Sheet => PracticeIsland.Sheet("Practice/Toys");

    public static Toy Marble() => new Toy(Sheet["Marble"]).Sounds(PickSounds.Toy, DropSounds.Ball);

    /// <summary>Of two layers, to show that toys never interleave.</summary>
    public static Toy Die() => new Toy(Sheet["Die"]).Sounds(PickSounds.Wood, DropSounds.Wood);

    public static Toy Plank() => new(Sheet["Plank"]);

    public static Toy Skittle() => new Toy(Sheet["Skittle"]).FitsTray();

    public static Toy Floater() => Toy.Of<StandardLeviathanBehaviourModel>(Sheet["Floater"]);
}
