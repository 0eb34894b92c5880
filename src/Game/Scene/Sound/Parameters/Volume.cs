namespace Marrowvale.Game.Scene;

/// <summary>A sound's greatest volume: taken at once at creation, faded to afterwards.</summary>
public sealed class Volume(float volume) : AudioParameter(volume);
