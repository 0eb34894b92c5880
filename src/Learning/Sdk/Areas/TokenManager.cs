using Brindle.Core.JsonTools;

namespace Marrowvale.Learning.Sdk;

/// <summary>Stores the account's three credentials as they are set. It starts empty: readers ask the facade.</summary>
public sealed class TokenManager : AManager<TokenManager>
{
    /// <summary>The name of the header that carries the refresh token.</summary>
    internal const string refresh_token = "refresh_token";

    private string refreshToken = "";
    private string authToken = "";
    private string passKey = "";

    public string RefreshToken
    {
        get => refreshToken;
        set => CredentialStore.Write(Constants.Refresh_token, refreshToken = value);
    }

    public string AuthToken
    {
        get => authToken;
        set => CredentialStore.Write(Constants.Auth_token, authToken = value);
    }

    /// <summary>What the services accept in place of the password at a later sign-in.</summary>
    public string PassKey
    {
        get => passKey;
        set => CredentialStore.Write(Constants.Passkey, passKey = value);
    }

    public WebCall RefreshTokenReq(string currentRefToken) =>
        Endpoints.RefreshToken.WithHeader(refresh_token, currentRefToken).Request();

    /// <summary>
    /// For signing out: the next account must not inherit a credential that its own answers leave out.
    /// </summary>
    public void ForgetCredentials()
    {
        refreshToken = authToken = passKey = "";
        CredentialStore.Clear();
    }
}

/// <summary>The one object that builds the requests of an area of the publisher's services.</summary>
public abstract class AManager<T>
    where T : AManager<T>, new()
{
    private static T? _instance;

    protected readonly JsonHelper helper = new();

    public static T Instance => LazyInitializer.EnsureInitialized(ref _instance, () => new T());

    /// <summary>
    /// Starts a legacy request: to the address when one is given, else to the action under the legacy base.
    /// </summary>
    public WebCall ExecuteRequest(string action, JsonTable requestbody, string? url, bool post) =>
        Backend.Query(string.IsNullOrEmpty(url) ? $"{Backend.BrindleBackendAddress}/{action}" : url, requestbody, post);

    /// <summary>Finds nothing: records live on the services, not on the device.</summary>
    public ADbObject? Get(string id) => null;

    /// <summary>Keeps nothing: records live on the services, not on the device.</summary>
    public void Save(ADbObject item, bool updateexisting) { }

    protected static string Versioned(string path) => SetupManager.Instance.GetBaseUrl + path;

    protected static string Escape(string? value) => Endpoint.Escape(value);

    protected WebCall LegacyGet(string action) => ExecuteRequest(action, [], url: null, post: false);

    protected WebCall LegacyPost(string action, JsonTable body) => ExecuteRequest(action, body, url: null, post: true);
}

/// <summary>Brings the publisher's client to life on the learning shell's node.</summary>
public static class SdkComponents
{
    public static void CreateAll(Component caller)
    {
        BrindleDLLManager.CreateInstance(caller);
        PlayerInterface.CreateInstance(caller);
        QuestionInterface.CreateInstance(caller);
        SetupInterface.CreateInstance(caller);
        StatisticInterface.CreateInstance(caller);
        UserInterface.CreateInstance(caller);
        BrindleFileSystem.CreateInstance(caller);
        TokenInterface.CreateInstance(caller);
        BrindleAndroidAppsGroup.CreateInstance(caller);
    }
}

/// <summary>Prepares the request that trades a refresh token for new tokens.</summary>
public sealed class TokenInterface : ComponentInterface<TokenInterface>
{
    public WebCall GetRefreshToken(string currentRefToken) => TokenManager.Instance.RefreshTokenReq(currentRefToken);
}
