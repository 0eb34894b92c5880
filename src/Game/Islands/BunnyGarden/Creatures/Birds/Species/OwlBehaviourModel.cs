namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Species;

/// <summary>The mother owl.</summary>
public class OwlBehaviourModel : ComplexBirdBehaviourModel;
