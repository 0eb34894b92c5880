namespace Marrowvale.Game.Islands.GardenCreatures.Homes;

/// <summary>Tells an animal's decision that it has just come out of its home.</summary>
public class AutomaticsTrackOutMarkParams : PlacementModelBaseParams;
