/*
 * Moves figures round a closed loop on the map. The master advances one share of the way round per
 * frame; a line reads that share and the loop's length and spaces its nodes along the curve. The
 * company lets the line place its nodes first, then has the sideways directions worked out from
 * those fresh positions, and blends both to place each figure. A line divides by the loop's
 * length, so the master must have measured its points before the line's first frame.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>A chain of nodes that rides round a loop, one behind the other.</summary>
public class MapSimpleLine : Component
{
    public MapTrackMaster m_Master = null!;
    public float m_DistanceFromMaster;
    public Node[] m_Transforms = [];

    /// <summary>The distance from each node to the next; negative if they trail behind the first.</summary>
    public float m_TransformsStep;

    private Vec3[] m_CurPositions = [];
    private Vec3[] m_CurPositionsBackRot = [];
    private Vec3[] m_Perpend = [];
    private Quat m_Rotation;
    private Quat m_RotationInvert;
    private float m_SegmentLength;
    private float m_SegmentStep;
    private float m_SegmentStepInv;

    public override void OnCreate()
    {
        var count = m_Transforms.Length;
        m_CurPositions = new Vec3[count];
        m_CurPositionsBackRot = new Vec3[count];
        m_Perpend = new Vec3[count];
        m_Rotation = Node.Rotation * Quat.FromAngles(-90, 0, 0);
        m_RotationInvert = m_Rotation.Inverse;
        // The sign is dropped because distances along the chain count up from the first node,
        // whichever way the others trail.
        m_SegmentStep = MathF.Abs(m_TransformsStep);
        m_SegmentStepInv = 1 / m_SegmentStep;
        m_SegmentLength = m_SegmentStep * (count - 1);
    }

    public override void OnFrame()
    {
        var perUnit = 1 / m_Master.GetLength();
        // The whole turns keep the share positive as it steps backwards.
        var share = (m_Master.GetPositionFactor() + perUnit * m_DistanceFromMaster + 1) % 1 + 1;
        for (var i = 0; i < m_Transforms.Length; i++)
        {
            m_Transforms[i].Position = m_CurPositions[i] = m_Master.GetPosition(share % 1);
            share += perUnit * m_TransformsStep;
        }
    }

    public float GetSegmenstLength() => m_SegmentLength;

    /// <summary>Works out which way is sideways at each node.</summary>
    public void CalcPrepends()
    {
        var last = m_CurPositions.Length - 1;
        for (var i = 0; i <= last; i++)
        {
            m_CurPositionsBackRot[i] = m_RotationInvert * m_CurPositions[i];
        }
        for (var i = 0; i <= last; i++)
        {
            // The direction at a node spans its two neighbours, or at an end its only link. A
            // quarter turn in the line's own frame makes it sideways, so (0.6, 0.8) gives (0.8,
            // -0.6), which is then rotated back to the map.
            var span = m_CurPositionsBackRot[Math.Min(i + 1, last)] - m_CurPositionsBackRot[Math.Max(i - 1, 0)];
            var along = (i == 0 || i == last ? span : span.WithZ(0) / 2).Normalized;
            m_Perpend[i] = m_Rotation * new Vec3(along.Y, -along.X, 0);
        }
    }

    public Vec3 GetSegmentPosition(float f) => Along(m_CurPositions, f);

    public Vec3 GetSegmentPerpend(float f) => Along(m_Perpend, f);

    public void GetSegmentPositionAndPerpend(float f, out Vec3 position, out Vec3 perpend) =>
        (position, perpend) = (GetSegmentPosition(f), GetSegmentPerpend(f));

    private Vec3 Along(Vec3[] values, float distance)
    {
        // With a step of 2 and five nodes, distance 5 gives link 2 and a share of 0.5, halfway
        // between nodes 2 and 3. The clamp keeps link + 1 inside the array, which takes at least
        // two nodes.
        var link = Maths.Clamp((int)(distance * m_SegmentStepInv), 0, values.Length - 2);
        return Vec3.Lerp(values[link], values[link + 1], distance % m_SegmentStep * m_SegmentStepInv);
    }
}

/// <summary>A smooth closed loop on the map, with a position that runs round it.</summary>
public class MapTrackMaster : Component
{
    private const float Tension = 0.05f;
    private const float Bias = 0.5f;

    public float m_Speed;

    /// <summary>Its children are the points of the loop.</summary>
    public Node m_PathTransform = null!;

    private Vec3[] m_Positions = [];
    private float[] m_Lengths = [];
    private float m_Length;
    private float m_FPosition;

    public override void OnCreate()
    {
        m_Positions = [.. m_PathTransform.Children.Select(point => point.Position)];
        // Entry k runs from point k to the next, and the last one closes the loop back to point 0.
        // Only x and y count.
        m_Lengths =
        [
            .. m_Positions.Select((point, k) => Vec2.Distance(point.XY, m_Positions[(k + 1) % m_Positions.Length].XY)),
        ];
        m_Length = m_Lengths.Sum();
        m_FPosition = Rng.Range(0f, 1f);
    }

    /// <summary>
    /// The speed is in map units a second: 5 on a loop of 100 adds 0.05 a second, a lap in 20
    /// seconds.
    /// </summary>
    public override void OnFrame() => m_FPosition = (m_FPosition + m_Speed / m_Length * Clock.Delta) % 1;

    public float GetPositionFactor() => m_FPosition;

    public float GetLength() => m_Length;

    /// <summary>The point at a share of the way round.</summary>
    public Vec3 GetPosition(float a)
    {
        // With legs of 10, 20 and 30, a share of 0.25 is 15 units: leg 0 uses up 10, and the 5
        // left are a quarter of leg 1. The walk stops at the last leg, so rounding can't run past
        // the array.
        var leg = 0;
        var left = m_Length * a;
        while (leg < m_Lengths.Length - 1 && left > m_Lengths[leg])
        {
            left -= m_Lengths[leg++];
        }
        return Hermite.Hermite3DLoop(
            m_Positions,
            leg,
            MathF.Min(Maths.DivideOrZero(left, m_Lengths[leg]), 1),
            Tension,
            Bias
        );
    }
}

/// <summary>A shoal of figures that keep their places along a travelling line and sway across it.</summary>
public class MapCompany : MapSimpleLine
{
    private const float SwayRate = 0.5f;
    private const int StepsBetweenTurns = 3;

    public Node[] m_Entities = [];

    /// <summary>How far a figure sways to each side.</summary>
    public float m_PrependDistance;

    private float[] m_Distances = [];
    private float[] m_SinTime = [];
    private float[] m_SinSpeed = [];
    private int m_Hash;

    public override void OnCreate()
    {
        base.OnCreate();
        foreach (var figure in m_Entities)
        {
            figure.LocalScale = Vec3.One * Rng.Range(0.5f, 1.2f);
        }
        // Needs the segment length that the base method has just set. These arrays are indexed
        // alongside m_Entities, so its length must not grow later.
        m_Distances = OneEach(0, GetSegmenstLength());
        m_SinTime = OneEach(0, 200);
        m_SinSpeed = OneEach(0.7f, 1.3f);
        // The remainder is taken before Abs, which would throw on the least int. The result
        // staggers the companies, so that they need not all turn on the same step.
        m_Hash = Math.Abs(GetHashCode() % 100);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        CalcPrepends();
        var turns = (AdvancedTime.Instance.GetFixedFrame() + m_Hash) % StepsBetweenTurns == 0;
        for (var i = 0; i < m_Entities.Length; i++)
        {
            // The phase grows by 0.35 to 0.65 radians a second, so a full sway takes about 10 to
            // 18 seconds.
            m_SinTime[i] += Clock.Delta * SwayRate * m_SinSpeed[i];
            GetSegmentPositionAndPerpend(m_Distances[i], out var position, out var sideways);
            m_Entities[i].Position = position + sideways * (MathF.Sin(m_SinTime[i]) * m_PrependDistance);
            if (turns)
            {
                m_Entities[i].LocalAngles = new(0, Vectors.Angle(sideways.XY), 0);
            }
        }
    }

    private float[] OneEach(float least, float most) => Array.ConvertAll(m_Entities, _ => Rng.Range(least, most));
}
