/*
 * Plays the idle clip as a drag begins; finishing the drag at once unlocks the parent and enters
 * PostDrag, before the base method runs.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The hook follows a finger.</summary>
public class FishingLineDragPlacementModel : VerletDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Run<FishingLogic>(logic => logic.PlayIdleAnimation());
    }

    public override void InstantFinalization()
    {
        m_Parent.UnLockForced();
        m_Parent.CreatePlacementModel(PlacementStates.PostDrag);
        base.InstantFinalization();
    }
}
