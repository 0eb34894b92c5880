namespace Marrowvale.Game.Props;

/// <summary>Where on an object a celebration appears.</summary>
public class AchievementMarker : AdvancedBehaviour_Old
{
    /// <summary>Left empty, the marker's own node.</summary>
    public Node? m_Root;

    public AchievementEntity? StartAchievement(AchievementType type, float delay) =>
        AchievementManager.Instance.StartAchievement(m_Root.OrNull() ?? Node, type, delay);
}
