namespace Tumbocraft.Services.Utils;

/// <summary>The studio's vector and angle helpers; angles are in degrees.</summary>
public static class Vectors
{
    public static void SetLocalPositionX(Node t, float x) => t.LocalPosition = t.LocalPosition.WithX(x);

    public static void SetLocalPositionZet(Node t, float z) => t.LocalPosition = t.LocalPosition.WithZ(z);

    public static Vec3 SetX(Vec3 v, float value) => v.WithX(value);

    public static Vec3 SetY(Vec3 v, float value) => v.WithY(value);

    public static Vec3 SetZ(Vec3 v, float value) => v.WithZ(value);

    public static Vec3 AbsVector(Vec3 v) => new(MathF.Abs(v.X), MathF.Abs(v.Y), MathF.Abs(v.Z));

    public static Vec3 MulVector(Vec3 a, Vec3 b) => a * b;

    public static Vec2 MulVector(Vec2 a, Vec2 b) => a * b;

    public static Vec3 DivVector(Vec3 a, Vec3 b) => new(a.X / b.X, a.Y / b.Y, a.Z / b.Z);

    public static Vec2 DivVector(Vec2 a, Vec2 b) => new(a.X / b.X, a.Y / b.Y);

    public static Vec3 LimitVector(Vec3 v, float l) => v.Length <= l ? v : v.Normalized * l;

    public static Vec2 LimitVector(Vec2 v, float l) => v.Length <= l ? v : v.Normalized * l;

    /// <summary>Brings an angle into 0..360, both included.</summary>
    public static float ValidateAngle(float a) =>
        a switch
        {
            < 0 => a % 360 + 360,
            > 360 => a % 360,
            _ => a,
        };

    /// <summary>Brings an angle above -180 and up to 180.</summary>
    public static float ValidateAngle180(float a)
    {
        var angle = ValidateAngle(a);
        return angle > 180 ? angle - 360 : angle;
    }

    /// <summary>The signed shortest turn from one angle to another.</summary>
    public static float GetAngleDifference(float cur, float target)
    {
        var turn = ValidateAngle(target) - ValidateAngle(cur);
        return turn switch
        {
            > 180 => turn - 360,
            < -180 => turn + 360,
            _ => turn,
        };
    }

    /// <summary>The compass bearing of a vector: 0 is up, 90 is right.</summary>
    public static float Angle(Vec2 v) => MathF.Atan2(v.X, v.Y) * Maths.Rad2Deg;

    /// <summary>Turns a vector counter-clockwise.</summary>
    public static Vec2 Rotate(Vec2 v, float rot)
    {
        var (sin, cos) = MathF.SinCos(rot * Maths.Deg2Rad);
        return new Vec2(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    public static bool IsCW(IReadOnlyList<Vec3> shape) => IsCW(shape.Select(point => point.XY).ToArray());

    public static bool IsCW(IReadOnlyList<Vec2> shape)
    {
        var sum = 0f;
        for (int previous = shape.Count - 1, i = 0; i < shape.Count; previous = i++)
        {
            sum += shape[previous].X * shape[i].Y - shape[previous].Y * shape[i].X;
        }

        return sum < 0;
    }

    /// <summary>A random direction, or with <paramref name="insidePoint"/> a random point of the unit ball.</summary>
    public static Vec3 RandomNormal(bool insidePoint = false)
    {
        var direction = new Vec3(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)).Normalized;
        return insidePoint ? direction * Rng.Range(0f, 1f) : direction;
    }
}
