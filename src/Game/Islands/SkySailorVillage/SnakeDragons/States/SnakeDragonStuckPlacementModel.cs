namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A way out of an action that cannot go on: its thing falls, and the snake dragon does something else.</summary>
public class SnakeDragonStuckPlacementModel : PlacementModelBase
{
    public override void Construct()
    {
        var thing = ((SnakeDragonTakeAndPlacePlacementModelParams)m_Parameters!).Object;
        thing.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        Run<SnakeDragonLogic>(logic => logic.StartNewAction(false));
    }
}
