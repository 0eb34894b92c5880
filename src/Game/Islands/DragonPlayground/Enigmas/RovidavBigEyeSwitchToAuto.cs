namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Marks the place where a big eye starts to move by itself.</summary>
public class RovidavBigEyeSwitchToAuto : AdvancedBehaviour_Old;
