namespace Marrowvale.Game.Scene;

/// <summary>On a ground that hovering things (leviathans) look through.</summary>
public class GroundNoLeviathanTag : Component;
