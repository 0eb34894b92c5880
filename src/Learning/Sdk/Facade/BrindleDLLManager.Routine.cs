namespace Marrowvale.Learning.Sdk;

// Sending a request, reducing its outcome to one callback, and keeping the credentials that answers carry.
public sealed partial class BrindleDLLManager
{
    private const int BadRequest = 400;
    private const int Unauthorised = 401;

    private HeadersResponse? headerResponse;

    public string GetAuthToken() => LatestCredential(headerResponse?.HeaderAuthVal, Constants.Auth_token);

    public string GetPassKey() => LatestCredential(headerResponse?.HeaderPassVal, Constants.Passkey);

    public string GetRefreshToken() => LatestCredential(headerResponse?.HeaderRefreshVal, Constants.Refresh_token);

    /// <summary>
    /// The pass key, which the services accept in place of the password. The password itself is never kept.
    /// </summary>
    public string GetUserPassword() => GetPassKey();

    /// <summary>Calls exactly one of the two callbacks; on success the answer is in the cache by then.</summary>
    public IEnumerator RoutineHandler(
        WebCall request,
        SdkEntities kind,
        bool cacheHeaders,
        Action<string> onSuccess,
        Action<string, int> onFailure,
        Action<string, SdkEntities> onEntity,
        Action<string>? onToken
    )
    {
        EngineLog.Info(request.Url);
        EngineLog.Info(
            Network.TryParseAddress(request.Url, out var address) ? address.AbsoluteUri : "Unusable address"
        );
        yield return request.Send();
        LogOutcome(request, kind);
        if (request.Succeeded() && TryTakeIn(request, kind, cacheHeaders, onEntity))
        {
            onSuccess(request.Text);
        }
        else
        {
            onFailure(request.Text, request.Status);
        }
    }

    /// <summary>Reports only whether the services answered without an error.</summary>
    public IEnumerator RoutineHandler(WebCall request, Action<bool> onHealth)
    {
        yield return request.Send();
        EngineLog.Info($"RESPONSE CODE:: {request.Status}");
        EngineLog.Info((request.Succeeded() ? "Health:: Success is   " : "Health:: Error is  ") + request.Error);
        onHealth(request.Succeeded());
    }

    /// <summary>Hands on the answer's text, or the transport's error, and keeps only the headers.</summary>
    public IEnumerator RoutineHandler(WebCall request, Action<string> onSuccess, Action<string> onFailure)
    {
        yield return request.Send();
        if (request.Succeeded())
        {
            CacheHeadersOf(request);
            onSuccess(request.Text);
            yield break;
        }

        if (request.Status is BadRequest or Unauthorised)
        {
            EngineLog.Info(request.Status == BadRequest ? "BAD REQUEST" : "UnAuthorised");
        }

        onFailure(request.Error);
    }

    /// <summary>Stores the credentials among the headers; one that is missing or empty keeps its value.</summary>
    public void CacheHeaderDataResponse(IReadOnlyDictionary<string, string> headers)
    {
        Dictionary<string, string> byName = [];
        foreach (var (name, value) in headers)
        {
            var lowerName = name.ToLowerInvariant();
            EngineLog.Info($"{name}: {SecretMask.Value(name, value)}");
            EngineLog.Info("key in lower case:  " + lowerName);
            byName[lowerName] = value;
        }

        headerResponse = new HeadersResponse
        {
            HeaderDateVal = byName.GetValueOrDefault("date"),
            HeaderContentVal = byName.GetValueOrDefault("content-type"),
            HeaderContentLenVal = byName.GetValueOrDefault("content-length"),
            HeaderConnectionVal = byName.GetValueOrDefault("connection"),
            HeaderAccessVal = byName.GetValueOrDefault("access-control-allow-origin"),
            HeaderAuthVal = Credential("auth_token", GetAuthToken),
            HeaderPassVal = Credential("passkey", GetPassKey),
            HeaderRefreshVal = Credential("refresh_token", GetRefreshToken),
        };
        TokenManager.Instance.RefreshToken = GetRefreshToken();
        TokenManager.Instance.AuthToken = GetAuthToken();
        TokenManager.Instance.PassKey = GetPassKey();
        EngineLog.Info("Saving data::: ");

        string? Credential(string name, Func<string> known) =>
            byName.GetValueOrDefault(name) is var value && value == "" ? known() : value;
    }

    private static string LatestCredential(string? fromHeaders, string key) =>
        string.IsNullOrEmpty(fromHeaders) ? CredentialStore.Read(key) : fromHeaders;

    private static void LogOutcome(WebCall request, SdkEntities kind)
    {
        var body = SecretMask.Body(request.Text);
        EngineLog.Info($"RESPONSE CODE:: {request.Status}");
        if (kind is not (SdkEntities.USER or SdkEntities.TOKENS))
        {
            EngineLog.Info("RESPONSE DATA:: " + body);
        }

        EngineLog.Info(
            $"Error: '{request.Error}', HTTP error: {request.IsHttpError}, network error: {request.IsNetworkError}"
        );
        if (request.Status == BadRequest)
        {
            EngineLog.Info("BAD REQUEST  " + body);
        }
    }

    private bool TryTakeIn(WebCall request, SdkEntities kind, bool cacheHeaders, Action<string, SdkEntities> onEntity)
    {
        try
        {
            if (cacheHeaders)
            {
                CacheHeadersOf(request);
            }

            onEntity(request.Text, kind);
            return true;
        }
        catch (Exception failure)
        {
            // The caller is waiting, whatever is wrong with the answer. The message is left out: it may quote a value.
            EngineLog.Warning($"The {kind} answer cannot be read: {failure.GetType().Name}");
            return false;
        }
    }

    private void CacheHeadersOf(WebCall request)
    {
        if (request.AnswerHeaders.Count > 0)
        {
            CacheHeaderDataResponse(request.AnswerHeaders);
        }
    }

    private void Send(WebCall request, SdkEntities kind, Action<string> onSuccess, Action<string, int> onFailure) =>
        StartRoutine(
            RoutineHandler(request, kind, cacheHeaders: false, onSuccess, onFailure, OnSuccessEntities, onToken: null)
        );

    /// <summary>For a request whose answer may bring new credentials.</summary>
    private void SendForTokens(
        WebCall request,
        SdkEntities kind,
        Action<string> onSuccess,
        Action<string, int> onFailure
    )
    {
        request.IsConfidential = true;
        StartRoutine(
            RoutineHandler(request, kind, cacheHeaders: true, onSuccess, onFailure, OnSuccessEntities, onToken: null)
        );
    }
}
