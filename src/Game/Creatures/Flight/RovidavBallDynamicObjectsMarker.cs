using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Creatures;

/// <summary>Marks the node under which summoned fliers and the ball fly.</summary>
public class RovidavBallDynamicObjectsMarker : RovidavBallMarker;
