namespace Marrowvale.Game.Scene.Sound.Parameters;

/// <summary>Places a sound between the left (-1) and the right (1) speaker.</summary>
public sealed class AudioPan(float pan) : AudioParameter(pan);
