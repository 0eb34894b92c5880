namespace Marrowvale.Game.Scene;

/// <summary>A ground of sand.</summary>
public class SandLayer : GroundSubLayer;
