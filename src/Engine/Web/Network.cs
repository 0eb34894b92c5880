using System.Diagnostics.CodeAnalysis;
using System.Net.NetworkInformation;

namespace Marrowvale.Engine.Web;

/// <summary>The calls under way, whose answers it hands over at the start of a frame.</summary>
public static class Network
{
    private static readonly Lock Gate = new();
    private static readonly List<(WebCall Call, Task<WebAnswer> Answer)> UnderWay = [];

    public static IWebTransport Transport { get; set; } = new HttpTransport();

    /// <summary>Replaces the system's answer to <see cref="IsReachable" />.</summary>
    public static bool? ForcedReachability { get; set; }

    /// <summary>Whether the services could be reached at all. Asks no server.</summary>
    public static bool IsReachable =>
        ForcedReachability ?? (IsLoopback(Launch.ServicesRoot) || NetworkInterface.GetIsNetworkAvailable());

    public static bool TryParseAddress(string? url, [NotNullWhen(true)] out Uri? address) =>
        Uri.TryCreate(url, UriKind.Absolute, out address) && address.Scheme is "http" or "https";

    /// <summary>Whether the address is on this machine, where even plain http is seen by nobody else.</summary>
    public static bool IsLoopback(string? url) => TryParseAddress(url, out var address) && address.IsLoopback;

    public static bool IsSameOrigin(Uri one, Uri other) =>
        one.Scheme == other.Scheme && one.IdnHost == other.IdnHost && one.Port == other.Port;

    /// <summary>Whether nobody on the way can read what is sent to the address.</summary>
    public static bool IsPrivate(Uri address) => address.Scheme == Uri.UriSchemeHttps || address.IsLoopback;

    internal static Task<WebAnswer> Exchange(WebCall call)
    {
        if (!TryParseAddress(call.Url, out var address))
        {
            return Task.FromResult(WebAnswer.Failed("The address is not an http or https address."));
        }
        return call.IsConfidential && !IsPrivate(address)
            ? Task.FromResult(WebAnswer.Failed("Credentials are not sent over plain http."))
            : Transport.SendAsync(call, address);
    }

    internal static void Start(WebCall call)
    {
        var answer = Exchange(call);
        lock (Gate)
        {
            UnderWay.Add((call, answer));
        }
    }

    /// <summary>Runs before any game code of the frame, so no call is answered in the frame that sent it.</summary>
    internal static void Step()
    {
        lock (Gate)
        {
            for (var i = UnderWay.Count - 1; i >= 0; i--)
            {
                var (call, answer) = UnderWay[i];
                if (answer.IsCompleted)
                {
                    UnderWay.RemoveAt(i);
                    call.Complete(ResultOf(answer));
                }
            }
        }
    }

    private static WebAnswer ResultOf(Task<WebAnswer> answer) =>
        answer.IsCompletedSuccessfully
            ? answer.Result
            : WebAnswer.Failed(answer.Exception?.GetBaseException().Message ?? "The call was cancelled.");
}
