/*
 * Carries on the velocity that the ship was left with and wears it down by friction. Construct
 * takes it from the ship, limited to a length of 1; FixedUpdate then alters m_Inertion, Update
 * turns it into movement, and Destruct hands it back to the ship. Subclasses steer through the
 * same m_Inertion and call KeepBodiesUp themselves when they replace FixedUpdate.
 */
namespace Marrowvale.Game.Kits;

/// <summary>A built ship that glides to a halt and hovers, drawn back whenever it is outside its floor's zone.</summary>
public class ConstructableShipIdlePlacementModel : StandardStandardPostDragPlacementModel
{
    private const float InertionsPerSecond = 30;
    private const float Friction = 0.92f;
    private const float NoticeableSpeed = 0.01f;
    private const int StepsPerRefresh = 9;
    private const float NoPullSquared = 1e-10f;

    /// <summary>Outside the zone, this share of the velocity is lost in each step unless it runs along the edge.</summary>
    private const float EdgeBrake = 0.07f;
    private const float Pull = 0.003f;
    private const float DepthBand = 30;

    protected Vec2 m_Inertion;

    private bool m_DirtyPosition;

    protected ConstructableShipBehaviourModel Ship => (ConstructableShipBehaviourModel)m_Parent;

    public static Vec2 GetLimitedInertion(ConstructableShipBehaviourModel model) => model.GetInertion().LimitedTo(1);

    public override void Construct()
    {
        SetProcessing(true);
        m_Inertion = GetLimitedInertion(Ship);
        Ship.ShowButtons(true);
        ConstructableShipManager.Instance.OrNull()?.Register(Ship);
        SetZetIndex(Ship.GetZetIndex());
    }

    public override void FixedUpdate()
    {
        m_Inertion *= Friction;
        KeepBodiesUp();

        var pull = Ship.GetLimiterDirection();
        // A pull shorter than 0.00001 counts as none, which also keeps a zero vector from being
        // normalized below.
        if (pull.LengthSquared < NoPullSquared)
        {
            return;
        }

        var inwards = pull.Normalized;
        // For an inward direction of (-1, 0) and a velocity of (1, 1) this is (0, 1), and the
        // blend below gives (0.93, 1) before the pull: only the motion across the edge is braked.
        var alongEdge = new Vec2(m_Inertion.X * MathF.Abs(inwards.Y), m_Inertion.Y * MathF.Abs(inwards.X));
        m_Inertion = m_Inertion * (1 - EdgeBrake) + alongEdge * EdgeBrake + pull * Pull;
    }

    public override void Update() => GetTransform().Position += (Vec3)(m_Inertion * (InertionsPerSecond * Clock.Delta));

    public override void Destruct()
    {
        ConstructableShipManager.Instance.OrNull()?.UnRegister(Ship);
        base.Destruct();
        SetProcessing(false);
        Ship.SetInertion(m_Inertion);
        Ship.ShowButtons(false);
    }

    /// <summary>
    /// Index 0 lies at -30 and index 1 at -60.
    /// </summary>
    public void SetZetIndex(int index) =>
        GetTransform().Position = GetTransform().Position.WithZ(-(DepthBand * index + DepthBand));

    protected void KeepBodiesUp()
    {
        // The flag outlasts the motion, so a ship that slows down between two refreshes still gets
        // a last one.
        m_DirtyPosition |= m_Inertion.Length > NoticeableSpeed;
        if (m_DirtyPosition && AdvancedTime.Instance.m_FixedFrame % StepsPerRefresh == 0)
        {
            RefreshOwnBodies();
            m_DirtyPosition = false;
        }
    }
}
