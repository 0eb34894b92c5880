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
