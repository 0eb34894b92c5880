namespace Marrowvale.Game.Scene.Ground;

/// <summary>A ground of sand.</summary>
public class SandLayer : GroundSubLayer;
