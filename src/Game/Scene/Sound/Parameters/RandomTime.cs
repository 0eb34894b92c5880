namespace Marrowvale.Game.Scene;

/// <summary>Starts a sound at a random point, so that two of a kind do not sound as one.</summary>
public sealed class RandomTime(bool random) : AudioParameter(random ? 1 : 0);
