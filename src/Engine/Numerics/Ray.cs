namespace Marrowvale.Engine.Numerics;

/// <summary>A half-line, such as the one from a camera through a point of the screen.</summary>
public readonly struct Ray(Vec3 origin, Vec3 direction)
{
    public Vec3 Origin { get; } = origin;
    public Vec3 Direction { get; } = direction.Normalized;

    public Vec3 PointAt(float distance) => Origin + Direction * distance;

    /// <summary>Whether, and how far ahead, the ray meets the plane through a point.</summary>
    public bool HitsPlane(Vec3 point, Vec3 normal, out float distance)
    {
        var approach = Vec3.Dot(Direction, normal);
        distance = Maths.DivideOrZero(Vec3.Dot(point - Origin, normal), approach);
        return distance > 0;
    }
}
