using Marrowvale.Learning.Questions;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>What the home screen and the screens around it have in common: how they report, and how they fail.</summary>
internal static class HubServices
{
    public const string ServicePlatform = "android";
    public const string NoAnswerKey = "Home_Trouble_NoAnswer";
    public const string NoVideoKey = "Home_Trouble_NoVideo";
    public const string NoTracingKey = "Home_Trouble_NoTracing";

    private const string TroubleHeaderKey = "Home_Trouble_Header";

    public static string Token => Family.GetAuthTokenFromAppsGroup();

    public static void ReportFrom(string screen, EventName name, EventParameters? parameters = null)
    {
        Controller.previousScreen = screen;
        Report(name, parameters);
    }

    public static void LeaveCrumb(BreadCrumbs crumb) => BrindleObservabilityHandler.BrindleBreadCrumb(crumb.ToString());

    public static void StartMoment(Moments moment) => BrindleObservabilityHandler.BrindleStartMoment(moment.ToString());

    public static void EndMoment(Moments moment) => BrindleObservabilityHandler.BrindleEndMoment(moment.ToString());

    /// <summary>Takes down the overlay and the touch blocker, and says what did not work.</summary>
    public static void Apologise(string textKey = NoAnswerKey)
    {
        Overlay.Release();
        HomeGameScreen.instance.OrNull()?.HandleRayCast(false);
        ShowNotice(TroubleHeaderKey, textKey);
    }

    /// <summary>Handles the failure of a request that the family waits for, but can also do without.</summary>
    /// <param name="status">After a 401 the request is repeated with a new token.</param>
    /// <param name="request">Sends it again.</param>
    /// <param name="goBack">Returns to the screen before.</param>
    /// <param name="reason">What to say, as a key or a text.</param>
    public static void RecoverOrApologise(
        int status,
        Action request,
        Action? goBack = null,
        string reason = NoAnswerKey
    )
    {
        Family.RecoverOrLog(status, request);
        if (status != HttpStatus.Unauthorised)
        {
            goBack?.Invoke();
            Apologise(reason);
        }
    }
}
