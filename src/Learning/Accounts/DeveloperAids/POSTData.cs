/*
 * Posts the text of JSON to the question route as soon as its first frame runs, and logs either
 * the network error or the reply.
 */
using System.Text;

namespace Marrowvale.Learning.Accounts;

/// <summary>Sends one hand-written question request and logs the answer.</summary>
public sealed class POSTData : Component
{
    private const string Route = "/apis/productservice/v2/question?l=en_us&version=6.0";

    public string JSON = "";

    public override void OnFirstFrame() => StartRoutine(Post());

    private IEnumerator Post()
    {
        var call = new WebCall("POST", Launch.ServicesRoot + Route, Encoding.UTF8.GetBytes(JSON))
        {
            Headers = { ["Content-Type"] = "application/json" },
        };
        // The routine pauses here, so the result is read only after sending.
        yield return call.Send();
        EngineLog.Info(call.IsNetworkError ? "Error While Sending: " + call.Error : "Received: " + call.Text);
    }
}
