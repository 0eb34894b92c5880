/*
 * Supplies the base class with a reward handler that steps by 1, so floor 2 leads to 3.
 */
using Marrowvale.Learning.Questions;

namespace Marrowvale.Game.Scene;

/// <summary>The arrow to the floor above.</summary>
public class FloorUpButton : FloorStepButton
{
    protected override BrindleRewardSystem.RewardHandler Handler => CollectReward2;

    private void CollectReward2(string rewardId, float rewardAmount) => CollectReward(rewardId, floors: 1);
}
