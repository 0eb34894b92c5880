/*
 * Lets a released flier coast until its momentum is spent, then hands over to hovering. Update
 * moves OwnGamePosition by the momentum, asks the fall calculation for the matching m_Position,
 * and aims a tween of the node there. The glide ends only when the momentum is spent and the
 * tweens have finished, in whichever order that happens.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The glide of a released flier, which slows down while a tween keeps it at hovering height.</summary>
public class LeviathanInertionGravityPlacementModel : LeviathanPostDragPlacementModel
{
    private const float FastestStep = 0.25f;
    private const float SpentStep = 0.0001f;
    private const float DragPerSecond = 2.5f;

    /// <summary>The momentum is spent.</summary>
    protected bool m_F1;

    /// <summary>The tween has arrived.</summary>
    protected bool m_F2;
    protected Vec2 m_Inertion;

    public override void Construct()
    {
        base.Construct();
        FrameManager.Instance.Register(this.HashKey());
        this.TakeOff();
        // Takes over the momentum left by the previous state, capped so that a quick flick cannot
        // exceed 0.25 units a frame.
        m_Inertion = this.Flier().m_InertionVector.LimitedTo(FastestStep);
        OwnGamePosition = m_Position = GetTransform().Position;
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        if (m_Inertion.Length > SpentStep)
        {
            RefreshOwnBodies();
        }
    }

    public override void Update()
    {
        if (m_Inertion.Length <= SpentStep)
        {
            m_F1 = true;
            FinishWhenSettled();
            return;
        }

        OwnGamePosition += (Vec3)m_Inertion;
        m_Position = StandardGravityPlacementModel
            .GetFallPositionNoShip(this, m_Parent.Get<DynamicObject>(), leviathan: true)
            .Position;
        // At 60 frames a second each frame takes off about 4 percent, so a glide at the fastest
        // step is spent after roughly three seconds.
        m_Inertion *= 1 - DragPerSecond * Clock.Delta;
        this.Flier().SetInertionVector(m_Inertion);
        // Dividing the distance by the speed keeps the tween at GlideSpeed however far the target
        // has moved.
        var seconds = Vec2.Distance(GetTransform().Position.XY, m_Position.XY) / GlideSpeed;
        TweenAdaptive.Begin(GetTransform()).Position(m_Position, seconds, OwnDepth).Go();
    }

    public override void AllTweensFinished()
    {
        m_F2 = true;
        FinishWhenSettled();
    }

    public override void Finalization()
    {
        RefreshOwnBodies();
        m_Parent.CreatePlacementModel(LeviathanInertionBehaviourModel.Idle);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Land();
        FrameManager.Instance?.Unregister(this.HashKey());
    }

    private void FinishWhenSettled()
    {
        if (m_F1 && m_F2)
        {
            Finalization();
        }
    }
}
