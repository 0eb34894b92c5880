namespace Marrowvale.Game.Props;

/// <summary>How far a part or a slot reaches for the other; the station sets its radius.</summary>
public class CompositorConnectionPhysicsCircle : PhysicsSingleCircle;
