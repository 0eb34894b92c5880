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
