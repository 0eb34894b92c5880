using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.WorldMap;

/// <summary>Opens an island at one of its floors, once the questions are answered.</summary>
public class MapLevelButton : MapButtonBase
{
    public int m_Floor;
    public float m_Side;

    public override void Do()
    {
        if (!BrindleUI.uienabled)
        {
            AskQuestions(CollectReward4);
        }
    }

    public void DoOnPass() => Do();

    public void CollectReward4(string rewardId, float rewardAmount) =>
        Collect(rewardId, () => MapStartComponent.Instance.OnLevel(m_ProjectIndex, m_Floor, m_Side));
}
