namespace Marrowvale.Game.Scene;

/// <summary>Places a sound between the left (-1) and the right (1) speaker.</summary>
public sealed class AudioPan(float pan) : AudioParameter(pan);
