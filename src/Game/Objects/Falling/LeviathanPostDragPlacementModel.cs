/*
 * Construct only switches processing on; the first physics step finds the hover point and starts
 * one tween to it, and later steps return at once. When the tween ends, or InstantFinalization
 * jumps there, Finalization moves the parent on to IdleGround. Destruct ends the depth
 * registration and the processing.
 */
namespace Marrowvale.Game.Objects;

/// <summary>The glide of a released floating thing to where it may hover; it can be caught at any time.</summary>
public class LeviathanPostDragPlacementModel : StandardStandardPostDragPlacementModel
{
    protected const float GlideSpeed = 10;

    protected Vec3 m_Position;
    protected bool m_Constructed;

    public override void Construct() => SetProcessing(true);

    public override void FixedUpdate()
    {
        if (m_Constructed)
        {
            return;
        }

        FindHoverPoint();
        OwnDepth?.RegisterToOrdering(true);
        // Only XY distance counts, since FindHoverPoint has already set the depth: 5 units take
        // 0.5 seconds.
        var seconds = Vec2.Distance(GetTransform().Position.XY, m_Position.XY) / GlideSpeed;
        FreshTween()
            .Position(m_Position, seconds, OwnDepth)
            .LocalRotation(OwnIdleRotation, seconds)
            .LocalScale(Vec3.One, seconds, fastFlips: true)
            .FinishMethod(AllTweensFinished)
            .Go();
    }

    public override void AllTweensFinished() => Finalization();

    public override void InstantFinalization()
    {
        // Before the first physics step m_Position is still unset; the search also sets
        // m_Constructed, so no later step starts a glide.
        if (!m_Constructed)
        {
            FindHoverPoint();
        }

        JumpToPose(m_Position, OwnIdleRotation, Vec3.One);
        Finalization();
        FinalizeSuccessor();
    }

    public override void Destruct()
    {
        base.Destruct();
        OwnDepth?.UnregisterFromOrdering();
        SetProcessing(false);
    }

    public virtual void Finalization()
    {
        RefreshOwnBodies();
        m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
    }

    private void FindHoverPoint()
    {
        m_Constructed = true;
        var hover = GravityManager.Instance.GetLeviathationPosition(this, OwnGroundMask);
        // A put-back thing returns to its recorded position but still takes its parent from the
        // hover search.
        m_Position = m_Parameters is PutBackPlacementModelParams lay ? lay.Position : hover.Position;
        var node = GetTransform();
        node.SetParent(hover.Parent);
        node.Position = node.Position.WithZ(m_Position.Z);
    }
}
