namespace Marrowvale.Game.Islands.Castle;

/// <summary>Marks a tool that rubs <see cref="Dirt"/> away.</summary>
public class DirtCleaner : InteractableObject;
