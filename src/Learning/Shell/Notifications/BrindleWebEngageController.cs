/*
 * Listens to Engagement for taps on push and in-app notifications and reads their JSON. Push
 * entries whose key contains "Screen" go to HandleScreen, which turns the name into a Screens
 * value, stores it in a static field and then raises two static events. An in-app message raises
 * no event; it is kept in a static field. Taps are heard from the moment the first instance is
 * created.
 */
using System.Text.Json;

namespace Marrowvale.Learning.Shell;

/// <summary>Turns a tapped notification into the learning screen that it asks for.</summary>
public sealed class BrindleWebEngageController : Component
{
    private const string ClickLine = "A push notification was clicked.";

    public static BrindleWebEngageController Instance = null!;
    public static WebEngageInAppCallbackResponse? webEngageInAppCallbackResponse;
    public static Screens WebEngageCallbackScreen;

    public WebEngagePushCallbackResponse? webEngagePushCallbackResponse;

    public delegate void WebEngageNotificationHandler(Screens screen);

    public delegate void WebEngageNotificationHandlerBool(bool hasData);

    public static event WebEngageNotificationHandler? brindleWebEngageNotificationHandler;

    public static event WebEngageNotificationHandlerBool? brindleWebEngageNotfiData;

    public enum Screens
    {
        SplashScreen = 0,
        HardGameForceUpdateScreen = 1,
        SoftGameForceUpdateScreen = 2,
        GetStartedScreen = 3,
        SelectGradeScreen = 4,
        EnterEmailScreen = 5,
        HomeScreen = 8,
        NumberNookScreen = 9,
        In_GameScreen = 10,
        ShopGameScreen = 11,
        VideoScreen = 12,
        GameRecommendation = 13,
        LearningContent = 14,
        none = 15,
    }

    public static void HandleScreen(string? ScreenName)
    {
        EngineLog.Info("ScreenName" + ScreenName);
        // Case is ignored and digits parse too: "8" gives HomeScreen. "7" also parses but names no
        // member, so IsDefined turns it down, and it ends as none, like null or an unknown name.
        if (!Enum.TryParse(ScreenName, ignoreCase: true, out Screens screen) || !Enum.IsDefined(screen))
        {
            EngineLog.Info(
                "Web Engage Push Notification Screen Name is not entered correctly We will go to screen name =======> "
                    + WebEngageCallbackScreen
            );
            screen = Screens.none;
        }

        // Stored before the events, so a handler that reads the field sees the new screen.
        WebEngageCallbackScreen = screen;
        EngineLog.Info("Web Engage Push Notification Screen Name =======> " + screen);
        brindleWebEngageNotificationHandler?.Invoke(screen);
        brindleWebEngageNotfiData?.Invoke(true);
    }

    public override void OnCreate()
    {
        // One subscriber is enough; a second instance would handle the same tap again.
        if (Instance == null)
        {
            Instance = this;
            Engagement.PushClicked += handlepushNotificationClicked;
            Engagement.InAppMessageClicked += handleInAppNotificationClicked;
        }
    }

    private static void handlepushNotificationClicked(string json)
    {
        EngineLog.Info(ClickLine);
        EngineLog.Info(json);
        // Unreadable JSON or missing data gives an empty list. The loop does not stop at a match:
        // two matching entries raise the events twice, and the last screen stays stored.
        foreach (var entry in TryRead<WebEngagePushCallbackResponse>(json)?.userData?.customData ?? [])
        {
            if (entry?.key?.Contains("Screen") == true)
            {
                HandleScreen(entry.value);
            }
        }
    }

    private static void handleInAppNotificationClicked(string json)
    {
        EngineLog.Info(ClickLine);
        if (TryRead<WebEngageInAppCallbackResponse>(json) is { } message)
        {
            webEngageInAppCallbackResponse = message;
        }
        else
        {
            EngineLog.Info("Web Engage InApp Notification Response is not correct =======> ");
        }
    }

    /// <summary>
    /// Turns malformed JSON into null, so a bad payload does not throw into the event's caller.
    /// Other exceptions pass through.
    /// </summary>
    private static T? TryRead<T>(string json)
        where T : class
    {
        try
        {
            return RecordJson.Read<T>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
