/*
 * Makes the garden's hand-held toys, each call building a new one from the Toys sheet. The two
 * plain ones go through Small, while the bunny and the can chain their own behaviour. SmallCrumbs
 * is shared with the orchard's birds, whose beaks use it too.
 */
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The garden's small animals and tools.</summary>
[ToyBox]
internal static class GardenToys
{
    /// <summary>The crumbs of a small animal's meal. Those of a person's would cover its whole face.</summary>
    public const ParticleType SmallCrumbs = ParticleType.MTN_SaltSprinkle;

    private static ArtSheet Sheet => Art.Sheet("Islands/BunnyGarden/Toys");

    /// <summary>
    /// Setting the mouth's crumbs is an assignment, which would end the chain, so With wraps it and
    /// OnPalm can still follow.
    /// </summary>
    public static Toy GardenBunny() =>
        new Toy(Sheet["GardenBunny"])
            .Sounds(PickSounds.Toy, DropSounds.Clothes)
            .Walks(
                new MotionClip("Idle"),
                new MotionClip("AutoAction0", 0.9f)
                    .MoveY("Pose", 0, 0, 0.35, 0, 0)
                    .Squash("Pose", 1, 0.85, 1.1, 0.9, 1),
                new MotionClip("AutoAction1", 1.2f).Wobble("Ears", 22),
                new MotionClip("AutoAction2", 1.6f).Turn("Pose", 0, 5, 4, 5, 0).Turn("Ears", 0, -18, -18, 0)
            )
            .Fidgets(ExpressionType.Smile, least: 2, most: 5)
            .FitsTray()
            .Calls(Voice.Critter with { Pitch = 720 }, Foley.Squeak([1300, 1700, 1500], 0.09).Times(2, 0.14))
            .With(it => it["Mouth"].AddMouth("LamaEater", reach: 0.45f, drinks: false).m_EatParticle = SmallCrumbs)
            .OnPalm();

    public static Toy WateringCan() =>
        new Toy(Sheet["WateringCan"])
            .Sounds(PickSounds.Metal, DropSounds.Metal)
            .Pours(6)
            .FullOf(Drinks.Water)
            .ByHandle()
            .FitsTray();

    public static Toy TulipPot() => Small(nameof(TulipPot), PickSounds.Clay, DropSounds.Clay);

    public static Toy Ladybird() => Small(nameof(Ladybird), ForestSounds.Bug1, DropSounds.Toy);

    /// <summary>
    /// The name picks the drawing, and callers pass nameof their own method, so renaming TulipPot
    /// or Ladybird without its drawing breaks the lookup.
    /// </summary>
    private static Toy Small(string name, SoundType pick, SoundType drop) =>
        new Toy(Sheet[name]).Sounds(pick, drop).OnPalm().FitsTray();
}
