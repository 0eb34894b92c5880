/*
 * While this model is current the ball ignores clicks: Construct blocks them after the base setup,
 * and Destruct must allow them again.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The ball makes room for the cup, and cannot be touched meanwhile.</summary>
public class RovidavBallExitPlacementModel : RovidavBallAutoFlyPlacementModel
{
    private RovidavBallBehaviourModel Ball => (RovidavBallBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        Ball.EnableClick(false);
    }

    /// <summary>
    /// Finishing early swaps in the flight home and completes that one, if ReturnBall yields a
    /// model.
    /// </summary>
    public override void InstantFinalization() =>
        RovidavBallDownPlacementModel.ReturnBall(clearInertion: true, m_Parent)?.InstantFinalization();

    public override void Destruct()
    {
        Ball.EnableClick(true);
        base.Destruct();
    }
}
