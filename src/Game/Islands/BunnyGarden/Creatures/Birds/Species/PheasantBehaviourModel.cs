namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Species;

/// <summary>The grown pheasant.</summary>
public class PheasantBehaviourModel : ComplexBirdBehaviourModel;
