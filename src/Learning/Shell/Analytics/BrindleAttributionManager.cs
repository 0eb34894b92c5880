/*
 * Reports the source of an installation along two paths. On the first, a token fetches campaign
 * details, which go to analytics once and leave a stored mark that stops later reports. On the
 * second, PostAttributionData hands the manager's fields to PostData, which checks the server's
 * switch for the flow, asks whether the backend is healthy, and only then posts. The post's
 * outcome ends in Accepted or Refused, and both use ReportAdvertisement for the analytics event.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

/// <summary>How an installation came about: through an advertisement in the store, or through a link.</summary>
public enum AttributionType
{
    /// <summary>
    /// Member names leave the program as text: PostData sends type.ToString() as FlowType, and
    /// ReportAdvertisement compares that text. Renaming a member changes what the server receives.
    /// </summary>
    ASA,
    FDL,
}

/// <summary>Reports where an installation came from, when the server's configuration asks for that.</summary>
public sealed class BrindleAttributionManager : Component
{
    /// <summary>
    /// The check in OnSuccessASAData compares the stored value with 0 only, so any other number
    /// would also count as reported.
    /// </summary>
    private const int Reported = 10;

    public string attributionData = "";
    /// <summary>
    /// Starts as ASA, the enum's zero value, until something assigns it; putting another member
    /// first would change that start.
    /// </summary>
    public AttributionType attributionType;
    public EventParameters keyValuePair = [];
    public float awaitTime = 3;
    public bool canSendData;

    /// <summary>
    /// The match is exact and case-sensitive: "ASA" gives ASA, while "asa", an empty text or null
    /// gives FDL.
    /// </summary>
    public static AttributionType GetAttributionType(string text) =>
        text == nameof(AttributionType.ASA) ? AttributionType.ASA : AttributionType.FDL;

    public override void OnFirstFrame() => Controller.DynamicJsonLoaded += DynamicJsonLoaded;

    public void OnSuccessToken(string token)
    {
        Facade.FetchASADetails(token, OnSuccessASAData, OnFailureASAData);
        EngineLog.Info("OnSuccessToken  A token has arrived.");
    }

    public void OnFailureToken(string error) => EngineLog.Info("OnFailureToken  " + error);

    public void OnSuccessASAData(string json)
    {
        var reported = BrindlePlayerPrefs.GetIntPrefs(BrindlePlayerPrefs.ASA_DATA);
        EngineLog.Info($"{BrindlePlayerPrefs.ASA_DATA} {reported}");
        // Text that does not read as a map ends here without setting the mark, so a later answer
        // can still be reported.
        if (reported != 0 || UntypedJson.TryRead(json) is not EventParameters campaign)
        {
            return;
        }

        keyValuePair = campaign;
        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(EventName.ASACampaignData, keyValuePair);
        // Saved after the event is logged: if logging throws, no mark is left and the next answer
        // is reported again.
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.ASA_DATA, Reported);
    }

    public void OnFailureASAData(string answer, int status) =>
        EngineLog.Info($"Not able to retrieve the data from Apple side{status}");

    /// <summary>Posts the manager's own flow and data; the arguments only decide whether it does.</summary>
    public void PostAttributionData(AttributionType type, string attribution)
    {
        if (Device.IsAndroid && type == AttributionType.FDL)
        {
            PostData(Controller.sessionId, attributionType, attributionData, Family.UserID());
        }
    }

    public void PostData(string sessionId, AttributionType type, string data, int userId)
    {
        if (!(type == AttributionType.ASA ? Family.IsASAttributionEnable() : Family.IsFirebaseDLEnable()))
        {
            return;
        }

        // Filled before the health check, so both callbacks see the values of the moment of the
        // call, even if the manager's fields change meanwhile.
        var body = new BrindleASABody
        {
            SessionID = sessionId,
            AttributionData = data,
            UserID = userId,
            SDKVersion = BrindleSettings.VERSION,
            GameID = Family.GetGameName(),
            FlowType = type.ToString(),
        };
        // An unhealthy backend ends the attempt quietly: nothing is posted, no event is logged and
        // the attribution data is not removed.
        Facade.GetBackendHealth(healthy =>
        {
            if (healthy)
            {
                Facade.PostASAData(
                    body,
                    answer => Accepted(body, answer),
                    (answer, status) => Refused(body, answer, status)
                );
            }
        });
    }

    public void CampaignAvailability(int availability) { }

    private static void DynamicJsonLoaded(string text) =>
        EngineLog.Info(" BrindleAttributionManager DynamicJsonLoaded  " + text);

    private static void Accepted(BrindleASABody body, string answer)
    {
        // User ID 0 takes the anonymous path, which leaves the attribution data in place; only an
        // accepted post with a user's ID removes it.
        if (body.UserID != 0)
        {
            Family.RemoveAttributionData();
        }

        ReportAdvertisement(body, body.UserID != 0 ? EventName.UserASAData : EventName.AnonymousASAData);
        EngineLog.Info("BrindleAttributionManager: PostASAData()  " + answer);
    }

    private static void Refused(BrindleASABody body, string answer, int status)
    {
        EngineLog.Info($"BrindleAttributionManager: PostASADataFailure()  {answer}  responsecode {status}");
        ReportAdvertisement(body, EventName.ASADataFailure);
    }

    private static void ReportAdvertisement(BrindleASABody body, EventName outcome)
    {
        // Posts of the FDL flow leave only log lines, whether they were accepted or refused.
        if (body.FlowType != nameof(AttributionType.ASA))
        {
            return;
        }

        AnalyticsHandler.instance.LogOnBoardingBrindleEvent(
            outcome,
            new()
            {
                [BrindleEventParameters.attribution_data] = body.AttributionData,
                [BrindleEventParameters.user_id] = body.UserID,
                [BrindleEventParameters.attribution_session] = body.SessionID,
            }
        );
    }
}
