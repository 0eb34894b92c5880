namespace Marrowvale.Learning.Sdk;

// Classes that add nothing to those that they extend.

/// <summary>Starts the legacy requests that link a teacher's account to a classroom.</summary>
public sealed class GoogleClassroomManager : AManager<GoogleClassroomManager>
{
    public WebCall GetGoogleClassroomCourses(string deviceId, string userId) =>
        LegacyPost(Versioned("google/getcourses"), new() { ["deviceId"] = deviceId, ["userId"] = userId });

    public WebCall GetGoogleClassroomStudents(string deviceId, string courseId, string userId) =>
        LegacyPost(
            Versioned("google/getstudents"),
            new()
            {
                ["deviceId"] = deviceId,
                ["userId"] = userId,
                ["courseId"] = courseId,
            }
        );

    public WebCall GetGoogleClassroomStudentStats(string studentId) =>
        LegacyPost(Versioned("google/getstat"), new() { ["playerId"] = studentId });

    public WebCall MakeGoogleClassroomAnnouncement(
        string deviceId,
        string courseId,
        string title,
        string text,
        string userId
    ) =>
        LegacyPost(
            Versioned("google/makeannouncement"),
            new()
            {
                ["deviceId"] = deviceId,
                ["userId"] = userId,
                ["courseId"] = courseId,
                ["Title"] = title,
                ["Text"] = text,
            }
        );
}

/// <summary>The classroom area's component, which offers no operations of its own.</summary>
public sealed class GoogleClassroomInterface : ComponentInterface<GoogleClassroomInterface>;

// Parts that act only when called, and that no code or control calls.

/// <summary>Sends a prepared request and reports how it went, without the facade's caches.</summary>
public sealed class BackendDownloadHandler : ComponentInterface<BackendDownloadHandler>
{
    private const int StatusOk = 200;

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
        try
        {
            if (!succeeded)
            {
                onFailure(request.Error);
                return;
            }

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
