namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A plant that has been let go, and stays where it is.</summary>
public class PassiveGardenFlowerEmptyPLacementModel : PlacementModelBase;
