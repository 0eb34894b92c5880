namespace Tumbocraft.Services.Utils;

/// <summary>A vector as saves hold it: rounded to thousandths, so that documents stay short.</summary>
public class float3
{
    private const int SavedDigits = 3;

    public double x;
    public double y;
    public double z;

    public float3() { }

    public float3(float x, float y, float z)
    {
        this.x = x;
        this.y = y;
        this.z = z;
    }

    public float3(Vec3 v) =>
        (x, y, z) = (Truncate(v.X, SavedDigits), Truncate(v.Y, SavedDigits), Truncate(v.Z, SavedDigits));

    public static implicit operator float3(Vec3 v) => new(v);

    public static implicit operator Vec3(float3? v) => v is null ? Vec3.Zero : new((float)v.x, (float)v.y, (float)v.z);

    /// <summary>Despite its name it rounds, halves to the even neighbour.</summary>
    public static double Truncate(float value, int digits)
    {
        var scale = Math.Pow(10, digits);
        return Math.Round(value * scale, MidpointRounding.ToEven) / scale;
    }

    public static bool IsZero(float3 value) => value is { x: 0, y: 0, z: 0 };

    public override string ToString() => FormattableString.Invariant($"float3({x}, {y}, {z})");
}
