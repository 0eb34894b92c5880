namespace Marrowvale.Learning.Sdk;

/// <summary>Prepares the request that trades a refresh token for new tokens.</summary>
public sealed class TokenInterface : ComponentInterface<TokenInterface>
{
    public WebCall GetRefreshToken(string currentRefToken) => TokenManager.Instance.RefreshTokenReq(currentRefToken);
}
