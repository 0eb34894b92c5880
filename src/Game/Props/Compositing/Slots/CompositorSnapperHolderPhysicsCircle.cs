namespace Marrowvale.Game.Props;

/// <summary>The reach of a slot.</summary>
public class CompositorSnapperHolderPhysicsCircle : CompositorConnectionPhysicsCircle;
