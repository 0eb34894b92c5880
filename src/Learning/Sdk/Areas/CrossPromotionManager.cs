namespace Marrowvale.Learning.Sdk;

/// <summary>Starts the legacy requests about the publisher's other games.</summary>
public sealed class CrossPromotionManager : AManager<CrossPromotionManager>
{
    public WebCall GetCrossPromotionGames() => LegacyPost(Versioned("games"), []);

    public WebCall GetCrossPromotionGameImage(string iconURL) => Backend.Query(iconURL, new JsonTable(), post: false);

    /// <summary>The settings are the same in every language, so they are always asked for in English.</summary>
    public WebCall GetCrossPromotionSettings(
        string game,
        string platform,
        string userID,
        string language,
        string ruleId,
        int day
    ) =>
        LegacyPost(
            Versioned("settings/get"),
            new()
            {
                ["game"] = game,
                ["platform"] = platform,
                ["userId"] = userID,
                ["language"] = "en",
                ["ruleId"] = ruleId,
                ["day"] = day,
            }
        );
}
