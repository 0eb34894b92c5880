namespace Marrowvale.Game.Kits.Compositing.Slots;

/// <summary>The reach of a slot.</summary>
public class CompositorSnapperHolderPhysicsCircle : CompositorConnectionPhysicsCircle;
