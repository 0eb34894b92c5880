namespace Marrowvale.Playing;

/// <summary>Something or somewhere on an island: a name or path, a node, or a point of the world.</summary>
internal readonly record struct Spot(string? Name, Node? Node, Vec2 Point)
{
    public static implicit operator Spot(string name) => new(name, null, default);

    public static implicit operator Spot(Node node) => new(null, node, default);

    public static implicit operator Spot(Vec2 point) => new(null, null, point);

    public static implicit operator Spot(Vec3 point) => point.XY;

    public static implicit operator Spot((double X, double Y) point) => new Vec2((float)point.X, (float)point.Y);

    public override string ToString() => Name ?? Node?.Name ?? $"{Point}";
}
