namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A hose's end on a finger, in front of everything and no further out than the hose is long.</summary>
public class TubeDragPlacementModel : VerletDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();

        // It may have been caught on its way home.
        StopOwnTween();
        m_DragParent = CreateDragParent("Verlet" + this.HashKey());
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant) =>
        JumpWithinReach(mousePosition.XY - m_StartDragPosition + m_StartDragObjectPosition);
}
