/*
 * Puts the manager's requests and downloads up against broken, odd and misleading answers, and
 * checks that errors are reported, stored state stays as it was and credentials stay out of the
 * log. Raw replies come from a LoopbackServer, which Serve makes the manager's address;
 * well-formed JSON of odd shape comes from the fake web of SdkWorld. Two of the tests walk through
 * Catalogue.Of, so a row added there is exercised here too.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Tests.Sdk;

public sealed class HostileServerTests : IDisposable
{
    /// <summary>
    /// The names vary in case and sit at several depths, so masking has to ignore case and reach
    /// nested values. All values share the word that the log is searched for.
    /// </summary>
    private const string Secrets =
        """{"Password":"leak1","user":[{"EMAILACCESSCODE":"leak2","otp":"leak3","authToken":{"v":"leak4"}}]}""";

    private readonly SdkWorld _world = new();

    /// <summary>
    /// A row holds the raw reply, the status to report and whether only requests with a parsed
    /// answer fail. Status 0 covers replies that break off or make no sense, and the redirect to a
    /// file address. Cutting 8 characters off Secrets ends it inside the fourth value: it is no
    /// longer valid JSON, yet the other three must still be masked.
    /// </summary>
    public static TheoryData<string, int, bool> Answers =>
        new()
        {
            { "", 0, false },
            { "not even HTTP\r\n\r\n", 0, false },
            { "HTTP/1.1 200 OK\r\nContent-Length: 99\r\n\r\n{\"cut\":", 0, false },
            { LoopbackServer.Response(302, "", "Location: file:///etc/passwd"), 0, false },
            { LoopbackServer.Response(400, Secrets), 400, false },
            { LoopbackServer.Response(401, "{}", "auth_token: planted"), 401, false },
            { LoopbackServer.Response(500, Secrets[..^8]), 500, false },
            { LoopbackServer.Response(200), 200, true },
            { LoopbackServer.Response(200, "null"), 200, true },
            { LoopbackServer.Response(200, "42"), 200, true },
            { LoopbackServer.Response(200, "<html>\0 password=leak5"), 200, true },
            { LoopbackServer.Response(200, new string('[', 5000)), 200, true },
        };

    private BrindleDLLManager Sdk => _world.Sdk;

    public void Dispose() => _world.Dispose();

    [Theory]
    [MemberData(nameof(Answers))]
    public void Every_request_ends_in_one_callback_and_changes_and_leaks_nothing(
        string answer,
        int status,
        bool onlyParsedFail
    )
    {
        using var server = Serve(answer);
        // Gives the manager a user whose id can be compared afterwards, so a reply that overwrites
        // stored state shows up.
        Sdk.OnSuccessEntities("""{"Id":5,"Email":"a@b.org"}""", SdkEntities.USER);

        foreach (var (line, traits, send) in Catalogue.Of(Sdk, new BrindlePassChangeAPIBody { newPassword = "leak6" }))
        {
            var outcome = _world.Ask(send);
            Assert.Equal(
                (line, onlyParsedFail && !traits.Contains('P'), status),
                (line, outcome.Succeeded, outcome.Status)
            );
        }

        // The token is still empty although the 401 reply carried an auth_token header: a failed
        // request must not take tokens in.
        Assert.Equal((5, "", "en"), (Sdk.GetUserID(), Sdk.GetAuthToken(), Constants.ConvertedLang));
        Assert.DoesNotMatch($"leak|advert-secret|{Catalogue.Auth}|{Catalogue.Refresh}", _world.LogText);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("[null]")]
    [InlineData("""{"players":[null],"a":null,"current":null,"Question":[1]}""")]
    [InlineData(Secrets)]
    public void Json_of_an_odd_shape_still_ends_in_one_callback(string json)
    {
        _world.Web.Answer("", json);

        // Either outcome is accepted here, so the result of Ask is dropped; the checks below look
        // at what was stored and logged.
        Assert.All(Catalogue.Of(Sdk, new SubtopicDTO()), row => _world.Ask(row.Send));

        Assert.Null(Sdk.gameRecommendation);
        Assert.Equal((0, "Key"), (Sdk.PlayersCount(), Sdk.LocalizeText("Key")));
        Assert.DoesNotContain("leak", _world.LogText);
    }

    [Theory]
    [InlineData("../x", "", "")]
    [InlineData("../../../x", "", "")]
    [InlineData("en", "/../../../../x", "")]
    [InlineData("en", "", "/../../../../x")]
    [InlineData("..\\x", "", "")]
    [InlineData("/x", "", "")]
    public void Names_that_lead_elsewhere_end_the_download_with_an_error(
        string language,
        string subject,
        string eventType
    )
    {
        // A data folder with room around it shows a file that escapes.
        var yard = Path.Combine(_world.DataFolder, "yard");
        // The data folder lies three levels below the yard, so a file written by a name that
        // climbs out can still be found by the search at the end.
        DataFolder.Open(Path.Combine(yard, "a", "b", "data"));
        _world.Web.Answer("", _ => new WebAnswer(200, new Bundle("voices").ToBytes()));
        Sdk.UpdatePlayerObject(new Player40 { Subject = "preschool" });
        Sdk.CachedAssetBundle(
            new()
            {
                Language = language,
                Subject = subject,
                EventType = eventType,
            }
        );
        Sdk.CachedVideoSplash(new() { Language = language + subject + eventType });
        List<string> errors = [];

        Sdk.DownloadMediaViaUrl("http://127.0.0.1/b", "", _ => Assert.Fail("Loaded."), errors.Add);
        Sdk.DownloadMediaViaUrl("http://127.0.0.1/v", Sdk.SplashVideoLocalStoragePath(), null, errors.Add);
        _world.Step(3);

        Assert.Equal(2, errors.Count);
        Assert.False(Sdk.CheckSoundAssetsAvailable() || Sdk.CheckSplashVideoAvailable());
        Assert.Empty(Directory.GetFiles(yard, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void Only_web_addresses_are_downloaded()
    {
        var local = DataFolder.PathOf("private.txt");
        File.WriteAllText(local, "private");
        List<string> errors = [];

        Sdk.DownloadMediaViaUrl("file://" + local, DataFolder.PathOf("copy"), null, errors.Add);
        SetupInterface.GetInstance.GetParticularLanguageJsonData(
            "file://" + local,
            (text, _, _) => Assert.Fail(text),
            "f",
            "en"
        );
        _world.Step(3);

        // The one error comes from the download; the language request must simply not deliver the
        // text.
        Assert.Single(errors);
        Assert.False(File.Exists(DataFolder.PathOf("copy")));
    }

    [Fact]
    public void A_redirect_to_another_origin_takes_no_credential_along()
    {
        using var elsewhere = new LoopbackServer(_ => LoopbackServer.Response(200, "{}"));
        // Status 307 asks the client to repeat the request with the same method and body, so the
        // password in the login body is at stake as well as the headers.
        using var server = Serve(LoopbackServer.Response(307, "", "Location: " + elsewhere.Root));
        Backend.BrindlePassword = "leak";

        _world.Ask((s, f) => Sdk.GetUserProfile("leak", s, f));
        _world.Ask((s, f) => Sdk.UserLogin(new BrindleLogInAPIBody { password = "leak" }, s, f));
        SetupInterface.GetInstance.GetServerStatus(_ => { });
        _world.Step(2);

        // The first server must see the secret in all three requests; otherwise its absence
        // elsewhere would prove nothing.
        Assert.Equal(3, server.Requests.Count(request => request.Contains("leak")));
        Assert.Equal(2, elsewhere.Requests.Count);
        Assert.DoesNotMatch("leak|Account", string.Concat(elsewhere.Requests));
    }

    /// <summary>
    /// Sets the address before Setup runs, so that the manager is set up against this server. The
    /// caller owns the server and disposes it.
    /// </summary>
    private static LoopbackServer Serve(string answer)
    {
        var server = new LoopbackServer(_ => answer);
        Launch.ServicesRoot = server.Root;
        SetupManager.Instance.Setup(false, false, "Tumbo", "studio", "");
        return server;
    }
}
