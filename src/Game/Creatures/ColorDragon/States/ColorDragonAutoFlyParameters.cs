namespace Marrowvale.Game.Creatures.ColorDragon.States;

/// <summary>Marks a dragon that flies by itself when it is called.</summary>
public class ColorDragonAutoFlyParameters : Component;
