namespace Marrowvale.Content.Building;

/// <summary>On the ground of a shelf that is full of toys, so that people and horses come down in front of it.</summary>
internal sealed class ToyShelf : Component;
