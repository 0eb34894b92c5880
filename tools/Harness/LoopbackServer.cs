using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Marrowvale.Harness;

/// <summary>A real server on a free loopback port whose answers a test writes byte by byte, however wrong.</summary>
public sealed class LoopbackServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Func<string, Stream, Task> _answer;
    private readonly System.Collections.Concurrent.ConcurrentQueue<string> _requests = new();

    /// <param name="answer">Given the request's path and the connection, which is closed afterwards.</param>
    public LoopbackServer(Func<string, Stream, Task> answer)
    {
        _answer = answer;
        _listener.Start();
        Root = $"http://{_listener.LocalEndpoint}";
        _ = Task.Run(AcceptAsync);
    }

    /// <param name="answer">Gives the whole answer for a path; see <see cref="Response" />.</param>
    public LoopbackServer(Func<string, string> answer)
        : this((path, connection) => connection.WriteAsync(Encoding.UTF8.GetBytes(answer(path))).AsTask()) { }

    public string Root { get; }

    /// <summary>Each request as it came: its first line, headers and body.</summary>
    public IReadOnlyCollection<string> Requests => _requests;

    public static string Response(int status, string body = "", params string[] headers) =>
        string.Join(
            "\r\n",
            [
                $"HTTP/1.1 {status} X",
                "Connection: close",
                $"Content-Length: {Encoding.UTF8.GetByteCount(body)}",
                .. headers,
                "",
                body,
            ]
        );

    public void Dispose() => _listener.Dispose();

    private async Task AcceptAsync()
    {
        while (true)
        {
            _ = ServeAsync(await _listener.AcceptTcpClientAsync());
        }
    }

    private async Task ServeAsync(TcpClient client)
    {
        const string LengthHeader = "Content-Length: ";
        using var connection = client.GetStream();
        using var reader = new StreamReader(connection, Encoding.Latin1);
        var lines = new List<string>();
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
        {
            lines.Add(line);
        }
        var body = new char[
            int.Parse(lines.Find(line => line.StartsWith(LengthHeader))?[LengthHeader.Length..] ?? "0")
        ];
        if (body.Length > 0)
        {
            await reader.ReadBlockAsync(body);
        }
        var path = lines[0].Split(' ')[1];
        _requests.Enqueue(string.Join('\n', [.. lines, "", new string(body)]));
        await _answer(path, connection);
        client.Dispose();
    }
}
