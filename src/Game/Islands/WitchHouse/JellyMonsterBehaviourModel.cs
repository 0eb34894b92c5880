namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of the jelly monster: a jelly that is dragged like a character, and does not float.</summary>
public class JellyMonsterBehaviourModel : JellyBehaviourModel
{
    public JellyMonsterBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(JellyMonsterDraggingPlacementModel));
        Add(PlacementStates.IdlePool, typeof(StandardIdlePlacementModel));
    }
}
