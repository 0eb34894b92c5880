namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Where a big eye hovers: it circles, and leans towards what is being dragged.</summary>
/// <remarks>Its node's local scale carries the point to look at.</remarks>
public class RovidavBigEyeAuto : AdvancedBehaviour_Old
{
    public static readonly Vec3 FarLeft = new(-1000, 0, 0);

    private const float DegreesPerSecond = 90;
    private const float LeanKeptIdle = 0.9f;
    private const float LeanKept = 0.92f;
    private const float LeanGained = 0.08f;

    public Node m_Center = null!;

    /// <summary>How far it leans.</summary>
    public float m_Distance;

    /// <summary>The radius of its circling.</summary>
    public float m_NormalDistance;

    /// <summary>Which of several dragged things it prefers.</summary>
    public int m_PriorityIndex;

    private Vec2 m_CurNormal;
    private Vec3 m_Difrection;

    public override void OnFirstFrame() => m_CurNormal = Vectors.Rotate(Vec2.Right, Rng.Range(0f, 360f));

    public override void OnFrame()
    {
        m_CurNormal = Vectors.Rotate(m_CurNormal, DegreesPerSecond * Clock.Delta).Normalized;
        if (RegisterManager.Find<DragObjectsRegistrator>() is { Count: > 0 } drags)
        {
            var watched = drags.At(Math.Clamp(m_PriorityIndex, 0, drags.Count - 1)).GetTransform().Position;
            Vec3 lean = (watched - m_Center.Position).XY.Normalized * m_Distance;
            m_Difrection = m_Difrection * LeanKept + lean * LeanGained;
            Node.LocalScale = watched;
        }
        else
        {
            m_Difrection = m_Difrection * LeanKeptIdle;
            Node.LocalScale = FarLeft;
        }

        Node.Position = m_Center.Position + m_Difrection + (Vec3)(m_CurNormal * m_NormalDistance);
    }
}
