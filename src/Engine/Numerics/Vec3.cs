/*
 * Supplies the arithmetic of space and the bridge to System.Numerics, whose matrix functions take
 * and return Vector3. Lengths, distances and angles all come down to Dot. A Vec2 widens to a Vec3
 * by itself at depth 0, while going back takes XY, which makes the loss of depth visible. As in
 * Vec2, the operators == and != allow a tolerance, but Equals and the hash are exact.
 */
namespace Marrowvale.Engine.Numerics;

/// <summary>A point or direction in space: x right, y up, z away from the viewer.</summary>
public struct Vec3(float x, float y, float z) : IEquatable<Vec3>
{
    public float X = x;
    public float Y = y;
    public float Z = z;

    public static Vec3 Zero => default;
    public static Vec3 One => new(1, 1, 1);
    public static Vec3 Up => new(0, 1, 0);
    public static Vec3 Down => new(0, -1, 0);
    public static Vec3 Left => new(-1, 0, 0);
    public static Vec3 Right => new(1, 0, 0);
    public static Vec3 Forward => new(0, 0, 1);
    public static Vec3 Back => new(0, 0, -1);

    /// <summary>
    /// Chains to the main constructor with a depth of 0, so a flat position needs no third number.
    /// </summary>
    public Vec3(float x, float y)
        : this(x, y, 0) { }

    public readonly Vec2 XY => new(X, Y);
    public readonly float LengthSquared => Dot(this, this);
    public readonly float Length => MathF.Sqrt(LengthSquared);
    /// <summary>
    /// A single NaN or infinite component makes this false.
    /// </summary>
    public readonly bool IsFinite => float.IsFinite(X) && float.IsFinite(Y) && float.IsFinite(Z);

    /// <summary>The direction alone, or zero for a vector too short to have one.</summary>
    public readonly Vec3 Normalized => Length is > Maths.Tolerance and var length ? this / length : Zero;

    public readonly Vec3 WithX(float x) => new(x, Y, Z);

    public readonly Vec3 WithY(float y) => new(X, y, Z);

    /// <summary>
    /// Returns a changed copy and leaves this vector as it was; the same goes for WithX and WithY.
    /// </summary>
    public readonly Vec3 WithZ(float z) => new(X, Y, z);

    public static float Dot(Vec3 a, Vec3 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    public static float Distance(Vec3 a, Vec3 b) => (a - b).Length;

    /// <summary>
    /// Takes the lowest of each component, so with Max it gives the opposite corners of the box
    /// round two points.
    /// </summary>
    public static Vec3 Min(Vec3 a, Vec3 b) => new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Min(a.Z, b.Z));

    public static Vec3 Max(Vec3 a, Vec3 b) => new(MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y), MathF.Max(a.Z, b.Z));

    public static Vec3 Lerp(Vec3 a, Vec3 b, float t) => LerpUnclamped(a, b, Maths.Clamp01(t));

    /// <summary>
    /// Adds a share of the difference, so rounding may miss b slightly at a share of 1; MoveTowards
    /// returns its target itself for that reason.
    /// </summary>
    public static Vec3 LerpUnclamped(Vec3 a, Vec3 b, float t) => a + (b - a) * t;

    /// <summary>A step of at most <paramref name="step"/>; the last one lands exactly on the target.</summary>
    public static Vec3 MoveTowards(Vec3 from, Vec3 to, float step)
    {
        var distance = Distance(from, to);
        // Scales the offset to the length of the step: from zero to (2, 3, 6) the distance is 7,
        // so a step of 3.5 gives (1, 1.5, 3). With equal points the first test avoids a division
        // by zero, even for a negative step.
        return distance == 0 || distance <= step ? to : from + (to - from) / distance * step;
    }

    /// <summary>The angle between two directions in degrees, 0 to 180.</summary>
    public static float Angle(Vec3 a, Vec3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared * b.LengthSquared);
        // Below the threshold the division would be meaningless, so the angle is 0. The clamp
        // keeps rounding from taking Acos out of its range. For (1, 0, 0) and (1, 1, 0) the cosine
        // is about 0.707, which gives 45 degrees.
        return lengths < 1e-15f ? 0 : MathF.Acos(Maths.Clamp(Dot(a, b) / lengths, -1, 1)) * Maths.Rad2Deg;
    }

    /// <summary>
    /// Perpendicular to both inputs, with Right and Up giving Forward. Swapping the inputs flips
    /// the sign, and parallel inputs give zero.
    /// </summary>
    public static Vec3 Cross(Vec3 a, Vec3 b) =>
        new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);

    public static implicit operator Vec3(Vec2 v) => new(v.X, v.Y, 0);

    public static implicit operator Vec3((float X, float Y, float Z) triple) => new(triple.X, triple.Y, triple.Z);

    /// <summary>
    /// Needs a cast, while the way out below does not. Were both implicit, a sum of a Vec3 and a
    /// Vector3 would be ambiguous; as it is, it gives a Vector3.
    /// </summary>
    public static explicit operator Vec3(System.Numerics.Vector3 v) => new(v.X, v.Y, v.Z);

    public static implicit operator System.Numerics.Vector3(Vec3 v) => new(v.X, v.Y, v.Z);

    public static Vec3 operator +(Vec3 a, Vec3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    public static Vec3 operator -(Vec3 a, Vec3 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    public static Vec3 operator -(Vec3 a) => new(-a.X, -a.Y, -a.Z);

    /// <summary>
    /// Multiplies component by component, as for a scale; Dot and Cross are the vector products.
    /// </summary>
    public static Vec3 operator *(Vec3 a, Vec3 b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z);

    public static Vec3 operator *(Vec3 a, float k) => new(a.X * k, a.Y * k, a.Z * k);

    public static Vec3 operator *(float k, Vec3 a) => a * k;

    public static Vec3 operator /(Vec3 a, float k) => new(a.X / k, a.Y / k, a.Z / k);

    /// <summary>Equal within <see cref="Maths.Tolerance"/>; <see cref="Equals(Vec3)"/> is exact.</summary>
    public static bool operator ==(Vec3 a, Vec3 b) => (a - b).LengthSquared < Maths.Tolerance * Maths.Tolerance;

    /// <summary>
    /// The tolerance does not chain: a can equal b and b equal c while a differs from c.
    /// </summary>
    public static bool operator !=(Vec3 a, Vec3 b) => !(a == b);

    public readonly void Deconstruct(out float x, out float y, out float z) => (x, y, z) = (X, Y, Z);

    public readonly bool Equals(Vec3 other) => X.Equals(other.X) && Y.Equals(other.Y) && Z.Equals(other.Z);

    public override readonly bool Equals(object? obj) => obj is Vec3 other && Equals(other);

    /// <summary>
    /// Built from the same exact components as Equals, so the tolerance of == plays no part in
    /// dictionaries and sets.
    /// </summary>
    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Z);

    /// <summary>
    /// Writes a decimal point whatever the machine's culture, and at most three decimals, so
    /// vectors that differ slightly can print alike.
    /// </summary>
    public override readonly string ToString() => FormattableString.Invariant($"({X:0.###}, {Y:0.###}, {Z:0.###})");
}
