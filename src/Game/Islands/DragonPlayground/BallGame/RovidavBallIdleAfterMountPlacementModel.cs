namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The ball in somebody's arms or in a holder, where it stays until it is carried off the pitch.</summary>
public class RovidavBallIdleAfterMountPlacementModel : PlacementModelBase
{
    private const int StepsBetweenChecks = 10;

    public override void Construct() => SetProcessing(true);

    public override void FixedUpdate()
    {
        if (AdvancedTime.Instance.GetFixedFrame() % StepsBetweenChecks == 0)
        {
            RovidavBallDownPlacementModel.PlayGroundTest(GetTransform().Position, m_Parent, clearInertion: true);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
