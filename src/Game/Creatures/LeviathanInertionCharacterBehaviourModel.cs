namespace Marrowvale.Game.Creatures;

/// <summary>The states of a winged character, who flies while airborne or ridden and otherwise stands.</summary>
public class LeviathanInertionCharacterBehaviourModel : LeviathanInertionBehaviourModel
{
    public LeviathanInertionCharacterBehaviourModel()
    {
        CharacterBehaviourModel.AddRestingStates(this);
        Add(PlacementStates.InputDown, typeof(LeviathanInertionDragCharacterDragPlacementModel));
        Add(PlacementStates.PostDrag, typeof(LeviathanInertionPostDragCalcFlyPlacementModel));
        Add(Gravity, typeof(LeviathanInertionCharacterGravityPlacementModel));
        Add(Idle, typeof(LeviathanInertionCharacterIdlePlacementModel));
        Add(AutoFly, typeof(LeviathanInertionCharacterAutoFlyPlacementModel));
        Add("IdleGroundIdle", typeof(CharacterIdleStandingPlacementModel));
        Add("IdleGroundFly", typeof(CharacterIdleStandingPlacementModel));
        Add(PlacementStates.IdleGround, typeof(LeviathanInertionStandPlacementModel));
    }

    public override bool MustFly() => this.IsDecided<SnapedFlyDecisionType>() || this.IsDecided<AirFlyDecisionType>();

    // Its own clips do the bobbing and leaning.
    public override void UpdateModelPosition() { }

    public override void UpdateRotatorRotation() { }

    public override void UpdateRotatorAngle() { }
}

/// <summary>The drag of a flying character, which remembers how fast the finger was going.</summary>
public class LeviathanInertionDragCharacterDragPlacementModel : InputCharacterDraggingPlacementModel
{
    protected Vec2 m_PositionForInertion;

    public override void Construct()
    {
        base.Construct();
        this.Flier().SetFlyMode(this.Flier().MustFly());
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        base.InputActionDown(worldPos, index);
        m_PositionForInertion = worldPos;
    }

    public override void InputActionStay(Vec2 worldPos)
    {
        base.InputActionStay(worldPos);
        this.FollowFinger(ref m_PositionForInertion, worldPos);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Flier().SetFlyMode(false);
    }
}

/// <summary>The release of a winged character: let go in the air it flies, on the ground it stands.</summary>
public class LeviathanInertionPostDragCalcFlyPlacementModel : StandardGravityPlacementModel
{
    public override void Construct()
    {
        m_Parent.Decide<AirFlyDecisionType>(
            this.IsAirborne(this.FindLanding()) || m_Parent.IsDecided<SnapedFlyDecisionType>()
        );
        if (!this.SwitchIfMustFly(LeviathanInertionBehaviourModel.Gravity))
        {
            base.Construct();
        }
    }
}

/// <summary>A winged character gliding on after a release.</summary>
public class LeviathanInertionCharacterGravityPlacementModel : LeviathanInertionGravityPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        RefreshActionAnimation();
    }

    public override void RefreshActionAnimation() => this.PlayIdleAnimation();
}

/// <summary>A winged character hovering.</summary>
public class LeviathanInertionCharacterIdlePlacementModel : LeviathanInertionIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        m_Parent.Decide<AirFlyDecisionType>(true);
        RefreshActionAnimation();
    }

    public override void RefreshActionAnimation() => this.PlayIdleAnimation();
}

/// <summary>A winged character answering a call.</summary>
public class LeviathanInertionCharacterAutoFlyPlacementModel : LeviathanInertionAutoFlyPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        if (m_Parameters is not null)
        {
            m_Parent.Decide<AirFlyDecisionType>(true);
        }

        RefreshActionAnimation();
    }
}

/// <summary>A winged character on the ground, from where a call may rouse it.</summary>
public class LeviathanInertionStandPlacementModel : CharacterIdleStandingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        ColorDragonLogic.Instance?.RegisterStanding(m_Parent);
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterStanding(m_Parent);
        base.Destruct();
    }
}

/// <summary>The states of the eagle.</summary>
public class EagleBehaviourModel : LeviathanInertionCharacterBehaviourModel;
