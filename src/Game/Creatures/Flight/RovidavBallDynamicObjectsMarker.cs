namespace Marrowvale.Game.Creatures.Flight;

/// <summary>Marks the node under which summoned fliers and the ball fly.</summary>
public class RovidavBallDynamicObjectsMarker : RovidavBallMarker;
