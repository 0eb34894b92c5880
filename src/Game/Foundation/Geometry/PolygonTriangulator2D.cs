namespace Tumbocraft.Services.Utils;

/// <summary>Cuts a simple polygon of either winding into triangles by clipping its ears; only x and y count.</summary>
public class PolygonTriangulator2D
{
    private const int InitialCapacity = 10_000;

    // Shared by all triangulators, so that a mesh rebuilt every frame allocates nothing.
    private static int[] m_Indices = [];
    private static int[] m_V = [];

    private readonly Vec3[] m_Points;
    private int m_Count;

    public PolygonTriangulator2D(Vec3[] points)
    {
        m_Points = points;
        var capacity = Math.Max(InitialCapacity, points.Length * 3);
        if (m_Indices.Length < capacity)
        {
            m_Indices = new int[capacity];
            m_V = new int[capacity];
        }
    }

    /// <summary>Gives the shared index buffer, valid until the next triangulation anywhere.</summary>
    public int[] Triangulate(out int count)
    {
        count = 0;
        m_Count = m_Points.Length;
        for (var i = 0; i < m_Count; i++)
        {
            m_V[i] = i;
        }

        while (m_Count > 3 && FindEar() is { } ear)
        {
            Emit(Previous(ear), ear, Next(ear), ref count);
            Prune(ear);
        }

        if (m_Count == 3)
        {
            Emit(0, 1, 2, ref count);
        }

        return m_Indices;
    }

    public virtual int[] TriangulateCopy() => Triangulate(out var count)[..count];

    private int? FindEar()
    {
        var winding = ts(lv());
        for (var v = 0; v < m_Count; v++)
        {
            if (isConvex(v, winding) && isEmpty(v))
            {
                return v;
            }
        }

        return null;
    }

    private void Emit(int a, int b, int c, ref int count)
    {
        m_Indices[count++] = m_V[a];
        m_Indices[count++] = m_V[b];
        m_Indices[count++] = m_V[c];
    }

    private int Previous(int v) => (v + m_Count - 1) % m_Count;

    private int Next(int v) => (v + 1) % m_Count;

    private Vec2 Corner(int v) => m_Points[m_V[v]].XY;

    /// <summary>Twice the signed area of three corners, positive when counter-clockwise.</summary>
    private float t(int i, int j, int k) => BayazitDecomposer.Area(Corner(i), Corner(j), Corner(k));

    /// <summary>The sign of <see cref="t"/>.</summary>
    private int tv(int i, int j, int k) => t(i, j, k).CompareTo(0f);

    /// <summary>Which way the outline turns at a corner; straight on counts as negative.</summary>
    private int ts(int v) => t(Previous(v), v, Next(v)) > 0 ? 1 : -1;

    /// <summary>The lowest corner, which is always convex and so tells the winding.</summary>
    private int lv()
    {
        var lowest = 0;
        for (var v = 1; v < m_Count; v++)
        {
            if (Corner(v).Y < Corner(lowest).Y)
            {
                lowest = v;
            }
        }

        return lowest;
    }

    private bool isConvex(int v, int winding) => ts(v) == winding;

    /// <summary>Whether no other corner lies strictly inside the ear.</summary>
    private bool isEmpty(int v)
    {
        var a = Previous(v);
        var c = Next(v);
        var side = tv(v, a, c);
        for (var i = 0; side != 0 && i < m_Count; i++)
        {
            if (i != v && i != a && i != c && tv(v, a, i) == side && tv(a, c, i) == side && tv(c, v, i) == side)
            {
                return false;
            }
        }

        return true;
    }

    private void Prune(int v) => Array.Copy(m_V, v + 1, m_V, v, --m_Count - v);
}
