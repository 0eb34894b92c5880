namespace Marrowvale.Game.Islands.GardenCreatures.Birds.Species;

/// <summary>The grown parrot.</summary>
public class PorrotBehaviourModel : ComplexBirdBehaviourModel;
