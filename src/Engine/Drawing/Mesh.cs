namespace Marrowvale.Engine.Drawing;

/// <summary>
/// Triangles that code can read and rewrite. The arrays are the mesh's own and not copies; one that is shorter than
/// <see cref="Vertices"/> counts as absent.
/// </summary>
public sealed class Mesh : Asset
{
    private Box3? _bounds;

    /// <summary>After moving vertices in place, assign the array again or call <see cref="RefreshBounds"/>.</summary>
    public Vec3[] Vertices
    {
        get;
        set => (field, _bounds) = (value, null);
    } = [];

    /// <summary>Three vertex indices for each triangle. Later triangles are drawn over earlier ones.</summary>
    public int[] Triangles { get; set; } = [];
    public Rgba[] Colours { get; set; } = [];
    public Vec2[] Uvs { get; set; } = [];

    /// <summary>Red and green of the second colour, for <see cref="Look.TwoColours"/>.</summary>
    public Vec2[] Uvs2 { get; set; } = [];

    /// <summary>Blue and alpha of the second colour, for <see cref="Look.TwoColours"/>.</summary>
    public Vec2[] Uvs3 { get; set; } = [];

    /// <summary>Kept for code that reshapes meshes; drawing does not read them.</summary>
    public Vec3[] Normals { get; set; } = [];

    /// <summary>The bones that each vertex follows in a <see cref="SkinnedView"/>.</summary>
    public BoneBlend[] Blends { get; set; } = [];

    /// <summary>The picture that the coordinates refer to. It wins over the material's, so a material can be shared.</summary>
    public Texture? Texture { get; set; }

    public Box3 Bounds => _bounds ??= BoundsOf(Vertices);

    /// <summary>A rectangle of cells whose texture coordinates run from 0 to 1, row by row from the bottom.</summary>
    public static Mesh Grid(Rect area, int columns = 1, int rows = 1)
    {
        var uvs = new List<Vec2>();
        var triangles = new List<int>();
        for (var row = 0; row <= rows; row++)
        {
            for (var column = 0; column <= columns; column++)
            {
                var here = uvs.Count;
                var above = uvs.Count + columns + 1;
                uvs.Add(new((float)column / columns, (float)row / rows));
                if (row < rows && column < columns)
                {
                    triangles.AddRange(here, here + 1, above, here + 1, above + 1, above);
                }
            }
        }
        return new Mesh
        {
            Vertices = [.. uvs.Select(uv => (Vec3)(area.Min + uv * area.Size))],
            Uvs = [.. uvs],
            Triangles = [.. triangles],
        };
    }

    public void RefreshBounds() => _bounds = null;

    public void Clear()
    {
        Vertices = [];
        Triangles = [];
        Colours = [];
        Uvs = [];
        Uvs2 = [];
        Uvs3 = [];
        Normals = [];
        Blends = [];
    }

    public Mesh Copy() =>
        new()
        {
            Name = Name,
            Vertices = [.. Vertices],
            Triangles = [.. Triangles],
            Colours = [.. Colours],
            Uvs = [.. Uvs],
            Uvs2 = [.. Uvs2],
            Uvs3 = [.. Uvs3],
            Normals = [.. Normals],
            Blends = [.. Blends],
            Texture = Texture,
        };

    internal static Box3 BoundsOf(ReadOnlySpan<Vec3> points)
    {
        if (points.IsEmpty)
        {
            return default;
        }
        System.Numerics.Vector3 min = points[0];
        var max = min;
        foreach (var point in points)
        {
            min = System.Numerics.Vector3.MinNative(min, point);
            max = System.Numerics.Vector3.MaxNative(max, point);
        }
        return Box3.FromCorners((Vec3)min, (Vec3)max);
    }
}

/// <summary>The two bones that a vertex follows, by index, and the share of the second.</summary>
public readonly record struct BoneBlend(int First, int Second = 0, float Share = 0);
