namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The grown parrot.</summary>
public class PorrotBehaviourModel : ComplexBirdBehaviourModel;
