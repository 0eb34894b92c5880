namespace Marrowvale.Game.Creatures;

/// <summary>Marks a dragon that flies by itself when it is called.</summary>
public class ColorDragonAutoFlyParameters : Component;
