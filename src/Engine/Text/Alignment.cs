namespace Marrowvale.Engine.Text;

/// <summary>The nine places in a box where text, or the children of a layout, can sit.</summary>
public enum Alignment
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}

/// <summary>Turns an alignment into numbers.</summary>
public static class AlignmentExtensions
{
    /// <summary>The place as shares of the box, from (0, 0) at the bottom left to (1, 1) at the top right.</summary>
    public static Vec2 ToShares(this Alignment alignment) => new((int)alignment % 3 / 2f, 1 - (int)alignment / 3 / 2f);
}
