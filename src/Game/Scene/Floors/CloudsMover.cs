namespace Marrowvale.Game.Scene;

/// <summary>Drifts clouds sideways, each at its own pace, and brings them back in on the other side.</summary>
public class CloudsMover : AdvancedBehaviourOldWithInit
{
    /// <summary>Units a second; positive is to the left.</summary>
    public float m_Speed;
    public List<Drawable> m_Renderers = [];
    public Node m_L = null!;
    public Node m_R = null!;

    private Vec3 m_LPosition;
    private Vec3 m_RPosition;
    private float[] m_Speeds = [];

    public override void Init()
    {
        m_LPosition = m_L.Position;
        m_RPosition = m_R.Position;
        m_Speeds = [.. m_Renderers.Select(_ => Rng.Range(700, 1200) / 1000f)];
    }

    public override void OnFrame()
    {
        for (var i = 0; i < m_Renderers.Count; i++)
        {
            var cloud = m_Renderers[i];
            var x = cloud.Node.Position.X - Clock.Delta * m_Speed * m_Speeds[i];
            var half = cloud.Bounds.HalfSize.X;
            if (m_Speed > 0 ? x + half < m_LPosition.X : x + half > m_RPosition.X)
            {
                x = (m_Speed > 0 ? m_RPosition.X : m_LPosition.X) + half;
            }
            cloud.Node.Position = cloud.Node.Position.WithX(x);
        }
    }
}
