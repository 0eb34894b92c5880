namespace Marrowvale.Game.Foundation;

/// <summary>
/// The flat curve under a strip, from its second input to its last but one, and the stretch of it that is drawn. The
/// strip has a row of vertices across it at each point of that stretch.
/// </summary>
internal sealed class StripCurve
{
    private readonly int _pointsPerSpan;
    private readonly float[] _distances;

    /// <summary>Without four inputs and a point to each span, there are no rows.</summary>
    public StripCurve(int inputs, int pointsPerSpan, int widthSubdivisions, int segmentsFrom, int segmentsTo)
    {
        var segments = Math.Max(pointsPerSpan * (inputs - 3), 0);
        _pointsPerSpan = pointsPerSpan;
        Points = new Vec3[segments + 1];
        _distances = new float[Points.Length];
        First = segmentsFrom;
        Columns = widthSubdivisions + 2;
        Rows = Math.Min(segmentsTo, segments) - segmentsFrom is > 0 and var drawn ? drawn + 1 : 0;
    }

    public Vec3[] Points { get; }

    /// <summary>The point of the first row.</summary>
    public int First { get; }
    public int Rows { get; }
    public int Columns { get; }
    public int VertexCount => Rows * Columns;
    public int Segments => Points.Length - 1;
    public float Length => _distances[^1];

    /// <summary>The length of the curve up to a row.</summary>
    public float DistanceTo(int row) => _distances[First + row];

    public void Trace(Vec3[] inputs, float tension, float bias)
    {
        for (var i = 0; Rows > 0 && i < Points.Length; i++)
        {
            var (span, step) = Math.DivRem(i, _pointsPerSpan);
            Points[i] = (
                i == Segments
                    ? inputs[^2]
                    : Hermite.Hermite3D(inputs, span, (float)step / _pointsPerSpan, tension, bias)
            ).XY;
            _distances[i] = i == 0 ? 0 : _distances[i - 1] + Vec3.Distance(Points[i - 1], Points[i]);
        }
    }

    /// <summary>The unit vector to the left of a segment; past either end, that of the end segment.</summary>
    public Vec2 Normal(int segment) =>
        Maths.Clamp(segment, 0, Segments - 1) is var i ? MeshShapes.LeftOf(Points[i], Points[i + 1]) : default;

    public void PlaceRow(Vec3[] vertices, int row, Vec3 centre, Vec2 side)
    {
        for (var column = 0; column < Columns; column++)
        {
            vertices[row * Columns + column] = centre + side * (2 * Across(column) - 1);
        }
    }

    /// <summary>Gives a row its texture coordinates: one u, and v from one side to the other.</summary>
    public void MapRow(Vec2[] uvs, int row, float u, float vFrom, float vTo, bool swapped = false)
    {
        for (var column = 0; column < Columns; column++)
        {
            var v = Maths.Lerp(vFrom, vTo, Across(column));
            uvs[row * Columns + column] = swapped ? new(v, u) : new(u, v);
        }
    }

    public int[] Triangles()
    {
        return
        [
            .. Enumerable
                .Range(0, Math.Max(VertexCount - Columns, 0))
                .Where(a => (a + 1) % Columns != 0)
                .SelectMany(a => Quad(a, a + Columns)),
        ];

        static int[] Quad(int a, int b) => [a, a + 1, b, a + 1, b + 1, b];
    }

    private float Across(int column) => (float)column / (Columns - 1);
}
