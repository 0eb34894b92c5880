/*
 * Gathers analytics events and passes them to the IAnalytics sinks found on its nodes. OnCreate
 * collects the sinks, so it has to run before Init or any event. An event then takes one of two
 * ways: to the engagement service with the player's context, or with the user's context and, if
 * that fails, with the onboarding one. TrySend does the work for both: it adds the context to the
 * caller's map, calls the sinks and empties the map. Attempt around it turns an exception into
 * false.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Shell.BrindleEventParameters;

namespace Marrowvale.Learning.Shell;

/// <summary>Takes every event of the learning screens, adds who is playing and where, and hands it to the sinks.</summary>
/// <remarks>The caller's map is extended and then emptied. An event whose map already holds a common key is dropped.</remarks>
public sealed partial class AnalyticsHandler : Component
{
    public static AnalyticsHandler instance = null!;

    /// <summary>
    /// Must be filled before OnCreate, which reads it once.
    /// </summary>
    public List<Node> analyticsObj = [];

    private readonly List<IAnalytics> analyticsServices = [];

    /// <summary>
    /// False as long as there is no Controller, so early events take the way without engagement.
    /// </summary>
    private static bool IsEngagementOn => Controller != null && Controller.GetBrindleSettings().EnabledWebEngage;

    public override void OnCreate()
    {
        // The first handler keeps the place; a later one takes it only if OrNull yields null for
        // the earlier.
        instance = instance.OrNull() ?? this;
        // OfType also drops the nulls, so a node without a sink is skipped.
        analyticsServices.AddRange(analyticsObj.Select(node => node.Get<IAnalytics>()).OfType<IAnalytics>());
    }

    /// <summary>
    /// Not wrapped in Attempt, so an exception from a sink reaches the caller.
    /// </summary>
    public void Init() => analyticsServices.ForEach(sink => sink.Init());

    public void LogBrindleEvent(EventName eventName, EventParameters? eventMetaData = null) =>
        LogBrindleEvent(eventName.ToString(), eventMetaData);

    public void LogBrindleEvent(string eventName, EventParameters? eventMetaData = null)
    {
        var map = eventMetaData ?? [];
        if (IsEngagementOn)
        {
            LogToEngagement(eventName, map, "Event " + eventName);
        }
        else if (!TrySend(map, UserContext, sink => sink.LogBrindleEvent(eventName, map)))
        {
            // Helps when the user context can't be read, because the map is then still untouched.
            // If a sink threw instead, the map already holds session_id, so the second try stops
            // at its first Add and sends nothing twice.
            LogOnBoardingBrindleEvent(eventName, map);
        }
    }

    /// <summary>Sends the map as it is.</summary>
    public void LogBrindleEvent(string eventName, EventParameters paramDict, string deviceID)
    {
        // Adds no context and runs outside Attempt: a sink's exception reaches the caller and
        // leaves the map filled.
        analyticsServices.ForEach(sink => sink.LogBrindleEvent(eventName, paramDict));
        paramDict.Clear();
    }

    public void LogOnBoardingBrindleEvent(EventName eventName, EventParameters? eventMetaData = null) =>
        LogOnBoardingBrindleEvent(eventName.ToString(), eventMetaData);

    /// <summary>For what happens before there is an account.</summary>
    public void LogOnBoardingBrindleEvent(string eventName, EventParameters? eventMetaData = null)
    {
        var map = eventMetaData ?? [];
        if (IsEngagementOn)
        {
            // With engagement on, onboarding events also get the player context and go to the
            // sinks' LogBrindleEvent.
            LogToEngagement(eventName, map, eventName);
        }
        else
        {
            // Leaves out the user id, the email and the player id, which need an account.
            TrySend(map, () => [Session(), .. DeviceContext()], sink => sink.LogOnBoardingBrindleEvent(eventName, map));
        }
    }

    public void BrindleLogInEvent(Dictionary<string, string> eventMetaData) =>
        Attempt(() =>
        {
            // The sinks take text here, so each value is converted. This map is extended but,
            // unlike in TrySend, not emptied.
            foreach (var (key, value) in LogInContext())
            {
                eventMetaData.Add(key, value.AsText());
            }

            analyticsServices.ForEach(sink => sink.BrindleLogInEvent(eventMetaData));
        });

    /// <summary>Sets the user's attributes at the engagement service.</summary>
    public void BrindleLogInEvent(bool isAlreadyCreated)
    {
        // Without engagement the call does nothing.
        if (IsEngagementOn)
        {
            Attempt(() =>
            {
                var attributes = UserAttributes(isAlreadyCreated);
                analyticsServices.ForEach(sink => sink.BrindleLogInEvent(attributes));
            });
        }
    }

    private static (string, object) Session() => (session_id, Controller.sessionId);

    /// <summary>
    /// Read anew for each event. Keys must differ from one another, because Add throws on a
    /// repeated key and every event with this context would then be dropped.
    /// </summary>
    private static (string, object)[] PlayerContext() =>
        [
            (player_id, Family.CurrentPlayerID()),
            (player_name, Family.CurrentPlayerName()),
            (player_subject, Family.CurrentSubject()),
            (player_grade, Family.CurrentPlayerGrade()),
            (player_avatar_index, Family.CurrentPlayerAvatarIndex()),
            (player_gender, Family.CurrentPlayerGender()),
            (player_create_date, Family.GetCurrentPlayerCreatedDate()),
            Session(),
            (current_player_id, Family.CurrentPlayerID()),
            (game_segment, Controller.GetGameSegment()),
            (current_game, Family.GetGameName()),
            (current_sdk_version, BrindleSettings.VERSION),
            (previous_screen, Controller.previousScreen),
            (dID, ""),
        ];

    private static (string, object)[] UserContext() =>
        [
            Session(),
            (user_id, Family.UserID()),
            (email_id, Family.UserEmailID()),
            (current_player_id, Family.CurrentPlayerID()),
            .. DeviceContext(),
        ];

    /// <summary>
    /// Has no session entry, so both users of this list put Session() in themselves; adding it here
    /// would repeat the key.
    /// </summary>
    private static (string, object)[] DeviceContext() =>
        [
            (current_game, Family.GetGameName()),
            (current_sdk_version, BrindleSettings.VERSION),
            (current_language, Family.ConvertedLang()),
            (current_locale, Controller.CurrentLocale()),
            (orientation, Controller.GetOrientation()),
            (current_osVersion, Device.SystemDescription),
            (device_model, Device.Model),
            (previous_screen, Controller.previousScreen),
            (game_segment, Controller.GetGameSegment()),
            (current_platform, Controller.GetCurrentPlatform()),
            (dID, ""),
        ];

    /// <summary>
    /// Leaves 12 of the 15 user entries. The pattern compares only the key and ignores the value.
    /// </summary>
    private static IEnumerable<(string Key, object Value)> LogInContext() =>
        UserContext().Where(entry => entry is not (current_player_id or previous_screen or dID, _));

    private static EventParameters UserAttributes(bool isAlreadyCreated)
    {
        // The locale, game and platform read now are those of the registration only while the
        // account is new. An existing account therefore gets 5 attributes, a new one 10.
        EventParameters attributes = isAlreadyCreated
            ? []
            : new()
            {
                [registration_locale] = Controller.CurrentLocale(),
                [registration_game] = Family.GetGameName(),
                [registration_platform] = Controller.GetCurrentPlatform(),
                [registration_date] = Family.UserCreatedDateTime(),
                [registered_sdk_version] = BrindleSettings.VERSION,
            };
        attributes[current_language] = Family.ConvertedLang();
        attributes[current_game] = Family.GetGameName();
        attributes[current_sdk_version] = BrindleSettings.VERSION;
        attributes[current_locale] = Controller.CurrentLocale();
        attributes[player_count] = Family.PlayerCount();
        return attributes;
    }

    // No screen may fail because its analytics did.
    private static bool Attempt(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception)
        {
            // The exception is swallowed, so false is all a caller learns. LogBrindleEvent answers
            // it with the onboarding try, LogToEngagement with a log line.
            return false;
        }
    }

    private void LogToEngagement(string eventName, EventParameters map, string logLine)
    {
        EngineLog.Info(logLine);
        // There is no second try here: an event that fails on this way is only noted in the log.
        if (!TrySend(map, PlayerContext, sink => sink.LogBrindleEvent(eventName, map)))
        {
            EngineLog.Info("In  the  catch");
        }
    }

    /// <summary>
    /// The context comes as a function so that it is read inside Attempt, where a failing read
    /// costs the event and not the screen.
    /// </summary>
    private bool TrySend(EventParameters map, Func<(string, object)[]> context, Action<IAnalytics> send) =>
        Attempt(() =>
        {
            // The whole context is built before the first Add, so a failure in building it leaves
            // the map as it was.
            foreach (var (key, value) in context())
            {
                map.Add(key, value);
            }

            analyticsServices.ForEach(send);
            // Reached only when every sink has returned. After a failure the map keeps whatever
            // was added, so it can't be used for another event as it is.
            map.Clear();
        });
}
