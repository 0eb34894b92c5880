using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The well's bucket, the comb, and the eggs for the hen.</summary>
[ToyBox]
internal static class YardToys
{
    private static ArtSheet Sheet => CastleYard.Props;

    public static Toy Kibiras()
    {
        var bucket = new Toy(Sheet["Kibiras"]).Sounds(PickSounds.Wood, DropSounds.Wood).Snaps();
        bucket.AddHolder(() =>
            new KibirasSnapperHolder
            {
                m_AcceptableWidth = 0.9f,
                m_Distance = 0.03f,
                m_Speed = 2.2f,
            }
        );
        return bucket.SnapsWith(CastleSounds.WaterSplash).Pours(capacity: 3).InBothArms();
    }

    public static Toy CurryComb() =>
        new Toy(Sheet["CurryComb"])
            .Sounds(PickSounds.Plastic, DropSounds.Plastic)
            .Snaps()
            .FitsTray()
            .With(it => it.AddRubbing<Comb>(CastleSounds.Floor1.HorseComb))
            .OnPalm();

    public static Toy ChickEgg() => Egg(Sheet["ChickEgg"], FarmAnimals.Chick);

    public static Toy DuckEgg() => Egg(Sheet["DuckEgg"], FarmAnimals.Duckling);

    public static Toy EmberEgg() => DragonEgg("#ff8a66", MagicToys.EmberDragon);

    public static Toy PuddleEgg() => DragonEgg("#5cb8f5", MagicToys.PuddleDragon);

    public static Toy CloverEgg() => DragonEgg("#7fd765", MagicToys.CloverDragon);

    public static Toy BerryEgg() => Egg(Sheet["DragonEgg"], MagicToys.BerryDragon);

    private static Toy DragonEgg(string colour, Func<Toy> dragon) =>
        Egg(Sheet.Recoloured(("#b394ff", colour))["DragonEgg"], dragon);

    private static Toy Egg(ArtPart art, Func<Toy> creature) =>
        new Toy(art)
            .Tagged(HatchingHen.EggTag)
            .Sounds(PickSounds.Clay, DropSounds.Clay)
            .Body(PhysicsBodyType.DynamicInteraction)
            .Body(PhysicsBodyType.StaticInteraction)
            .Recycles(TrashType.Food)
            .Snaps()
            .Hints(HatchingHen.EggHintKey, goal: Sheet["Hen/Body"], low: true)
            .With(it => it.Add(() => new EggInstanceCreator { m_PossibleObjectsToCreate = [Toys.Template(creature)] }))
            .OnPalm();
}
