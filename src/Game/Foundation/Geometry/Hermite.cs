/*
 * Interpolates with cubic Hermite curves: the list methods pick four consecutive points and
 * Between runs Hermite0123 on each axis, so the curve passes through the middle two while the
 * outer two only shape its slopes.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>Smooth curves between the middle two of four points.</summary>
public static class Hermite
{
    public static float Hermite0123(float y0, float y1, float y2, float y3, float mu, float tension, float bias)
    {
        // A tension of 1 makes both slopes zero; a bias above 0 gives the stretch before a point
        // more weight than the one after it.
        var slack = (1 - tension) / 2;
        var startSlope = (y1 - y0) * slack * (1 + bias) + (y2 - y1) * slack * (1 - bias);
        var endSlope = (y2 - y1) * slack * (1 + bias) + (y3 - y2) * slack * (1 - bias);
        var mu2 = mu * mu;
        var mu3 = mu2 * mu;
        // With tension and bias 0 and mu 0.5, the values 0, 1, 1, 0 give slopes 0.5 and -0.5 and
        // the result 1.125, so the curve can overshoot its points.
        return (2 * mu3 - 3 * mu2 + 1) * y1
            + (mu3 - 2 * mu2 + mu) * startSlope
            + (mu3 - mu2) * endSlope
            + (-2 * mu3 + 3 * mu2) * y2;
    }

    public static Vec3 Hermite2D(IReadOnlyList<Vec3> o, int offSet, float mu, float tension, float bias) =>
        Hermite3D(o, offSet, mu, tension, bias).WithZ(0);

    public static Vec3 Hermite3D(IReadOnlyList<Vec3> o, int offSet, float mu, float tension, float bias) =>
        Between(o[offSet], o[offSet + 1], o[offSet + 2], o[offSet + 3], mu, tension, bias);

    /// <summary>
    /// Only the later three indices wrap, so offSet itself must lie within the list.
    /// </summary>
    public static Vec3 Hermite3DLoop(IReadOnlyList<Vec3> o, int offSet, float mu, float tension, float bias) =>
        Between(
            o[offSet],
            o[(offSet + 1) % o.Count],
            o[(offSet + 2) % o.Count],
            o[(offSet + 3) % o.Count],
            mu,
            tension,
            bias
        );

    private static Vec3 Between(Vec3 a, Vec3 b, Vec3 c, Vec3 d, float mu, float tension, float bias) =>
        new(
            Hermite0123(a.X, b.X, c.X, d.X, mu, tension, bias),
            Hermite0123(a.Y, b.Y, c.Y, d.Y, mu, tension, bias),
            Hermite0123(a.Z, b.Z, c.Z, d.Z, mu, tension, bias)
        );
}
