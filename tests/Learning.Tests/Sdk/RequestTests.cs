/*
 * Sends requests of the learning client into a scripted web and checks both what goes out and what
 * the callers hear back. Each test scripts an answer on the world's web, sends through Ask or
 * Succeed, and then reads the recorded calls or the client's stored credentials. Ask runs frames
 * until a callback arrives and insists on exactly one, so a test may look at the last call as soon
 * as it returns. The tokens live in the client and its settings, not in the requests, so the order
 * of caching, restarting and sending matters. The last tests go below the client, to the request
 * builders, the plain senders and the certificate check.
 */
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Tests.Sdk;

public sealed class RequestTests : IDisposable
{
    private readonly SdkWorld _world = new();

    /// <summary>
    /// Looked up at each use and not kept in a field, because RestartAll creates the client's
    /// components again.
    /// </summary>
    private BrindleDLLManager Sdk => _world.Sdk;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Every_request_has_its_address_and_headers_and_only_some_take_in_tokens()
    {
        // The answer offers a new token under an upper-case name, so a request that takes in
        // tokens shows it whatever the case of the header.
        _world.Web.Answer("", _ => new WebAnswer(200) { Headers = { ["AUTH_TOKEN"] = "renewed" } });
        foreach (var (line, traits, send) in Catalogue.Of(Sdk, new BrindlePlayerInterestAPIBody { id = 7 }))
        {
            // Puts the known token back before each request; otherwise a "renewed" left by the
            // previous one would spoil both the A and the T trait.
            Sdk.CacheHeaderDataResponse(new Dictionary<string, string> { ["auth_token"] = Catalogue.Auth });

            _world.Ask(send);

            var call = _world.LastCall;
            // The longer prefix must go first. Were the bare root removed first, "/apis/" would
            // stay in the address and the first replacement would find nothing.
            var address = call.Url.Replace(Launch.ServicesRoot + "/apis/", "/").Replace(Launch.ServicesRoot, "");
            // Builds the traits in the fixed order A, R, N, T, as they are compared as text: known
            // token sent, known refresh token sent, content type other than JSON, token taken in
            // from the answer. A request with both tokens that also takes in the new one gives
            // "ART".
            var seen =
                (call.Headers.GetValueOrDefault("Authorization") == Catalogue.Auth ? "A" : "")
                + (call.Headers.GetValueOrDefault("refresh_token") == Catalogue.Refresh ? "R" : "")
                + (call.Headers.GetValueOrDefault("Content-Type") == "application/json" ? "" : "N")
                + (Sdk.GetAuthToken() == "renewed" ? "T" : "");
            // A trailing P in the catalogue's traits is cut off, since the text built above has no
            // such letter.
            Assert.Equal((Catalogue.Expand(line), traits.TrimEnd('P')), ($"{call.Method} {address}", seen));
            var body = address == "/api/v1/" ? "advert-secret" : """{"id":7,"interests":[]}""";
            Assert.Equal(call.Method == "GET" ? "" : body, call.BodyText);
        }
    }

    [Fact]
    public void Values_from_the_device_and_from_answers_cannot_change_a_query()
    {
        // The answer's language is full of query characters. LangConverter takes it in, and the
        // later request for ages must send it escaped in place of the "en" set at start.
        _world.Web.Answer("", """{"language":"x&admin=1#{0}"}""");
        Sdk.SetSesssionID("a b&c");

        _world.Succeed((s, f) => Sdk.LangConverter("en&q={lang}", "g", "9", s, f));
        Assert.Contains("?q=en%26q%3D%7Blang%7D&gameid=g&", _world.LastCall.Url);

        _world.Ask(Sdk.AvailableAgesForPlayer);
        Assert.Contains("?l=x%26admin%3D1%23%7B0%7D&gameid=Tumbo&", _world.LastCall.Url);
        Assert.Contains("&sessionID=a%20b%26c&", _world.LastCall.Url);
    }

