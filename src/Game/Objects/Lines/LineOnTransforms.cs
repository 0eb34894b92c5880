namespace Marrowvale.Game.Objects;

/// <summary>A smooth line through markers, redrawn when they move. The first and last marker only shape its ends.</summary>
public class LineOnTransforms : AdvancedBehaviour_Old
{
    private const float SmallestMoveSquared = 0.00005f;

    public float m_Tension;
    public float m_Bias;
    public int m_HermitePointsCount;

    /// <summary>Point counts of their own for the first segments.</summary>
    public int[] m_HermitePointsIndividualCount = [];
    public Node[] m_Transforms = [];

    /// <summary>Depth runs straight from marker to marker instead of along the curve.</summary>
    public bool m_SegmentedZet;

    /// <summary>With it, depth goes in equal steps from the first marker's to the last one's.</summary>
    public bool m_SegmentedFromFirstToLast;
    public bool m_KeepZetZero;
    public LineView m_LineRenderer = null!;

    /// <summary>For scenery: the line is drawn once, and this component goes.</summary>
    public bool m_StaticLineAutoDestruct;
    public bool m_AlwaysUpdate;

    private readonly List<Vec3> m_Result = [];
    private Vec3[] m_Input = [];
    private Vec3[] m_LastInput = [];

    public override void OnLateFrame() => Rebuild();

    public virtual void Rebuild()
    {
        LineMarkers.Read(m_Transforms, ref m_Input);
        if (m_Input.Length < LineMarkers.PerSegment || !(m_AlwaysUpdate || HaveMoved()))
        {
            return;
        }
        Trace();
        m_LineRenderer.UsesWorldSpace = true;
        m_LineRenderer.SetPoints(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_Result));
        LineMarkers.Read(m_Transforms, ref m_LastInput);
        if (m_StaticLineAutoDestruct && !IsTemplatePart)
        {
            Destroy();
        }
    }

    public Vec3 GetPreEndPosition() => LineMarkers.BeforeEnd(m_Transforms, m_Tension, m_Bias);

    private bool HaveMoved()
    {
        var moved = m_Input.Length != m_LastInput.Length;
        for (var i = 0; !moved && i < m_Input.Length; i++)
        {
            moved = (m_Input[i] - m_LastInput[i]).LengthSquared > SmallestMoveSquared;
        }
        return moved;
    }

    private void Trace()
    {
        var segments = m_Input.Length - 3;
        var depth = m_KeepZetZero ? Node.Position.Z : m_Input[0].Z;
        var stepsInDepth = m_SegmentedZet && m_SegmentedFromFirstToLast && !m_KeepZetZero;
        var depthStep = stepsInDepth ? (m_Input[^1].Z - m_Input[0].Z) / segments : 0;
        m_Result.Clear();
        for (var i = 0; i < segments; i++, depth += depthStep)
        {
            var count =
                i < m_HermitePointsIndividualCount.Length ? m_HermitePointsIndividualCount[i] : m_HermitePointsCount;
            for (var j = 0; j < count; j++)
            {
                var mu = (float)j / count;
                var point = Hermite.Hermite3D(m_Input, i, mu, m_Tension, m_Bias);
                var straightDepth = m_SegmentedFromFirstToLast ? depth : Maths.Lerp(m_Input[i].Z, m_Input[i + 1].Z, mu);
                m_Result.Add(m_SegmentedZet ? point.WithZ(straightDepth) : point);
            }
        }
        m_Result.Add(m_KeepZetZero ? m_Input[^2].WithZ(depth) : m_Input[^2]);
    }
}
