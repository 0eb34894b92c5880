namespace Marrowvale.Game.Scene;

/// <summary>How much of a sound at a world position reaches the player, from 0 to 1.</summary>
public delegate float AudioControllerDistanceMethod(Vec3 position, AudioControllerDistanceParams? prm);
