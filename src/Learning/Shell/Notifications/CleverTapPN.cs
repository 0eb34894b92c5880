namespace Marrowvale.Learning.Shell;

/// <summary>Marks the place of a push service that this edition does not use.</summary>
public sealed class CleverTapPN : Component;
