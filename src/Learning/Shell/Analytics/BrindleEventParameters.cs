/*
 * Supplies the text keys under which event values are stored in an EventParameters map, so that
 * senders share one spelling. Nearly all values come from nameof, which makes the identifier
 * itself the key: renaming a constant silently renames the key in the events. The constants are
 * fixed at compile time, so an assembly that uses them must be rebuilt to pick up a changed value.
 * Nothing here checks that an event carries a given key; that is up to the code that fills the
 * map.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>The keys of the values that go with analytics events.</summary>
public static class BrindleEventParameters
{
    // Who is playing, and on what.
    public const string player_id = nameof(player_id);
    /// <summary>
    /// Keys differ by their whole text: player_id and current_player_id are two entries, and one
    /// map can hold both.
    /// </summary>
    public const string player_name = nameof(player_name);
    public const string player_subject = nameof(player_subject);
    public const string player_grade = nameof(player_grade);
    public const string player_avatar_index = nameof(player_avatar_index);
    public const string player_gender = nameof(player_gender);
    public const string player_create_date = nameof(player_create_date);
    public const string current_player_id = nameof(current_player_id);
    /// <summary>
    /// BrindleAttributionManager writes the user ID under this key, including 0 for an anonymous
    /// post.
    /// </summary>
    public const string user_id = nameof(user_id);
    public const string email_id = nameof(email_id);
    /// <summary>
    /// Attribution events do not use this key for their session; they use attribution_session.
    /// </summary>
    public const string session_id = nameof(session_id);
    public const string previous_screen = nameof(previous_screen);
    public const string game_segment = nameof(game_segment);
    public const string current_game = nameof(current_game);
    public const string current_sdk_version = nameof(current_sdk_version);
    public const string current_language = nameof(current_language);
    public const string current_locale = nameof(current_locale);
    public const string orientation = nameof(orientation);
    /// <summary>
    /// The capital V is part of the key, since nameof copies the identifier's case. It is a
    /// different entry from os_version below.
    /// </summary>
    public const string current_osVersion = nameof(current_osVersion);
    public const string device_model = nameof(device_model);
    public const string current_platform = nameof(current_platform);
    /// <summary>
    /// The mixed case reaches the event unchanged, so a reader that looks for "did" with a
    /// case-sensitive comparison will not find it.
    /// </summary>
    public const string dID = nameof(dID);

    // Accounts and players.
    public const string registration_language = nameof(registration_language);
    /// <summary>
    /// Distinct from current_locale, so an event can carry both values at once without one
    /// replacing the other.
    /// </summary>
    public const string registration_locale = nameof(registration_locale);
    public const string registration_game = nameof(registration_game);
    public const string registration_platform = nameof(registration_platform);
    public const string registration_date = nameof(registration_date);
    public const string registered_sdk_version = nameof(registered_sdk_version);
    /// <summary>
    /// Has the same text as BrindleConstants.OS_VERSION. The two are declared separately, so a
    /// change to one does not reach the other.
    /// </summary>
    public const string os_version = nameof(os_version);
    public const string email_verified = nameof(email_verified);
    public const string is_player = nameof(is_player);
    public const string is_user = nameof(is_user);
    public const string player_count = nameof(player_count);
    public const string avatar_name = nameof(avatar_name);
    public const string level = nameof(level);
    public const string current_player_language = nameof(current_player_language);
    public const string default_player = nameof(default_player);
    public const string creation_game = nameof(creation_game);
    public const string creation_platform = nameof(creation_platform);
    public const string entered_email = nameof(entered_email);
    public const string terms_accepted = nameof(terms_accepted);
    public const string selected_age = nameof(selected_age);
    public const string selected_interest = nameof(selected_interest);
    public const string selected_subject = nameof(selected_subject);
    public const string otp_emailpopup_error = nameof(otp_emailpopup_error);
    public const string otp_popup_error = nameof(otp_popup_error);
    public const string response_code = nameof(response_code);
    /// <summary>
    /// The exception to the nameof pattern: the identifier has capitals, but the key is all lower
    /// case. Using nameof here would change the key to "carousel_Screen_Index".
    /// </summary>
    public const string carousel_Screen_Index = "carousel_screen_index";

    // Learning.
    public const string current_subject = nameof(current_subject);
    /// <summary>
    /// The subject, topic and subtopic keys are flat entries; no key implies another, so a sender
    /// sets each level that it wants reported.
    /// </summary>
    public const string sub_subject = nameof(sub_subject);
    public const string topic_name = nameof(topic_name);
    public const string topic_level_no = nameof(topic_level_no);
    public const string subtopic_id = nameof(subtopic_id);
    public const string subtopic_name = nameof(subtopic_name);
    public const string question_id = nameof(question_id);
    public const string question_operation = nameof(question_operation);
    public const string question_attempted = nameof(question_attempted);
    public const string answer_time = nameof(answer_time);
    public const string matching_end_outcome = nameof(matching_end_outcome);

    // The home screen, and the rest.
    public const string homescreen_tut_index = nameof(homescreen_tut_index);
    public const string recommendation_game = nameof(recommendation_game);
    public const string video_title = nameof(video_title);
    public const string video_url = nameof(video_url);
    public const string video_length = nameof(video_length);
    public const string video_chunks = nameof(video_chunks);
    /// <summary>
    /// Holds the same attribution text that was posted to the server, taken from the request body
    /// rather than from the manager's current field.
    /// </summary>
    public const string attribution_data = nameof(attribution_data);
    /// <summary>
    /// Takes the SessionID of the posted body, which ties the event to that post even if the
    /// controller's session has changed since.
    /// </summary>
    public const string attribution_session = nameof(attribution_session);
    public const string crash_report = nameof(crash_report);
}
