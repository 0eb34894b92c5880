/*
 * Takes its length from the recipe up front, and renders the samples only when Make is called.
 */
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Engine.Audio;

/// <summary>A synthesised clip.</summary>
internal sealed class RecipeClip(string name, Recipe recipe) : DeferredClip(name, recipe.Length, Wave.Rate)
{
    public override Recipe Recipe => recipe;

    protected override Samples Make() => recipe.Finish();
}
