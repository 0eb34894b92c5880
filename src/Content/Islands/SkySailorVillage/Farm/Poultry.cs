/*
 * Builds three grown birds and their three kinds of young, matched to each other by
 * VikingsChickenType. Each public factory gives only a name, a kind and a synthesised call, with
 * an eater for the grown ones, and leaves the assembly to Mother or Young. The name is also the
 * key of the art in the animal sheet. Both helpers set the kind on the behaviour after the toy is
 * made, so a new bird needs the same kind in both its factories.
 */
using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.Islands.SkySailorVillage;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The hen, the goose and the duck, and the broods that follow them.</summary>
[ToyBox]
internal static class Poultry
{
    private static ArtSheet Sheet => FarmWing.Sheet("Animals");

    /// <summary>
    /// The call is a short note three times over, peaking at 520, followed by a single higher one
    /// that peaks at 760.
    /// </summary>
    public static Toy YardHen() =>
        Mother(
            nameof(YardHen),
            VikingsChickenType.Chicken,
            "ChickenEater",
            Vowels([430, 520, 400], "wo", 0.08, 0.7).Times(3, 0.15).Then(Vowels([520, 760, 640], "waa", 0.28, 0.7))
        );

    public static Toy YardGoose() =>
        Mother(
            nameof(YardGoose),
            VikingsChickenType.Goose,
            "DuckEater",
            Vowels([330, 450, 410], "oa", 0.2, 0.7).Flutter(70, 0.5).Times(2, 0.3)
        );

    public static Toy YardDuck() =>
        Mother(
            nameof(YardDuck),
            VikingsChickenType.Duck,
            "DuckEater",
            Vowels([360, 300], "waa", 0.15, 0.7).Flutter(55, 0.6).Times(3, 0.2)
        );

    /// <summary>The hen's chicks have no track of their own, and vanish in the door of the hen house.</summary>
    public static Toy Peeper()
    {
        // Chicks use the base behaviour itself, while goslings and ducklings use
        // ChickenSlaveBehaviourModel, which derives from it.
        var chick = Young<VikingsChickenChildBehviourModel>(
            nameof(Peeper),
            VikingsChickenType.Chicken,
            Foley.Cheep().Times(3, 0.14)
        );
        // The "Bow" node must carry a SpriteView itself, since a missing one would be passed on as
        // null.
        chick.Add(() =>
            new ColorSpriteOnStart
            {
                m_SpriteToColor = chick["Bow"].Get<SpriteView>()!,
                m_Colors = [Hues.Red, Hues.Teal, Hues.Violet, Hues.Pink],
            }
        );
        return chick;
    }

    /// <summary>
    /// The same cheep as the chick's, but lowered to 0.7 of its pitch and given twice instead of
    /// three times.
    /// </summary>
    public static Toy Gosling() =>
        Young<ChickenSlaveBehaviourModel>(
            nameof(Gosling),
            VikingsChickenType.Goose,
            Foley.Cheep().Pitched(0.7).Times(2, 0.2)
        );

    public static Toy Dabbler() =>
        Young<ChickenSlaveBehaviourModel>(
            nameof(Dabbler),
            VikingsChickenType.Duck,
            Vowels([700, 620], "waa", 0.1, 0.55).Flutter(60, 0.5).Times(2, 0.16)
        );

    /// <summary>
    /// Pet creates the bird with its behaviour, face and call, and the tag is the one that figures
    /// use. The drawn height is cut to 0.35 in place, so this must happen only once for each bird.
    /// </summary>
    private static Toy Mother(string name, VikingsChickenType kind, string eater, Recipe call)
    {
        var bird = FarmAnimals.Pet<VikingsChickenBehaaviourModel>(Sheet[name], eater, call).Tagged(Figure.Tag);
        bird.Get<VikingsChickenBehaaviourModel>().m_Type = kind;
        bird.Bottom.m_DrawnHeight *= 0.35f;
        return bird;
    }

    /// <summary>
    /// The constraint guarantees that m_Type exists and that Toy.Of can create the behaviour. Young
    /// birds do not go through Pet, so the animator, the flip component, the mouth and the voice
    /// are added here one by one. The mouth takes food but no drink.
    /// </summary>
    private static Toy Young<TBehaviour>(string name, VikingsChickenType kind, Recipe call)
        where TBehaviour : VikingsChickenChildBehviourModel, new()
    {
        var chick = Toy.Of<TBehaviour>(Sheet[name]).Sounds(PickSounds.Clothes, DropSounds.Clothes);
        chick.Get<TBehaviour>().m_Type = kind;
        // The player is made on the chick's own root from a fresh set of clips, so no two chicks
        // share an animation.
        chick.Add(() => new VikingsChickenChildAnimator { m_Animation = chick.Root.CanPlay(Gaits()) });
        chick.Add(() => new FlipObjectDragger { m_Model = chick["Model"] });
        chick["Mouth"].AddMouth("SmallBirdEater", drinks: false);
        return chick.Calls<CharacterBase>(Voice.Critter, call).Fidgets(ExpressionType.Laugh, least: 25, most: 60);
    }

    /// <summary>
    /// The clip names come from the constants of the step classes, which ties each movement to the
    /// step that asks for it. Tracks with several keys end on their first value, as in 12, 42, 12,
    /// so that the loops close. A single value, such as the 10 degrees of the running body, is a
    /// lean held throughout.
    /// </summary>
    private static MotionClip[] Gaits() =>
        [
            new MotionClip(AnimalSteps.IdleClip, 1.7f).Looping().Squash("Body", 1, 1.05, 1).Sway("Head", 7),
            new MotionClip(AnimalSteps.RunClip, 0.3f)
                .Looping()
                .Sway("LeftLeg", 40)
                .Sway("RightLeg", -40)
                .MoveY("Body", 0, 0.05, 0, 0.05, 0)
                .Turn("Body", 10)
                .Turn("Wing", 0, 45, 0),
            new MotionClip(ChickSteps.EatClip, 0.45f)
                .Looping()
                .Turn("Body", 12, 42, 12)
                .Turn("Head", 5, 30, 5)
                .Turn("Wing", 0, 20, 0),
        ];
}
