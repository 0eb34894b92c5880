namespace Tumbocraft.Services.Utils;

/// <summary>The arrays that a generated mesh is put together in.</summary>
public class GraphicMeshContainer
{
    public Vec3[] Vectors = [];
    public Vec3[] Normals = [];
    public int[] Triangles = [];
    public Rgba[] Colors = [];
    public Vec2[] Uvs = [];
    public Node? Transform;
}

/// <summary>A generated shape with a mesh of its own, built at creation and refreshed as its rebuild list says.</summary>
public class GraphicMeshObjectBase : GraphicObjectBase
{
    public bool m_UseLateUpdate;
    public Material? m_Material;

    protected readonly GraphicMeshContainer m_Container = new();
    protected MeshView? m_MeshRenderer;

    private Mesh? m_Mesh;

    public override void OnCreate() => FullRebuild();

    public override void OnFrame() => RefreshIf(!m_UseLateUpdate);

    public override void OnLateFrame() => RefreshIf(m_UseLateUpdate);

    public override void OnTearDown()
    {
        DestroyMesh();
        ForgetMaterial();
    }

    public virtual void Refresh() { }

    public void FullRebuild()
    {
        CreateMeshRendererIfNeeded();
        CreateMeshFilterIfNeeded();
        m_Mesh!.Clear();
        PrepareInputChangedPositions(PrepareInputCount());
        BuildData(true, true, true, true, true, true);
        m_Container.Transform = Node;
    }

    public Material? GetMaterial() => m_Material;

    public void SetMaterial(Material? m)
    {
        m_Material = m;
        m_MeshRenderer?.Material = m;
    }

    public GraphicMeshContainer GetMeshContainer() => m_Container;

    public void CreateMeshRendererIfNeeded()
    {
        if (m_MeshRenderer == null)
        {
            m_MeshRenderer = Node.GetOrAdd<MeshView>();
            m_MeshRenderer.Material = m_Material;
        }
    }

    public void CreateMeshFilterIfNeeded() => Node.GetOrAdd<MeshView>().Mesh = m_Mesh ??= new();

    public void PassFullContainerToMesh()
    {
        if (m_Mesh is { } mesh)
        {
            mesh.Vertices = m_Container.Vectors;
            mesh.Triangles = m_Container.Triangles;
            mesh.Uvs = m_Container.Uvs;
            mesh.Colours = m_Container.Colors;
        }
    }

    public void DestroyMesh()
    {
        m_MeshRenderer?.Mesh = null;
        m_Mesh = null;
    }

    public void ForgetMaterial() => SetMaterial(null);

    private void RefreshIf(bool due)
    {
        if (due)
        {
            Refresh();
        }
    }
}

/// <summary>What a generated shape keeps up to date during play.</summary>
public enum AutoRebuildType
{
    NoAuto = 0,
    InputVertexPositionsUpdate = 1,
    ColorUpdate = 2,
}

/// <summary>A shape that is made from the positions of some nodes, by default its children, and notices when they move.</summary>
public class GraphicObjectBase : AdvancedBehaviour
{
    public AutoRebuildType[] m_AutoRebuilding = [];

    /// <summary>For inputs that are not children: their places in the world count, not those in their own parents.</summary>
    public bool m_UseWorldPosition;

    protected Node[] m_Transforms = [];
    protected Vec3[] m_Input = [];

    public virtual Node[]? GetInputTransforms() => Misc.GetChildTransforms(Node);

    /// <returns>Whether the number of inputs has changed.</returns>
    public bool PrepareInputCount()
    {
        m_Transforms = GetInputTransforms() ?? [];
        if (m_Input.Length == m_Transforms.Length)
        {
            return false;
        }
        m_Input = new Vec3[m_Transforms.Length];
        return true;
    }

    /// <returns>Whether any input has moved.</returns>
    public virtual bool PrepareInputChangedPositions(bool dirty)
    {
        for (var i = 0; i < m_Transforms.Length; i++)
        {
            var position = m_UseWorldPosition ? Node.ToLocal(m_Transforms[i].Position) : m_Transforms[i].LocalPosition;
            if (dirty || position != m_Input[i])
            {
                m_Input[i] = position;
                dirty = true;
            }
        }
        return dirty;
    }

    public virtual void BuildData(
        bool doCount = false,
        bool doV = false,
        bool doUv = false,
        bool doColor = false,
        bool doTriangles = false,
        bool doMaterial = false
    ) { }
}
