namespace Marrowvale.Content.Islands.Castle;

/// <summary>The words that give a small creature a voice, a face and its motion.</summary>
internal static class CritterWords
{
    private static readonly ExpressionType[] OpenMouthed = [ExpressionType.Wow, ExpressionType.Laugh];

    /// <summary>The creature's part "Mouth" is "Shut", and "Wide" while it exclaims or laughs.</summary>
    public static T Speaks<T, TCharacter>(this T thing, Voice voice)
        where T : Thing
        where TCharacter : CharacterBase, new()
    {
        thing
            .Add<TCharacter>()
            .SetParameters(
                new DataCharacterBase
                {
                    m_ScaleInGUI = 1,
                    m_WidthInGUI = 2.2f,
                    m_EmotionSound = voice.Takes(),
                }
            );
        thing.Add<CharacterSound>();

        var shapes = OpenMouthed.Select(expression =>
            new MotionClip($"{expression}", 0.5f).Looping().Hide("Shut").Show("Wide").Squash("Wide", 1, 0.8, 1)
        );
        thing.Add(() => new CharacterEmotions { m_Animation = thing["Mouth"].CanPlay([new("Neutral"), .. shapes]) });
        return thing;
    }

    /// <summary>The creature blinks its "Eyes", laughs at a touch, and plays its first clip unless told otherwise.</summary>
    public static Toy Lives(this Toy toy, params MotionClip[] clips)
    {
        toy.Add(() =>
            new PrimitiveCharacterAnimator { m_Animation = toy.Root.Plays(clips), m_NormalAnimation = clips[0].Name }
        );
        toy.Add<ObjectDragger>();
        toy.Add(() => new CharacterEyes { m_Eyes = toy["Eyes"] });
        toy.Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });
        return toy;
    }

    /// <summary>The parts "LeftWing" and "RightWing" beat once, by so many degrees either way.</summary>
    public static MotionClip Flapping(this MotionClip clip, double degrees, double raised = 0) =>
        clip.Turn("RightWing", raised - degrees, raised + degrees, raised - degrees)
            .Turn("LeftWing", degrees - raised, -degrees - raised, degrees - raised);
}
