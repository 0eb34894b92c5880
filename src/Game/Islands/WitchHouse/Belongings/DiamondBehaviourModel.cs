namespace Marrowvale.Game.Islands.WitchHouse.Belongings;

/// <summary>The states of a diamond.</summary>
public class DiamondBehaviourModel : StandardDynamicBehaviourModel;
