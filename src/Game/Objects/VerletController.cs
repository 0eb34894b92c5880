namespace Marrowvale.Game.Objects;

/// <summary>While it is tracking, pulls one atom of a rope towards its own node, but no further than the rope allows.</summary>
public class VerletController : VerletObject
{
    private const float FastSeconds = 2;
    private const float NeverLimitedWithin = 0.5f;
    private const float NoticeablePull = 0.01f;

    public VerletAtom m_A = null!;
    public bool m_SatisfyConstrains;
    public VerletSystem m_System = null!;

    /// <summary>Whether it is tracking.</summary>
    public bool m_Position;
    public float m_Speed;
    public Node? m_LimitTransform;
    public float m_LimitDistance;
    public Vec2 m_Offset;

    /// <summary>Whether the atom itself is limited too, and not only its target.</summary>
    public bool m_SecondaryLimitation = true;

    /// <summary>Pulls in each frame.</summary>
    public int m_ProcessSpeed = 1;

    protected Vec2 m_CurOffset;

    private float m_TimeToDropSpeed;

    public VerletAtom GetAtom() => m_A;

    public void SetPositionTracking(bool p) => m_Position = p;

    public void SetSatisfyConstrains(bool p) => m_SatisfyConstrains = p;

    /// <summary>Pulls harder for a moment.</summary>
    public void SetProcessSpeed(int s)
    {
        m_ProcessSpeed = s;
        m_TimeToDropSpeed = FastSeconds;
    }

    public void RegisterToSystem(bool a) => m_System.UsedController(a, GetHashCode());

    public float GetDistance() => Vec2.Distance(m_A.Position, m_LimitTransform!.Position.XY);

    public float GetMaxDistance() => m_LimitDistance;

    /// <summary>Takes the atom out of the simulation and pulls it, or gives it back.</summary>
    public void Hold(bool held) => m_A.Stable = m_Position = held;

    public override void OnFrame()
    {
        for (var i = 0; i < m_ProcessSpeed; i++)
        {
            Process();
        }
        if (m_TimeToDropSpeed > 0 && (m_TimeToDropSpeed -= Clock.Delta) <= 0)
        {
            m_ProcessSpeed = 1;
        }
    }

    public override string Save() =>
        RecordJson.Write(new VerletControllerSave { m_Position = m_Position, SavePosition = Node.LocalPosition });

    public override void Load(string state)
    {
        var saved = RecordJson.Read<VerletControllerSave>(state);
        Node.LocalPosition = saved.SavePosition;
        m_Position = saved.m_Position;
    }

    public virtual void Process()
    {
        if (!m_Position || m_A == null)
        {
            m_CurOffset = Vec2.Zero;
            return;
        }
        m_CurOffset = Vec2.MoveTowards(m_CurOffset, m_Offset, Clock.Delta);
        var target = Limit(Node.Position + m_CurOffset, hard: false);
        var distance = Vec2.Distance(m_A.Position, target);
        m_A.Position = Vec2.MoveTowards(m_A.Position, target, distance * Clock.Delta * m_Speed);
        if (m_SecondaryLimitation)
        {
            m_A.Position = Limit(m_A.Position, hard: true);
        }
        if (distance > NoticeablePull && m_SatisfyConstrains)
        {
            m_System.SatisfyConstrains();
        }
        m_A.ResetMotionWithInternalPosition();
    }

    public virtual Vec2 Limit(Vec3 p3, bool hard)
    {
        if (m_LimitTransform == null)
        {
            return p3.XY;
        }
        var reach = p3 - m_LimitTransform.Position;
        return reach.XY.Length > MathF.Max(m_LimitDistance, NeverLimitedWithin)
            ? m_LimitTransform.Position.XY + reach.Normalized.XY * m_LimitDistance
            : p3.XY;
    }
}

/// <summary>A controller's entry in its system's document.</summary>
public class VerletControllerSave
{
    public bool m_Position;
    public Vec3 SavePosition;
}

/// <summary>A rope end that belongs inside an outline: pulled out of it, it gives only a little, like a spring.</summary>
public class PolygonLimitedVerletController : VerletController
{
    public PolygonCollider m_Polygon = null!;

    /// <summary>The power by which the overshoot is compressed.</summary>
    public float m_Mul = 0.5f;

    /// <summary>The most overshoot that counts.</summary>
    public float m_Lim = 0.7f;

    private int[] m_Triangles = [];

    public override void OnFirstFrame() =>
        m_Triangles = new PolygonTriangulator2D(
            Array.ConvertAll(m_Polygon.Points, point => (Vec3)point)
        ).TriangulateCopy();

    public override Vec2 Limit(Vec3 p3, bool hard)
    {
        var local = m_Polygon.Node.ToLocal(p3 - m_Polygon.Offset).XY;
        if (IsInside(local))
        {
            return p3.XY;
        }
        var nearest = Outlines.NearestOnEdge(m_Polygon.Points, local);
        var overshoot = MathF.Min(Vec2.Distance(local, nearest), m_Lim);
        var allowed = hard ? overshoot : MathF.Pow(overshoot + 1, m_Mul) - 1;
        return m_Polygon.Node.ToWorld(nearest + (local - nearest).Normalized * allowed).XY;
    }

    private bool IsInside(Vec2 point)
    {
        var corners = m_Polygon.Points;
        for (var i = 0; i < m_Triangles.Length; i += 3)
        {
            if (
                Segments.PointInTriangle(
                    point,
                    corners[m_Triangles[i]],
                    corners[m_Triangles[i + 1]],
                    corners[m_Triangles[i + 2]]
                )
            )
            {
                return true;
            }
        }
        return false;
    }
}

/// <summary>The handle of a rope: while a finger holds it, the rope's end follows it.</summary>
public class VerletInteractableObject : InteractableObject
{
    public VerletController m_Controller = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.Position = m_Controller.GetAtom().Node.Position;
        Hold(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Hold(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        Hold(false);
    }

    private void Hold(bool held)
    {
        m_Controller.Hold(held);
        m_Controller.RegisterToSystem(held);
    }
}
