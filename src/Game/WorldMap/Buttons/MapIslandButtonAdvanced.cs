namespace Marrowvale.Game.WorldMap;

/// <summary>An island that the ship sails to once the questions are answered.</summary>
public class MapIslandButtonAdvanced : MapIslandButtonBase
{
    public MapIslandButtonAdvancedSlave? m_AllPlay;

    public override void Do() => AskQuestions(CollectReward3);

    public override void SetZoom(float zoom) => m_AllPlay.OrNull()?.SetZoom(zoom);

    public void CollectReward3(string rewardId, float rewardAmount) => Collect(rewardId, SailHere);
}
