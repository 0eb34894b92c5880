namespace Marrowvale.Learning.Sdk;

/// <summary>The ways in which the areas wait for a legacy request, read its answer and report its failure.</summary>
internal static class LegacyAnswer
{
    public const string NoConnection = "Please check your internet connection.";
    public const string MissingIdWarning = "playerId or userId cannot be null or empty";

    public static bool Succeeded(this WebCall request) => request.Error == "";

    /// <summary>The answer when it is a JSON object, else null.</summary>
    public static JsonTable? Table(this WebCall request) => UntypedJson.TryRead(request.Text) as JsonTable;

    public static string Text(this JsonTable? table, string key) => table?.GetValueOrDefault(key).AsText() ?? "";

    public static bool HasList(this JsonTable table, string key) => table.GetValueOrDefault(key) is List<object?>;

    /// <summary>What the service wants the user to be told; empty when it says nothing.</summary>
    public static string Message(this WebCall request) => request.Table().Text("message");

    public static void LogAnswer(this WebCall request, string heading = "") =>
        BrindleLog.write(heading + SecretMask.Body(request.Text), BrindleLogType.Debug);

    public static void LogError(this WebCall request) => BrindleLog.write(request.Error, BrindleLogType.Warning);

    /// <summary>
    /// The table that goes with an error report. It ends up on screen and in logs, so it holds no secret.
    /// </summary>
    public static Dictionary<string, string> Details(WebCall? request) =>
        new()
        {
            ["www.text"] = Quotable(request?.Text, "rawresult.text is null"),
            ["www.error"] = Quotable(request?.Error, "rearesult.error is null"),
        };

    public static string Quotable(string? text, string whenAbsent) =>
        string.IsNullOrEmpty(text) ? whenAbsent : SecretMask.Body(text).Replace('"', '\'');

    /// <summary>
    /// Tells the user the service's message when there is one, and otherwise reports the error, if asked to.
    /// </summary>
    public static void ReportFailure(
        this WebCall request,
        string error,
        Action<string> onInfo,
        Action<string, Dictionary<string, string>>? onError
    )
    {
        request.LogError();
        if (request.Message() is { Length: > 0 } message)
        {
            onInfo(message);
        }
        else
        {
            onError?.Invoke(error, Details(request));
        }
    }

    /// <summary>Whether there is no network, which the user is then told.</summary>
    public static bool IsOffline(Action<string>? tell)
    {
        if (Network.IsReachable)
        {
            return false;
        }

        tell?.Invoke(NoConnection);
        return true;
    }

    /// <summary>Waits for the request and hands on its text. A failure is heard only by a caller who asks.</summary>
    public static IEnumerator Await(WebCall request, Action<string> onAnswer, Action<string>? onError = null)
    {
        yield return request;
        if (request.Succeeded())
        {
            onAnswer(request.Text);
        }
        else
        {
            onError?.Invoke(request.Error);
        }
    }

    /// <summary>Like <see cref="Await" />, for a request that needs an id and a network.</summary>
    public static IEnumerator AwaitFor(
        string? id,
        Func<string, WebCall> start,
        Action<string> onAnswer,
        Action<string>? onError
    )
    {
        if (string.IsNullOrEmpty(id))
        {
            onError?.Invoke("Game id cannot be null");
            BrindleLog.write(MissingIdWarning, BrindleLogType.Warning);
        }
        else if (!IsOffline(onError))
        {
            yield return Await(start(id), onAnswer);
        }
    }
}
