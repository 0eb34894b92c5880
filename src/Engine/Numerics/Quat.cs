using System.Numerics;

namespace Marrowvale.Engine.Numerics;

/// <summary>A rotation in space. Angles are degrees and apply about z, then x, then y.</summary>
public readonly struct Quat(float x, float y, float z, float w) : IEquatable<Quat>
{
    public readonly float X = x;
    public readonly float Y = y;
    public readonly float Z = z;
    public readonly float W = w;

    public static Quat Identity => new(0, 0, 0, 1);

    public Quat Inverse => new(-X, -Y, -Z, W);

    /// <summary>The same rotation at unit length; an unset or broken one becomes no rotation.</summary>
    public Quat Normalized =>
        MathF.Sqrt(Dot(this, this)) is > 1e-9f and < float.PositiveInfinity and var length
            ? new(X / length, Y / length, Z / length, W / length)
            : Identity;

    /// <summary>The angles of this rotation, each in [0, 360).</summary>
    public Vec3 Angles
    {
        get
        {
            double x = X,
                y = Y,
                z = Z,
                w = W;
            var sinX = 2 * (w * x - y * z);
            var sinZ = 2 * (w * z + x * y);
            var cosZ = w * w - x * x + y * y - z * z;
            var cosX = Math.Sqrt(sinZ * sinZ + cosZ * cosZ);
            // Looking straight up or down, y and z turn about the same axis: give the whole turn to y.
            return cosX < 1e-5
                ? new(Degrees(sinX, 0), Degrees(2 * (w * y - x * z), w * w + x * x - y * y - z * z), 0)
                : new(
                    Degrees(sinX, cosX),
                    Degrees(2 * (w * y + x * z), w * w - x * x - y * y + z * z),
                    Degrees(sinZ, cosZ)
                );
        }
    }

    public static Quat FromAngles(Vec3 degrees) => FromAngles(degrees.X, degrees.Y, degrees.Z);

    public static Quat FromAngles(float x, float y, float z)
    {
        var (sinZ, cosZ) = float.SinCosPi(z / 360);
        var aboutZ = new Quat(0, 0, sinZ, cosZ);
        return x == 0 && y == 0 ? aboutZ : AroundAxis(y, Vec3.Up) * AroundAxis(x, Vec3.Right) * aboutZ;
    }

    public static Quat AroundAxis(float degrees, Vec3 axis)
    {
        var (sin, cos) = float.SinCosPi(degrees / 360);
        var unit = axis.Normalized;
        return unit == Vec3.Zero ? Identity : new(unit.X * sin, unit.Y * sin, unit.Z * sin, cos);
    }

    public static float Dot(Quat a, Quat b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z + a.W * b.W;

    public static Quat Slerp(Quat a, Quat b, float t) => From(Quaternion.Slerp(a, b, Maths.Clamp01(t))).Normalized;

    /// <summary>The rotation that applies <paramref name="b"/> first and then <paramref name="a"/>.</summary>
    public static Quat operator *(Quat a, Quat b) => From((Quaternion)a * (Quaternion)b);

    public static Vec3 operator *(Quat rotation, Vec3 v) => (Vec3)Vector3.Transform(v, (Quaternion)rotation);

    public static bool operator ==(Quat a, Quat b) => MathF.Abs(Dot(a, b)) > 1 - 1e-6f;

    public static bool operator !=(Quat a, Quat b) => !(a == b);

    public static implicit operator Quaternion(Quat q) => new(q.X, q.Y, q.Z, q.W);

    public bool Equals(Quat other) => (X, Y, Z, W).Equals((other.X, other.Y, other.Z, other.W));

    public override bool Equals(object? obj) => obj is Quat other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(X, Y, Z, W);

    public override string ToString() => Angles.ToString();

    private static Quat From(Quaternion q) => new(q.X, q.Y, q.Z, q.W);

    // Rounding off what a float rotation cannot hold keeps 270 from reading 269.99997 and 0 from reading 359.99997.
    private static float Degrees(double sin, double cos) =>
        Maths.Repeat((float)Math.Round(Math.Atan2(sin, cos) * 180 / Math.PI, 4), 360);
}
