namespace Marrowvale.Content.Characters;

/// <summary>Furniture for every island.</summary>
[ToyBox]
internal static class Seats
{
    public static Toy Stool() => Wooden("Stool").Seats(CharacterAnimations.Chair, NoGiants).Snaps();

    public static Toy Chair() => Wooden("Chair").Seats(CharacterAnimations.Chair, NoGiants);

    public static Toy Throne() =>
        Drawn("Throne")
            .Sounds(PickSounds.Metal, DropSounds.Treasure)
            .Seats(
                CharacterAnimations.Throne,
                throne => (throne.m_Emotion, throne.m_AcceptGinats) = (ExpressionType.Wow, false)
            );

    public static Toy Bench() =>
        Wooden("Bench")
            .With(bench => bench.Part("Left").Seats(CharacterAnimations.Chair))
            .With(bench => bench.Part("Right").Seats(CharacterAnimations.Chair));

    public static Toy Cushion() =>
        Drawn("Cushion")
            .Sounds(PickSounds.Clothes, DropSounds.Clothes)
            .Seats(
                CharacterAnimations.SitGround,
                cushion =>
                    (cushion.m_Emotion, cushion.Parameters!.m_SnapNames) = (
                        ExpressionType.Pleasure,
                        ["GingerCat", "WitchsCat"]
                    )
            )
            .SnapsWith(CastleSounds.Floor1.MattressSnap)
            .Snaps();

    public static Toy Bed() =>
        Wooden("Bed").Beds().With(bed => bed.Part("Blanket").HoldsAnything(widest: 1.6f).SnapsWith(DropSounds.Clothes));

    private static Toy Drawn(string name) => new(Art.Sheet("Characters/Seats")[name]);

    private static Toy Wooden(string name) => Drawn(name).Sounds(PickSounds.Wood, DropSounds.Wood);

    private static void NoGiants(SnapperHolderAnimation seat) => seat.m_AcceptGinats = false;
}