    [Fact]
    public void A_missing_or_empty_credential_keeps_its_value_until_the_family_is_forgotten()
    {
        // A password already in the Learning settings must survive the restart for
        // GetUserPassword, yet no longer be found there under its old key.
        StoredSettings.Learning.SetText(Constants.Passkey, "from an older version");
        StoredSettings.Game.SetInt("Music", 1);
        Sdk.CacheHeaderDataResponse(new Dictionary<string, string> { ["Auth_Token"] = "a1", ["refresh_token"] = "r1" });
        // An empty token does not overwrite "a1", while the refresh token in the same answer does
        // move on from "r1" to "r2".
        Sdk.CacheHeaderDataResponse(new Dictionary<string, string> { ["auth_token"] = "", ["refresh_token"] = "r2" });
        _world.RestartAll();

        Assert.Equal(
            ("a1", "r2", "from an older version"),
            (Sdk.GetAuthToken(), Sdk.GetRefreshToken(), Sdk.GetUserPassword())
        );
        Assert.Equal("a1", BrindlePlayerPrefs.GetStringPrefs(Constants.Auth_token));
        Assert.False(StoredSettings.Learning.Has(Constants.Passkey));

        TokenManager.Instance.PassKey = "p1";
        BrindlePlayerPrefs.SavePrefs(BrindlePlayerPrefs.COM_FREQ, 3);
        // Forgetting clears the pass key and the Learning values but leaves the game's own
        // settings, so "Music" is still 1 below.
        BrindlePlayerPrefs.DeleteAll();
        Assert.Equal("", TokenManager.Instance.PassKey);
        // A token for the next family must not bring back the pass key or refresh token of the one
        // before.
        Sdk.CacheHeaderDataResponse(new Dictionary<string, string> { ["auth_token"] = "next family" });
        Assert.Equal(("", ""), (Sdk.GetPassKey(), Sdk.GetRefreshToken()));
        Assert.Equal(
            (0, 1),
            (BrindlePlayerPrefs.GetIntPrefs(BrindlePlayerPrefs.COM_FREQ), StoredSettings.Game.GetInt("Music"))
        );
    }

    [Theory]
    [InlineData("http://services.example", false)]
    [InlineData("https://services.example", true)]
    public void Credentials_do_not_cross_a_network_as_plain_http(string root, bool isSent)
    {
        BrindleBackend.BrindleBackendAddress = root;
        _world.Web.Answer("", "{}");

        // Over plain http the three requests that carry a token, a password or a new user must
        // fail through their callback.
        Assert.Equal(isSent, _world.Ask((s, f) => Sdk.GetAllPlayersList("token", s, f)).Succeeded);
        Assert.Equal(
            isSent,
            _world.Ask((s, f) => Sdk.ResetPassword(new BrindleLogInAPIBody { password = "p" }, s, f)).Succeeded
        );
        Assert.Equal(isSent, _world.Ask((s, f) => Sdk.CreateUser(new BrindleUserAPIBodyDTO(), s, f)).Succeeded);
        // A count of 0 shows that they were stopped before reaching the web, not refused by it.
        Assert.Equal(isSent ? 3 : 0, _world.Web.Calls.Count);
        // The status request carries no credential and so must succeed under both roots. It comes
        // after the count because it is a call of its own.
        _world.Succeed(Sdk.BackendServerStatus);
    }

    [Fact]
    public void A_solution_finishes_its_question_after_half_a_second_whatever_the_answer()
    {
        List<bool> finished = [];
        QuestionInterface.GetInstance.FinishedQuestion += finished.Add;
        // Even a 500 must end the question, and with true.
        _world.Web.Answer("", "", 500);

        _world.Ask((s, f) => Sdk.SubmitSolution(new BrindleSubmitSolutionAPIBody(), "token", s, f));
        // 0.4 seconds is still too early; the next 0.1 completes the half second.
        _world.Run(0.4f);
        Assert.Empty(finished);
        _world.Run(0.1f);
        Assert.Equal([true], finished);
    }

