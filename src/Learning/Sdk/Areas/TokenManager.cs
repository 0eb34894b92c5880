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
