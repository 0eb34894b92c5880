namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of a diamond.</summary>
public class DiamondBehaviourModel : StandardDynamicBehaviourModel;