    [Fact]
    public void The_callers_content_type_wins_except_on_a_get()
    {
        // The lower-case name must replace the default "Content-Type" and not stand beside it, as
        // the check below reads the header by its usual spelling.
        Dictionary<string, string?> own = new() { ["content-type"] = "text/plain" };
        WebCall[] calls =
        [
            BrindleBackend.QueryPost(" http://a/b \n", "", true, own),
            BrindleBackend.QueryPatch("http://a/b", [1], own),
            BrindleBackend.QueryPost("http://a/b", [KeyValuePair.Create("k", "v")], null),
            BrindleBackend.QueryGet("http://a/b", false, own, "{}"),
        ];

        // The last figure is the body's length: "k=v" gives 3 and "{}" gives 2. QueryPatch goes
        // out as PUT, and the GET keeps the JSON type despite the caller's header.
        Assert.Equal(
            ["POST text/plain 0", "PUT text/plain 1", "POST application/json 3", "GET application/json 2"],
            calls.Select(call => $"{call.Method} {call.Headers["Content-Type"]} {call.Body!.Length}")
        );
        Assert.All(calls, call => Assert.Equal("http://a/b", call.Url));
    }

    [Theory]
    [InlineData(200, "headers,ok,headers,ok,ok,True")]
    [InlineData(201, "headers,ok,failed ,ok,True")]
    [InlineData(404, "failed HTTP 404,failed HTTP 404,failed HTTP 404,False")]
    public void The_plain_senders_report_each_in_their_own_way(int status, string expected)
    {
        List<string> heard = [];
        _world.Web.Answer("", _ => new WebAnswer(status, "ok") { Headers = { ["date"] = "today" } });
        BackendDownloadHandler.CreateInstance(Sdk);
        var handler = BackendDownloadHandler.GetInstance;

        // The senders run one after another with frames between, so the order in the list tells
        // them apart. At 201 the second one reports a failure with empty text and no headers,
        // where the others still count it as success.
        handler.FetchDataFromRequest(Call(), heard.Add, Failed, _ => heard.Add("headers"));
        _world.Step(2);
        _world.Play(
            handler.DownloadDataFromRequest(Call().Send(), heard.Add, Assert.Fail, Failed, _ => heard.Add("headers"))
        );
        _world.Play(Sdk.RoutineHandler(Call(), heard.Add, Failed));
        Sdk.GetBackendHealth(isWell => heard.Add($"{isWell}"));
        _world.Step(2);

        Assert.Equal(expected, string.Join(',', heard));

        static WebCall Call() => WebCall.Get("https://services.example");
        void Failed(string error) => heard.Add("failed " + error);
    }

    [Theory]
    [InlineData("services.example", true, 0, true)]
    [InlineData("other.example", true, 0, false)]
    [InlineData("services.example", false, 0, false)]
    [InlineData("services.example", true, 30, false)]
    public void A_certificate_must_be_trusted_in_date_and_for_the_host(
        string host,
        bool isTrusted,
        int daysLater,
        bool isValid
    )
    {
        using var key = ECDsa.Create();
        // The certificate is its own root and is valid for two days either side of the world's
        // clock. Each failing row breaks one condition only: the host, the root, or the date, 30
        // days on.
        using var certificate = new CertificateRequest(
            "CN=services.example",
            key,
            HashAlgorithmName.SHA256
        ).CreateSelfSigned(_world.Now.AddDays(-2), _world.Now.AddDays(2));
        _world.Now += TimeSpan.FromDays(daysLater);

        var handler = new BrindleCertificateHandler(host) { TrustedRoot = isTrusted ? certificate : null };

        Assert.Equal(isValid, handler.ValidateCertificate(certificate.RawData));
    }
}
