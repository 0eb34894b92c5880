namespace Marrowvale.Learning.Hub;

/// <summary>One of the publisher's other games on the panel that lists them.</summary>
public sealed class BrindleCrossPromotionElement : Component
{
    public string Id { get; set; } = "";

    public string Link { get; set; } = "";
}
