namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The state by which a catcher knows that the playground's ball is still in the air.</summary>
public class RovidavBallFlyPlacementModel : LeviathanPostDragPlacementModel;
