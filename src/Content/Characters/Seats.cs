/*
 * Makes the furniture toys from the drawings in the "Characters/Seats" sheet. Drawn picks a
 * picture by name, Wooden adds the sounds of wood, and Seats or Beds adds a holder on the
 * drawing's "Spot" with the name of the pose its guest takes. That name must be one of a clip in
 * Poses.
 */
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
                () => new SnapperHolderAnimation { m_Emotion = ExpressionType.Wow, m_AcceptGinats = false }
            );

    /// <summary>
    /// Each half is a part with a holder of its own, so two guests fit. Without a maker,
    /// m_AcceptGinats keeps its default here.
    /// </summary>
    public static Toy Bench() =>
        Wooden("Bench")
            .With(bench => bench.Part("Left").Seats(CharacterAnimations.Chair))
            .With(bench => bench.Part("Right").Seats(CharacterAnimations.Chair));

    public static Toy Cushion() =>
        Drawn("Cushion")
            .Sounds(PickSounds.Clothes, DropSounds.Clothes)
            .Seats(CharacterAnimations.SitGround, () => new() { m_Emotion = ExpressionType.Pleasure })
            .With(it => it.Get<SnapperHolder>().Parameters.m_SnapNames = ["GingerCat", "WitchsCat"])
            .SnapsWith(CastleSounds.Floor1.MattressSnap)
            .Snaps();

    public static Toy Bed() =>
        Wooden("Bed").Beds().With(bed => bed.Part("Blanket").HoldsAnything(widest: 1.6f).SnapsWith(DropSounds.Clothes));

    private static Toy Drawn(string name) => new(Art.Sheet("Characters/Seats")[name]);

    private static Toy Wooden(string name) => Drawn(name).Sounds(PickSounds.Wood, DropSounds.Wood);

    /// <summary>
    /// Passed as a method, so that each seat makes its own holder; AddSeat then fills in the seat
    /// mark and the smile.
    /// </summary>
    private static SnapperHolderAnimation NoGiants() => new() { m_AcceptGinats = false };
}
