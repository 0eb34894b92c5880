namespace Marrowvale.Game.Runtime;

/// <summary>Marks a body as one by which things are selected.</summary>
public class PhysicsSelectionBodyBase : PhysicsBody;
