namespace Marrowvale.Game.Islands.Gardens.Eggs.States;

/// <summary>A super egg takes the shortest way onto the poster.</summary>
public class SuperEggPosterHomeNearestPlacementModel : SuperEggPosterHomePlacementModel
{
    protected override bool TakesNearest => true;
}
