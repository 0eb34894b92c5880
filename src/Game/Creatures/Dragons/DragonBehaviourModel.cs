namespace Marrowvale.Game.Creatures;

/// <summary>The states of the Dragon, which hovers while it has a rider and otherwise keeps to the ground.</summary>
public class DragonBehaviourModel : CharacterBehaviourModel
{
    public const string PostDragIdle = "PostDragIdle";
    public const string PostDragFly = "PostDragFly";
    public const string IdleGroundIdle = "IdleGroundIdle";
    public const string IdleGroundFly = "IdleGroundFly";

    public DragonBehaviourModel()
    {
        Add(PostDragIdle, typeof(DragonGravityPlacementModel));
        Add(PostDragFly, typeof(DragonPostDragPlacementModel));
        Add(IdleGroundIdle, typeof(DragonGroundIdleStandingPlacementModel));
        Add(IdleGroundFly, typeof(DragonIdleStandingPlacementModel));
    }

    public override PlacementModelBase? CreatePlacementModel(
        string type,
        string session = "",
        PlacementModelBaseParams? parameters = null
    )
    {
        var ridden = this.IsDecided<SnapedFlyDecisionType>();
        var state = type switch
        {
            PlacementStates.PostDrag => ridden ? PostDragFly : PostDragIdle,
            PlacementStates.IdleGround => ridden ? IdleGroundFly : IdleGroundIdle,
            _ => type,
        };
        return base.CreatePlacementModel(state, session, parameters);
    }
}

/// <summary>The fall of a dragon without a rider.</summary>
public class DragonGravityPlacementModel : StandardGravityPlacementModel;

/// <summary>Says that a release comes from a rider getting on.</summary>
public class DragonPostDragPlacementModelParams : PlacementModelBaseParams;

/// <summary>A dragon with a rider, on its way to hovering height.</summary>
public class DragonPostDragPlacementModel : LeviathanPostDragPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Fly));
        m_Position = GravityManager.Instance.GetLeviathationPosition(this, OwnGroundMask).Position;
    }

    public override void Finalization()
    {
        base.Finalization();
        m_Parent.CreatePlacementModel(DragonBehaviourModel.IdleGroundFly);
    }
}

/// <summary>A dragon that stands in the air, beating its wings.</summary>
public class DragonIdleStandingPlacementModel : CharacterIdleStandingPlacementModel
{
    public override void RefreshActionAnimation()
    {
        if (m_Parent.Decision<CentralBehaviourDecisionTypeBase>()?.GetAnimationForIdle() is { } idle)
        {
            var pose = idle == CharacterAnimations.Idle ? CharacterAnimations.Fly : idle;
            Run<CharacterAnimator>(animator => animator.SetMainAnimation(pose));
        }
    }
}

/// <summary>The saddle of a creature that takes off with its rider, and comes down without.</summary>
public class DragonCharacterSH : HorseSHA
{
    protected override bool TakesOff => true;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        Drop(new DragonPostDragPlacementModelParams());
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Drop(null);
    }

    private void Drop(PlacementModelBaseParams? parameters) =>
        m_Horse.Run<DragonBehaviourModel>(dragon =>
            dragon.CreatePlacementModel(PlacementStates.PostDrag, "", parameters)
        );
}
