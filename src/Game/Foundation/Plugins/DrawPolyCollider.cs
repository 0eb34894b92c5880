namespace Marrowvale.Game.Foundation;

/// <summary>Marks a polygon collider whose outline authors want to see; it does nothing in play.</summary>
public class DrawPolyCollider : Component;
