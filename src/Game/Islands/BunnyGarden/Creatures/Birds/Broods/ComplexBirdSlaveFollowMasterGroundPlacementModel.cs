/*
 * Picks one random landing point near the resting master on entry, flies the chick there and hands
 * over to PostDragGround on arrival. The point lives in a node which this state creates, steers by
 * and destroys in Destruct. An instant finish puts the chick on the point without the flight,
 * provided it is on the current floor.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick flies down to a place beside its master.</summary>
public class ComplexBirdSlaveFollowMasterGroundPlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const int Tries = 100;
    private const float LandingDistance = 0.1f;

    private static readonly Vec2 Spread = new(2, 1);

    public override void Construct()
    {
        // After a load the master may not have said yet where it stands.
        var master = this.Chick().IsMasterResting ? this.Chick().MasterRest : GetTransform().Position.XY;
        m_Target = new Node("Landing") { Position = PlaceBeside(master) };
        ZigZagConstruct();
        this.Animate(AnimalSteps.RunClip);
    }

    public override Vec3 GetRandomPoint() => m_Target.Position;

    public override void LimitPosition() { }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        if (IsWithin(LandingDistance, m_Target.Position) && this.IsOnCurrentFloor())
        {
            m_Parent.CreatePlacementModel(ComplexBirdBehaviourModel.PostDragGround);
        }
    }

    public override void InstantFinalization()
    {
        if (this.IsOnCurrentFloor())
        {
            OwnGamePosition = m_Target.Position;
            this.FinalizeAs(ComplexBirdBehaviourModel.PostDragGround);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        if (!m_Parent.IsDoomed)
        {
            GetTransform().SetParent(null);
        }
        m_Target.Destroy();
    }

    /// <summary>
    /// Takes the first of up to 100 random points that hits a ground collider, or the last one
    /// tried if none does. Offsets are stretched sideways: a master at (10, 5) and a normal of
    /// (0.5, -1) give (11, 4).
    /// </summary>
    private static Vec2 PlaceBeside(Vec2 master)
    {
        var point = master;
        for (var attempt = 0; attempt < Tries; attempt++)
        {
            point = master + Spread * Vectors.RandomNormal().XY;
            if (ColliderQuery.At(point, GroundLayers.GroundMask) != null)
            {
                break;
            }
        }
        return point;
    }
}
