namespace Marrowvale.Game.Props;

/// <summary>One track: the line through the children of a node, and how fast it is run.</summary>
public class TrackRunnersSourceBase : Component
{
    /// <summary>At least two points. From one whose name contains "0" on, runners show their first view.</summary>
    public Node m_Track = null!;
    public bool m_WorldPositioning;
    public float m_Speed = 1;
    public float m_Delay;

    /// <summary>Runners turn with the track, and their clips keep pace.</summary>
    public bool m_Directing;

    private float m_Length;
    private Vec3[] m_Positions = [];
    private int[] m_Orentation = [];
    private float[] m_Lengths = [];
    private float[] m_ScaleY = [];

    public override void OnCreate()
    {
        var points = m_Track.ChildrenSnapshot();
        m_Positions = Array.ConvertAll(points, point => point.Position);
        m_Orentation = Array.ConvertAll(points, point => point.Name.Contains('0') ? 0 : 1);
        m_ScaleY = Array.ConvertAll(points, point => point.LocalScale.Y);
        m_Lengths = [.. m_Positions.Zip(m_Positions.Skip(1), (from, to) => Vec2.Distance(from.XY, to.XY))];
        m_Length = m_Lengths.Sum();
    }

    public float GetLength() => m_Length;

    public float GetSpeed() => m_Speed;

    public virtual void StartRunner(Template? template, float delay, TrackRunners group, SoundType sound)
    {
        var runner = template!.Spawn();
        runner.LocalScale = Vec3.Zero;
        if (m_WorldPositioning)
        {
            runner.Add<DynamicPosition>().OnFirstFrame();
        }

        Launch(runner.Get<TrackRunner>()!, delay, group, sound);
        runner.SetParent(Node);
    }

    /// <summary>The point at a distance along the track.</summary>
    public Vec3 GetPositionAndOrentation(float position, out Vec2 direction, out int view, out float scaleY)
    {
        var k = 0;
        var left = Maths.Clamp(position, 0, m_Length);
        for (; k < m_Lengths.Length && left >= m_Lengths[k]; k++)
        {
            left -= m_Lengths[k];
        }

        var segment = Math.Min(k, m_Lengths.Length - 1);
        direction = (m_Positions[segment + 1] - m_Positions[segment]).XY;
        view = m_Orentation[k];
        scaleY = m_ScaleY[k];
        return k == segment ? Vec3.Lerp(m_Positions[k], m_Positions[k + 1], left / m_Lengths[k]) : m_Positions[k];
    }

    protected void Launch(TrackRunner runner, float delay, TrackRunners group, SoundType sound) =>
        runner.Init(group, this, m_Delay + delay, Rng.Range(0.85f, 1.15f), m_Directing, sound);
}
