/*
 * Tests the older account calls of PlayerInterface and UserInterface: sign-in, registration,
 * player updates, choice of subtopic and progression. The callbacks Info, Error and Done write
 * what they are told into one list, and Heard joins it, so a single comparison covers which
 * callbacks ran, in which order and with what text. Answer sets the fake server's reply
 * beforehand. Some calls return a routine, which the world has to play; others start by themselves
 * and need only steps. What was kept is read back from StoredSettings.Learning or the data folder.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Tests.Sdk;

public sealed class LegacyAccountTests : IDisposable
{
    private const string Offline = "info Please check your internet connection.";
    private const string Ada = "{'id':17,'nickname':'Ada','grade':1,'avatarIndex':2}";

    private readonly SdkWorld _world = new();
    private readonly List<string> _heard = [];
    private object? _details;

    private static PlayerInterface Players => PlayerInterface.GetInstance;
    private static UserInterface Users => UserInterface.GetInstance;

    private string Heard => string.Join(" | ", _heard);

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Without_a_legacy_player_or_user_nothing_throws_and_routines_end_in_an_error()
    {
        Assert.Equal(
            (0, "", "", null),
            (Players.GetPlayerGrade(), Players.GetPlayerName(), Players.GetPlayerId(), Players.GetPlayerSubtopic())
        );
        Assert.False(Users.HasSignedUp());
        Players.SetPlayerGrade(3);
        QuestionInterface.GetInstance.AnswerQuestion(new Question(), true, "6.0", null, [], 1, "s");
        _world.Sdk.SaveUser(new User40 { Id = 5 });

        _world.Play(UpdatePlayer());
        _world.Play(SetSubtopic("s"));
        Users.SignupUpdate("e", "p", "en", true, Info, Error, Done);

        // SaveUser alone makes the device count as signed up, even though no legacy user exists.
        Assert.True(Users.HasSignedUp());
        // Only the first word is compared, so the wording may change; what counts is that the two
        // routines and SignupUpdate each report one error and send nothing.
        Assert.Equal(["error", "error", "error"], _heard.Select(line => line.Split(' ')[0]));
        Assert.Empty(_world.Web.Calls);
    }

    /// <summary>
    /// The last column is the stored user id, a slash and the stored player id. A missing subtopic
    /// list is reported, but the player is kept. A player with an unreadable grade is skipped and
    /// the next one, 17, is still added and stored. Without a user id nothing is stored, and a
    /// refusal that brings a message shows it as information, not as an error.
    /// </summary>
    [Theory]
    [InlineData(200, "{'userId':5,'userNames':[]}", "players 0", "5/")]
    [InlineData(
        200,
        $"{{'userId':5,'userNames':[{Ada}]}}",
        "error ProcessLoginResult, Subtopics missing. | players 1",
        "5/17"
    )]
    [InlineData(
        200,
        $"{{'userId':5,'userNames':[{{'grade':'x'}},{Ada}],'subtopics':[]}}",
        "error ProcessLoginResult, failed to add player: 'x' is not a whole number. | players 1",
        "5/17"
    )]
    [InlineData(
        200,
        "{'userId':5,'userNames':{}}",
        "error ProcessLoginResult, 'UserNames' is not an ArrayList | players 0",
        "5/"
    )]
    [InlineData(200, "{'userId':null}", "error ProcessLoginResult, response error.", "/")]
    [InlineData(400, "{'userId':5,'message':'No.'}", "info No.", "/")]
    public void A_sign_in_keeps_what_it_can_read(int status, string answer, string heard, string stored)
    {
        Answer(answer, status);

        Users.Login("e", "p", "d", "en", Info, Error, count => _heard.Add($"players {count}"), null);
        _world.Step(3);

        Assert.Equal((heard, stored), (Heard, $"{Stored("brindle_userId")}/{Stored("brindle_playerId")}"));
    }

    [Fact]
    public void A_refused_answer_reaches_the_error_view_and_the_log_masked()
    {
        Answer("{'user':{'passKey':'leak'}}", 500);

        Users.RegisterNewUser("e", "leak", "6.0", "en", true, "en", Info, Error, Done, null);
        _world.Step(3);

        Assert.Equal("error RegisterUser, response error.", Heard);
        // The view's text names only the step that failed; the reply and the status travel in the
        // details, where the value of passKey is already masked.
        Assert.Equal(
            new Dictionary<string, string> { ["www.text"] = "{'user':{'passKey':'***'}}", ["www.error"] = "HTTP 500" },
            _details
        );
        Assert.DoesNotContain("leak", _world.LogText);
    }

    [Fact]
    public void An_account_is_registered_completed_and_its_password_reset()
    {
        Answer("{'id':5}");
        // The empty password ends this routine with a hint before registration, which is why the
        // first entry heard is an info and not a done.
        _world.Play(Users.RegisterUser("e", "", "6.0", "en", true, "en", Info, Error, Done, null));
        _world.Play(Users.RegisterUser("e", "p", "6.0", "en", true, "en", Info, Error, Done, null));
        _world.Play(UserInterface.SendUpdate(new User { id = "5" }, "en", true, Info, Error, Done));
        _world.Play(Users.ResetPassword("e", Info, Error, _heard.Add));
        // Replaces the reply set above, so the second reset fails in transit and is reported as
        // timed out, not as a bad response.
        _world.Web.Answer("", _ => WebAnswer.Failed("Request Timed Out"));
        _world.Play(Users.ResetPassword("e", Info, Error, _heard.Add));

        Assert.Equal(
            "info Email or password not set | done | done | Please check your email | error ResetPassword, timed out.",
            Heard
        );
        Assert.Equal("5", Stored("brindle_userId"));
    }

    /// <summary>
    /// Grade 6 is refused with a hint, while 0 and 5 go through. The player id may arrive as text
    /// or as a number. A missing subtopic list is reported, yet the player is stored and done still
    /// follows. An empty message in a refusal falls back to the general error.
    /// </summary>
    [Theory]
    [InlineData(6, 200, "", "info player nickname or grade not set", "")]
    [InlineData(5, 200, "{'playerId':'17','subtopics':[]}", "done", "17")]
    [InlineData(0, 200, "{'playerId':17}", "error RegisterPlayer, Subtopics missing. | done", "17")]
    [InlineData(0, 400, "{'message':'Full.'}", "info Full.", "")]
    [InlineData(0, 400, "{'message':''}", "error RegisterPlayer, response error.", "")]
    public void A_player_is_registered(int grade, int status, string answer, string heard, string stored)
    {
        StoredSettings.Learning.SetText("brindle_userId", "5");
        Answer(answer, status);

        _world.Play(
            Players.RegisterPlayer(
                false,
                "6.0",
                false,
                true,
                "Ada",
                grade,
                2,
                "Fox",
                "d",
                null,
                Subject.SubjectType.Math,
                "en",
                Info,
                Error,
                Done,
                null
            )
        );

        Assert.Equal((heard, stored), (Heard, Stored("brindle_playerId")));
        // The avatar is stored under a key that ends in the player's id, so it appears only once
        // the server has given that id; an unset key reads as 0.
        Assert.Equal(stored == "" ? 0 : 2, StoredSettings.Learning.GetInt("brindleavatar_17"));
    }

    /// <summary>
    /// Half hours round to the even neighbour: 5.5 becomes 6 but 4.5 becomes 4. The offset -0.25
    /// must give a plain 0, without a minus sign.
    /// </summary>
    [Theory]
    [InlineData(5.5, "6")]
    [InlineData(4.5, "4")]
    [InlineData(-0.25, "0")]
    public void An_update_sends_the_changed_player_and_the_time_zone_in_even_hours(double offsetHours, string timeZone)
    {
        // The clock has to be in place before the update runs, as the time zone in the body is
        // derived from it.
        Clock.Calendar = new ZonedCalendar(offsetHours);
        // Adds the player that the update is meant to change. The name Old must give way to Ada,
        // while the gender, which the update does not pass, has to reach the body from this
        // record.
        Users.AddExistingPlayer("17", "5", "Old", "", 0, "male", "1", "", "prog", 1);
        PlayerManager.Instance.SaveCurrentPlayer(new Player { id = "17" });
        Answer("{'subtopics':[]}");

        _world.Play(UpdatePlayer());

        var body = (JsonTable)UntypedJson.Read(_world.LastCall.BodyText)!;
        Assert.Equal(("done", "Ada"), (Heard, Players.GetPlayerName()));
        Assert.Equal(
            ("17", "male", timeZone, false),
            (body["playerId"], body["gender"], body["timeZone"], body.ContainsKey("token"))
        );
    }

    /// <summary>
    /// Both choices are made at nearly the same moment, so by 61 seconds both messages would be
    /// due. Hearing just one shows that the second choice silenced the first, and the choice itself
    /// is kept without a connection.
    /// </summary>
    [Fact]
    public void Offline_only_the_newest_choice_of_subtopic_speaks_and_only_after_a_minute()
    {
        PlayerManager.Instance.SaveCurrentPlayer(new Player());
        Network.ForcedReachability = false;

        _world.Play(SetSubtopic("first"));
        _world.Play(SetSubtopic("second"));
        _world.Run(59);
        Assert.Empty(_heard);
        _world.Run(2);

        Assert.Equal((Offline, "second"), (Heard, Players.GetPlayer()!.subtopicId));
    }

    [Fact]
    public void Choosing_a_subtopic_reports_the_step_that_failed()
    {
        PlayerManager.Instance.SaveCurrentPlayer(new Player());
        _world.Web.Answer("/questions", "[]");
        _world.Web.Answer("/update", "", 500);

        // This routine already stops at the download. The next one gets a download that works, so
        // it reaches the update and reports that step instead.
        _world.Play(SetSubtopic("s"));
        // The update is passed as a function because Get sends at once; as a plain call it would
        // go out before the download had finished.
        _world.Play(PlayerInterface.UpdateAfterDownload(Get("/questions"), () => Get("/update"), Error));

        Assert.Equal(
            "error SetPlayerSubtopic (download qestions), response error. | error SetPlayerSubtopic (update player), response error.",
            Heard
        );
        // The routine can end before the questions are written, so the test waits for the log
        // line, for 30 seconds at most.
        Assert.True(SpinWait.SpinUntil(() => _world.LogText.Contains("Questions saved"), TimeSpan.FromSeconds(30)));

        static WebCall Get(string path) => WebCall.Get(Launch.ServicesRoot + path).Send();
    }

    /// <summary>
    /// The '$type' entry has to pass as ordinary data and must not create an object. An empty
    /// object is no list, so it counts as an error, but its text is still saved; a 500 saves
    /// nothing and calls nobody.
    /// </summary>
    [Theory]
    [InlineData(200, "[{'$type':'System.IO.FileInfo','subtopic_id':'a'}]", "done", 1)]
    [InlineData(200, "{}", "error", 0)]
    [InlineData(500, "[]", "", 0)]
    public void A_progression_is_saved_as_it_came(int status, string answer, string heard, int count)
    {
        Answer(answer, status);

        Players.FetchSubtopicsProgression("1", "math", "en", _ => _heard.Add("error"), Done);
        _world.Step(3);

        Assert.Equal(
            (heard, count, count > 0),
            (Heard, Players.NumbersOfSubtopic(), PlayerInterface.isSubtopicIDsSaved())
        );
        Assert.Equal(status == 200, File.Exists(DataFolder.PathOf("subtopic_id.json")));
        Assert.Equal(status == 200 ? _world.LastCall.Text : "", Stored("allSubtopicsData"));
    }

    [Fact]
    public void Skipping_the_sign_up_signs_the_device_in_and_a_player_can_then_be_chosen()
    {
        StoredSettings.Learning.SetText("brindle_userId", "4");
        Answer("{'userId':5}");

        Users.SkipSignup("device", "en", Info, Error, _ => Done(), null);
        _world.Step(3);
        _world.Play(Players.LoginWithPlayer("17", "en", Info, Error, Done, null));

        // The device id stands in for both email and password. Reading the last call after
        // LoginWithPlayer also shows that choosing the player sent no request of its own.
        Assert.Equal(
            """{"email":"device","password":"device","language":"en","skip":1,"oldUserId":""}""",
            _world.LastCall.BodyText
        );
        Assert.Equal(
            ("done | done", "17", 1),
            (Heard, Stored("brindle_playerId"), StoredSettings.Learning.GetInt("brindle_skippedSignup"))
        );
    }

    private static string Stored(string key) => StoredSettings.Learning.GetText(key);

    /// <summary>
    /// Plays the change used by two tests: the name Ada and grade 2 are the new values, and the
    /// player to change is whichever one is current.
    /// </summary>
    private IEnumerator UpdatePlayer() =>
        Players.UpdatePlayer(
            true,
            "6.0",
            true,
            "Ada",
            2,
            1,
            "Fox",
            "d",
            null,
            Subject.SubjectType.Math,
            "en",
            Info,
            Error,
            Done,
            null
        );

    private IEnumerator SetSubtopic(string id) =>
        Players.SetPlayerSubtopic(id, "d", null, Subject.SubjectType.Math, "6.0", "en", Info, Error);

    /// <summary>
    /// Swaps quotes so that the JSON can stand in InlineData without escapes.
    /// </summary>
    private void Answer(string json, int status = 200) => _world.Web.Answer("", json.Replace('\'', '"'), status);

    private void Info(string text) => _heard.Add("info " + text);

    private void Done() => _heard.Add("done");

    /// <summary>
    /// Keeps only the latest details, so a test that reads them should cause a single error.
    /// </summary>
    private void Error(string text, object details)
    {
        _heard.Add("error " + text);
        _details = details;
    }

    /// <summary>
    /// Fixes both the time and the zone, so the offset sent does not depend on the machine that
    /// runs the test. A custom zone allows offsets such as 4.5 hours; .NET accepts whole minutes
    /// within 14 hours either way.
    /// </summary>
    private sealed class ZonedCalendar(double offsetHours) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone =>
            TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.FromHours(offsetHours), "Test", "Test");

        public override DateTimeOffset GetUtcNow() => new(2027, 5, 12, 10, 0, 0, TimeSpan.Zero);
    }
}
