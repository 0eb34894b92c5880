/*
 * Builds the toys that the open wall hands out or displays. Shot and FlagOf hold what the variants
 * have in common, so a variant differs in its drawing, its sounds or its dye. The method names
 * also serve as toy names for the siege engines' holders and the first state.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>Flags, and things to shoot into the sea.</summary>
[ToyBox]
internal static class RampartToys
{
    /// <summary>
    /// Put on by FlagOf and asked for by the sockets in Ramparts, so a flag of another colour fits
    /// them too.
    /// </summary>
    public const string FlagTag = "Flag";

    private static ArtSheet Sheet => BattlementsWing.Sheet("Ramparts");

    public static Toy CannonBall() => Shot(Sheet["CannonBall"]).Sounds(PickSounds.Projectile, DropSounds.Projectile);

    public static Toy Boulder() => Shot(Sheet["Boulder"]).Sounds(PickSounds.Stone, DropSounds.Stone);

    public static Toy RedFlag() => FlagOf(Sheet);

    public static Toy GreenFlag() => FlagOf(Dyed("#5cb356", "#357a3c"));

    public static Toy VioletFlag() => FlagOf(Dyed("#8f6fd6", "#5a429f"));

    private static Toy Shot(ArtPart art) => new Toy(art).Recycles(TrashType.Material).OnPalm().FitsTray();

    /// <summary>
    /// The two reds must match those in the flag's drawing, since they are the colours looked up
    /// and replaced.
    /// </summary>
    private static ArtSheet Dyed(string cloth, string hem) => Sheet.Recoloured(("#e8504a", cloth), ("#a5303a", hem));

    private static Toy FlagOf(ArtSheet sheet) =>
        new Toy(sheet["Flag"])
            .Sounds(PickSounds.Clothes, DropSounds.Wood)
            .Tagged(FlagTag)
            .With(it => it["Cloth"].Flutters())
            .InHand(() => new Flag { m_Emotion = ExpressionType.Warcry }, lean: 14)
            .LiesDown(-88)
            .FitsTray()
            .With(CanBeTakenByCloth);

    private static void CanBeTakenByCloth(Toy flag)
    {
        // The cloth gets a body of its own, shaped from the waving drawing.
        flag.AddBodies(PhysicsBodyType.Click);
        var body = Bodies.Shaped(flag["Cloth"], flag.Art["Waving/Cloth"], PhysicsBodyType.Click, flag);
        body.Node.Add(() => new UpdateColliderWhenVisible { m_Body = body });
    }
}
