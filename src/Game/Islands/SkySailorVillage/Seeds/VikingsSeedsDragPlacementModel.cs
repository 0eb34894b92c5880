namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The drag of a seed bag, which knows nothing of the tray.</summary>
public class VikingsSeedsDragPlacementModel : StandardDraggingPlacementModel;
