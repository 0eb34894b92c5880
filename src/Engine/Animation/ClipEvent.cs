namespace Marrowvale.Engine.Animation;

/// <summary>A method that a clip calls by name, on its player's node, as it passes a share of its length.</summary>
public sealed record ClipEvent(float At, string Method, object? Argument);
