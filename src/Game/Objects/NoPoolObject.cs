namespace Marrowvale.Game.Objects;

/// <summary>Marks an object that must never be reused from a pool.</summary>
public class NoPoolObject : Component;
