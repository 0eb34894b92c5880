/*
 * Makes the farm's small toys from one art sheet, with a factory method for each. Where a toy has
 * a model component, Toy.Of creates both together, and Get fetches the model again to fill in what
 * exists only after the toy is built. The grain bag uses Seed as the template for its contents.
 * The two books share Book and differ only in name, material and glow.
 */
using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.SkySailorVillage;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>Seeds, the milk pail, the two spell books and the fizzing ball.</summary>
[ToyBox]
internal static class FarmToys
{
    private const int SeedsInBag = 5;

    public static ArtSheet Sheet => FarmWing.Sheet("Toys");

    /// <summary>Chicks know a seed by this name.</summary>
    public static Toy Seed() =>
        Toy.Of<VikingsSeedBehaviourModel>(Sheet["Seed"])
            .Sounds(PickSounds.Shaker, CastleSounds.Null)
            .Edible(Hues.Gold, FoodType.Grain);

    public static Toy GrainBag()
    {
        var bag = Toy.Of<VikingsSeedsBehaviourModel>(Sheet["GrainBag"]).Sounds(PickSounds.Shaker, DropSounds.Hay);

        // The contents are on a node without a body, so that picking the bag up pulls no seed out.
        var contents = new Node("Contents", bag).Add(() =>
            new ObjectInstanceCreator { m_PossibleObjectsToCreate = [Toys.Template(Seed)] }
        );
        // The model is wired last because the creator's node takes the bag as its parent, so the
        // bag has to exist first.
        var burst = bag.Get<VikingsSeedsBehaviourModel>();
        burst.m_Creator = contents;
        burst.m_Count = SeedsInBag;
        return bag;
    }

    /// <summary>
    /// The hint shares its key with the cow's milk component and aims at the cow's art, not at a
    /// cow that stands on the floor.
    /// </summary>
    public static Toy MilkPail() =>
        new Toy(Sheet["MilkPail"])
            .Sounds(PickSounds.Metal, DropSounds.Metal)
            .Pours(capacity: 4)
            .Pocketable()
            .Hints(CowLiquidFill.HintKey, goal: FarmWing.Sheet("Animals")["DairyCow"], low: true);

    /// <summary>
    /// The method's name is also the key of its art in the sheet, so the two must be renamed
    /// together.
    /// </summary>
    public static Toy StoneBook() => Book(nameof(StoneBook), CharacterMaterializationType.Stone, Hues.Cream);

    public static Toy GoldBook() => Book(nameof(GoldBook), CharacterMaterializationType.Gold, Hues.Gold);

    public static Toy FizzBall()
    {
        // Name and length come from the model, which keeps the clip in step with the fuse. In the
        // pairs the first number is a share of that time: the ball is still at its normal size at
        // 0.6, then swings ever wider, from 0.92 to 1.14, and ends at 0.8.
        var burning = new MotionClip(CannonBallBehaviourModel.FuseClip, CannonBallBehaviourModel.FuseSeconds)
            .Scale("Fuse", 1, 0.35)
            .Scale("Tip", 1, 1.5, 1.2, 1.9, 1.6, 2.4, 2, 3.2)
            .Turn("Tip", 0, 900)
            .Show("Spark", from: 0.01)
            .Squash("Ball", 1, (0.6, 1), (0.7, 0.92), (0.78, 1.08), (0.86, 0.88), (0.93, 1.14), 0.8);
        var ball = Toy.Of<CannonBallBehaviourModel>(Sheet["FizzBall"])
            .Sounds(PickSounds.Projectile, DropSounds.Projectile);
        ball["Spark"].Then("Sparks").Sparks();
        ball.Get<CannonBallBehaviourModel>().m_Animation = ball.Root.CanPlay(burning);
        return ball.Recycles(TrashType.Metal).Snaps().OnPalm();
    }

    private static Toy Book(string name, CharacterMaterializationType material, Rgba glow) =>
        DungeonToys.SpellBook(
            Sheet[name],
            CastleSounds.MagicDust,
            ParticleType.KalveCreation,
            glow,
            () => new VikingsMaterialBookMount { m_MountType = BodyMountType.MagicBookMaterialize, m_Type = material }
        );
}
