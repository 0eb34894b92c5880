namespace Marrowvale.Game.Foundation;

/// <summary>One cubic curve in its node's space, such as a worm's body, whose far end can be pulled about.</summary>
public class BezierCurve : Component
{
    public Vec3[] points = [new(1, 0), new(2, 0), new(3, 0), new(4, 0)];

    private Vec3[] m_StartingPoints = [];

    public override void OnFirstFrame() => m_StartingPoints = [.. points];

    public Vec3 GetPoint(float t)
    {
        var (a, b, c) = Between(t);
        return Node.ToWorld(Vec3.Lerp(Vec3.Lerp(a, b, t), Vec3.Lerp(b, c, t), t));
    }

    public Vec3 GetVelocity(float t)
    {
        var (a, b, c) = Between(t);
        return Node.VectorToWorld(3 * Vec3.Lerp(b - a, c - b, t));
    }

    public Vec3 GetDirection(float t) => GetVelocity(t).Normalized;

    /// <summary>Takes a point of the world; the node is taken to be unturned and unscaled.</summary>
    public void SetLastPoint(Vec3 p) => points[^1] = p - Node.Position;

    public Vec3 GetLastStartingPoint() => m_StartingPoints[^1] + Node.Position;

    private (Vec3, Vec3, Vec3) Between(float t) =>
        (Vec3.Lerp(points[0], points[1], t), Vec3.Lerp(points[1], points[2], t), Vec3.Lerp(points[2], points[3], t));
}
