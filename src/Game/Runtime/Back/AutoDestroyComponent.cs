namespace Marrowvale.Game.Runtime;

/// <summary>A marker for objects meant to be cleared away; nothing acts on it.</summary>
public class AutoDestroyComponent : InteractableObject;
