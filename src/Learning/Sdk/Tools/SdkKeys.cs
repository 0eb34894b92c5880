namespace Marrowvale.Learning.Sdk;

/// <summary>The stored settings that the publisher's client writes, which the learning screens also read.</summary>
public static class SdkKeys
{
    public const string UserId = "brindle_userId";
    public const string PlayerId = "brindle_playerId";
    public const string TermsAccepted = "brindle_termsAccepted";
    public const string SkippedSignup = "brindle_skippedSignup";
    public const string BaseSaved = "brindle_baseSaved";
    public const string CurrentPlayerId = "CurrentPlayerID";
    public const string CurrentPlayerSubtopicId = "CurrentPlayerSubtopicID";
    public const string RecommendationVersion = "GameRecommendVersionpref";
    public const string AllSubtopics = "allSubtopicsData";
    public const string PermissionRefused = "PermissionDeniedAndDontAskAgain";
    public const string CrossPromotionActive = "crossPromotionActive";
    public const string CrossPromotionLink = "crossPromotionLink";
    public const string CrossPromotionDisplayLimit = "crossPromotionDisplayLimit";
    public const string CrossPromotionSessionInterval = "crossPromotionSessionInterval";

    public static string AvatarOf(string? playerId) => "brindleavatar_" + playerId;
}

/// <summary>
/// The publisher's secrets. The game ships without them; whoever runs it may give them in its local settings.
/// </summary>
public static class SdkSecrets
{
    public const string ServicePasswordKey = "SERVICE_PASSWORD";
    public const string SharedPassPhraseKey = "SHARED_PASS_PHRASE";

    /// <summary>The game's password for the legacy service.</summary>
    public static string ServicePassword => LocalConfig.Get(ServicePasswordKey);

    /// <summary>Enciphers the account file that the publisher's apps share. Without it the file is not used.</summary>
    public static string SharedPassPhrase => LocalConfig.Get(SharedPassPhraseKey);
}
