using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using static Marrowvale.Harness.LoopbackServer;

namespace Marrowvale.Engine.Tests.Web;

public sealed class WebCallTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_call_is_sent_as_it_stands_and_answered_in_a_later_frame()
    {
        using var server = new LoopbackServer(_ => Response(404, "ñ", "Auth_Token: a, b"));
        var call = WebCall.Get(server.Root + "/players");
        call.Headers["Authorization"] = "raw token==";
        call.Headers["Content-Type"] = "application/json";

        Assert.False(call.Send().IsDone);
        _world.Step();

        Assert.Contains("\nAuthorization: raw token==\n", server.Requests.Single());
        Assert.Contains("\nContent-Type: application/json\n", server.Requests.Single());
        Assert.Equal((404, "ñ", "a, b"), (call.Status, call.Text, call.AnswerHeaders["auth_token"]));
        Assert.True(call.IsHttpError && !call.IsNetworkError);
    }

    [Theory]
    [InlineData("")]
    [InlineData("no address")]
    [InlineData("file:///etc/passwd")]
    [InlineData("http://127.0.0.1:1/closed")]
    public void A_bad_address_is_a_network_error_but_not_at_once(string url)
    {
        var call = WebCall.Get(url).Send();

        Assert.False(call.IsDone);
        _world.Step();
        AssertNetworkError(call);
    }

    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\ncut")]
    [InlineData("HTTP/1.1 200 OK\r\n\r\nfar more than ten bytes")]
    [InlineData("HTTP/1.1 302 Found\r\nLocation: /again\r\nConnection: close\r\n\r\n")]
    [InlineData("HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\n\r\n")]
    [InlineData("nonsense\r\n\r\n")]
    public void A_broken_answer_is_a_network_error(string answer)
    {
        using var server = new LoopbackServer(_ => answer);

        AssertNetworkError(new WebCall("GET", server.Root) { MostAnswerBytes = 10 }.SendAndWait());
    }

    [Fact]
    public void A_server_that_stalls_holds_up_no_frame_and_runs_into_the_time_out()
    {
        using var server = new LoopbackServer(
            async (_, connection) =>
            {
                await connection.WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nslow"u8.ToArray());
                await connection.CopyToAsync(Stream.Null);
            }
        );
        _world.Web.HoldsFrames = false;
        var patient = WebCall.Get(server.Root).Send();

        _world.Step(10);
        var hasty = new WebCall("GET", server.Root) { Timeout = TimeSpan.FromSeconds(0.1) }.SendAndWait();

        Assert.False(patient.IsDone);
        AssertNetworkError(hasty);
    }

    [Fact]
    public void Credentials_follow_a_redirect_within_the_origin_only()
    {
        using var abroad = new LoopbackServer(_ => Response(200, "abroad"));
        using var home = new LoopbackServer(path =>
            path switch
            {
                "/first" => Response(302, "", "Location: /second"),
                "/second" => Response(302, "", $"Location: {abroad.Root}"),
                _ => Response(307, "", $"Location: {abroad.Root}"),
            }
        );

        var get = new WebCall("GET", home.Root + "/first") { Headers = { ["refresh_token"] = "secret" } }.SendAndWait();
        var post = new WebCall("POST", home.Root + "/login", Encoding.UTF8.GetBytes("secret")).SendAndWait();

        Assert.Equal("abroad", get.Text);
        AssertNetworkError(post);
        Assert.Equal(3, home.Requests.Count(request => request.Contains("secret")));
        Assert.DoesNotContain("secret", abroad.Requests.Single());
    }

    [Fact]
    public async Task A_self_signed_certificate_is_refused()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var certificate = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256).CreateSelfSigned(
            DateTimeOffset.UtcNow.AddDays(-1),
            DateTimeOffset.UtcNow.AddDays(1)
        );
        using var listener = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        listener.Start();
        var call = WebCall.Get($"https://{listener.LocalEndpoint}").Send();

        using var client = await listener.AcceptTcpClientAsync();
        using var secure = new SslStream(client.GetStream());
        await Record.ExceptionAsync(async () =>
        {
            await secure.AuthenticateAsServerAsync(certificate);
            await secure.WriteAsync(Encoding.ASCII.GetBytes(Response(200)));
        });
        _world.Step();

        AssertNetworkError(call);
    }

    private static void AssertNetworkError(WebCall call)
    {
        Assert.True(call.IsDone && call.IsNetworkError);
        Assert.Equal((0, ""), (call.Status, call.Text));
        Assert.NotEmpty(call.Error);
    }
}
