namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Tells an animal's decision that it has just come out of its home.</summary>
public class AutomaticsTrackOutMarkParams : PlacementModelBaseParams;
