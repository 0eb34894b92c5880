namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The mother owl.</summary>
public class OwlBehaviourModel : ComplexBirdBehaviourModel;
