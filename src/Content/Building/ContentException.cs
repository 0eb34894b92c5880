namespace Marrowvale.Content.Building;

/// <summary>A mistake in a drawing or in the code that builds on it; the message says what to change.</summary>
internal sealed class ContentException(string message) : Exception(message);
