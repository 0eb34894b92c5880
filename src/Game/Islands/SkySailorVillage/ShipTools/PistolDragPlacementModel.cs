/*
 * Drags the pistol along with the finger, out of the depth ordering and held within the reach of
 * its hose. Movement and camera use the same hose parameters, but the camera gets some slack.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The pistol on a finger, in front of everything and no further out than its hose.</summary>
public class PistolDragPlacementModel : VerletDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        OwnDepth?.UnregisterFromOrdering();
        m_DragParent = CreateDragParent("Verlet" + this.HashKey());
    }

    public override void MoveCamera(Vec3 worldPos)
    {
        if (Rope is not PistolDraggingPlacementModelParams hose)
        {
            return;
        }

        // The wider reach holds for this one call: 10 becomes 12 and then 10 again. Without the
        // reset it would grow by 2 each time.
        var reach = hose.m_Distance;
        hose.m_Distance += PistolDraggingPlacementModelParams.Slack;
        AdvancedBehaviour_Old.StaticSafeRun(() => base.MoveCamera(worldPos));
        hose.m_Distance = reach;
    }

    public override void ProcessMovement(Vec3 mousePosition, bool instant) =>
        JumpWithinReach(mousePosition.XY + ((GroundPistolBehaviourModel)m_Parent).GetPickOffset());
}
