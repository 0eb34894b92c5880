namespace Marrowvale.Game.Objects;

/// <summary>The base of states that move their object with a tween, which ends with the state.</summary>
public class StandardDynamicPlacementModel : PlacementModelBase
{
    /// <summary>The object's place in the depth order; an object without one is simply moved.</summary>
    protected DynamicPosition? OwnDepth => m_Parent.Get<DynamicPosition>();

    protected Vec3 OwnIdleRotation => m_Parent.Get<DynamicObject>()?.m_IdleRotation ?? Vec3.Zero;

    protected int OwnGroundMask => m_Parent.Get<SemiDynamicObject>()?.GetMask() ?? SemiDynamicObject.GroundAndOffshore;

    /// <summary>Where the object stands in the game, whatever depth it is drawn at.</summary>
    public Vec3 OwnGamePosition
    {
        get => OwnDepth?.GetGamePosition() ?? GetTransform().Position;
        set
        {
            if (OwnDepth is { } depth)
            {
                depth.SetGamePosition(value);
            }
            else
            {
                GetTransform().Position = value;
            }
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        StopOwnTween();
    }

    /// <summary>Subclasses hand this to the tween as its finish callback.</summary>
    public virtual void AllTweensFinished() { }

    /// <summary>The object's tween, stopped and cleared for a new chain of settings.</summary>
    protected TweenAdaptive FreshTween() => TweenAdaptive.Begin(GetTransform()).Stop();

    protected void StopOwnTween() => m_Parent.OrNull()?.Get<TweenAdaptive>()?.Stop();

    protected void RefreshOwnBodies() => RunChilds<PhysicsBody>(body => body.Refresh());

    /// <summary>Puts the object where a move would have ended.</summary>
    protected void JumpToPose(Vec3 position, Vec3 rotation, Vec3 scale)
    {
        StopOwnTween();
        OwnGamePosition = position;
        GetTransform().LocalAngles = rotation;
        GetTransform().LocalScale = scale;
    }

    /// <summary>Puts the object where a slide into its parent would have ended.</summary>
    protected void JumpToLocalPose(Vec3 position, Vec3 rotation, Vec3 scale)
    {
        StopOwnTween();
        var node = GetTransform();
        node.LocalPosition = position;
        node.LocalAngles = rotation;
        node.LocalScale = scale;
    }

    /// <summary>Adds the turn and the change of size of a snap to a tween, and starts it.</summary>
    protected void TweenPose(TweenAdaptive tween, Vec3 rotation, Vec3 scale) =>
        tween
            .LocalRotation(rotation, StandardSnapPlacementModel.Seconds)
            .LocalScale(scale, StandardSnapPlacementModel.Seconds, fastFlips: true)
            .FinishMethod(AllTweensFinished)
            .Go();

    /// <summary>The end of a snap: frees the object, tells the caller and lets the object rest.</summary>
    protected void Settle(string session, ActionDelegate? arrived, string idleState)
    {
        m_Parent.UnLockBySession(session);
        RefreshOwnBodies();
        arrived?.Invoke();
        Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(idleState));
    }

    /// <summary>The last step of an instant end: whatever state took over ends at once too.</summary>
    protected void FinalizeSuccessor()
    {
        // A switch that a lock refused leaves this model current.
        if (m_Parent.GetCurModel() != this)
        {
            m_Parent.InstantFinalization();
        }
    }
}
