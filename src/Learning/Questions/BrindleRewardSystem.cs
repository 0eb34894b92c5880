namespace Marrowvale.Learning.Questions;

/// <summary>The one door through which the game asks for a run of questions and hears that it is over.</summary>
public abstract class BrindleRewardSystem : Component
{
    /// <summary>Null when the game runs without the learning layer.</summary>
    public static BrindleRewardSystem INSTANCE = null!;

    public delegate void RewardHandler(string rewardId, float totalRewardAmount);

    public static event RewardHandler? RewardEvent;

    public override void OnCreate() => INSTANCE = this;

    /// <summary>Hands out the reward at once, or after a run of questions if one is due.</summary>
    public abstract void StartCompulsoryQuestions(string rewardId, int numberOfQuestions, float questionCurrencyValue);

    public void GiveReward(string rewardId, float totalRewardAmount) =>
        RewardEvent?.Invoke(rewardId, totalRewardAmount);
}
