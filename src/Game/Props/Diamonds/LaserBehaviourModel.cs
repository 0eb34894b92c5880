namespace Marrowvale.Game.Props;

/// <summary>The states of the laser's head, which a finger leads about within its arm's reach.</summary>
public class LaserBehaviourModel : StandardStaticBehaviourModel
{
    public Node m_DragCenter = null!;

    public LaserBehaviourModel() => Add(PlacementStates.InputDown, typeof(LaserDragPlacementModel));
}
