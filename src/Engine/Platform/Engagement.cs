namespace Marrowvale.Engine.Platform;

/// <summary>Stands in for the engagement service behind push and in-app messages. Nothing leaves memory.</summary>
public static class Engagement
{
    /// <summary>A push notification was clicked; the argument is its payload as JSON.</summary>
    public static event Action<string>? PushClicked;

    /// <summary>An in-app message was clicked; the argument is its payload as JSON.</summary>
    public static event Action<string>? InAppMessageClicked;

    public static bool IsStarted { get; private set; }

    public static string UserId { get; private set; } = "";

    public static string Email { get; set; } = "";

    public static Dictionary<string, object?> UserAttributes { get; } = [];

    public static void Start() => IsStarted = true;

    public static void LogIn(string userId) => UserId = userId;

    public static void Track(string name, IEnumerable<KeyValuePair<string, object?>>? attributes = null) =>
        AnalyticsJournal.Record(name, attributes);

    public static void SetUserAttributes(IEnumerable<KeyValuePair<string, object?>> attributes)
    {
        foreach (var (key, value) in attributes)
        {
            UserAttributes[key] = value;
        }
    }

    public static void ReportPushClick(string payload) => PushClicked?.Invoke(payload);

    public static void ReportInAppMessageClick(string payload) => InAppMessageClicked?.Invoke(payload);
}
