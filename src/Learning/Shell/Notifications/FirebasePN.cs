namespace Marrowvale.Learning.Shell;

/// <summary>Marks the place of a second push service that this edition does not use.</summary>
public sealed class FirebasePN : Component;
