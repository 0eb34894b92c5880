namespace Marrowvale.Game.Foundation;

/// <summary>A rope on something that never moves.</summary>
public class StaticVerletSystem : VerletSystem;
