/*
 * Tweens the pistol down to ground within reach of its hose and then hands over to the idle model.
 * Construct finds the landing place and starts the tween, the first FixedUpdate locks the parent
 * and sets the landing depth, and AllTweensFinished unlocks it and creates the successor.
 * InstantFinalization reaches the same end without waiting.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The pistol's fall to ground that its hose can reach.</summary>
public class PistolPostDragPlacementModel : StandardDynamicPlacementModel
{
    private const float Slack = PistolDraggingPlacementModelParams.Slack;
    private const float FallSpeed = 10;
    private const float ShortestFall = 0.15f;
    private const float Acceleration = 2;

    private bool m_Locked;
    private Vec3 m_Position;

    private string Session => $"Gravity_{GetType().Name}_{this.HashKey()}";

    public override void Construct()
    {
        var start = GetTransform().Position;
        // The search for ground starts from the node's own place, so the node is moved within
        // reach for the query and put back before the tween begins.
        OwnGamePosition = WithinReach(start);
        m_Position = StandardGravityPlacementModel.GetFallPositionNoShip(this, null, leviathan: false).Position;
        OwnGamePosition = start;

        OwnDepth?.RegisterToOrdering(false);
        // A fall of 5 units takes 5 / 10 + 0.15 = 0.65 seconds; the added part keeps a fall of no
        // length from taking no time.
        FreshTween()
            .Position(m_Position, Vec2.Distance(start.XY, m_Position.XY) / FallSpeed + ShortestFall, OwnDepth)
            .PositionVelocity(Acceleration)
            .FinishMethod(AllTweensFinished)
            .Go();
        SetProcessing(true);
    }

    public override void InstantFinalization()
    {
        // Stopped first, so that the tween cannot go on moving the pistol after it is set down.
        StopOwnTween();
        OwnGamePosition = m_Position;
        AllTweensFinished();
        FinalizeSuccessor();
    }

    public override void FixedUpdate()
    {
        if (m_Locked || m_Parent.GetCurModel() != this)
        {
            return;
        }

        m_Parent.LockBySession(Session);
        OwnDepth?.UnregisterFromOrdering();
        // Takes over only the landing depth; X and Y stay with the tween.
        GetTransform().Position = GetTransform().Position.WithZ(m_Position.Z);
        OwnDepth?.RegisterToOrdering(false);
        m_Locked = true;
    }

    public override void Destruct()
    {
        base.Destruct();
        OwnDepth?.UnregisterFromOrdering();
        SetProcessing(false);
    }

    public override void AllTweensFinished()
    {
        m_Parent.UnLockBySession(Session);
        RefreshOwnBodies();
        m_Parent.CreatePlacementModel(GroundPistolBehaviourModel.Idle);
    }

    private Vec3 WithinReach(Vec3 place)
    {
        if (m_CtrParameters is not PistolDraggingPlacementModelParams hose)
        {
            return place;
        }

        var anchor = hose.m_Origin.Position.XY;
        var offset = (place.XY - anchor).LimitedTo(hose.m_Distance + Slack);
        // Bounds the left side separately: with a left reach of 3, an X offset of -8 becomes -5.
        return (anchor + offset.WithX(MathF.Max(offset.X, -Slack - hose.m_DistanceLeft))).WithZ(place.Z);
    }
}
