namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg takes the shortest way onto the poster.</summary>
public class SuperEggPosterHomeNearestPlacementModel : SuperEggPosterHomePlacementModel
{
    protected override bool TakesNearest => true;
}
