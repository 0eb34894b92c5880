namespace Marrowvale.Content.Building;

/// <summary>Marks a ground that is drawn as water, so that whoever is let go in it stays there.</summary>
internal sealed class Tub : Component;
