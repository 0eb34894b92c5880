namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The states of a hose's end: it is dragged within a circle, and goes back to its hook when let go.</summary>
public class TubeBehaviourModel : VerletDynamicBehaviourModel
{
    public override void Init()
    {
        base.Init();
        Add(
            PlacementStates.InputDown,
            typeof(TubeDragPlacementModel),
            new VerletDraggingPlacementModelParams(m_Origin, m_Distance, m_ControllerTransforms)
        );
        Add(PlacementStates.PostDrag, typeof(TubeBackPlacementModel));
    }
}
