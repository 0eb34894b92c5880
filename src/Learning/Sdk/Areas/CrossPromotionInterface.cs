/*
 * Requests the publisher's other games, an icon or the display settings, and passes the answers
 * on. CrossPromotionManager builds each request and CrossPromotionInterface awaits and reads it.
 * Games and settings reach subscribers through events, which must be subscribed to before the
 * answer arrives; an icon goes straight into the caller's texture. Settings are also stored under
 * SdkKeys, so they outlast the event.
 */
namespace Marrowvale.Learning.Sdk;

/// <summary>
/// Fetches the publisher's other games, their icons, and the rules for showing them. The caller starts its routines.
/// </summary>
public sealed class CrossPromotionInterface : ComponentInterface<CrossPromotionInterface>
{
    public delegate void CrossPromotionGamesRecieved(List<CrossPromotionGame> games);
    public delegate void CrossPromotionSettingsReceived(JsonTable settings);

    public event CrossPromotionGamesRecieved? CrossPromotionGamesRecievedEvent;
    public event CrossPromotionSettingsReceived? CrossPromotionSettingsReceivedEvent;

    private static CrossPromotionManager Manager => CrossPromotionManager.Instance;

    public IEnumerator GetCrossPromotionGames(string gameName)
    {
        var request = Manager.GetCrossPromotionGames();
        yield return request;
        request.LogAnswer("Get CrossPromotion Games: ");
        // A failed request or an answer that is not a list is logged and raises no event, so a
        // subscriber cannot count on being called. An empty list does raise it, with no games.
        if (!request.Succeeded() || UntypedJson.TryRead(request.Text) is not List<object?> rows)
        {
            request.LogError();
            yield break;
        }

        // Entries that are not objects are skipped. The game's name is appended to the link as it
        // is, so the link has to end where a name can follow.
        var games = rows.OfType<JsonTable>()
            .Select(row => new CrossPromotionGame(
                row.Text("iconLink"),
                row.Text("link") + gameName,
                row.Text("name"),
                row.Text("id")
            ));
        CrossPromotionGamesRecievedEvent?.Invoke([.. games]);
    }

    public IEnumerator GetCrossPromotionGameImage(string iconURL, PixelTexture texture)
    {
        // Not an iterator itself, so the request is built when the method is called, not when the
        // routine first steps. On failure the error is logged and the texture is not loaded.
        var request = Manager.GetCrossPromotionGameImage(iconURL);
        return LegacyAnswer.Await(request, _ => texture.Load(request.Bytes), _ => request.LogError());
    }

    public IEnumerator GetCrossPromotionSettings(
        string game,
        string platform,
        string userId,
        string language,
        string ruleId,
        int day
    )
    {
        var request = Manager.GetCrossPromotionSettings(game, platform, userId, language, ruleId, day);
        yield return request;
        // Without a settings object nothing is stored and no event is raised, so the values of an
        // earlier answer stay in force.
        if (request.Table()?.GetValueOrDefault("crosspromotionSettings") is not JsonTable settings)
        {
            yield break;
        }

        BrindleLog.write("CROSS PROMOTION SETTINGS RECEIVED", BrindleLogType.Debug);
        // All four values are stored before the event, so a handler can already read them from
        // StoredSettings.
        StoreNumber(SdkKeys.CrossPromotionActive, settings.Text("active"));
        StoredSettings.Learning.SetText(SdkKeys.CrossPromotionLink, settings.Text("link"));
        StoreNumber(SdkKeys.CrossPromotionDisplayLimit, settings.Text("maxTimesInDay"));
        StoreNumber(SdkKeys.CrossPromotionSessionInterval, settings.Text("afterAppSessionsCount"));
        BrindleLog.write("Calling cross Promo EVENTS", BrindleLogType.Debug);
        CrossPromotionSettingsReceivedEvent?.Invoke(settings);
    }

    /// <summary>
    /// Text that is missing or not a whole number is stored as 0, which replaces any earlier value.
    /// </summary>
    private static void StoreNumber(string key, string text) =>
        StoredSettings.Learning.SetInt(key, text.AsWholeNumber() ?? 0);

    /// <summary>One of the publisher's games. Its link ends with the name of the game that asked.</summary>
    public readonly record struct CrossPromotionGame(string IconLink, string Link, string Name, string Id);
}

/// <summary>Starts the legacy requests about the publisher's other games.</summary>
public sealed class CrossPromotionManager : AManager<CrossPromotionManager>
{
    public WebCall GetCrossPromotionGames() => LegacyPost(Versioned("games"), []);

    /// <summary>
    /// The icon's address is used as given, without the legacy base or version path that the other
    /// two requests get.
    /// </summary>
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
