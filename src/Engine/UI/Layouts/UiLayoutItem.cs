namespace Marrowvale.Engine.UI.Layouts;

/// <summary>Gives one child a special part in its parent's layout.</summary>
public sealed class UiLayoutItem : Component
{
    /// <summary>The layout leaves this child alone.</summary>
    public bool Ignored { get; set; }

    /// <summary>When above 0, the child's length in a row or column is its share of what the others leave.</summary>
    public float Share { get; set; }
}
