/*
 * Builds geometry from the positions of nodes. One class replaces a closed outline's child nodes
 * with twice as many, putting a Hermite point between the old corners. The other draws a flat
 * strip: Refresh decides what has changed, BuildData refills those parts of the mesh container,
 * and the container is then handed to the mesh. The strip's layout lives in a StripCurve that is
 * made when the counts are calculated, so a build with doCount must come before any other.
 */
using System.Globalization;

namespace Tumbocraft.Services.Utils;

// Helpers for making content, which is drawn and written by now.

/// <summary>Authoring: smooths the closed outline that a node's children trace, by doubling its corners.</summary>
public class TransformPolygonRounderEx : AdvancedBehaviour
{
    private const float Tension = 0.05f;
    private const float Bias = 0.5f;

    public void Round() => Round(Node);

    internal static void Round(Node outline)
    {
        var children = Misc.GetChildTransforms(outline);
        // The positions are copied out first, because the next step destroys the nodes that hold
        // them.
        var corners = Array.ConvertAll(children, child => child.Position);
        Array.ForEach(children, child => child.DestroyNow());
        for (var j = 0; j < corners.Length; j++)
        {
            // Adding the length keeps the index from going negative: with 4 corners, j = 0 gives
            // 3, the last corner, which closes the loop.
            var before = (j + corners.Length - 1) % corners.Length;
            AddCorner(2 * j, corners[j]);
            // Old corners take the even names and new points the odd ones, so 4 corners become
            // children "0" to "7".
            AddCorner(2 * j + 1, Hermite.Hermite3DLoop(corners, before, 0.5f, Tension, Bias));
        }

        void AddCorner(int index, Vec3 position) =>
            new Node(index.ToString(CultureInfo.InvariantCulture), outline).Position = position;
    }
}

// Shapes drawn from nodes; the islands' drawings have theirs ready.

/// <summary>A textured strip of even width along a smooth curve through some nodes, with mitred bends.</summary>
public class LineOnTransformsEx : GraphicMeshObjectBase
{
    private const float RepeatsPerUnit = 0.1f;

    /// <summary>The picture lies across the strip instead of along it.</summary>
    public bool m_RotateXY;
    public bool m_FlipX;
    public bool m_FlipY;

    /// <summary>The picture repeats by length, instead of being stretched <see cref="m_UvMul"/> times over the curve.</summary>
    public bool m_WrapUvs = true;
    public float m_UvMul = 1;
    public Vec2 m_UvOffset;
    public Vec2 m_UvScale = Vec2.One;

    /// <summary>The repeating picture stays put at the strip's end instead of its start.</summary>
    public bool m_UvLockEnd;
    public bool m_UseInputTransformsList;
    public Node[]? m_InputTransforms;
    public float m_Tension;
    public float m_Bias;
    public int m_HermitePointsCount;
    public Rgba m_Color = Rgba.White;
    public bool m_UseAlphaGradient;
    public Curve? m_AlphaCurve;

    /// <summary>From the curve to either side.</summary>
    public float m_Width;

    /// <summary>How many times wider a sharp bend may get.</summary>
    public float m_DeformationLimit = float.MaxValue;
    public int m_WidthSubdivisions;
    public int m_SegmentsFrom;
    public int m_SegmentsTo = 10000;

    private readonly HashDifs m_ColorDifs = new();
    /// <summary>
    /// Made only by CalcCounts. Changes to the point count, the width subdivisions or the segment
    /// range therefore have no effect until the next build with doCount.
    /// </summary>
    private StripCurve _curve = null!;

    public override Node[]? GetInputTransforms() =>
        m_UseInputTransformsList ? m_InputTransforms : base.GetInputTransforms();

    public void SetColor(Rgba c)
    {
        m_Color = c;
        Refresh();
    }

    public override void Refresh()
    {
        foreach (var rebuild in m_AutoRebuilding)
        {
            if (rebuild == AutoRebuildType.InputVertexPositionsUpdate && PrepareInputChangedPositions(false))
            {
                // Wrapped coordinates depend on distance along the curve, so they must follow
                // moved nodes. Stretched ones depend only on the row number and stay valid.
                BuildData(doV: true, doUv: m_WrapUvs);
            }
            else if (rebuild == AutoRebuildType.ColorUpdate && m_ColorDifs.Push(m_Color))
            {
                BuildData(doColor: true);
            }
        }
    }

