using System.Text;

namespace Marrowvale.Learning.Sdk;

/// <summary>
/// Sends the requests of the publisher's legacy service, which knows the game by an account and a password.
/// </summary>
public static class Backend
{
    private const string AccountHeader = "Account";

    public static string BrindleGameName = "";
    public static string BrindleAccount = "";
    public static string BrindlePassword = "";
    public static string BrindleBackendAddress = "";

    /// <summary>Returns a request that is already under way. Only a POST carries the body.</summary>
    public static WebCall Query<T>(string url, T requestBody, bool post)
    {
        var json = UntypedJson.Write(requestBody);
        var masked = SecretMask.Body(json);
        BrindleLog.write($"{url} {masked}", BrindleLogType.Debug);
        var request = post ? new WebCall(HttpMethod.Post.Method, url, Encoding.UTF8.GetBytes(json)) : WebCall.Get(url);
        request.AsJson().IsConfidential = post && masked != json;
        if (MayKnowAccount(url))
        {
            request.Headers[BrindleBackend.AuthorizationHeader] = BrindlePassword;
            request.Headers[AccountHeader] = BrindleAccount;
        }

        return request.Send();
    }

    /// <summary>Posts the body as ASCII and holds the game up until the answer has come.</summary>
    /// <exception cref="UriFormatException">The address is not one.</exception>
    public static Result Query1(string url, object requestBody)
    {
        var json = UntypedJson.Write(requestBody);
        var request = new WebCall(HttpMethod.Post.Method, new Uri(url).AbsoluteUri, Encoding.ASCII.GetBytes(json))
        {
            IsConfidential = SecretMask.Body(json) != json,
        };
        request.AsJson().SendAndWait();
        return new Result(request.IsNetworkError ? request.Error : request.Text, request.Succeeded());
    }

    /// <summary>
    /// Gets the address with one more query parameter and holds the game up until the answer has come.
    /// </summary>
    /// <exception cref="HttpRequestException">The request failed.</exception>
    public static string Query(string url, string paramName, string paramVal)
    {
        var separator = url.Contains('?') ? '&' : '?';
        var request = WebCall
            .Get($"{url}{separator}{Endpoint.Escape(paramName)}={Endpoint.Escape(paramVal)}")
            .SendAndWait();
        return request.Succeeded() ? request.Text : throw new HttpRequestException(request.Error);
    }

    /// <summary>
    /// Answers name addresses too, so the password goes only under the legacy base, and never readably over a network.
    /// </summary>
    private static bool MayKnowAccount(string url) =>
        Network.TryParseAddress(url, out var address)
        && Network.TryParseAddress(BrindleBackendAddress, out var home)
        && Network.IsSameOrigin(address, home)
        && Network.IsPrivate(address)
        && (address.AbsolutePath + "/").StartsWith(home.AbsolutePath.TrimEnd('/') + "/", StringComparison.Ordinal);
}

/// <summary>The outcome of a blocking legacy request: the answer, or what went wrong.</summary>
public sealed record Result(string Value, bool Succeed);
