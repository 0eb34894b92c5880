namespace Marrowvale.Game.Creatures;

/// <summary>The rider's place on a ride, which takes off when it is filled and drops when it is left.</summary>
public class ScateboardSnapperHolder : SnapperHolderAnimation
{
    public Node m_Model = null!;
    public Node m_Rot = null!;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        SnapPlacement();
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        RunChildsObjectScope<PhysicsBody>(body =>
        {
            if (body.GetBodyType() != PhysicsBodyType.Click)
            {
                body.EnableBy(false, this.HashKey());
            }
        });
        Run<LeviathanInertionBehaviourModel>(ride => ride.SetInertionVector(Vec2.Zero));
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        OnRelease();
    }

    public virtual void SnapPlacement() => this.ForceInto(PlacementStates.PostDrag);

    public virtual void OnRelease()
    {
        Run<BehaviourModelBase>(ride => ride.CreatePlacementModel(PlacementStates.PostDrag));
        RunChildsObjectScope<PhysicsBody>(body => body.EnableBy(true, this.HashKey()));
    }

    /// <summary>Throws the rider off; for clip events and buttons.</summary>
    public void TriggerForcedRelease() => ReleaseForced();
}

/// <summary>Hands a ride to a character, who gets on instead of carrying it.</summary>
public class ScateboardMount : BodyMount
{
    public override void DoInteraction(CharacterTrigger trigger)
    {
        trigger.UnMountForcedAll();
        if (trigger.GetParentObject() is not { } character || !character.TryGet<Snapper>(out var rider))
        {
            return;
        }
        character.LeaveSeat();
        character.ForceInto("");
        RunChildsObjectScope<ScateboardSnapperHolder>(seat => seat.Snap(rider));
        this.ForceInto(PlacementStates.PostDrag);
    }
}
