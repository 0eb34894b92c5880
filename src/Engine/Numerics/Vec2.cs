/*
 * Supplies the plane arithmetic that other code builds on: lengths, blends, angles, turns and
 * componentwise operators. Values are copied, and the methods return new vectors, but X and Y are
 * open fields that a holder can change. Lengths and distances come down to Dot, while angles
 * combine Dot for the size with Cross for the side. There are two kinds of equality: the operators
 * allow a tolerance, while Equals and the hash are exact.
 */
namespace Marrowvale.Engine.Numerics;

/// <summary>A point or direction in the plane: x right, y up.</summary>
public struct Vec2(float x, float y) : IEquatable<Vec2>
{
    public float X = x;
    public float Y = y;

    public static Vec2 Zero => default;
    public static Vec2 One => new(1, 1);
    public static Vec2 Up => new(0, 1);
    public static Vec2 Down => new(0, -1);
    public static Vec2 Left => new(-1, 0);
    public static Vec2 Right => new(1, 0);

    /// <summary>This vector after a quarter turn counter-clockwise.</summary>
    public readonly Vec2 Perpendicular => new(-Y, X);

    public readonly float LengthSquared => Dot(this, this);
    public readonly float Length => MathF.Sqrt(LengthSquared);
    public readonly bool IsFinite => float.IsFinite(X) && float.IsFinite(Y);

    /// <summary>The direction alone, or zero for a vector too short to have one.</summary>
    public readonly Vec2 Normalized => Length is > Maths.Tolerance and var length ? this / length : Zero;

    public readonly Vec2 WithX(float x) => new(x, Y);

    public readonly Vec2 WithY(float y) => new(X, y);

    /// <summary>
    /// Compares squares, so a vector that is short enough comes back unchanged without a square
    /// root. (3, 4) limited to 1 becomes (0.6, 0.8).
    /// </summary>
    public readonly Vec2 LimitedTo(float length) => LengthSquared > length * length ? Normalized * length : this;

    public static float Dot(Vec2 a, Vec2 b) => a.X * b.X + a.Y * b.Y;

    public static float Distance(Vec2 a, Vec2 b) => (a - b).Length;

    /// <summary>
    /// Works per component, so the result may be neither input: (1, 5) and (3, 2) give (1, 2), the
    /// lower left corner of their box.
    /// </summary>
    public static Vec2 Min(Vec2 a, Vec2 b) => new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y));

    public static Vec2 Max(Vec2 a, Vec2 b) => new(MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));

    public static Vec2 Lerp(Vec2 a, Vec2 b, float t) => LerpUnclamped(a, b, Maths.Clamp01(t));

    /// <summary>
    /// A share outside 0 to 1 carries on along the line: from (0, 0) to (1, 0), a share of 2 gives
    /// (2, 0).
    /// </summary>
    public static Vec2 LerpUnclamped(Vec2 a, Vec2 b, float t) => a + (b - a) * t;

    /// <summary>A step of at most <paramref name="step"/>; the last one lands exactly on the target.</summary>
    public static Vec2 MoveTowards(Vec2 from, Vec2 to, float step)
    {
        var distance = Distance(from, to);
        // The zero test keeps a negative step from dividing by zero when both points coincide.
        // From (0, 0) to (3, 4) with a step of 2, the distance is 5 and the result (1.2, 1.6).
        return distance == 0 || distance <= step ? to : from + (to - from) / distance * step;
    }

    /// <summary>The angle between two directions in degrees, 0 to 180.</summary>
    public static float Angle(Vec2 a, Vec2 b)
    {
        // One root of the product equals the product of both lengths.
        var lengths = MathF.Sqrt(a.LengthSquared * b.LengthSquared);
        // Rounding can push the cosine slightly past 1, where Acos would give NaN, hence the
        // clamp. Vectors with almost no length have no angle and give 0.
        return lengths < 1e-15f ? 0 : MathF.Acos(Maths.Clamp(Dot(a, b) / lengths, -1, 1)) * Maths.Rad2Deg;
    }

    /// <summary>The turn from one direction to another in degrees, counter-clockwise being positive.</summary>
    public static float SignedAngle(Vec2 from, Vec2 to) => Angle(from, to) * Maths.Sign(Cross(from, to));

    /// <summary>
    /// Positive when b lies counter-clockwise of a, as Right to Up gives 1, and zero when they are
    /// parallel or opposite. SignedAngle takes its sign from this.
    /// </summary>
    public static float Cross(Vec2 a, Vec2 b) => a.X * b.Y - a.Y * b.X;

    public static Vec2 FromAngle(float degrees) => Right.Rotated(degrees);

    public readonly Vec2 Rotated(float degrees)
    {
        // SinCosPi counts in half turns, so 90 degrees goes in as 0.5 and quarter turns come out
        // without the rounding error of a conversion to radians.
        var (sin, cos) = float.SinCosPi(degrees / 180);
        return new(X * cos - Y * sin, X * sin + Y * cos);
    }

    public readonly Vec3 WithZ(float z) => new(X, Y, z);

    public static implicit operator Vec2((float X, float Y) pair) => new(pair.X, pair.Y);

    public static Vec2 operator +(Vec2 a, Vec2 b) => new(a.X + b.X, a.Y + b.Y);

    public static Vec2 operator -(Vec2 a, Vec2 b) => new(a.X - b.X, a.Y - b.Y);

    public static Vec2 operator -(Vec2 a) => new(-a.X, -a.Y);

    public static Vec2 operator *(Vec2 a, Vec2 b) => new(a.X * b.X, a.Y * b.Y);

    public static Vec2 operator *(Vec2 a, float k) => new(a.X * k, a.Y * k);

    public static Vec2 operator *(float k, Vec2 a) => a * k;

    public static Vec2 operator /(Vec2 a, float k) => new(a.X / k, a.Y / k);

    /// <summary>Equal within <see cref="Maths.Tolerance"/>; <see cref="Equals(Vec2)"/> is exact.</summary>
    public static bool operator ==(Vec2 a, Vec2 b) => (a - b).LengthSquared < Maths.Tolerance * Maths.Tolerance;

    /// <summary>
    /// Defined as the negation of ==, so the two stay opposite even for NaN.
    /// </summary>
    public static bool operator !=(Vec2 a, Vec2 b) => !(a == b);

    public readonly void Deconstruct(out float x, out float y) => (x, y) = (X, Y);

    /// <summary>
    /// Float's own Equals counts NaN as equal to NaN, so such a vector can still be found as a key.
    /// </summary>
    public readonly bool Equals(Vec2 other) => X.Equals(other.X) && Y.Equals(other.Y);

    public override readonly bool Equals(object? obj) => obj is Vec2 other && Equals(other);

    /// <summary>
    /// Agrees with the exact Equals. Two vectors that == calls equal may hash differently, so
    /// nearby points are separate keys.
    /// </summary>
    public override readonly int GetHashCode() => HashCode.Combine(X, Y);

    public override readonly string ToString() => FormattableString.Invariant($"({X:0.###}, {Y:0.###})");
}
