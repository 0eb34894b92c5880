namespace Marrowvale.Game.Kits.Shipbuilding.Parts;

/// <summary>Marks an emitter of a ship's part that goes on while the ship is held.</summary>
public class ConstructableShipParticlesSkip : Component;
