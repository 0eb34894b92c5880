namespace Marrowvale.Game.Islands.SkyVillage.PassiveGarden;

/// <summary>A plant that has been let go, and stays where it is.</summary>
public class PassiveGardenFlowerEmptyPLacementModel : PlacementModelBase;
