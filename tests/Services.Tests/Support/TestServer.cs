/*
 * Runs the services for a test and talks to them as a client would. The constructor starts them on
 * a new temporary folder; requests go through Send, with Json, Register and NewFamily built on it,
 * and come back as an Answer with status, bytes and headers. Folder, log and clock outlive a
 * Restart, so stored files and moved time carry over to the new instance. Dispose comes last, as
 * it deletes the folder.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;

namespace Marrowvale.Services.Tests.Support;

/// <summary>The real services on a temporary folder and a clock that stands still, spoken to over plain HTTP.</summary>
internal sealed class TestServer : IDisposable
{
    public const string Users = "/apis/userservice/v1";
    public const string Product = "/apis/productservice";

    private readonly HttpClient _http = new(new SocketsHttpHandler { UseProxy = false });
    private readonly StillClock _clock = new();

    /// <summary>
    /// Folder, Log and the clock are set by initializers, which run before this body, so Start can
    /// use them.
    /// </summary>
    public TestServer() => Services = Start();

    public string Folder { get; } = Directory.CreateTempSubdirectory("marrowvale-services-").FullName;

    public ConcurrentQueue<string> Log { get; } = new();

    public LocalServices Services { get; private set; }

    /// <summary>
    /// No real time passes; the services are given this same clock at each start.
    /// </summary>
    public void Wait(TimeSpan time) => _clock.Now += time;

    /// <summary>
    /// The old instance is disposed before meanwhile runs, so the action can change the folder
    /// between two runs. Services is replaced, so read Root from it afresh afterwards.
    /// </summary>
    public void Restart(Action? meanwhile = null)
    {
        Services.Dispose();
        meanwhile?.Invoke();
        Services = Start();
    }

    /// <summary>Sends "VERB /path"; a body that is not already bytes or text goes as JSON.</summary>
    public async Task<Answer> Send(
        string route,
        object? body = null,
        string? token = null,
        string header = "Authorization"
    )
    {
        var words = route.Split(' ', 2);
        using var request = new HttpRequestMessage(new HttpMethod(words[0]), new Uri(new Uri(Services.Root), words[1]));
        // A kept connection would outlive a restart.
        request.Headers.ConnectionClose = true;
        if (body is not null)
        {
            request.Content = new ByteArrayContent(
                body as byte[] ?? Encoding.UTF8.GetBytes(body as string ?? JsonSerializer.Serialize(body))
            );
        }
        if (token is not null)
        {
            // Added without validation, since a bare token need not have the form that the
            // header's parser expects.
            request.Headers.TryAddWithoutValidation(header, token);
        }
        using var response = await _http.SendAsync(request);
        // Keeps the first value of a repeated header. Content headers such as Content-Type are not
        // in this collection.
        var headers = response.Headers.ToDictionary(pair => pair.Key, pair => pair.Value.First());
        return new Answer((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync(), headers);
    }

    public async Task<JsonNode> Json(string route, object? body = null, string? token = null)
    {
        var answer = await Send(route, body, token);
        Assert.True(
            answer.Status == 200,
            $"{route}: {answer.Status} {answer.Text}\n{Log.LastOrDefault(line => line.Contains("failed"))}"
        );
        return answer.Json;
    }

    public Task<Answer> Register(string email = "parent@example.com") =>
        Send(
            $"POST {Users}/register",
            new
            {
                email,
                language = "en",
                terms_confirmed = 1,
            }
        );

    public async Task<Family> NewFamily(string email = "parent@example.com", int grade = 100)
    {
        var token = (await Register(email)).Token;
        var player = await Json(
            $"POST {Users}/player",
            new
            {
                nickname = "Mia",
                grade,
                subject = "math",
            },
            token
        );
        return new Family(token, (int)player["Id"]!);
    }

    public void Dispose()
    {
        _http.Dispose();
        // Stopped before the folder they run on is deleted.
        Services.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    private LocalServices Start() =>
        LocalServices.Start(
            Folder,
            new ServicesOptions
            {
                Clock = _clock,
                Seed = 1,
                Log = Log.Enqueue,
            }
        );

    private sealed class StillClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2030, 3, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }
}

internal sealed record Family(string Token, int Player);

internal sealed record Answer(int Status, byte[] Bytes, Dictionary<string, string> Headers)
{
    public string Text => Encoding.UTF8.GetString(Bytes);

    public JsonNode Json => JsonNode.Parse(Bytes)!;

    /// <summary>
    /// Throws when the response carried no auth_token header, so a failed registration shows up
    /// here.
    /// </summary>
    public string Token => Headers["auth_token"];
}
