namespace Tumbocraft.Services.Utils;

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
