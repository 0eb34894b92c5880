using System.Runtime.CompilerServices;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Game.Islands.Castle;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Playthings;

/// <summary>The yard's small animals, who eat, blink, answer a touch and lie down in the barn.</summary>
[ToyBox]
internal static class FarmAnimals
{
    private const float LeastWidthInTray = 1.5f;
    private const float GapInTray = 0.3f;

    /// <summary>The clips of a face that has nothing but a part "Jaw".</summary>
    public static MotionClip[] Expressions =>
        [
            new MotionClip("Neutral").ScaleY("Jaw", 0.7),
            Gaping("Open"),
            Gaping("Wow"),
            Wagging("Eat"),
            Wagging("Drink"),
            Wagging("Laugh"),
            new MotionClip("Mad").ScaleY("Jaw", 0.15),
        ];

    public static Toy Piglet() =>
        Animal("PigEater", Vowels([230, 330, 210], "woi", 0.16, 0.8).Flutter(45, 0.7).Times(2, 0.22));

    public static Toy Lamb() => Animal("SheepEater", Vowels([400, 440, 380], "maee", 0.6, 0.7).Flutter(11, 0.6));

    public static Toy Puppy() => Animal("DogEater", Vowels([380, 560, 340], "wau", 0.14, 0.7).Times(2, 0.24));

    public static Toy Chick() => Animal("ChickenEater", Foley.Cheep().Times(3, 0.15));

    public static Toy Duckling() =>
        Animal("DuckEater", Vowels([520, 470], "waa", 0.13, 0.6).Flutter(60, 0.5).Times(2, 0.2));

    /// <summary>An animal from any drawing that has the piglet's parts.</summary>
    public static Toy Pet(ArtPart art, string eater, Recipe call) =>
        Pet<PrimitiveCharacterBehaviourModel>(art, eater, call);

    /// <summary>A pet with states of its own.</summary>
    public static Toy Pet<TBehaviour>(ArtPart art, string eater, Recipe call)
        where TBehaviour : PrimitiveCharacterBehaviourModel, new() =>
        WithFace(Tame<PrimitiveCharacterBehaviourDecision>(Toy.Of<TBehaviour>(art), call), eater);

    /// <summary>Makes a toy a pet, but for its face.</summary>
    public static Toy Tame<TDecisions>(Toy animal, Recipe call, params MotionClip[] moreGaits)
        where TDecisions : PrimitiveCharacterBehaviourDecision, new()
    {
        animal.Sounds(PickSounds.Clothes, DropSounds.Clothes).Body(PhysicsBodyType.Snapper);
        var voice = Voice.Critter.Takes();
        voice[(int)ExpressionType.Laugh] = new() { m_Sounds = [SoundClip.FromRecipe($"Call_{animal.Art.Name}", call)] };
        animal
            .Add<CharacterBase>()
            .SetParameters(
                new DataCharacterBase
                {
                    m_ScaleInGUI = 1,
                    m_WidthInGUI = MathF.Max(LeastWidthInTray, animal.Art.Bounds.Width + GapInTray),
                    m_EmotionSound = voice,
                }
            );
        animal.Add<TDecisions>();
        animal.Add<CharacterSnapper>();
        animal.Add<AchievementMarker>();
        animal.Root.MarkAt(Rig.SeatMark, Vec3.Zero);
        animal.Add(() =>
            new PrimitiveCharacterAnimator
            {
                m_Animation = animal.Root.CanPlay([.. Gaits(animal.Art), .. moreGaits]),
                m_NormalAnimation = CharacterAnimations.Idle,
            }
        );
        animal.Add(() => new FlipObjectDragger { m_Model = animal["Model"] });
        return animal;
    }

    /// <summary>A simple creature eats with its part "Mouth", blinks its "Eyes" and laughs at a touch.</summary>
    public static Toy WithFace(Toy animal, string eater) => WithFace<CharacterEmotions>(animal, eater, Expressions);

    /// <summary>Gives a creature a face of any class, with clips of its own.</summary>
    public static Toy WithFace<TFace>(Toy animal, string eater, MotionClip[] expressions)
        where TFace : CharacterEmotions, new() => animal.With(it => AddFace<TFace>(it, eater, expressions));

    /// <summary>Gives any thing a face, such as a part of a prop, and hands that over.</summary>
    public static TFace AddFace<TFace>(Thing animal, string eater, MotionClip[]? expressions = null)
        where TFace : CharacterEmotions, new()
    {
        animal["Mouth"].AddMouth(eater);
        var emotions = animal.Add(() =>
            new TFace { m_Animation = animal["Mouth"].CanPlay(expressions ?? Expressions) }
        );
        animal.Add(() => new CharacterEyes { m_Eyes = animal["Eyes"] });
        animal.Add<CharacterSound>();
        animal.Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });
        return emotions;
    }

    /// <summary>A little animal that eats, but goes wherever toys do.</summary>
    public static Toy Fed(this Toy animal, string eater) =>
        animal.With(it =>
        {
            it["Mouth"].AddMouth(eater, drinks: false);
            it.Add(() => new CharacterEmotions { m_Animation = it["Mouth"].CanPlay(Expressions) });
            it.Add(() => new CharacterEyes { m_Eyes = it["Eyes"] });
        });

    private static Toy Animal(string eater, Recipe call, [CallerMemberName] string name = "") =>
        Pet(Art.Sheet("Playthings/FarmAnimals")[name], eater, call);

    private static MotionClip[] Gaits(ArtPart art) =>
        [
            new MotionClip(CharacterAnimations.Idle, 2.2f)
                .Looping()
                .Squash("Body", 1, 1.04, 1)
                .Sway("Head", 5)
                .Turn("Tail", 0, 16, -10, 16, -10, 0, 0, 0),
            new MotionClip(CharacterAnimations.Dancing, 0.8f)
                .Looping()
                .MoveY("Body", 0, 0.1, 0, 0.1, 0)
                .Sway("Head", 14)
                .Sway("Tail", 25),
            Lying(art),
        ];

    /// <summary>Lays an animal on its belly, however long its legs are.</summary>
    private static MotionClip Lying(ArtPart art)
    {
        var clip = new MotionClip(FarmHouseSH.Lay, 3.4f)
            .Looping()
            .ScaleY("Legs", 0.2)
            .MoveY("Body", -HeightOf(art.Find("Coat") ?? art["Skin"]))
            .Squash("Body", 0.93, 0.98, 0.93)
            .Turn("Head", 10, 14, 10);
        return art.Find("Teats") is { } teats
            ? clip.MoveY("Udder", -HeightOf(teats)).ScaleY("Udder", 0.8).ScaleX("Legs", 0.6)
            : clip;

        float HeightOf(ArtPart part) => part.SheetPosition.Y - art.SheetPosition.Y + part.Bounds.Bottom;
    }

    public static MotionClip Gaping(string name) =>
        new MotionClip(name, 0.2f).Ending(ClipEnd.Hold).ScaleY("Jaw", 1, 2.2);

    public static MotionClip Wagging(string name) => new MotionClip(name, 0.25f).Looping().ScaleY("Jaw", 0.6, 2, 0.6);
}
