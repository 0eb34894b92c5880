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
        var link = Maths.Clamp((int)(distance * m_SegmentStepInv), 0, values.Length - 2);
        return Vec3.Lerp(values[link], values[link + 1], distance % m_SegmentStep * m_SegmentStepInv);
    }
}
