namespace Marrowvale.Game.Foundation.Verlet;

/// <summary>A rope on something that never moves.</summary>
public class StaticVerletSystem : VerletSystem;
