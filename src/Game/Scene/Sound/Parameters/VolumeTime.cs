namespace Marrowvale.Game.Scene;

/// <summary>How long a sound takes to fade to a new <see cref="Volume"/>.</summary>
public sealed class VolumeTime(float seconds) : AudioParameter(seconds);
