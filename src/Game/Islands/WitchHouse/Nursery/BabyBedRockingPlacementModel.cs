namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The cradle's fall, whose bump sets it rocking.</summary>
public class BabyBedRockingPlacementModel : StandardGravityPlacementModel
{
    public override void AllTweensFinished()
    {
        base.AllTweensFinished();
        Run<BabyBedBehaviourModel>(bed => bed.Rock());
    }
}
