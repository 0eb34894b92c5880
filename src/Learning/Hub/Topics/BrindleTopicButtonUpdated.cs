namespace Marrowvale.Learning.Hub;

/// <summary>Marks a topic tile of the list screen. It has no behaviour.</summary>
public sealed class BrindleTopicButtonUpdated : Component;
