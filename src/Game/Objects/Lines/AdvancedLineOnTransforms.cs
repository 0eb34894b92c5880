/*
 * Builds a textured mesh strip along a curve through m_Transforms and reshapes it every frame as
 * those nodes move. Construct makes the material, mesh and curve and sizes the arrays; after that,
 * OnLateFrame only has Bend retrace the curve and rewrite the vertices, and the texture mapping
 * where it depends on length. Node count, curve point count, subdivisions and segment limits are
 * read when the arrays are reserved, so changing them takes another Construct.
 */
namespace Marrowvale.Game.Objects;

/// <summary>A neck or tail: one sprite bent along a smooth curve through some nodes, and tapering if it likes.</summary>
public class AdvancedLineOnTransforms : ColorDragonFlipZetBase
{
    public Material? m_InitialMaterial;
    public Sprite m_Sprite = null!;
    public bool m_FlipX;
    public bool m_FlipY;
    public float m_Tension;
    public float m_Bias;
    public int m_HermitePointsCount;
    public int m_WidthSubdivisions;
    public Node[] m_Transforms = [];

    /// <summary>From the curve to either side, at the start.</summary>
    public float m_Width;
    public Rgba m_Color1;

    /// <summary>What is added to that by the end.</summary>
    public float m_WidthChange;

    /// <summary>Shifts the whole strip to the left of the curve.</summary>
    public float m_Displacement;
    /// <summary>
    /// Scales the width and the displacement alike, since both are measured along the same scaled
    /// normal.
    /// </summary>
    public float m_WidthMul = 1;
    public int m_SegmentsFrom;
    public int m_SegmentsTo = 10000;

    /// <summary>The sprite is spread evenly by length, instead of by curve points.</summary>
    public bool m_UvByLength = true;

    protected Mesh? m_Mesh;

    private Material? m_Material;
    private Vec3[] m_Input = [];
    private StripCurve _curve = null!;

    public override void OnCreate() => Construct();

    public override void OnLateFrame() => Bend(remap: m_UvByLength);

    public override void OnTearDown()
    {
        DestroyMesh();
        DestroyMaterial();
    }

    /// <summary>
    /// The order matters: the mesh is attached with the prepared material, the arrays need the
    /// mesh, and bending needs the arrays and the curve. Mapping is forced here, as later frames
    /// may skip it.
    /// </summary>
    public void Construct()
    {
        DestroyMesh();
        DestroyMaterial();
        PrepareMaterial();
        CreateMeshMaterialRenderer();
        ReserveArrays();
        Bend(remap: true);
        BuildColors();
        m_Mesh!.Triangles = _curve.Triangles();
    }

    /// <summary>
    /// Before there is a mesh this only stores the colour, which Construct applies later.
    /// </summary>
    public void SetColor(Rgba c)
    {
        m_Color1 = c;
        BuildColors();
    }

    /// <summary>The middle of the last span in the world, towards which a head is turned.</summary>
    public Vec3 GetPreEndPosition() => LineMarkers.BeforeEnd(m_Transforms, m_Tension, m_Bias);

    /// <summary>
    /// With m_Mesh null, Bend returns early, so late frames do nothing until the next Construct.
    /// </summary>
    public void DestroyMesh()
    {
        Get<MeshView>()?.Mesh = null;
        m_Mesh = null;
    }

    public void DestroyMaterial()
    {
        Get<MeshView>()?.Material = null;
        m_Material = null;
    }

    public virtual void ReserveArrays()
    {
        m_Input = new Vec3[m_Transforms.Length];
        _curve = new(m_Input.Length, m_HermitePointsCount, m_WidthSubdivisions, m_SegmentsFrom, m_SegmentsTo);
        var count = _curve.VertexCount;
        m_Mesh!.Vertices = new Vec3[count];
        m_Mesh.Uvs = new Vec2[count];
        m_Mesh.Colours = new Rgba[count];
    }

    /// <summary>
    /// Works on a copy, so that setting the texture leaves m_InitialMaterial alone.
    /// </summary>
    public virtual void PrepareMaterial()
    {
        m_Material = m_InitialMaterial?.Copy() ?? new();
        m_Material.Texture = m_Sprite.Texture;
    }

    public virtual void CreateMeshMaterialRenderer() => MeshShapes.Attach(Node, ref m_Mesh, m_Material);

    public virtual void BuildColors() => Array.Fill(m_Mesh?.Colours ?? [], m_Color1);

    private void Bend(bool remap)
    {
        if (m_Mesh is null)
        {
            return;
        }
        for (var i = 0; i < m_Input.Length; i++)
        {
            // Local positions become mesh coordinates unchanged, so the nodes' parent must share
            // this node's space.
            m_Input[i] = m_Transforms[i].LocalPosition;
        }
        _curve.Trace(m_Input, m_Tension, m_Bias);
        BuildMeshVertices(m_Mesh);
        if (remap)
        {
            BuildUvs(m_Mesh);
        }
    }

    private void BuildMeshVertices(Mesh mesh)
    {
        for (var row = 0; row < _curve.Rows; row++)
        {
            var point = _curve.First + row;
            var normal = _curve.Normal(point) * m_WidthMul;
            // Taper follows the point's place on the whole curve, even if the strip starts later.
            // With width 1, change -0.5 and 10 segments, point 5 gets 0.75, and points 9 and 10
            // both get 0.55.
            var halfWidth = m_Width + m_WidthChange * Math.Min(point, _curve.Segments - 1) / _curve.Segments;
            _curve.PlaceRow(mesh.Vertices, row, _curve.Points[point] + normal * m_Displacement, normal * halfWidth);
        }
        mesh.RefreshBounds();
    }

    private void BuildUvs(Mesh mesh)
    {
        var area = m_Sprite.UvRect;
        var (uFrom, uTo) = m_FlipX ? (area.Right, area.Left) : (area.Left, area.Right);
        var (vFrom, vTo) = m_FlipY ? (area.Top, area.Bottom) : (area.Bottom, area.Top);
        for (var row = 0; row < _curve.Rows; row++)
        {
            // By length, a curve of no length maps to 0 throughout. By points, first point 5, row
            // 5 and 20 segments give 0.5, whatever the bend, which is why that mapping needs no
            // update per frame.
            var along = m_UvByLength
                ? Maths.DivideOrZero(_curve.DistanceTo(row), _curve.Length)
                : (float)(_curve.First + row) / _curve.Segments;
            _curve.MapRow(mesh.Uvs, row, Maths.Lerp(uFrom, uTo, along), vFrom, vTo);
        }
    }
}
