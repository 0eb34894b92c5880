namespace Marrowvale.Learning.Questions;

/// <summary>Where the questions done towards a reward are stored, so that a long run can be continued another day.</summary>
public static class RewardProgress
{
    public const string GoldSmall = "goldsmall";
    public const string GoldMedium = "goldmedium";
    public const string GoldLarge = "goldlarge";

    public static string KeyOf(string rewardId) => "BrindleReward-" + rewardId;

    /// <summary>Without the hyphen: a custom shop's progress is apart from that of a tier of the same name.</summary>
    public static string CustomShopKeyOf(string rewardId) => "BrindleReward" + rewardId;

    public static int Of(string rewardId) => BrindlePlayerPrefs.GetIntPrefs(KeyOf(rewardId));
}
