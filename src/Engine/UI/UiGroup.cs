namespace Marrowvale.Engine.UI;

/// <summary>Fades a branch of the UI, or switches its controls or its touches, all at once.</summary>
public sealed class UiGroup : Component
{
    /// <summary>A branch that is faded out still takes touches.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>When off, the controls in the branch are hit but do nothing.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When off, touches pass through the branch.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>How much of a node its own group and those above it let show.</summary>
    public static float AlphaOf(Node? node) =>
        node is null ? 1 : Maths.Clamp01(node.GetEnabled<UiGroup>()?.Alpha ?? 1) * AlphaOf(node.Parent);

    internal static bool AllowsUse(Node? node) =>
        node is null || (node.GetEnabled<UiGroup>() is not { Interactable: false } && AllowsUse(node.Parent));

    internal static bool AllowsTouches(Node? node) =>
        node is null || (node.GetEnabled<UiGroup>() is not { BlocksTouches: false } && AllowsTouches(node.Parent));
}
