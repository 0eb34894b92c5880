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

/// <summary>What the lines through markers, and the pieces at their ends, have in common.</summary>
internal static class LineMarkers
{
    /// <summary>Four markers give the curve between the middle two.</summary>
    public const int PerSegment = 4;

    /// <summary>The markers' places in the world or in another node, into an array that is reused.</summary>
    public static void Read(ReadOnlySpan<Node> markers, ref Vec3[] positions, Node? space = null)
    {
        Array.Resize(ref positions, markers.Length);
        for (var i = 0; i < markers.Length; i++)
        {
            positions[i] = space?.ToLocal(markers[i].Position) ?? markers[i].Position;
        }
    }

    /// <summary>The middle of the last segment, from which an end piece takes its direction.</summary>
    public static Vec3 BeforeEnd(Node[] markers, float tension, float bias)
    {
        using var last = Scratch<Vec3>.Rent();
        foreach (var marker in markers.AsSpan(^PerSegment))
        {
            last.Items.Add(marker.Position);
        }
        return Hermite.Hermite3D(last.Items, 0, 0.5f, tension, bias);
    }

    /// <summary>The z angle at which a node's up axis points from one place to another.</summary>
    public static float Heading(Vec3 from, Vec3 to) => -Vectors.Angle((to - from).XY);

    public static void TurnAndPlace(Node piece, float angle, float degreesPerSecond, Vec3 position)
    {
        piece.LocalAngles = new(
            0,
            0,
            Maths.MoveTowardsAngle(piece.LocalAngles.Z, angle, degreesPerSecond * Clock.Delta)
        );
        piece.Position = position;
    }
}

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

/// <summary>Keeps a piece at one of two nodes, hanging the way that leads from the first to the second.</summary>
public class TwoTransformsRotator : Component
{
    public Node m_From = null!;
    public Node m_To = null!;
    public float m_AngleSpeed;
    public bool m_YFlip;
    public bool m_UseToPosition;

    private float m_Time;

    public void SetTimePause(float seconds) => m_Time = seconds;

    public override void OnLateFrame()
    {
        if (m_Time > 0)
        {
            m_Time -= Clock.Delta;
            return;
        }
        var angle = LineMarkers.Heading(m_From.Position, m_To.Position) + 180;
        LineMarkers.TurnAndPlace(
            Node,
            m_YFlip ? 360 - angle : angle,
            m_AngleSpeed,
            (m_UseToPosition ? m_To : m_From).Position
        );
    }
}
