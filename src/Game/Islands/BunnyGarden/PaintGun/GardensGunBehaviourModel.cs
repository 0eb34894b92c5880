using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of the paint gun: steered on its hose, or rolled back to its rail.</summary>
public class GardensGunBehaviourModel : TubeBehaviourModel
{
    /// <summary>The gun keeps as far from the finger as this lies from the gun.</summary>
    public Node m_DragCenter = null!;

    public override void Init()
    {
        base.Init();
        Add(
            PlacementStates.InputDown,
            typeof(GardensGunDragPlacementModel),
            new VerletDraggingPlacementModelParams(m_Origin, m_Distance, m_ControllerTransforms)
        );
        Add(PlacementStates.PostDrag, typeof(GardensPosterGunBackPlacementModel));
    }

    public Vec3 GetDragCenterPosition() => m_DragCenter.Position;
}
