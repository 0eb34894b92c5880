namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The frog's swarm of ten flies. When the last is caught, a new swarm gathers somewhere out of sight.</summary>
public class FrogHome : AutomaticsGardensHome
{
    public const int Swarm = 10;

    private const float ScreenBorder = -0.15f;

    public Node? m_ShootingPosition;

    /// <summary>They are eaten from the last one backwards.</summary>
    public Node[] m_Flies = [];

    /// <summary>Outside this region, no frog follows the flies.</summary>
    public PhysicsPolygon m_Poly = null!;

    public int m_Count { get; private set; } = Swarm;

    /// <summary>Counts the moves.</summary>
    public int m_Hash { get; private set; }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Count = Swarm;
    }

    public override bool IsInHomeRange(Vec2 point) => m_Poly.Collides(Node.Position.XY) && base.IsInHomeRange(point);

    public Vec3 GetSootingPosition() => m_Flies[m_Count - 1].Position;

    public int GetHash() => m_Hash;

    public void Dec()
    {
        m_Flies[--m_Count].SetActive(false);
        if (m_Count == 0)
        {
            m_Hash++;
            Displace();
        }
    }

    public void Displace()
    {
        m_Count = Swarm;
        Array.ForEach(m_Flies, fly => fly.SetActive(true));
        var before = Node.Position.XY;
        MoleHomePhysics.Relocate(
            this,
            GetRandomPoint,
            point => !CameraControll.Instance.IsInScreen(point, ScreenBorder)
        );
        RunChilds<RandomZigZagEntity>(fly => fly.Displace(Node.Position.XY - before));
    }

    public Vec2 GetRandomPoint() => MoleHomePhysics.RandomPoint();
}
