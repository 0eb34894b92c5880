using System.Net.Sockets;

namespace Marrowvale.Services.Tests;

public sealed class HostingTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task The_remembered_port_is_used_unless_it_is_taken()
    {
        using var squatter = new TcpListener(IPAddress.Loopback, 0);
        squatter.Start();
        var taken = ((IPEndPoint)squatter.LocalEndpoint).Port;
        var portFile = Path.Combine(_server.Folder, "Services", "port.txt");
        _server.Restart(() => File.WriteAllText(portFile, $"{taken}"));
        var root = _server.Services.Root;
        Assert.NotEqual(taken, new Uri(root).Port);

        _server.Restart();

        Assert.Equal(root, _server.Services.Root);
        Assert.Equal("online", (string?)(await _server.Json("GET /apis/v1/server/status"))["serverstatus"]);
    }

    [Fact]
    public async Task A_damaged_database_is_set_aside()
    {
        var database = Path.Combine(_server.Folder, "Services", "services.db");
        _server.Restart(() => File.WriteAllText(database, new string('x', 5000)));

        Assert.Equal(200, (await _server.Register()).Status);
        Assert.Equal(5000, new FileInfo(database + ".damaged").Length);
    }
}
