/*
 * Turns a collision body into outline points, from which BoxOf takes the bounds. Circles and
 * capsules share Rounded, a circle being a capsule whose ends coincide.
 */
namespace Marrowvale.Playing;

/// <summary>The outline of a collision body where its node is now, without refreshing it.</summary>
internal static class BodyShapes
{
    private const int PointsPerEnd = 13;

    public static Rect BoxOf(PhysicsBody body) => Rect.Around(OutlineOf(body));

    /// <summary>
    /// A polygon's own points win, shifted by its position only; without them its collider's
    /// outline serves, and failing that a single point.
    /// </summary>
    public static Vec2[] OutlineOf(PhysicsBody body) =>
        body switch
        {
            PhysicsSingleCircle circle => Rounded(circle.Node, circle.Node, circle.m_Radius),
            PhysicsCapsule capsule => Rounded(capsule.GetA(), capsule.GetB(), capsule.m_Radius),
            PhysicsPolygon polygon when polygon.GetPoints() is [_, ..] points => Array.ConvertAll(
                points,
                point => body.Node.Position.XY + point
            ),
            PhysicsPolygon { m_Collider: { } collider } => collider.Outline.ToArray(),
            _ => [body.Node.Position.XY],
        };

    /// <summary>
    /// Thirteen points make twelve steps of 15 degrees, a half circle around each end. Equal ends
    /// have no direction, so Vec2.Right stands in.
    /// </summary>
    private static Vec2[] Rounded(Node from, Node to, float radius)
    {
        var a = from.Position.XY;
        var b = to.Position.XY;
        var side = (a == b ? Vec2.Right : (b - a).Normalized).Rotated(90) * radius;
        var turns = Enumerable.Range(0, PointsPerEnd).Select(i => side.Rotated(180f * i / (PointsPerEnd - 1))).ToList();
        return [.. turns.Select(turn => a + turn), .. turns.Select(turn => b - turn)];
    }
}
