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
