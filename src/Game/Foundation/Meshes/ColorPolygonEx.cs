namespace Tumbocraft.Services.Utils;

/// <summary>Which two coordinates of a vertex become its texture coordinates.</summary>
public enum ColorPolygonGenUvType
{
    XY = 0,
    XZ = 1,
    YZ = 2,
}

/// <summary>A soft-edged polygon through its children, in one colour or a gradient, that can follow them as they move.</summary>
public class ColorPolygonEx : GraphicMeshObjectBase
{
    public Rgba m_Color;

    /// <summary>Whether the corners run counter-clockwise, which tells inside from outside.</summary>
    public bool m_CCW;

    /// <summary>The width of the soft edge.</summary>
    public float m_Width;
    public bool m_GemerateUvs;
    public Vec2 m_UvOffset;
    public Vec2 m_UvScale = Vec2.One;
    public ColorPolygonGenUvType m_UvType;
    public bool m_UseGradient;
    public Rgba m_ColorTo;
    public Node? m_From;
    public Node? m_To;

    /// <summary>The polygon takes the colour at the middle of <see cref="m_Sprite"/>.</summary>
    public bool m_UseSpriteImitation;
    public Sprite? m_Sprite;

    private readonly HashDifs m_ColorDifs = new();
    private Vec3 m_FromVector;
    private Vec3 m_ToVector;

    /// <summary>The new colours show only if the rebuild list names colours.</summary>
    public void SetColors(Rgba c0, Rgba c1)
    {
        m_Color = c0;
        m_ColorTo = c1;
        Refresh();
    }

    public override void Refresh()
    {
        foreach (var rebuild in m_AutoRebuilding)
        {
            if (rebuild == AutoRebuildType.ColorUpdate && m_ColorDifs.Push(m_Color, m_ColorTo))
            {
                BuildData(doColor: true);
            }
            else if (rebuild == AutoRebuildType.InputVertexPositionsUpdate && PrepareInputChangedPositions(false))
            {
                BuildData(doV: true);
            }
        }
    }

    public override void BuildData(
        bool doCount = false,
        bool doV = false,
        bool doUv = false,
        bool doColor = false,
        bool doTriangles = false,
        bool doMaterial = false
    )
    {
        var count = SoftEdge.Rings * m_Input.Length;
        if (doV || m_Container.Vectors.Length != count)
        {
            Array.Resize(ref m_Container.Vectors, count);
            SoftEdge.PlaceVertices(m_Input, m_Width, m_CCW, m_Container.Vectors);
        }
        if (doUv)
        {
            m_Container.Uvs = Array.ConvertAll(m_Container.Vectors, UvOf);
        }
        if (doColor || m_Container.Colors.Length != count)
        {
            Array.Resize(ref m_Container.Colors, count);
            BuildColors();
        }
        if (doTriangles)
        {
            m_Container.Triangles = SoftEdge.Triangles(m_Input);
        }
        if (doMaterial)
        {
            if (m_UseSpriteImitation)
            {
                (m_Material ??= new()).Texture = m_Sprite!.Texture;
            }
            SetMaterial(m_Material);
        }
        PassFullContainerToMesh();
    }

    public virtual Rgba GetColor(Vec3 position) =>
        m_UseGradient && m_From != null && m_To != null
            ? Rgba.Lerp(
                m_Color,
                m_ColorTo,
                MeshShapes.Along(position, m_FromVector, m_ToVector, (m_ToVector - m_FromVector).XY.LengthSquared)
            )
            : m_Color;

    private void BuildColors()
    {
        m_FromVector = m_From == null ? Vec3.Zero : Node.ToLocal(m_From.Position);
        m_ToVector = m_To == null ? Vec3.Zero : Node.ToLocal(m_To.Position);
        for (var i = 0; i < m_Input.Length; i++)
        {
            SoftEdge.Colour(i, GetColor(m_Input[i]), m_Container.Colors);
        }
    }

    private Vec2 UvOf(Vec3 vertex)
    {
        if (m_UseSpriteImitation)
        {
            return m_Sprite!.UvRect.Center;
        }
        var pair = m_UvType switch
        {
            ColorPolygonGenUvType.XZ => new(vertex.X, vertex.Z),
            ColorPolygonGenUvType.YZ => new(vertex.Y, vertex.Z),
            _ => vertex.XY,
        };
        return m_GemerateUvs ? pair * m_UvScale + m_UvOffset : Vec2.Zero;
    }
}

/// <summary>Tells whether a group of settings differs from when it was last asked.</summary>
public class HashDifs
{
    private int m_PrevHash;

    // Not a plain sum, which would miss two colours changing places.
    public static int GetHash<T>(params ReadOnlySpan<T> values)
    {
        var hash = 0;
        foreach (var value in values)
        {
            hash = unchecked(hash * 31 + (value?.GetHashCode() ?? 0));
        }
        return hash;
    }

    public bool Push<T>(params ReadOnlySpan<T> values)
    {
        var before = m_PrevHash;
        m_PrevHash = GetHash(values);
        return m_PrevHash != before;
    }
}
