namespace Marrowvale.Game.Objects;

/// <summary>A curve between the middle two of four nodes; the outer two give only the directions in which it leaves.</summary>
public class HermiteLine : Component
{
    private const int Steps = 50;

    public LineView m_Renderer = null!;
    public List<Node> m_A = [];
    public float m_Tension;
    public float m_Bias;

    /// <summary>The length of the two end handles.</summary>
    public float m_NormalizedMul;

    private readonly Vec3[] _controls = new Vec3[LineMarkers.PerSegment];
    private readonly Vec3[] _points = new Vec3[Steps + 1];

    public override void OnLateFrame()
    {
        if (m_A is not [var before, var start, var end, var after])
        {
            return;
        }
        (_controls[0], _controls[1], _controls[2], _controls[3]) = (
            Handle(start, before),
            start.Position,
            end.Position,
            Handle(end, after)
        );
        for (var i = 0; i <= Steps; i++)
        {
            _points[i] = Hermite.Hermite3D(_controls, 0, (float)i / Steps, m_Tension, m_Bias);
        }
        m_Renderer.SetPoints(_points);
    }

    private Vec3 Handle(Node end, Node towards) =>
        end.Position + (towards.Position - end.Position).Normalized * m_NormalizedMul;
}
