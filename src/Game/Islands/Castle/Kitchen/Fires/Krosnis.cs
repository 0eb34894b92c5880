namespace Marrowvale.Game.Islands.Castle.Kitchen.Fires;

/// <summary>The fire under the bakery's oven.</summary>
public class Krosnis : FirePlace;
