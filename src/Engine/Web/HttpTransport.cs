/*
 * Each call is carried through a chain of Hop records, one request per hop, until a response that
 * is no redirect is read into a WebAnswer. SendAsync copies the call's headers and moves the work
 * to the thread pool, where ExchangeAsync sends a hop, then either hands the response to ReadAsync
 * or lets Hop.Follow build the next one. Two lazily made clients are shared between calls, so
 * whatever differs per call, such as the deadline and the size limit, travels as an argument.
 * Time-outs, HTTP and I/O failures and refusals by Hop come back as failed answers, not
 * exceptions.
 */
using System.Net;

namespace Marrowvale.Engine.Web;

/// <summary>Real HTTP, with the system's certificate checks. It follows redirects itself, to keep credentials at home.</summary>
public sealed class HttpTransport : IWebTransport
{
    /// <summary>
    /// Counts redirects, not requests: the loop runs from 0 to 8, so up to nine requests go out,
    /// and a redirect in answer to the ninth ends in failure.
    /// </summary>
    private const int MostRedirects = 8;
    private const string ContentType = "Content-Type";

    [ProcessWide]
    private static readonly Lazy<HttpClient> RemoteClient = new(() => CreateClient(useProxy: true));

    [ProcessWide]
    private static readonly Lazy<HttpClient> LoopbackClient = new(() => CreateClient(useProxy: false));

    public Task<WebAnswer> SendAsync(WebCall call, Uri address)
    {
        // The headers are copied on the caller's thread, so changing the call's dictionary
        // afterwards cannot disturb the exchange. The body array is shared, not copied.
        var first = new Hop(new HttpMethod(call.Method), address, call.Body, [.. call.Headers]);
        return Task.Run(() => ExchangeAsync(first, call.Timeout, call.MostAnswerBytes));
    }

    /// <summary>
    /// Automatic redirects must stay off, or Hop.Follow would never get to drop headers or refuse a
    /// target. Cookies are off because the shared clients would otherwise carry them from one call
    /// to another.
    /// </summary>
    private static HttpClient CreateClient(bool useProxy) =>
        new(
            new SocketsHttpHandler
            {
                AllowAutoRedirect = false,
                UseCookies = false,
                UseProxy = useProxy,
            }
        )
        {
            // The limit is set per exchange by the token in ExchangeAsync; a limit here would
            // apply to each request separately.
            Timeout = Timeout.InfiniteTimeSpan,
        };

    private static async Task<WebAnswer> ExchangeAsync(Hop hop, TimeSpan timeout, int mostBytes)
    {
        // One deadline covers the whole chain: with 30 seconds, a first hop that takes 20 leaves
        // 10 for everything after it.
        using var deadline = new CancellationTokenSource(timeout);
        try
        {
            for (var redirects = 0; redirects <= MostRedirects; redirects++)
            {
                using var request = hop.ToRequest();
                var client = hop.Address.IsLoopback ? LoopbackClient.Value : RemoteClient.Value;
                // Returning once the headers are in leaves the body unread, so ReadAsync can cap
                // its size and a redirect's body need not be downloaded.
                using var response = await client.SendAsync(
                    request,
                    HttpCompletionOption.ResponseHeadersRead,
                    deadline.Token
                );
                if (
                    (int)response.StatusCode is not (301 or 302 or 303 or 307 or 308)
                    || response.Headers.Location == null
                )
                {
                    // Awaited here, not returned as a task, so the response is not disposed before
                    // it is read and read errors reach the catches below.
                    return await ReadAsync(response, mostBytes, deadline.Token);
                }
                hop = hop.Follow(response.StatusCode, response.Headers.Location);
            }
            return WebAnswer.Failed("Too many redirects.");
        }
        catch (OperationCanceledException)
        {
            // The deadline's token is the one passed to every wait, so a cancellation means that
            // time ran out.
            return WebAnswer.Failed("The request timed out.");
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException or FormatException)
        {
            return WebAnswer.Failed(failure.Message);
        }
    }

    private static async Task<WebAnswer> ReadAsync(
        HttpResponseMessage response,
        int mostBytes,
        CancellationToken deadline
    )
    {
        // Buffering fails with an HttpRequestException once the body exceeds the limit, which
        // becomes a failed answer. The read that follows takes its bytes from this buffer.
        await response.Content.LoadIntoBufferAsync(mostBytes, deadline);
        var answer = new WebAnswer((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync(deadline));
        foreach (var (name, values) in response.Headers.NonValidated.Concat(response.Content.Headers.NonValidated))
        {
            answer.Headers[name] = values.ToString();
        }
        return answer;
    }

    /// <summary>One request on the way to the answer.</summary>
    private sealed record Hop(HttpMethod Method, Uri Address, byte[]? Body, KeyValuePair<string, string>[] Headers)
    {
        public HttpRequestMessage ToRequest()
        {
            // Built afresh for each hop, because HttpClient refuses to send the same request
            // message twice.
            var request = new HttpRequestMessage(Method, Address)
            {
                Content = Body == null ? null : new ByteArrayContent(Body),
            };
            foreach (var (name, value) in Headers)
            {
                // Headers are added without validation below, so this check keeps a value from
                // running on into a further header line.
                if (value.AsSpan().ContainsAny('\r', '\n'))
                {
                    throw new FormatException($"The header {name} holds a line break.");
                }
                if (!request.Headers.TryAddWithoutValidation(name, value))
                {
                    // The client files Content-Type under the content, so a GET that carries it gets an empty one.
                    request.Content ??= new ByteArrayContent([]);
                    request.Content.Headers.TryAddWithoutValidation(name, value);
                }
            }
            return request;
        }

        /// <summary>
        /// Gives the hop that answers a redirect, or throws an HttpRequestException, which
        /// ExchangeAsync turns into a failed answer.
        /// </summary>
        public Hop Follow(HttpStatusCode status, Uri location)
        {
            // Location may be relative: from /a/b, "c" leads to /a/c.
            var target = new Uri(Address, location);
            if (target.Scheme != Uri.UriSchemeHttps && target.Scheme != Address.Scheme)
            {
                throw new HttpRequestException("Refused a redirect to a less safe kind of address.");
            }
            // 307 and 308 repeat the method and body; 301, 302 and 303 go on as a GET without a
            // body.
            var repeats = status is HttpStatusCode.TemporaryRedirect or HttpStatusCode.PermanentRedirect;
            var next = repeats ? this with { Address = target } : new Hop(HttpMethod.Get, target, null, Headers);
            // Scheme and port count too, so even a step from http to https on one host drops the
            // other headers.
            if (Network.IsSameOrigin(Address, target))
            {
                return next;
            }
            // Any of the caller's headers may be a credential, and bodies carry passwords.
            return next.Body is { Length: > 0 }
                ? throw new HttpRequestException("Refused to send the body on to another origin.")
                : next with
                {
                    Headers =
                    [
                        .. Headers.Where(header => header.Key.Equals(ContentType, StringComparison.OrdinalIgnoreCase)),
                    ],
                };
        }
    }
}
