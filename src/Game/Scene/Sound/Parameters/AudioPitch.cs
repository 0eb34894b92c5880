namespace Marrowvale.Game.Scene;

/// <summary>Plays a sound faster and higher (above 1) or slower and lower.</summary>
public sealed class AudioPitch(float pitch) : AudioParameter(pitch);
