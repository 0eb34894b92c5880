namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A nesting bird lands or flies on, as a master bird does.</summary>
public class NesterBirdPostDragPlacementModel : ComplexBirdPostDragPlacementModel;
