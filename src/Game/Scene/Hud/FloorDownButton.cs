/*
 * Supplies the base class with a reward handler that steps by -1, so floor 3 leads to 2.
 */
using Marrowvale.Learning.Questions;

namespace Marrowvale.Game.Scene;

/// <summary>The arrow to the floor below.</summary>
public class FloorDownButton : FloorStepButton
{
    protected override BrindleRewardSystem.RewardHandler Handler => CollectReward1;

    private void CollectReward1(string rewardId, float rewardAmount) => CollectReward(rewardId, floors: -1);
}
