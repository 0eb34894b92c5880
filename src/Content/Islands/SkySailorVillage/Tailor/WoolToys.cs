/*
 * Makes the sheep, the shears and the small woollen toys. All turns each row of Flock into a
 * recipe whose function builds the sheep only when it is called. Shearing is split over
 * components: the sheep carry WoolEntity on their tufts and the wool's colour in WoolEffect, while
 * the shears carry WoolCutObject with WoolBall's template as the source of new wool.
 */
using Marrowvale.Game.Islands.SkySailorVillage;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The sheep, the shears, their wool and the tailor's odds and ends.</summary>
[ToyBox]
internal static class WoolToys
{
    /// <summary>
    /// Fleece and FleeceEdge are the colours that Sheep looks for in the drawing and replaces, so
    /// they must match the art. CreamSheep maps both to themselves and keeps the drawing's own
    /// look.
    /// </summary>
    private const string Fleece = "#fff6e2";
    private const string FleeceEdge = "#c4ad98";

    private static readonly (string Name, string Wool, string Edge, double Pitch)[] Flock =
    [
        ("CreamSheep", Fleece, FleeceEdge, 300),
        ("PinkSheep", "#fba0c6", "#c25a86", 370),
        ("BlueSheep", "#7cc4f0", "#3f7fb0", 250),
    ];

    public static IEnumerable<ToyRecipe> All() =>
        Flock.Select(sheep => new ToyRecipe(sheep.Name, () => Sheep(sheep.Wool, sheep.Edge, sheep.Pitch)));

    public static Toy WoolShears()
    {
        var toy = Small(nameof(WoolShears), PickSounds.Metal, DropSounds.Metal)
            .Body(PhysicsBodyType.DynamicInteraction);
        toy["Flecks"]
            .Emits(Bits.Puff)
            .Stream(40)
            .Outwards((1, 2.4))
            .Falling(3)
            .Living((0.4, 0.7))
            .Sized((0.14, 0.26))
            .Off();
        toy.Add(() =>
            new WoolCutObject { m_ParticlesTransform = toy["Flecks"], m_WoolSourceObject = Toys.Template(WoolBall) }
        );
        return toy.OnPalm(lean: 100);
    }

    public static Toy WoolBall()
    {
        var toy = Small(nameof(WoolBall), PickSounds.Clothes, DropSounds.Clothes)
            .Pocketable()
            .Recycles(TrashType.Material);
        // A ball starts out in this colour. A sheep's wool colour is kept elsewhere, in its
        // WoolEffect.
        toy.Add<WoolResult>().SetColor(Rgba.Hex("#f5705f"));
        return toy;
    }

    public static Toy Pincushion() =>
        Small(nameof(Pincushion), PickSounds.Clothes, DropSounds.Clothes)
            .Pocketable()
            .Answers(EverydayWords.Hop(), PickSounds.Toy);

    public static Toy CottonReel() => Small(nameof(CottonReel), PickSounds.Wood, DropSounds.Wood).Pocketable();

    private static Toy Small(string name, SoundType pick, SoundType drop) =>
        new Toy(TailorWing.Things[name]).Sounds(pick, drop);

    private static Toy Sheep(string wool, string edge, double pitch)
    {
        var art = TailorWing.Things.Recoloured((Fleece, wool), (FleeceEdge, edge))["Sheep"];
        // The bleat rises by 12% and then drops to 6% below its start: a pitch of 300 gives 300,
        // 336 and 282.
        var bleat = Vowels([pitch, pitch * 1.12, pitch * 0.94], "maee", 0.7, 0.8).Flutter(10, 0.6);
        var sheep = FarmAnimals.Pet(art, "SheepEater", bleat).Body(PhysicsBodyType.DynamicInteraction);
        Array.ForEach(sheep.All("Tuft"), tuft => tuft.Add<WoolEntity>());
        sheep["Forelock"].Add<WoolEntity>().m_Minic = true;
        sheep.Add<WoolEffect>().m_Color = Rgba.Hex(wool);
        // The head gets a click circle of its own, centred 0.2 above the Head node, with the sheep
        // passed as the one that answers.
        Bodies.Circle(sheep.Touchable()["Head"], Vec2.Up * 0.2f, 0.55f, PhysicsBodyType.Click, sheep);
        return sheep;
    }
}
