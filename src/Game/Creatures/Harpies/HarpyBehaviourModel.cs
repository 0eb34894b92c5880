namespace Marrowvale.Game.Creatures;

/// <summary>The states of the harpy, who stands like anybody else until she has a rider, and then flies.</summary>
public class HarpyBehaviourModel : CharacterBehaviourModel
{
    public const string PostDragIdle = "PostDragIdle";
    public const string PostDragFly = "PostDragFly";
    public const string IdleGroundIdle = "IdleGroundIdle";
    public const string IdleGroundFly = "IdleGroundFly";

    public HarpyBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(HarpyCharacterDraggingPlacementModel));
        Add(PostDragIdle, typeof(HarpyGravityPlacementModel));
        Add(PostDragFly, typeof(HarpyPostDragPlacementModel));
        Add(IdleGroundIdle, typeof(HarpyGroundIdleStandingPlacementModel));
        Add(IdleGroundFly, typeof(HarpyIdleStandingPlacementModel));
    }

    private bool Flies => this.IsDecided<SnapedFlyDecisionType>() && !this.IsDecided<StonedDecisionType>();

    public override PlacementModelBase? CreatePlacementModel(
        string type,
        string session = "",
        PlacementModelBaseParams? parameters = null
    )
    {
        var state = type switch
        {
            PlacementStates.PostDrag => Flies ? PostDragFly : PostDragIdle,
            PlacementStates.IdleGround => Flies ? IdleGroundFly : IdleGroundIdle,
            _ => type,
        };
        return base.CreatePlacementModel(state, session, parameters);
    }
}

/// <summary>The drag of the harpy, who beats her wings if she has a rider.</summary>
public class HarpyCharacterDraggingPlacementModel : InputCharacterDraggingPlacementModel
{
    public override void RefreshActionAnimation()
    {
        base.RefreshActionAnimation();
        if (m_Parent.Decision<HarpyCentralBehaviourDecisionType>() is { } decision)
        {
            Run<HarpyAnimator>(animator => animator.SetBodyAnimation(decision.GetBodyAnimationForDrag()));
        }
    }
}

/// <summary>The fall of a harpy without a rider.</summary>
public class HarpyGravityPlacementModel : StandardGravityPlacementModel;

/// <summary>Says that a release is the harpy's.</summary>
public class HarpyPostDragPlacementModelParams : PlacementModelBaseParams;

/// <summary>A harpy with a rider, on her way to where she will hover.</summary>
public class HarpyPostDragPlacementModel : LeviathanPostDragPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Run<HarpyAnimator>(animator => animator.SetBodyAnimation(CharacterAnimations.Fly));
    }
}

/// <summary>The harpy at rest in the air.</summary>
public class HarpyIdleStandingPlacementModel : CharacterIdleStandingPlacementModel
{
    public override void RefreshActionAnimation()
    {
        base.RefreshActionAnimation();
        if (m_Parent.Decision<HarpyCentralBehaviourDecisionType>() is { } decision)
        {
            Run<HarpyAnimator>(animator => animator.SetBodyAnimation(decision.GetBodyAnimationForIdle()));
        }
    }
}

/// <summary>The harpy at rest on the ground, which differs only in its name.</summary>
public class HarpyGroundIdleStandingPlacementModel : HarpyIdleStandingPlacementModel;

/// <summary>Chooses what the harpy's bird half does, while her upper half poses like anybody's.</summary>
public class HarpyCentralBehaviourDecisionType : CentralBehaviourDecisionType
{
    public string GetBodyAnimationForIdle() => StoneOrFlight() ?? DancingOrIdle();

    public string GetBodyAnimationForDrag() => StoneOrFlight() ?? CharacterAnimations.Idle;

    private string? StoneOrFlight() =>
        m_Parent.IsOn<StonedDecisionType>() ? CharacterAnimations.IdleStatic
        : m_Parent.IsOn<SnapedFlyDecisionType>() ? CharacterAnimations.Fly
        : null;
}

/// <summary>The decisions of the harpy: those of a figure, and whether she is ridden.</summary>
public class HarpyBehaviuorDecision : CharacterBehaviourDecision
{
    public HarpyBehaviuorDecision()
    {
        Add(new SnapedFlyDecisionType());
        Remove<CentralBehaviourDecisionType>();
        Add(new HarpyCentralBehaviourDecisionType());
        Remove<StonedDecisionType>();
        Add(new ColorDragonStonedDecisionType());
    }
}

/// <summary>Lets the harpy perch on seats and beds.</summary>
public class HarpySnapper : CharacterSnapper;
