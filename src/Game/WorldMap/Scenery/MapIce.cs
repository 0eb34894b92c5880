namespace Marrowvale.Game.WorldMap;

/// <summary>An ice floe that drifts to and fro.</summary>
public class MapIce : Component
{
    public float m_Distance;
    public float m_Speed;

    /// <summary>The child that moves.</summary>
    public Node m_Transform = null!;

    private float m_Time;

    public override void OnFirstFrame() => m_Time = Rng.Range(0f, 50f);

    public override void OnFrame()
    {
        m_Time += Clock.Delta * m_Speed;
        m_Transform.LocalPosition = new Vec2(0.1f * MathF.Sin(m_Time), 0.5f * MathF.Sin(1.2f * m_Time)) * m_Distance;
    }

    /// <summary>Makes the moving child, with the floe's own picture.</summary>
    public void Childing() =>
        m_Transform = new Node("Child", Node) { Layer = Node.Layer }
            .Add(() => new SpriteView { Sprite = Get<SpriteView>()?.Sprite })
            .Node;
}

/// <summary>Bobs a thing on the map's waves.</summary>
public class MapUpDown : Component
{
    public float m_Amplitude = 0.08f;
    public float m_Speed = 2;

    private float m_Time;
    private Node m_Trs = null!;

    public override void OnCreate()
    {
        m_Trs = Node;
        m_Time = Rng.Range(0f, 30f);
    }

    public override void OnFrame()
    {
        m_Time += Clock.Delta * m_Speed;
        m_Trs.LocalPosition = new(m_Trs.LocalPosition.X, m_Amplitude * MathF.Sin(m_Time), 0);
    }
}
