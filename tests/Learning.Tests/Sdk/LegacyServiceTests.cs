/*
 * Checks the older singleton-style service classes against a simulated web, without a real server.
 * A test first registers answers with `_world.Web`, then calls the services, lets time pass with
 * `Step`, `Run` or `Play` where callbacks or routines are involved, and finally compares the
 * recorded requests or what the callbacks left in `_heard`. The request tests turn calls into
 * short lines through `Describe`, so that method, address and body are compared as one text. The
 * services are reached through static instances, which is why each test works inside its own
 * `SdkWorld` and disposes of it afterwards.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Tests.Sdk;

public sealed class LegacyServiceTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new object of this class for each test case, so a case starts with its own
    /// world and an empty `_heard`.
    /// </summary>
    private readonly SdkWorld _world = new();
    /// <summary>
    /// Callbacks append here in the order they fire. Tests compare the whole list, so a callback
    /// that is missing, repeated or out of order fails them.
    /// </summary>
    private readonly List<string> _heard = [];

    /// <summary>
    /// Looked up at each use and not kept in a field, so a test does not carry an instance across
    /// `_world.Restart()`.
    /// </summary>
    private static SetupInterface Setup => SetupInterface.GetInstance;

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData("https://home.example/apis", "https://HOME.example:443/apis/games", true)]
    [InlineData("http://localhost:8080", "http://localhost:8080/games", true)]
    [InlineData("http://home.example/apis", "http://home.example/apis/games", false)]
    [InlineData("https://home.example/apis", "https://home.example/apis-other/icon", false)]
    [InlineData("https://home.example/apis", "https://home.example/apis/../icon", false)]
    [InlineData("https://home.example", "https://home.example.evil.example/icon", false)]
    [InlineData("https://home.example", "https://home.example@evil.example/icon", false)]
    [InlineData("https://home.example", "https://home.example:444/icon", false)]
    [InlineData("https://home.example", "http://home.example/icon", false)]
    public void The_account_goes_only_to_addresses_under_the_base(string home, string address, bool isTold)
    {
        _world.Web.Answer("", "");
        Backend.BrindleBackendAddress = home;

        var call = CrossPromotionManager.Instance.GetCrossPromotionGameImage(address);

        // Both headers are compared as a pair, so sending only one of them fails in either
        // direction.
        Assert.Equal(
            (isTold, isTold),
            (call.Headers.ContainsKey("Authorization"), call.Headers.ContainsKey("Account"))
        );
    }

    [Fact]
    public void The_mode_chooses_the_bases_and_the_production_prefix_sticks()
    {
        Setup.Setup(true, true, "Tumbo", "", "", "");
        Assert.Equal(
            (Launch.ServicesRoot, "v1.9/production/"),
            (Backend.BrindleBackendAddress, SetupManager.Instance.GetBaseUrl)
        );

        _world.Restart();
        // Subscribed after the restart and just before the second setup, so the list holds only
        // what that setup reports. Its empty game name gives the single message `brindlegamename`.
        BrindleError.BrindleErrorEvent += error => _heard.Add(error.ErrorMessage);
        SetupManager.Instance.Setup(false, true, "", "", "");
        // `Backend` and `BrindleBackend` each have an address of their own: here the first is
        // localhost while the second is empty.
        Assert.Equal(
            ("http://localhost:8080", "", "v1.8/test/"),
            (Backend.BrindleBackendAddress, BrindleBackend.BrindleBackendAddress, SetupManager.Instance.GetBaseUrl)
        );
        Assert.Equal(["brindlegamename"], _heard);
    }

    /// <summary>
    /// Each row pairs the line that `Describe` must give with the call that causes it. A GET line
    /// ends in a space because its body is empty. Rows with special characters pin the escaping
    /// (`a&amp;b` becomes `a%26b`, `n#` becomes `n%23`), and the sound row pins that the locale is
    /// sent in lower case.
    /// </summary>
    [Fact]
    public void Each_small_request_has_its_action_and_body_and_is_silent_about_failure()
    {
        (string Line, Action Send)[] requests =
        [
            ("GET v2.0/server/status ", () => Setup.GetServerStatus(_heard.Add)),
            ("POST ~user/device-email {'deviceId':'d'}", () => Setup.GetDeviceEmail("d", _heard.Add)),
            ("GET apis/v2.0/verify/version?gameid=a%26b ", () => Setup.VeryifySDKVersion("a&b", _heard.Add)),
            ("GET apis/v2.0/sample/key ", () => Setup.GetRandomPassword(_heard.Add)),
            ("GET ~settings/apphomescreens?gameId=g ", () => Setup.GetScreenData("g", true, _heard.Add, Assert.Fail)),
            ("GET ~settings/userflows?gameId=g ", () => Setup.GetScreenData("g", false, _heard.Add, null)),
            ("GET ~settings/gamejson?gameId=g&jsonName=n%23 ", () => Setup.GetGameJson("g", "n#", _heard.Add)),
            ("GET apis/v2.0/localisation?default=all ", () => Setup.GetLanguageJson(_heard.Add)),
            ("GET apis/v2.0/configuration ", () => Setup.GetConfiguration(_heard.Add)),
            (
                "POST ~user/playerinterestsmapping {'playerId':'7','interests':[3,1]}",
                () => Setup.PostInterests("7", [3, 1], _heard.Add)
            ),
            (
                "POST apis/v2.0/password/info {'user_id':'5','email':'e','password':'leak'}",
                () => Setup.PostPasswordInfo("5", "e", "leak", _heard.Add)
            ),
            (
                "POST ~user/onboardingcollection {'id':'5','onboardingCollectionId':'c'}",
                () => Setup.PutOnBoardingCollectionID("5", "c", _heard.Add)
            ),
            (
                "POST ~user/churncollection {'id':'5','churnCollectionId':'c'}",
                () => Setup.PutChurnCollectionID("5", "c", _heard.Add)
            ),
            (
                "GET ~user/players?userId=5 ",
                () => PlayerInterface.GetInstance.GetSelectedPlayerData("5", _heard.Add, Assert.Fail)
            ),
            (
                "POST apis/v2.0/asset {'os_version':'o','event_type':'sounds','grade':'1','locale':'en-gb'}",
                () =>
                    Setup.FetchSoundAssetsURL(
                        "o",
                        SetupInterface.AssetBundleType.Sounds,
                        "1",
                        "EN-GB",
                        _heard.Add,
                        _ => { }
                    )
            ),
        ];

        // `_heard` is not cleared between the rounds. Status 200 adds one "answer" per request,
        // and after status 500 the list must still be the same, which shows that a failure reaches
        // neither the success callbacks nor `Assert.Fail`.
        foreach (var status in new[] { 200, 500 })
        {
            _world.Web.Answer("", "answer", status);
            foreach (var (line, send) in requests)
            {
                send();
                // Read before any `Step`, so the request must already have been made when the
                // method returns. `LastCall` would otherwise still show the row before.
                Assert.Equal(line, Describe(_world.LastCall));
            }

            _world.Step(3);
            Assert.Equal(requests.Select(_ => "answer"), _heard);
        }

        // The password row does send "leak" in its body, so this checks that the body's password
        // is kept out of the log.
        Assert.DoesNotContain("leak", _world.LogText);
    }

    /// <summary>
    /// The results are dropped and the world is never stepped, yet all seven calls must be
    /// recorded, in the order they were made. A version that sends only once somebody steps or
    /// awaits it would leave the list short.
    /// </summary>
    [Fact]
    public void The_requests_that_nothing_waits_for_are_under_way_at_once()
    {
        _world.Web.Answer("", "");
        // Only the language part of the locale is sent: `es-ES` becomes `es` in the login body.
        Device.Locale = "es-ES";
        var classroom = GoogleClassroomManager.Instance;

        classroom.GetGoogleClassroomCourses("d", "u");
        classroom.GetGoogleClassroomStudents("d", "c", "u");
        classroom.GetGoogleClassroomStudentStats("s");
        classroom.MakeGoogleClassroomAnnouncement("d", "c", "Hi", "All", "u");
        UserManager.Instance.RequestGoogleCode("d", "g");
        UserManager.Instance.LoginGoogle("d");
        SetupManager.Instance.DownloadFAQ();

        Assert.Equal(
            [
                "POST ~google/getcourses {'deviceId':'d','userId':'u'}",
                "POST ~google/getstudents {'deviceId':'d','userId':'u','courseId':'c'}",
                "POST ~google/getstat {'playerId':'s'}",
                "POST ~google/makeannouncement {'deviceId':'d','userId':'u','courseId':'c','Title':'Hi','Text':'All'}",
                "POST ~google/requestPlusAuth {'deviceId':'d','game':'g'}",
                "POST ~google/login {'deviceId':'d','language':'es'}",
                "POST ~settings/getFaq {}",
            ],
            _world.Web.Calls.Select(Describe)
        );
    }

    /// <summary>
    /// No `Step` is needed, because the result is the return value. The echo answer returns the
    /// body followed by the query, so one address shows what either method sent.
    /// </summary>
    [Fact]
    public void The_blocking_requests_answer_inside_the_call()
    {
        _world.Web.Answer("/echo", call => new WebAnswer(200, call.BodyText + new Uri(call.Url).Query));
        _world.Web.Answer("/refuse", "No.", 400);

        // The `ö` arrives as a question mark, so text outside ASCII does not survive this call.
        Assert.Equal(
            new Result("""{"n":"Bj?rn"}""", true),
            Backend.Query1("https://a.example/echo", new JsonTable { ["n"] = "Björn" })
        );
        // The two methods differ on a refusal: `Query1` returns the answer's text with a false
        // flag, while `Query` throws. `Query` also joins its pair with `&` when the address
        // already has a query, and escapes the value.
        Assert.Equal(new Result("No.", false), Backend.Query1("https://a.example/refuse", new JsonTable()));
        Assert.Equal("?a=1&b=x%26y", Backend.Query("https://a.example/echo?a=1", "b", "x&y"));
        Assert.Throws<HttpRequestException>(() => Backend.Query("https://a.example/refuse", "b", "c"));
    }

    [Fact]
    public void Cross_promotion_fetches_games_icons_and_settings()
    {
        _world.Web.Answer(
            "/games",
            """[{"name":"Hop","id":3,"iconLink":"https://a.example/icon","link":"https://a.example/?from="}]"""
        );
        _world.Web.Answer("/icon", _ => new WebAnswer(200, new PixelTexture(6, 4).ToPng()));
        _world.Web.Answer(
            "/settings/get",
            """{"crosspromotionSettings":{"active":1,"link":"l","maxTimesInDay":"4"}}"""
        );
        // The instance has to be created with its setup object before `GetInstance` is used.
        CrossPromotionInterface.CreateInstance(Setup);
        var promotion = CrossPromotionInterface.GetInstance;
        List<CrossPromotionInterface.CrossPromotionGame> games = [];
        promotion.CrossPromotionGamesRecievedEvent += games.AddRange;
        promotion.CrossPromotionSettingsReceivedEvent += settings => _heard.Add((string)settings["link"]!);
        var icon = new PixelTexture(1, 1);

        // The games come first because the icon's address is taken from the first game received.
        _world.Play(promotion.GetCrossPromotionGames("Tumbo"));
        _world.Play(promotion.GetCrossPromotionGameImage(games[0].IconLink, icon));
        _world.Play(promotion.GetCrossPromotionSettings("g", "p", "u", "es", "r", 1));

        // The numeric id 3 becomes the text "3", the game's name is appended to the link, and the
        // 1-pixel texture passed in is itself resized to the downloaded width of 6.
        Assert.Equal(("3", "https://a.example/?from=Tumbo", 6), (games[0].Id, games[0].Link, icon.Width));
        // The request says `en` although `es` is among the arguments.
        Assert.Contains("'language':'en'", Describe(_world.LastCall));
        // The limit arrives as the text "4" and is stored as a number.
        Assert.Equal((4, "l"), (StoredSettings.Learning.GetInt("crossPromotionDisplayLimit"), Assert.Single(_heard)));
    }

    /// <summary>
    /// An empty player id is refused with the error alone. A failed download first calls the
    /// finishing callback with a null bundle, which shows as "bundle " with no name, and then the
    /// error callback. The error text is the answer's `message` with its JSON escapes undone, or,
    /// for the answer "oops", a fixed text naming the routine and the asset type.
    /// </summary>
    [Theory]
    [InlineData("", 200, "", "playerId or userId cannot be empty")]
    [InlineData("7", 200, null, "bundle voices")]
    [InlineData("7", 400, """{"message":"Not \"yet\""}""", "bundle ,Not \"yet\"")]
    [InlineData("7", 500, "oops", "bundle ,DownloadAssetBundleRoutine, response error (Sounds).")]
    public void A_failed_bundle_download_first_finishes_empty_and_then_reports(
        string playerId,
        int status,
        string? answer,
        string expected
    )
    {
        _world.Web.Answer("", _ => answer is null ? new(status, new Bundle("voices").ToBytes()) : new(status, answer));

        Setup.DownloadAssetBundle(
            SetupInterface.AssetBundleType.Sounds,
            playerId,
            "5",
            "d",
            "m",
            2,
            "en",
            "o",
            "landscape",
            "g",
            1,
            Assert.Fail,
            (error, _) => _heard.Add(error),
            (bundle, _, _) => _heard.Add("bundle " + bundle?.Name)
        );
        _world.Step(3);

        Assert.Equal(expected, string.Join(',', _heard));
    }

    /// <summary>
    /// The answer names programming `prog`, so the subject has to be translated before the lookup.
    /// Preschool has no entry and gives 0.
    /// </summary>
    [Theory]
    [InlineData(Subject.SubjectType.Math, 75)]
    [InlineData(Subject.SubjectType.Programming, 12.5)]
    [InlineData(Subject.SubjectType.PreSchool, 0)]
    public void The_percentage_is_that_of_the_players_subject(Subject.SubjectType subject, double expected)
    {
        _world.Web.Answer(
            "stats/getstat",
            """{"subjects":[{"subject":"math","correct":75},{"subject":"prog","correct":12.5}]}"""
        );
        // Nullable, so that a callback that never came (null) differs from a reported 0.
        double? percentage = null;

        StatisticInterface.GetInstance.CurrentSubjectPercentage(
            new Player { Subject = subject },
            value => percentage = value,
            Assert.Fail
        );
        _world.Step(3);

        Assert.Equal(expected, percentage);
    }

    /// <summary>
    /// The parts follow the two user answers, not the single sub-question. The second part has
    /// neither a right answer nor a time, so both become 0. The item's own `answertime` is 0 too
    /// and is not a sum of the parts.
    /// </summary>
    [Fact]
    public void An_answers_record_fills_what_is_missing_with_zero()
    {
        var question = new Question { sqList = [new() { answer = 8 }] };

        var item = StatisticManager.Instance.SaveStatisticItem(
            Setup,
            "7",
            "6.0",
            true,
            question,
            [5, 6],
            [1.5f],
            1,
            "s"
        );

        Assert.Equal(
            [(8, 5, 1.5f), (0, 6, 0)],
            item.subquestions!.Select(part => (part.answer, part.useranswer, part.answertime))
        );
        Assert.Equal((1, 0f), (item.answer, item.answertime));
    }

    [Theory]
    [InlineData(200, "True,voices es,text file es")]
    [InlineData(404, "False")]
    public void Downloads_by_address_are_silent_about_failure_and_only_the_probe_is_not(int status, string expected)
    {
        _world.Web.Answer("", "text", status);
        // Takes precedence over the general answer above for the sound address, which needs bundle
        // bytes instead of text.
        _world.Web.Answer("/sounds", _ => new WebAnswer(status, new Bundle("voices").ToBytes()));

        // The probe calls back with false on a 404, whereas the two downloads below call back only
        // on success. Hence the single "False" in the second case.
        Setup.GetConnectivity(isUp => _heard.Add($"{isUp}"));
        Setup.DownloadSoundsViaUrl(
            "https://a.example/sounds",
            "es",
            (bundle, locale, _) => _heard.Add($"{bundle?.Name} {locale}")
        );
        Setup.GetParticularLanguageJsonData(
            "https://a.example/es",
            (text, name, code) => _heard.Add($"{text} {name} {code}"),
            "file",
            "es"
        );
        _world.Step(3);

        Assert.Equal(expected, string.Join(',', _heard));
    }

    /// <summary>
    /// The callback is due about 10 seconds after the call. At 14.9 seconds the first would long
    /// have fired had it not been replaced, and the second, started at 5, is only 9.9 seconds old.
    /// The last 0.2 seconds take it past 10.
    /// </summary>
    [Fact]
    public void A_second_timed_test_replaces_the_first()
    {
        Setup.TestMethod(() => _heard.Add("first"));
        _world.Run(5);
        Setup.TestMethod(() => _heard.Add("second"));
        _world.Run(9.9f);
        Assert.Empty(_heard);
        _world.Run(0.2f);
        Assert.Equal(["second"], _heard);
    }

    [Fact]
    public void Only_the_twenty_programming_levels_have_tutorials()
    {
        var questions = QuestionInterface.GetInstance;

        var tutorials = Enumerable
            .Range(0, 22)
            .Select(level => questions.GetTutorialIdForTutoButton(level, Subject.SubjectType.Programming));

        // Every id has one digit, so the position in the text is the level: level 4 gives 7, level
        // 20 gives 4, and levels 0 and 21, just outside the range, give 0.
        Assert.Equal("0111711113838364655540", string.Concat(tutorials));
        Assert.Equal(0, questions.GetTutorialIdForTutoButton(4, Subject.SubjectType.Math));
    }

    /// <summary>
    /// The order of replacements matters only for reading: the root with `/apis/` goes first, then
    /// the production prefix becomes `~`. A request to the root plus
    /// `/apis/apis/v2.0/configuration` therefore keeps one `apis/`. Double quotes become single
    /// ones so that expected bodies need no escaping.
    /// </summary>
    private static string Describe(WebCall call) =>
        $"{call.Method} {call.Url} {call.BodyText}"
            .Replace(Launch.ServicesRoot + "/apis/", "")
            .Replace("v1.9/production/", "~")
            .Replace('"', '\'');
}
