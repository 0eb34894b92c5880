/*
 * Spreads figures along the line inherited from MapSimpleLine and swings each sideways on its own
 * sine wave. OnCreate draws scales, distances, phases and swing speeds at random; the arrays share
 * the index of m_Entities, so that list must not grow afterwards. OnFrame runs the base step and
 * CalcPrepends before it reads positions from the line.
 */
namespace Marrowvale.Game.WorldMap;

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
        m_Distances = OneEach(0, GetSegmenstLength());
        m_SinTime = OneEach(0, 200);
        m_SinSpeed = OneEach(0.7f, 1.3f);
        // Taking the remainder first keeps the result within 0 to 99 and spares Abs the overflow
        // at int.MinValue.
        m_Hash = Math.Abs(GetHashCode() % 100);
    }

    public override void OnFrame()
    {
        base.OnFrame();
        CalcPrepends();
        // With m_Hash 4, the figures turn on frames 5, 8 and 11, while their positions change
        // every frame.
        var turns = (AdvancedTime.Instance.GetFixedFrame() + m_Hash) % StepsBetweenTurns == 0;
        for (var i = 0; i < m_Entities.Length; i++)
        {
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
