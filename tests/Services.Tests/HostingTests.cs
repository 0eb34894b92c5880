/*
 * Checks how the services start and whom they answer: the choice of port, the handling of a
 * damaged database and the refusal of foreign pages. Tests pass Restart an action that changes
 * files in the Services folder while the server is down, and then look at how it came up again.
 */
using System.Net.Sockets;

namespace Marrowvale.Services.Tests;

public sealed class HostingTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task The_remembered_port_is_used_unless_it_is_taken()
    {
        // Port 0 lets the system pick a free port. The listener holds it until the test ends, so
        // it is taken at both restarts.
        using var squatter = new TcpListener(IPAddress.Loopback, 0);
        squatter.Start();
        var taken = ((IPEndPoint)squatter.LocalEndpoint).Port;
        var portFile = Path.Combine(_server.Folder, "Services", "port.txt");
        _server.Restart(() => File.WriteAllText(portFile, $"{taken}"));
        var root = _server.Services.Root;
        Assert.NotEqual(taken, new Uri(root).Port);

        _server.Restart();

        // The same address after a second restart shows that the substitute port was remembered in
        // place of the taken one.
        Assert.Equal(root, _server.Services.Root);
        Assert.Equal("online", (string?)(await _server.Json("GET /apis/v1/server/status"))["serverstatus"]);
    }

    [Fact]
    public void The_services_start_although_the_port_cannot_be_remembered()
    {
        var portFile = Path.Combine(_server.Folder, "Services", "port.txt");
        _server.Restart(() =>
        {
            File.Delete(portFile);
            // A folder under the file's name makes reading and writing it fail. The test passes if
            // Restart does not throw.
            Directory.CreateDirectory(portFile);
        });
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5)]
    public async Task A_database_with_damage_anywhere_is_set_aside(double place)
    {
        await _server.Register();
        var database = Path.Combine(_server.Folder, "Services", "services.db");
        _server.Restart(() =>
        {
            var bytes = File.ReadAllBytes(database);
            // Overwrites half of the file, the first half for 0 and the second for 0.5. Of 8192
            // bytes, 0.5 spoils 4096 to 8191.
            bytes.AsSpan((int)(bytes.Length * place), bytes.Length / 2).Fill((byte)'x');
            File.WriteAllBytes(database, bytes);
        });

        // The address was registered before the damage, so success means that a new, empty
        // database is in use.
        Assert.Equal(200, (await _server.Register()).Status);
        Assert.True(File.Exists(database + ".damaged"));
    }

    /// <summary>A page in the browser can send requests here, by the port or by a name of its own that leads here.</summary>
    [Theory]
    [InlineData("Host", "evil.example", 403)]
    [InlineData("Host", "localhost:{port}", 403)]
    [InlineData("Origin", "http://evil.example", 403)]
    [InlineData("Origin", "null", 403)]
    [InlineData("Origin", "http://127.0.0.1:{port}", 200)]
    public async Task Only_the_games_own_pages_and_requests_are_served(string header, string value, int status)
    {
        value = value.Replace("{port}", $"{new Uri(_server.Services.Root).Port}");

        // Send puts its token into the named header, which is how Host and Origin get their values
        // here.
        Assert.Equal(status, (await _server.Send("GET /apis/v1/server/status", token: value, header: header)).Status);
    }
}
