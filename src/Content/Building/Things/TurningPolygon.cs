namespace Marrowvale.Content.Building;

/// <summary>
/// The outline of a thing to pick up, which also fits the picture while the thing lies, leans or is worn.
/// </summary>
internal sealed class TurningPolygon : PhysicsPolygon
{
    private const float Unnoticed = 0.01f;

    /// <summary>
    /// A thing below this size is on its way into or out of a house, and keeps the outline that it had.
    /// </summary>
    private const float OnItsWay = 0.5f;

    private Vec2 _right;
    private Vec2 _up;

    public override void ConvertPolygon()
    {
        (_right, _up) = Axes;
        base.ConvertPolygon();
    }

    public override void Refresh()
    {
        var (right, up) = Axes;
        if (
            Math.Min(right.Length, up.Length) > OnItsWay
            && (HasTurned(_right, right) || HasTurned(_up, up) || up.Length > _up.Length + Unnoticed)
        )
        {
            ConvertPolygon();
        }
        base.Refresh();
    }

    private (Vec2 Right, Vec2 Up) Axes => (Node.VectorToWorld(new(1, 0, 0)).XY, Node.VectorToWorld(new(0, 1, 0)).XY);

    private static bool HasTurned(Vec2 from, Vec2 to) => Vec2.Distance(from.Normalized, to.Normalized) > Unnoticed;
}