    /// <summary>
    /// The steps run in order of need: the counts size the arrays that the rest fill, and the curve
    /// is traced before the coordinates read its distances. doCount brings colours, coordinates and
    /// triangles with it but not positions, so a first build has to ask for doV too.
    /// </summary>
    public override void BuildData(
        bool doCount = false,
        bool doV = false,
        bool doUv = false,
        bool doColor = false,
        bool doTriangles = false,
        bool doMaterial = false
    )
    {
        if (doCount)
        {
            CalcCounts();
        }
        if (doV)
        {
            _curve.Trace(m_Input, m_Tension, m_Bias);
            BuildMeshVertices();
        }
        if (doColor || doCount)
        {
            BuildColors();
        }
        if (doUv || doCount)
        {
            BuildUvs();
        }
        if (doTriangles || doCount)
        {
            m_Container.Triangles = _curve.Triangles();
        }
        if (doMaterial)
        {
            SetMaterial(m_Material);
        }
        PassFullContainerToMesh();
    }

    public virtual void BuildColors()
    {
        var colours = m_Container.Colors;
        for (var i = 0; i < colours.Length; i++)
        {
            // The gradient runs over vertex indices, from 0 at the first to 1 at the last; with 5
            // vertices the third reads the curve at 0.5. It replaces the alpha of m_Color and
            // needs m_AlphaCurve to be set.
            var alpha = m_UseAlphaGradient ? m_AlphaCurve!.Evaluate((float)i / (colours.Length - 1)) : m_Color.A;
            colours[i] = m_Color.WithAlpha(alpha).ToEightBits();
        }
    }

    private void CalcCounts()
    {
        _curve = new(m_Input.Length, m_HermitePointsCount, m_WidthSubdivisions, m_SegmentsFrom, m_SegmentsTo);
        Array.Resize(ref m_Container.Vectors, _curve.VertexCount);
        Array.Resize(ref m_Container.Normals, _curve.VertexCount);
        Array.Resize(ref m_Container.Colors, _curve.VertexCount);
        Array.Resize(ref m_Container.Uvs, _curve.VertexCount);
    }

    private void BuildMeshVertices()
    {
        for (var row = 0; row < _curve.Rows; row++)
        {
            var point = _curve.First + row;
            var before = _curve.Normal(point - 1);
            // Each row leans between the normals on either side of its point. The last row has no
            // following piece within the strip, so it takes the one before it unchanged.
            var side = row == _curve.Rows - 1 ? before : Mitre(before, _curve.Normal(point));
            _curve.PlaceRow(m_Container.Vectors, row, _curve.Points[point], side * m_Width);
        }
    }

    /// <summary>
    /// For unit normals, the root is the cosine of half the bend, and dividing by it keeps the
    /// strip's width even around the corner. A right angle has a dot product of 0, so the root is
    /// 0.707 and the side grows 1.414 times; a limit of 1.2 would cut that to 1.2. Max keeps
    /// rounding errors from putting a negative number under the root.
    /// </summary>
    private Vec2 Mitre(Vec2 before, Vec2 after)
    {
        var stretch = Maths.DivideOrZero(1, MathF.Sqrt(MathF.Max(Vec2.Dot(before, after) + 1, 0) / 2));
        return (before + after).Normalized * MathF.Min(stretch, m_DeformationLimit);
    }

    private void BuildUvs()
    {
        var direction = m_FlipX ? -1 : 1;
        var (vFrom, vTo) = m_FlipY ? (1f, 0f) : (0f, 1f);
        for (var row = 0; row < _curve.Rows; row++)
        {
            if (m_WrapUvs)
            {
                // Subtracting the whole length makes distances count back from the end. On a strip
                // 20 long, distance 0 becomes -20, which at scale 1 without flips or offset gives
                // u = -2, and the far end stays at 0 however the length changes.
                var distance = _curve.DistanceTo(row) - (m_UvLockEnd ? _curve.Length : 0);
                var u = vFrom + m_UvOffset.X + direction * RepeatsPerUnit * m_UvScale.X * distance;
                _curve.MapRow(
                    m_Container.Uvs,
                    row,
                    u,
                    vFrom * m_UvScale.Y + m_UvOffset.Y,
                    vTo * m_UvScale.Y + m_UvOffset.Y,
                    m_RotateXY
                );
            }
            else
            {
                // The product is already a float before the division, so no fraction is lost: with
                // m_UvMul 3 and 4 segments, row 2 gets 1.5. m_UvOffset and m_UvScale play no part
                // in this mode.
                _curve.MapRow(
                    m_Container.Uvs,
                    row,
                    direction * m_UvMul * row / _curve.Segments,
                    vFrom,
                    vTo,
                    m_RotateXY
                );
            }
        }
    }
}
