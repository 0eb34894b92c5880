namespace Marrowvale.Game.Objects;

/// <summary>A smooth line through a rope's atoms, whose picture can be turned upside down when its owner turns round.</summary>
public class LineOnVerlet : AdvancedBehaviour_Old
{
    public float m_Tension;
    public float m_Bias;
    public int m_HermitePointsCount;
    public bool m_UseWorldPositions = true;

    /// <summary>The space of the points when it is not the world.</summary>
    public Node? m_LocalizationTransform;
    public Node[] m_Transforms = [];
    public LineView m_LineRenderer = null!;
    public Material? m_Material;
    public bool m_FlipInvert;

    /// <summary>The picture's scale and offset across the line, for each way of facing.</summary>
    public Vec2 m_FlipTrue;
    public Vec2 m_FlipFalse;

    private Vec3[] m_Result = [];
    private Vec3[] m_Input = [];
    private float m_Width;
    private float _endWidth;

    public override void OnFirstFrame()
    {
        m_Width = m_LineRenderer.StartWidth;
        _endWidth = m_LineRenderer.EndWidth;
    }

    public override void OnLateFrame() => Rebuild();

    public void Rebuild()
    {
        LineMarkers.Read(m_Transforms, ref m_Input, m_UseWorldPositions ? null : m_LocalizationTransform);
        Array.Resize(ref m_Result, Math.Max(m_Input.Length - 3, 0) * m_HermitePointsCount);
        for (var i = 0; i < m_Result.Length; i++)
        {
            var (segment, step) = Math.DivRem(i, m_HermitePointsCount);
            m_Result[i] = Hermite
                .Hermite3D(m_Input, segment, (float)step / m_HermitePointsCount, m_Tension, m_Bias)
                .WithZ(m_Input[segment].Z);
        }
        m_LineRenderer.UsesWorldSpace = m_UseWorldPositions;
        m_LineRenderer.SetPoints(m_Result);
    }

    public void SetScale(float s)
    {
        m_LineRenderer.StartWidth = m_Width * s;
        m_LineRenderer.EndWidth = _endWidth * s;
    }

    public void SetFlip(bool f)
    {
        var (scale, offset) = f != m_FlipInvert ? m_FlipTrue : m_FlipFalse;
        m_Material?.TextureScale = m_Material.TextureScale.WithY(scale);
        m_Material?.TextureOffset = m_Material.TextureOffset.WithY(offset);
    }

    public Vec3 GetPreEndPosition() => LineMarkers.BeforeEnd(m_Transforms, m_Tension, m_Bias);

    /// <summary>For authoring: swaps this for a line that is redrawn only when its markers move.</summary>
    public void Convert()
    {
        Node.Add(() =>
            new LineOnTransforms
            {
                m_HermitePointsCount = m_HermitePointsCount,
                m_Tension = m_Tension,
                m_Bias = m_Bias,
                m_LineRenderer = m_LineRenderer,
                m_Transforms = m_Transforms,
            }
        );
        DestroyNow();
    }
}
