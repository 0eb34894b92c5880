using Marrowvale.Services.Accounts;
using Microsoft.AspNetCore.Http;

namespace Marrowvale.Services.Hosting;

/// <summary>The fixed table of everything the server answers; no part of a request's path ever reaches the disk.</summary>
internal sealed class Router(
    Database database,
    Func<Call, Session> authenticate,
    string dataFolder,
    Action<string>? log
)
{
    public const string UserService = "/apis/userservice/v1";
    public const string ProductService = "/apis/productservice";

    private const int LargestBody = 32 * 1024;

    private readonly Dictionary<string, Func<Call, object>> _routes = [];

    /// <summary>A route, such as "GET /path", that needs no token and no stored data. It answers a reply or a record.</summary>
    public void Open(string route, Func<Call, object> answer) => _routes.Add(route, answer);

    /// <summary>A route that needs no token and runs as one transaction.</summary>
    public void Visitor(string route, Func<Call, object> answer) =>
        // A refusal still commits, or wrong guesses would never be counted.
        Open(route, call => database.InTransaction(() => AnswerOrRefusal(answer, call)));

    /// <summary>A route for a signed-in family.</summary>
    public void Family(string route, Func<Call, Session, object> answer) =>
        Visitor(route, call => answer(call, authenticate(call)));

    public async Task Serve(HttpContext context)
    {
        var route = $"{context.Request.Method} {context.Request.Path.Value}";
        var known = _routes.TryGetValue(route, out var answer);
        var isOurs = ComesFromHere(context);
        var call = new Call(context, isOurs ? await ReadBody(context.Request) : null, dataFolder);
        Reply reply;
        try
        {
            answer ??= _ => throw Refusal.NotFound();
            reply = AnswerOrRefusal(isOurs ? answer : _ => throw Refusal.Stranger(), call);
        }
        catch (Exception fault)
        {
            // A message may quote what the family typed, unless it is about the services' own files.
            var broken = (fault as TypeInitializationException)?.GetBaseException().Message;
            log?.Invoke($"{route} failed: {broken ?? fault.GetType().FullName}\n{fault.StackTrace}");
            var reason = HasRoom() ? "Error_Server" : "Error_DiskFull";
            reply = new Refusal(StatusCodes.Status500InternalServerError, reason).ToReply(call.Language);
        }
        log?.Invoke(Invariant($"{(known ? route : "Unknown route")} {reply.Status}"));
        await reply.WriteTo(context.Response);
    }

    /// <summary>A web page that is open on this machine can reach the port too, under its own name or with its own origin.</summary>
    private static bool ComesFromHere(HttpContext context)
    {
        var root = LoopbackServer.RootAt(context.Connection.LocalPort);
        var origin = context.Request.Headers.Origin;
        return root == $"http://{context.Request.Host.Value}" && (origin.Count == 0 || origin == root);
    }

    private bool HasRoom()
    {
        const int Little = 1 << 20;
        try
        {
            return new DriveInfo(dataFolder).AvailableFreeSpace >= Little;
        }
        // The last is for a network share on Windows, which is no drive.
        catch (Exception unknown) when (unknown is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return true;
        }
    }

    private static Reply AnswerOrRefusal(Func<Call, object> answer, Call call)
    {
        try
        {
            var result = answer(call);
            return result as Reply ?? Reply.Json(result);
        }
        catch (Refusal refusal)
        {
            return refusal.ToReply(call.Language);
        }
    }

    /// <summary>Null when the body is too large or breaks off.</summary>
    private static async Task<byte[]?> ReadBody(HttpRequest request)
    {
        try
        {
            var buffer = new byte[Math.Min(request.ContentLength ?? LargestBody, LargestBody) + 1];
            var length = await request.Body.ReadAtLeastAsync(buffer, buffer.Length, throwOnEndOfStream: false);
            return length > LargestBody ? null : buffer[..length];
        }
        catch (Exception broken) when (broken is IOException or OperationCanceledException)
        {
            return null;
        }
    }
}
