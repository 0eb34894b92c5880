namespace Marrowvale.Learning.Accounts;

/// <summary>The evenly spread scroll positions at which a list of pages comes to rest.</summary>
internal static class SnapPoints
{
    /// <summary>The share of the remaining way that one step of snapping covers.</summary>
    public const float Pull = 0.1f;

    public static float[] For(int count) =>
        [.. Enumerable.Range(0, count).Select(i => Maths.DivideOrZero(i, count - 1))];

    /// <summary>The point that is less than half a step away. With fewer than two there is nothing to snap to.</summary>
    public static int? Near(float[] points, float position) =>
        points is [_, var step, ..]
        && Array.FindIndex(points, point => MathF.Abs(position - point) < step / 2) is >= 0 and var index
            ? index
            : null;
}
