/*
 * Publishes the master as flying while it passes from release to hovering, so its chicks can
 * follow in the meantime. Finalization unlocks the bird and enters Idle, and Destruct withdraws
 * the published point.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A master bird spreads its wings, and goes on to glide.</summary>
public class ComplexBirdPostDragFlyPlacementModel : LeviathanInertionPostDragPlacementModel
{
    public override void Construct()
    {
        this.Animate(AnimalSteps.RunClip);
        this.PublishFlight(true);
        base.Construct();
    }

    public override void Finalization()
    {
        m_Parent.UnLockBySession(FallSession);
        RefreshOwnBodies();
        m_Parent.CreatePlacementModel(LeviathanInertionBehaviourModel.Idle);
    }

    public override void Destruct()
    {
        this.PublishFlight(false);
        base.Destruct();
    }
}
