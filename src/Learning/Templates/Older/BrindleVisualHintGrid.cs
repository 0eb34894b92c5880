namespace Marrowvale.Learning.Templates;

/// <summary>The measures of a hint's grid, and the path across it.</summary>
public sealed class BrindleVisualHintGrid : Component
{
    /// <summary>Columns and rows, in the order in which they are walked.</summary>
    public Vec2[] path = [];
    public float cellSize;
    public float spacing;

    public void SetupGrid(int length) => path = new Vec2[length];
}
