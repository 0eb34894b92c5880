namespace Marrowvale.Game.Runtime;

/// <summary>One convex piece of a polygon body.</summary>
public readonly record struct PolygonConvex(Vec2[] Points)
{
    public float GetArea() => TriangleAreas().Sum();

    public Vec2 GetRandomPoint() =>
        Points.Length < 3 ? Points.FirstOrDefault() : RandomWithinTriangle(PickByArea(TriangleAreas()));

    /// <summary>An evenly spread point in one triangle of the fan around the first corner.</summary>
    public Vec2 RandomWithinTriangle(int index)
    {
        var s = MathF.Sqrt(Rng.Range(0f, 1f));
        var t = Rng.Range(0f, 1f);
        return Points[0] * (1 - s) + Points[index + 1] * (s * (1 - t)) + Points[index + 2] * (s * t);
    }

    /// <summary>A random index, larger areas being more likely.</summary>
    internal static int PickByArea(float[] areas)
    {
        var mark = Rng.Range(0f, areas.Sum());
        var passed = 0f;
        var index = Array.FindIndex(areas, area => (passed += area) > mark);
        return index < 0 ? areas.Length - 1 : index;
    }

    private float[] TriangleAreas()
    {
        var areas = new float[Math.Max(Points.Length - 2, 0)];
        for (var k = 0; k < areas.Length; k++)
        {
            areas[k] = MathF.Abs(Segments.PointInTriangleSign(Points[k + 1], Points[k + 2], Points[0])) / 2;
        }

        return areas;
    }
}
