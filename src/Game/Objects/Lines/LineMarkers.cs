namespace Marrowvale.Game.Objects;

/// <summary>What the lines through markers, and the pieces at their ends, have in common.</summary>
internal static class LineMarkers
{
    /// <summary>Four markers give the curve between the middle two.</summary>
    public const int PerSegment = 4;

    /// <summary>The markers' places in the world or in another node, into an array that is reused.</summary>
    public static void Read(ReadOnlySpan<Node> markers, ref Vec3[] positions, Node? space = null)
    {
        Array.Resize(ref positions, markers.Length);
        for (var i = 0; i < markers.Length; i++)
        {
            positions[i] = space?.ToLocal(markers[i].Position) ?? markers[i].Position;
        }
    }

    /// <summary>The middle of the last segment, from which an end piece takes its direction.</summary>
    public static Vec3 BeforeEnd(Node[] markers, float tension, float bias)
    {
        using var last = Scratch<Vec3>.Rent();
        foreach (var marker in markers.AsSpan(^PerSegment))
        {
            last.Items.Add(marker.Position);
        }
        return Hermite.Hermite3D(last.Items, 0, 0.5f, tension, bias);
    }

    /// <summary>The z angle at which a node's up axis points from one place to another.</summary>
    public static float Heading(Vec3 from, Vec3 to) => -Vectors.Angle((to - from).XY);

    public static void TurnAndPlace(Node piece, float angle, float degreesPerSecond, Vec3 position)
    {
        piece.LocalAngles = new(
            0,
            0,
            Maths.MoveTowardsAngle(piece.LocalAngles.Z, angle, degreesPerSecond * Clock.Delta)
        );
        piece.Position = position;
    }
}
