/*
 * Builds the attributes with which sign-ins and player changes are reported, and names the user to
 * the engagement, observability and crash services. Many values come from this class's defaulting
 * reads, so one that cannot be read goes out as an empty text or 0 instead of stopping the report.
 * A start-up sign-in arrives through OnSuccessUserLogINEvent, a fetched players list through
 * UserLogInEvent, and a fetched profile through IntroduceUserToServices.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Shell.BrindleEventParameters;

namespace Marrowvale.Learning.Shell;

// What analytics is told about the family.
public sealed partial class SdkGameManager
{
    /// <summary>
    /// Registration details go along only for a new account; an existing one starts from an empty
    /// set, and both then get the identity, player and address entries. Two overloads are called at
    /// the end, one with the attributes and one with the flag alone.
    /// </summary>
    public void UserLogInEvent(bool isAlreadyCreated)
    {
        Dictionary<string, string> attributes = isAlreadyCreated
            ? []
            : new()
            {
                [registration_language] = ConvertedLang(),
                [registration_locale] = Controller.CurrentLocale(),
                [registration_game] = GetGameName(),
                [registration_platform] = Controller.GetCurrentPlatform(),
                [registration_date] = UserCreatedDate(),
                [os_version] = Device.SystemDescription,
                [registered_sdk_version] = BrindleSettings.VERSION,
                [email_verified] = UserEmailVerfication(),
            };
        attributes["Identity"] = GetUserIdForEvent(isPlayer: false);
        attributes[current_player_id] = CurrentPlayerID().AsText();
        attributes[is_player] = "0";
        attributes[is_user] = "1";
        attributes[player_count] = PlayerCount().AsText();
        attributes["Email"] = GetEmailIdForEvent(isPlayer: false);
        Events.BrindleLogInEvent(attributes);
        Events.BrindleLogInEvent(isAlreadyCreated);
    }

    /// <summary>
    /// User 12 with current player 34 gives "12_34" for the player and "12" for the family.
    /// </summary>
    public string GetUserIdForEvent(bool isPlayer) =>
        isPlayer ? $"{UserID().AsText()}_{CurrentPlayerID().AsText()}" : UserID().AsText();

    /// <summary>For a player, the family's address with "+" and the player's id before the "@".</summary>
    public string GetEmailIdForEvent(bool isPlayer) =>
        isPlayer && UserEmailID().Split('@') is [var name, var host, ..]
            ? $"{name}+{CurrentPlayerID().AsText()}@{host}"
            : UserEmailID();

    public void SuccessPlayerRelatedEvent(string eventName, bool defaultPlayer, bool isPlayerCreated)
    {
        EventParameters parameters = new()
        {
            [avatar_name] = CurrentPlayerAvatarName(),
            [level] = CurrentPlayerLevel(),
            [current_player_language] = CurrentPlayerLanguaue(),
            [default_player] = defaultPlayer,
        };
        // An existing player's event carries no creation entries, so their presence marks a new
        // player.
        if (isPlayerCreated)
        {
            parameters[creation_game] = GetGameName();
            parameters[creation_platform] = Controller.GetCurrentPlatform();
        }

        Events.LogBrindleEvent(eventName, parameters);
    }

    /// <summary>Names the signed-in user to the engagement service, if that is switched on.</summary>
    public void LogInToEngagement()
    {
        // IntroduceUserToServices runs this first, and the start-up chain goes on after it, so an
        // exception let through here would stop both.
        try
        {
            if (Controller.GetBrindleSettings().EnabledWebEngage)
            {
                Engagement.LogIn(UserID().AsText());
                Engagement.Email = UserEmailID();
            }
        }
        catch (Exception)
        {
            EngineLog.Info("Failed to set email to Webengage DashBoard");
        }
    }

    public void PLayerLogInEvent() { }

    public void CreatedPlayerLogInEvent(bool isCreated = false) { }

    private static void OnFailureUserLogINEvent() => Events.LogOnBoardingBrindleEvent(EventName.LoginFailed);

    private void OnSuccessUserLogINEvent()
    {
        // The stored address and password belong to an existing account, so no registration
        // details are sent.
        UserLogInEvent(isAlreadyCreated: true);
        Events.LogBrindleEvent(EventName.LoginSuccess, []);
    }

    private void IntroduceUserToServices()
    {
        LogInToEngagement();
        BrindleObservabilityHandler.BrindleSetUserEmail(UserEmailID());
        BrindleObservabilityHandler.BrindleSetUserID(UserID().AsText());
        BrindleFirebase.instance.SetCrashlyticsUserID(UserID().AsText());
    }
}
