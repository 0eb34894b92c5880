using static Marrowvale.Game.WorldMap.BirdsSpotConstant;

namespace Marrowvale.Game.WorldMap;

/// <summary>A place on the map over which a flock circles.</summary>
public class BirdsSpot : AdvancedBehaviour_Old
{
    public int m_Count;
    public Template m_Template = null!;

    public override void OnCreate()
    {
        for (var i = 0; i < m_Count; i++)
        {
            var bird = m_Template.Spawn(Node);
            SceneObjectHelper.Identity(bird);
            bird.Get<BirdEntity>()?.Init();
        }
    }
}

/// <summary>One bird of a flock, which wanders round its spot in short straight legs.</summary>
public class BirdEntity : AdvancedBehaviour_Old
{
    public const int Directions = 8;

    private const float Sector = 360f / Directions;
    private const float MostDrift = 0.1f;
    private const float DriftDegrees = 30.5f;

    /// <summary>The circle is this much shallower than it is wide.</summary>
    private const float Flattening = 0.2f;

    /// <summary>A child for each direction, clockwise from "left".</summary>
    public Node[] m_Transforms = [];
    public float m_PositionScale = 1;

    private int m_PortionTime;
    private Vec3 m_PortionDirection;
    private int m_AngleTime;
    private float m_AngleAdd;
    private float m_Angle;
    private Vec3 m_LastPosition;
    private float m_FolderAngle;
    private RandomHermite m_DistanceHermite = null!;
    private RandomHermite m_HeightHermite = null!;
    private RandomHermite m_AngleHermite = null!;
    private BirdSpriteContainer[] m_Containers = [];
    private BirdSpriteContainer m_CurContainer = null!;

    public void Init()
    {
        var wingSpeed = Rng.Range(3f, 5f);
        Node.LocalScale = Vec3.One * Rng.Range(0.05f, 0.15f);
        m_DistanceHermite = new(20, 50);
        m_HeightHermite = new(50, 100);
        m_AngleHermite = new(100, 200);
        m_Angle = Rng.Range(0f, 360f);

        var view = Node.Add<SpriteView>();
        m_Containers = Array.ConvertAll(m_Transforms, direction => direction.Get<BirdSpriteContainer>()!);
        foreach (var container in m_Containers)
        {
            var sample = container.Get<SpriteView>()!;
            view.Tint = sample.Tint;
            view.SortingOrder = sample.SortingOrder;
            container.SetSpeed(wingSpeed);
            container.SetRenderer(view);
            container.Node.SetActive(false);
        }
        SetFolder(0);
    }

    public void SetFolder(int f) => m_CurContainer = m_Containers[f];

    public override void OnFrame() => m_CurContainer.OnFrame();

    public override void OnPhysicsStep()
    {
        if (--m_AngleTime < 0)
        {
            m_AngleAdd = Rng.Range(10f, 20f);
            m_AngleTime = Rng.Range(0, 10);
        }
        if (--m_PortionTime < 0)
        {
            CalcPortion(Vec3.Up);
        }
        var position = m_LastPosition + m_PortionDirection;
        CalcDirection(m_LastPosition, position);
        Node.LocalPosition = m_LastPosition = position;
    }

    /// <summary>Plans the next leg.</summary>
    public void CalcPortion(Vec3 origin)
    {
        m_PortionTime = Rng.Range(4, 9);
        m_DistanceHermite.AddTime(m_PortionTime * Speed);
        m_HeightHermite.AddTime(m_PortionTime * Speed);
        m_AngleHermite.AddTime(m_PortionTime * Speed);
        m_PortionDirection = (GetPosition(origin) * m_PositionScale - m_LastPosition) / m_PortionTime;
    }

    /// <summary>Drifts on round the axis <paramref name="origin"/>, and gives the point to fly to.</summary>
    public Vec3 GetPosition(Vec3 origin)
    {
        var drift = Maths.Clamp(m_AngleHermite.GetPosition() - 0.5f, -MostDrift, MostDrift);
        m_Angle = (m_Angle + drift * DriftDegrees * Speed2) % 360;
        var radius = Maths.LerpUnclamped(MinDistance, MaxDistance, m_DistanceHermite.GetPosition());
        var height = Maths.LerpUnclamped(MinHeight, MaxHeight, m_HeightHermite.GetPosition());
        var outwards = Vectors.Rotate(new(-origin.Y, origin.X), m_Angle) * radius;
        return new(outwards.X + origin.X * height, origin.Y * height, Flattening * outwards.Y + origin.Z * height);
    }

    /// <summary>Turns towards the way it flies: the nearest direction's picture, tilted by the rest of the angle.</summary>
    public void CalcDirection(Vec3 prev, Vec3 cur)
    {
        var heading = Vectors.Angle((cur - prev).XY) + Sector / 2;
        var turn = Maths.DeltaAngle(m_FolderAngle, heading);
        m_FolderAngle = MathF.Abs(turn) < m_AngleAdd ? heading : m_FolderAngle + MathF.CopySign(m_AngleAdd, turn);

        var sector = (int)(m_FolderAngle / Sector);
        SetFolder((sector % Directions + 10) % Directions);
        Node.Angles = new(0, 0, sector * Sector - m_FolderAngle);
    }
}

/// <summary>How the map's birds fly, in the units of their spot.</summary>
public static class BirdsSpotConstant
{
    public const float MinHeight = 0.175f;
    public const float MaxHeight = 1.3f;
    public const float MinDistance = 0.2f;
    public const float MaxDistance = 0.65f;
    public const float Scale = 0.095f;

    /// <summary>The time that each physics step of a leg adds to a bird's wandering curves.</summary>
    public const float Speed = 3;

    /// <summary>The strength of a bird's drift round the spot.</summary>
    public const float Speed2 = 0.35f;
}

/// <summary>The wing beat of a bird as seen in one direction of flight.</summary>
public class BirdSpriteContainer : Component
{
    private const float FramesPerSpeed = 10;
    private const int NoFrame = -1;

    public Sprite[] m_Sprites = [];

    private SpriteView? m_Renderer;
    private float m_Speed;
    private float m_Time;
    private int m_LastFrame = NoFrame;

    public void SetRenderer(SpriteView r) => m_Renderer = r;

    public void SetSpeed(float s) => m_Speed = s;

    public void Activate() => m_LastFrame = NoFrame;

    /// <summary>Called by the bird: the container's own node is inactive.</summary>
    public override void OnFrame()
    {
        m_Time = (m_Time + m_Speed * FramesPerSpeed * Clock.Delta) % m_Sprites.Length;
        var frame = Maths.Clamp((int)m_Time, 0, m_Sprites.Length - 1);
        if (frame != m_LastFrame)
        {
            m_Renderer?.Sprite = m_Sprites[frame];
            m_LastFrame = frame;
        }
    }
}
