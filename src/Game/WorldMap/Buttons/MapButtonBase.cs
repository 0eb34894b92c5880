using Marrowvale.Learning.Questions;

namespace Marrowvale.Game.WorldMap;

/// <summary>A button on the map that leads to an island, perhaps after a run of questions.</summary>
public class MapButtonBase : MapClickCollider
{
    private const string RewardId = "compulsory";
    private const int Questions = 2;

    // Only the button tapped last waits: one whose questions were abandoned must not take another's reward.
    private static BrindleRewardSystem.RewardHandler? _waiting;

    public int m_ProjectIndex;

    protected static void AskQuestions(BrindleRewardSystem.RewardHandler collect)
    {
        BrindleRewardSystem.RewardEvent -= _waiting;
        if (BrindleRewardSystem.INSTANCE == null)
        {
            collect(RewardId, 0);
            return;
        }
        BrindleRewardSystem.RewardEvent += _waiting = collect;
        BrindleRewardSystem.INSTANCE.StartCompulsoryQuestions(RewardId, Questions, 1);
    }

    /// <summary>Ends the wait, and acts if the reward is the one that was asked for.</summary>
    protected static void Collect(string rewardId, Action act)
    {
        BrindleRewardSystem.RewardEvent -= _waiting;
        if (rewardId == RewardId)
        {
            act();
        }
        Log.Debug(rewardId == RewardId ? "Answered Right" : "Answered Wrong");
    }
}
