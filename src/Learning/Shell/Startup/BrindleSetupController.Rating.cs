/*
 * Offers two ways to ask for a rating. SetupRateMe fills a RatingBox with limits and translated
 * texts, which ShowRateDialogue then shows. On Android, SetupRateMeAndroid spawns a review manager
 * and requests the review information, and ShowRateMeAndroid launches the review with it. Each
 * setup has to come before its show method, which otherwise only writes to the log.
 */
namespace Marrowvale.Learning.Shell;

// Asking grown-ups what they think of the game.
public sealed partial class BrindleSetupController
{
    public Template androidRateMeTemplate = null!;

    private BrindleAndroidReviewManager? androidReviewManager;

    /// <summary>None until the server's texts have arrived.</summary>
    public RatingBox? RatingBox { get; private set; }

    /// <summary>
    /// Limits and texts are read at the moment of the call, so after a change of language it takes
    /// another call to renew them.
    /// </summary>
    public void SetupRateMe() =>
        RatingBox = new RatingBox
        {
            MinimumSessions = AndroidInAppRating.Setting(BrindleDynamicJsonKeys.Generic_Rating_minsession),
            CoolDownSeconds = AndroidInAppRating.Setting(BrindleDynamicJsonKeys.Generic_Rating_cooldown),
            Title = LocalisationHandler.Localise(BrindleDynamicJsonKeys.Generic_Rating_Header),
            Message = LocalisationHandler.Localise(BrindleDynamicJsonKeys.Generic_Rating_Body),
            RateButton = LocalisationHandler.Localise(BrindleDynamicJsonKeys.Generic_Generic_KEY_RATE),
            LaterButton = LocalisationHandler.Localise(BrindleDynamicJsonKeys.Generic_Generic_KEY_LATER),
            UsesSystemReview = true,
            StoreAddress = GetBrindleSettings().StoreAddress,
        };

    public void SetupRateMeAndroid()
    {
        if (!Device.IsAndroid)
        {
            return;
        }

        EngineLog.Info(nameof(SetupRateMeAndroid));
        // The template must carry a BrindleAndroidReviewManager, because the next line uses it
        // unchecked.
        androidReviewManager = androidRateMeTemplate.Spawn().Get<BrindleAndroidReviewManager>()!;
        androidReviewManager.RequestReviewInfoObject(RequestReviewSuccess, RequestReviewError);
    }

    public void ShowRateMeAndroid()
    {
        if (!Device.IsAndroid)
        {
            return;
        }

        EngineLog.Info(nameof(ShowRateMeAndroid));
        // OrNull() covers both a manager that was not set up and one that has been destroyed
        // since.
        androidReviewManager.OrNull()?.LaunchTheInAppReviewFlow(LaunchReviewSuccess, LaunchReviewError);
    }

    public void ShowRateDialogue()
    {
        EngineLog.Info(nameof(ShowRateDialogue));
        RatingBox?.Show();
    }

    private static void RequestReviewSuccess() => EngineLog.Info(nameof(RequestReviewSuccess));

    private static void RequestReviewError() => EngineLog.Info(nameof(RequestReviewError));

    private static void LaunchReviewSuccess()
    {
        // Only a successful launch is recorded as a finished review; an error is just logged.
        new AndroidInAppRating().AndroidRatingReviewDone();
        EngineLog.Info(nameof(LaunchReviewSuccess));
    }

    private static void LaunchReviewError() => EngineLog.Info(nameof(LaunchReviewError));
}
