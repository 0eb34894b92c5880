/*
 * Makes the wood's animals as toys, each put together from a drawing, a clip list from WoodsClips,
 * handling sounds and a call. The mammals go through Furry, the two hogs by way of Hog, and the
 * snails through Snail, while Frog is built in place because of the line it shoots. The method
 * name of a mammal or of the frog is also the name of its drawing, and WoodsWing gives the
 * mammals' names to the doors of their homes, so a renamed method needs a renamed drawing.
 */
using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Game.Islands.BunnyGarden;
using static Marrowvale.Content.Islands.BunnyGarden.GardenToys;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The animals that live in the wood.</summary>
[ToyBox]
internal static class WoodsAnimals
{
    /// <summary>
    /// The three snails share it, so that the holders in WoodsWing take a snail of any colour.
    /// </summary>
    public const string SnailTag = "Snail";

    public static ArtSheet Sheet => GardenIsland.Sheet("Woods/Animals");

    public static Toy Hedgehog() => Hog(nameof(Hedgehog), pitch: 420);

    public static Toy Hoglet() => Hog(nameof(Hoglet), pitch: 680);

    public static Toy FieldMouse() =>
        Furry<MouseBehaviourModel>(
                nameof(FieldMouse),
                WoodsClips.Mouse,
                820,
                Foley.Squeak([1500, 2000, 1700], 0.1).Times(3, 0.14)
            )
            .CarriesFood();

    public static Toy Squirrel()
    {
        var chatter = Vowels([760, 900], "wi", 0.06, 0.5).Times(5, 0.09);
        var squirrel = Furry<SquirlBehaviourModel>(nameof(Squirrel), WoodsClips.Squirrel, 700, chatter).CarriesFood();

        // The squirrel's paws hold only food that it picks up itself. Food from the child goes straight to its mouth.
        squirrel.Get<HogSnapperHolder>().Parameters.m_SnapTags.Clear();
        var mouth = squirrel["Mouth"].AddMouth("MouseEater", drinks: false);
        mouth.m_FoodOutside = true;
        mouth.m_EatParticle = SmallCrumbs;
        return squirrel.OnPalm();
    }

    public static Toy Mole() =>
        Furry<MoleBehaviourModel>(
                nameof(Mole),
                WoodsClips.Mole,
                300,
                Vowels([300, 360, 280], "wo", 0.12, 0.8).Times(3, 0.17)
            )
            .With(it => it.Get<MoleBehaviourModel>().m_Template = Toys.Template(Diamonds.CutDiamond))
            .OnPalm();

    public static Toy Frog()
    {
        var croak = Vowels([150, 210, 140], "wa", 0.2, 0.9).Flutter(38, 0.9).Times(2, 0.27);
        var frog = Toy.Of<FrogBehaviourModel>(Sheet[nameof(Frog)])
            .Sounds(PickSounds.Gel, DropSounds.Gel)
            .Walks(WoodsClips.Frog)
            .Calls(Voice.Critter with { Pitch = 240 }, croak);
        frog["Mouth"].AddMouth("SmallBirdEater", drinks: false).m_EatParticle = SmallCrumbs;

        // FrogShooter has Tip as its mover, and the line runs from Rest to Tip, so it stretches
        // with the shot. The line comes first because the component after it needs it.
        var cord = frog["Cord"].Add(() => new LineView { Width = 0.09f, Colour = Rgba.Hex("#f0647a") });
        frog["Cord"]
            .Add(() => new LineRendererOfTransforms { m_LineRenderer = cord, m_Points = [frog["Rest"], frog["Tip"]] });
        frog.Add(() =>
            new FrogShooter
            {
                m_Center = frog["Rest"],
                m_Mover = frog["Tip"],
                m_Fly = frog["Catch"],
                m_Animation = frog["Pose"].Plays(WoodsClips.FrogHunting),
            }
        );
        return frog.OnPalm();
    }

    public static Toy GardenSnail() => Snail(Sheet);

    public static Toy AmberSnail() => Snail(Shelled("#f79a3e", "#b9621e", "#ffe3b0"));

    public static Toy RosySnail() => Snail(Shelled("#f0789a", "#a8355f", "#ffd9e4"));

    /// <summary>
    /// The first colour of each pair must be one that the snail is drawn in. If the drawing changes
    /// its colours, they have to change here as well, or the pairs no longer match anything.
    /// </summary>
    private static ArtSheet Shelled(string shell, string outline, string spiral) =>
        Sheet.Recoloured(("#8f7bd1", shell), ("#5d4c9c", outline), ("#d7ccf7", spiral));

    private static Toy Snail(ArtSheet sheet) =>
        Toy.Of<SnailBehaviourModel>(sheet["Snail"])
            .Sounds(PickSounds.Gel, DropSounds.Gel)
            .Tagged(SnailTag)
            .Walks(WoodsClips.Snail)
            .Calls(Voice.Critter with { Pace = 0.7 }, Vowels([480, 620, 560], "uwi", 0.5, 0.6))
            .OnPalm()
            .With(it => it.Get<PalmMount>().m_LooksAway = true);

    /// <summary>
    /// One pitch tunes both the voice and the call: at 420 the puffs are at 1050 and the vowels go
    /// from 420 to 588. Munches is needed because the RunHome clip calls its Munch method.
    /// </summary>
    private static Toy Hog(string name, double pitch) =>
        Furry<HogBehaviourModel>(
                name,
                WoodsClips.Hog,
                pitch,
                Puff(pitch * 2.5, 0.06).Times(3, 0.1).Then(Vowels([pitch, pitch * 1.4], "wi", 0.16, 0.6))
            )
            .CarriesFood()
            .With(it => it.Add<Munches>());

    /// <summary>
    /// The pitch goes to the voice alone. The call arrives ready-made, so a caller that wants the
    /// two to agree has to derive both from one number, as Hog does.
    /// </summary>
    private static Toy Furry<TBehaviour>(string name, MotionClip[] clips, double pitch, Recipe call)
        where TBehaviour : HogBehaviourModel =>
        Toy.Of<TBehaviour>(Sheet[name])
            .Sounds(PickSounds.Clothes, DropSounds.Clothes)
            .Walks(clips)
            .Calls(Voice.Critter with { Pitch = pitch }, call);
}
