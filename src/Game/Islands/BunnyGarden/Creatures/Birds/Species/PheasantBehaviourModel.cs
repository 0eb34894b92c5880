namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The grown pheasant.</summary>
public class PheasantBehaviourModel : ComplexBirdBehaviourModel;
