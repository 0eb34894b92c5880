namespace Marrowvale.Game.Runtime;

/// <summary>Marks a collider as a part of an island, named after its node.</summary>
public class GamePlayZone : Component;
