namespace Marrowvale.Engine.UI;

/// <summary>Shows the nodes under it only where its own element is opaque, or only where it is not.</summary>
public sealed class UiMask : Component
{
    /// <summary>Makes the element a hole in the nodes under it, which touches pass through as well.</summary>
    public bool Inverted { get; set; }

    /// <summary>Whether the element is also seen, behind what it masks.</summary>
    public bool ShowsShape { get; set; }

    internal bool Lets(Vec2 screenPoint) => Node.UiRect.Contains(screenPoint) != Inverted;
}
