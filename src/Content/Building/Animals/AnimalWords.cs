using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Building;

/// <summary>The words for small animals that get about by themselves.</summary>
internal static class AnimalWords
{
    /// <summary>
    /// The animal plays its clips by name, starting with the first, and turns its part "Model", drawn facing left, the way
    /// it goes. The clips' events reach the components on its root.
    /// </summary>
    public static Toy Walks(this Toy animal, params MotionClip[] clips)
    {
        animal.Add(() =>
            new BeeAnimator { m_Animation = animal.Root.CanPlay(clips), m_InitialAnimation = clips[0].Name }
        );
        animal.Add(() => new FlipObjectDragger { m_Model = animal["Model"] });
        return animal.Snaps();
    }

    /// <summary>
    /// The animal blinks its part "Eyes", talks with the "Jaw" in its part "Mouth", and answers a touch with its call.
    /// </summary>
    public static Toy Calls(this Toy animal, Voice voice, Recipe call) => animal.Calls<CharacterNoGuiBase>(voice, call);

    /// <summary>The same words for an animal whose character is of another class.</summary>
    public static Toy Calls<TCharacter>(this Toy animal, Voice voice, Recipe call)
        where TCharacter : CharacterBase, new()
    {
        var takes = voice.Takes();
        takes[(int)ExpressionType.Laugh] = new() { m_Sounds = [SoundClip.FromRecipe($"Call_{animal.Art.Name}", call)] };
        animal.Add<TCharacter>().SetParameters(new DataCharacterBase { m_EmotionSound = takes });
        animal.Add<CharacterSound>();

        MotionClip[] faces = [.. FarmAnimals.Expressions, new MotionClip("Smile").ScaleY("Jaw", 1.5)];
        animal.Add(() => new CharacterEmotions { m_Animation = animal["Mouth"].CanPlay(faces) });
        animal.Add(() => new CharacterEyes { m_Eyes = animal["Eyes"] });
        animal.Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });
        return animal;
    }

    /// <summary>The animal carries food on its markers "Spot...", as every kind of hog must.</summary>
    public static Toy CarriesFood(this Toy animal) =>
        animal.With(it =>
            it.AddHolder(
                () => new HogSnapperHolder { m_SnapTransformName = BottomSnapperHolder.BottomMark },
                new() { m_SnapTags = [FoodParameters.Tag] }
            )
        );

    /// <summary>
    /// Left alone, the animal now and then shows an expression and one of its clips "AutoAction0" to "AutoAction2".
    /// </summary>
    public static Toy Fidgets(this Toy animal, ExpressionType expression, float least, float most)
    {
        animal.Add(() =>
            new AnimalsAutoEmotions
            {
                m_Expresion = expression,
                m_MinTime = least,
                m_MaxTime = most,
            }
        );
        animal.Add<AnimalsAutoSelector>();
        return animal;
    }
}
