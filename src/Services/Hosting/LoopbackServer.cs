/*
 * Runs Kestrel on the loopback address and passes each request to the router. Start first tries
 * the port kept in the port file, then falls back to one the system picks and stores that for the
 * next run. The constructor binds and starts before it returns, so an instance that exists is
 * already listening, and the router needs its routes before Start is called.
 */
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Marrowvale.Services.Hosting;

/// <summary>Kestrel on a remembered loopback port, without the generic host, which starts slowly and takes over signals.</summary>
internal sealed class LoopbackServer : IDisposable
{
    private const int AnyFreePort = 0;

    private readonly KestrelServer _kestrel;
    private readonly int _port;

    private LoopbackServer(Router router, int port)
    {
        // Kestrel hands over its ListenOptions through the callback; they are kept because the
        // real port can be read from them after the start.
        ListenOptions? listener = null;
        var options = new KestrelServerOptions { AddServerHeader = false };
        options.Listen(IPAddress.Loopback, port, bound => listener = bound);
        var sockets = new SocketTransportFactory(
            Options.Create(new SocketTransportOptions()),
            NullLoggerFactory.Instance
        );
        _kestrel = new KestrelServer(Options.Create(options), sockets, NullLoggerFactory.Instance);
        try
        {
            // Blocks until the port is bound, so a port that is taken throws here and reaches the
            // catch in Start.
            _kestrel.StartAsync(new Application(router), CancellationToken.None).GetAwaiter().GetResult();
        }
        catch
        {
            // A constructor that throws gives its caller no instance, so nobody else could release
            // the half-started server.
            _kestrel.Dispose();
            throw;
        }
        _port = listener!.IPEndPoint!.Port;
    }

    public string Root => RootAt(_port);

    /// <summary>
    /// The router compares Host and Origin with this exact text, so another spelling, such as a
    /// closing slash, would get every request refused.
    /// </summary>
    public static string RootAt(int port) => Invariant($"http://127.0.0.1:{port}");

    /// <summary>The client caches absolute addresses, so the port changes only when something else has taken it.</summary>
    public static LoopbackServer Start(Router router, string portFile)
    {
        if (RememberedPort(portFile) is { } port)
        {
            try
            {
                return new LoopbackServer(router, port);
            }
            catch (Exception taken) when (taken is IOException or SocketException) { }
        }
        // Outside the try, so a failure on a free port reaches the caller. Only this path writes
        // the file, since a remembered port that worked is already in it.
        var server = new LoopbackServer(router, AnyFreePort);
        Remember(server._port, portFile);
        return server;
    }

    public void Dispose() => _kestrel.Dispose();

    private static void Remember(int port, string file)
    {
        try
        {
            File.WriteAllText(file, Invariant($"{port}"));
        }
        catch (Exception unwritable) when (unwritable is IOException or UnauthorizedAccessException)
        {
            // Only some downloads are lost by it, and of a full disk the family should hear in other words.
        }
    }

    /// <summary>
    /// Parsing as ushort caps the port at 65535, so "70000", "-1" and "abc" all give null. Zero is
    /// turned down as well, because it would ask for any free port.
    /// </summary>
    private static int? RememberedPort(string file) =>
        File.Exists(file)
        && ushort.TryParse(File.ReadAllText(file), CultureInfo.InvariantCulture, out var port)
        && port > 0
            ? port
            : null;

    private sealed class Application(Router router) : IHttpApplication<HttpContext>
    {
        public HttpContext CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);

        public Task ProcessRequestAsync(HttpContext context) => router.Serve(context);

        public void DisposeContext(HttpContext context, Exception? exception) { }
    }
}
