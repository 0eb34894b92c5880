namespace Marrowvale.Game.Kits;

/// <summary>Marks an emitter of a ship's part that goes on while the ship is held.</summary>
public class ConstructableShipParticlesSkip : Component;
