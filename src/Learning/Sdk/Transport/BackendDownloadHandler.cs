/*
 * Runs web requests as coroutines and turns their outcome into callbacks. FetchDataFromRequest
 * starts the four-parameter routine, which sends the request itself, while the five-parameter one
 * only waits for a request already under way. Both finish in Report, which hands on either the
 * headers and then the text, or the error.
 */
namespace Marrowvale.Learning.Sdk;

/// <summary>Sends a prepared request and reports how it went, without the facade's caches.</summary>
public sealed class BackendDownloadHandler : ComponentInterface<BackendDownloadHandler>
{
    private const int StatusOk = 200;

    /// <summary>
    /// The newest run that FetchDataFromRequest started; null until its first call.
    /// </summary>
    public Routine? routine { get; private set; }

    public void FetchDataFromRequest(
        WebCall request,
        Action<string> OnSuccess,
        Action<string> OnFailure,
        Action<Dictionary<string, string>> OnHeadersResponse
    )
    {
        EngineLog.Info("FetchDataFromRequest");
        routine = StartRoutine(DownloadDataFromRequest(request, OnSuccess, OnFailure, OnHeadersResponse));
    }

    public IEnumerator DownloadDataFromRequest(
        WebCall request,
        Action<string> OnSuccess,
        Action<string> OnFailure,
        Action<Dictionary<string, string>> OnHeadersResponse
    )
    {
        EngineLog.Info("DownloadDataFromRequest");
        yield return request.Send();
        EngineLog.Info("DownloadDataFromRequest   " + SecretMask.Body(request.Text));
        // Success here is an empty Error, whereas the other overload goes by the status code.
        Report(request, request.Succeeded(), OnSuccess, OnFailure, OnHeadersResponse);
    }

    /// <summary>Waits for a request that the caller has sent. Only status 200 is a success here.</summary>
    public IEnumerator DownloadDataFromRequest(
        WebCall request,
        Action<string> OnSuccess,
        Action<string> OnInfo,
        Action<string> OnFailure,
        Action<Dictionary<string, string>> OnHeadersResponse
    )
    {
        while (!request.IsDone)
        {
            yield return null;
        }

        Report(request, request.Status == StatusOk, OnSuccess, OnFailure, OnHeadersResponse);
    }

    private static void Report(
        WebCall request,
        bool succeeded,
        Action<string> onSuccess,
        Action<string> onFailure,
        Action<Dictionary<string, string>> onHeaders
    )
    {
        // The callbacks run inside the try, so an exception from onHeaders or onSuccess also ends
        // in onFailure, with its message.
        try
        {
            if (!succeeded)
            {
                onFailure(request.Error);
                return;
            }

            // Without answer headers the callback is skipped, not called with an empty table.
            if (request.AnswerHeaders.Count > 0)
            {
                onHeaders(request.AnswerHeaders);
            }

            onSuccess(request.Text);
        }
        catch (Exception failure)
        {
            onFailure(failure.Message);
        }
    }
}
