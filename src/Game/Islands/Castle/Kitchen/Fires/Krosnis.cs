namespace Marrowvale.Game.Islands.Castle;

/// <summary>The fire under the bakery's oven.</summary>
public class Krosnis : FirePlace;
