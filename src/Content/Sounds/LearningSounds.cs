using System.Runtime.CompilerServices;
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Content.Sounds;

/// <summary>The clips of the learning screens and of a question run.</summary>
internal static class LearningSounds
{
    public static SoundClip CorrectOption => Clip(LearningRecipes.CorrectOption);
    public static SoundClip WrongOption => Clip(LearningRecipes.WrongOption);
    public static SoundClip CorrectMascot => Clip(LearningRecipes.CorrectMascot);
    public static SoundClip WrongMascot => Clip(LearningRecipes.WrongMascot);
    public static SoundClip PokeMascot => Clip(LearningRecipes.PokeMascot);
    public static SoundClip ImpatientMascot => Clip(LearningRecipes.ImpatientMascot);
    public static SoundClip QuestionCounter => Clip(LearningRecipes.QuestionCounter);
    public static SoundClip IntroScreen => Clip(LearningRecipes.IntroScreen);
    public static SoundClip OutroScreen => Clip(LearningRecipes.OutroScreen);

    /// <summary>One of the named effects, by the name of its node, such as "TutorialButton".</summary>
    public static SoundClip Effect(string name) => SoundClip.FromRecipe(name, LearningRecipes.Effects[name]);

    /// <summary>Gives the audio manager's node a child with a source for each named effect.</summary>
    public static void AddEffectsTo(Node manager)
    {
        foreach (string name in LearningRecipes.Effects.Keys)
        {
            new Node(name, manager).Add(() => new SoundSource { Clip = Effect(name) });
        }
    }

    private static SoundClip Clip(Recipe recipe, [CallerMemberName] string name = "") =>
        SoundClip.FromRecipe(name, recipe);
}
