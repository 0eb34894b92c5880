namespace Marrowvale.Content.Bathing;

/// <summary>Marks a small creature that is as simple as any toy, but looks alive.</summary>
internal sealed class Alive : Component;
