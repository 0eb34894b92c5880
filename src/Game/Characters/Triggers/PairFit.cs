namespace Marrowvale.Game.Characters;

/// <summary>The turn, scale and shift that lay two points of a worn thing on two points of its wearer.</summary>
internal readonly record struct PairFit(PointPair Marks, PointPair Markers)
{
    public Quat Rotation => Quat.FromAngles(0, 0, Vec2.SignedAngle(Marks.Span, Markers.Span));

    /// <summary>The scale at which both pairs are equally wide, within limits.</summary>
    public float ScaleBetween(float min, float max) =>
        Maths.Clamp(Maths.DivideOrZero(Markers.Span.Length, Marks.Span.Length), min, max);

    public Vec3 PositionAt(float scale) => Markers.Middle - scale * (Rotation * Marks.Middle);
}

/// <summary>Two points that belong together, such as the eyes or the ends of a brim.</summary>
internal readonly record struct PointPair(Vec3 Left, Vec3 Right)
{
    public Vec2 Span => (Right - Left).XY;

    public Vec3 Middle => (Left + Right) / 2;

    /// <summary>Where two nodes are in the space of a third.</summary>
    public static PointPair Within(Node space, Node left, Node right) =>
        new(space.ToLocal(left.Position), space.ToLocal(right.Position));
}
