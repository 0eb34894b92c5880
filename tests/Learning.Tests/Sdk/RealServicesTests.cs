/*
 * Runs the SDK against started services and follows whole user journeys: start-up, signing in,
 * players and answers, the hub, and voice-overs. Most steps go through `_world.Succeed`, which
 * drives one request to its end and requires success, while `_world.Ask` returns the outcome where
 * a refusal is expected. Requests fill caches in the SDK and the getters read them, so the order
 * of calls inside a test matters. `RestartAll` is used to show what outlives the running program.
 */
using System.Text;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Tests.Sdk;

/// <summary>The real client against the real services, which share no code.</summary>
public sealed class RealServicesTests : IDisposable
{
    private const string Email = "parent@example.org";
    private const string Password = "marrow-tumbo7";

    private readonly SdkWorld _world = new(withServices: true);

    private BrindleDLLManager Sdk => _world.Sdk;
    /// <summary>
    /// Read from the SDK at each use, so calls made after a refresh carry the new token without
    /// further work.
    /// </summary>
    private string Auth => Sdk.GetAuthToken();
    /// <summary>
    /// The id as text, for the bodies and calls that want a string. It follows the current player,
    /// so it is useful only once a player has been added.
    /// </summary>
    private string PlayerId => $"{Sdk.GetCurrentPlayerID()}";

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The getters below send nothing themselves but read what these requests cached. `es-MX` is
    /// given once, to `LangConverter`, and both language getters must then answer `es`.
    /// </summary>
    [Fact]
    public void Start_up_fills_every_cache_in_the_devices_language()
    {
        Assert.Contains("online", _world.Succeed(Sdk.BackendServerStatus));
        _world.Succeed((s, f) => Sdk.LangConverter("es-MX", "Tumbo", "6.0", s, f));
        _world.Succeed((s, f) => Sdk.GetConfiguration("Tumbo", s, f));
        _world.Succeed((s, f) => Sdk.SplashVideo("Tumbo", "landscape", s, f));
        _world.Succeed((s, f) => Sdk.DynamicLanguageJson("Tumbo", s, f));
        _world.Succeed((s, f) => Sdk.ForcedUpdate("Tumbo", "6.0", "android", s, f));
        _world.Succeed((s, f) => Sdk.GetAllFlagNList("Tumbo", "android", s, f));
        _world.Succeed((s, f) => Sdk.GetAssetsBundle(new BrindleAssetAPIBody { locale = "es" }, s, f));
        _world.Succeed(Sdk.GetParentalGatewayData);
        _world.Succeed(Sdk.SelectPlayerInterest);
        _world.Succeed(Sdk.AvailableGradeForPlayer);
        _world.Succeed(Sdk.AvailableSubjectsForPlayer);
        _world.Succeed(Sdk.AvailableAgesForPlayer);

        Assert.Equal(("es", "es"), (Sdk.ConvertedCurrLang(), Sdk.SplashVideoLanguage()));
        Assert.Equal(
            (2, true, false),
            (Sdk.CompulsaryQuestFrequency(), Sdk.CanCreateDefaultPlayer(), Sdk.IsForceUpdate())
        );
        Assert.Equal(100, Sdk.GetGrade(Sdk.GetDefaultAge()));
        // Sorted first, so only the set of grades is pinned, not the order in which they are
        // returned.
        Assert.Equal([0, 1, 2, 3, 4, 5, 100], Sdk.AvailableGradeInt().Order());
        Assert.Equal(["math", "preschool"], Sdk.AvailableSubjectsIdentifier());
        Assert.Equal(["ABC", "123"], Sdk.PreschoolSubject(null));
        Assert.Equal(["en", "es"], Sdk.GetAllFlagIDS().Where(Sdk.GetFlagIsActive).Select(Sdk.GetFlagLangCode));
        Assert.True(Sdk.FirstTreeData() > 0 && Sdk.SecondTreeData() > 0 && Sdk.ParentalLockText() != "");
        Assert.True(
            Sdk.GetIntValueFromDynamicJson("Generic", "Rating", BrindleDynamicJsonKeys.Generic_Rating_minsession) > 0
        );
        Assert.True(Sdk.HasLocalizeKey(BrindleDynamicJsonKeys.Generic_Generic_KEY_OK));
        Assert.NotEmpty(Sdk.InterestDisplayNames());
        Assert.NotEmpty(Sdk.GetAllAges());
        Assert.StartsWith(_world.Services.Root, Sdk.AssetbundleURL());
    }

    [Fact]
    public void A_family_signs_in_every_way_and_no_log_or_file_holds_a_secret()
    {
        // Collects each credential that was valid at some time, not just the last ones, because an
        // old token in a log counts as much as a new one.
        List<string> secrets = [Password];
        Register();
        var userId = Sdk.GetUserID();
        // Registration sends no password, so this step sets the one used to sign in below.
        _world.Succeed(
            (s, f) =>
                Sdk.UserPassChange(
                    new BrindlePassChangeAPIBody { newPassword = Password },
                    Auth,
                    Sdk.GetRefreshToken(),
                    s,
                    f
                )
        );

        SignOut();
        Assert.Equal(400, SignIn("wrong one").Status);
        // A refused sign-in must leave no user behind. This says something only because `SignOut`
        // has just emptied both memory and preferences.
        Assert.False(Sdk.HasUserSignedUp());
        Assert.True(SignIn(Password).Succeeded);
        // The stored value is not what was typed in, yet the services accept it in place of the
        // password, as the next sign-in shows.
        var passKey = Sdk.GetUserPassword();

        SignOut();
        Assert.True(SignIn(passKey).Succeeded);

        SignOut();
        _world.Succeed((s, f) => Sdk.GenerateOTP(new BrindleOTPGenerateAPIBody { email = Email }, s, f));
        // The newest letter holds the code that was just requested.
        var code = _world.Services.Letters[^1].Code;
        _world.Succeed((s, f) => Sdk.VerifyOTP(new BrindleVerifyOTPAPIBody { email = Email, otp = code }, s, f));

        // Must run before the refresh, which replaces these tokens.
        NoteCredentials();
        // After two days the access token is refused with 401, but the refresh token still works
        // and brings a new pair.
        _world.AgeServices(TimeSpan.FromDays(2));
        Assert.Equal(401, _world.Ask((s, f) => Sdk.GetUserProfile(Auth, s, f)).Status);
        _world.Succeed((s, f) => Sdk.GetRefreshToken(Sdk.GetRefreshToken(), s, f));
        _world.Succeed((s, f) => Sdk.UserLangChange(new BrindleUserLangChangeAPIBody { language = "es" }, Auth, s, f));
        // The same id as after registration: the one-time code signed in to the existing account
        // and did not make another.
        Assert.Equal((userId, Email, "es"), (Sdk.GetUserID(), Sdk.GetUserEmailID(), Sdk.UserLanguage()));
        Assert.Equal(2027, Sdk.UserCreatedDateTime().Year);

        NoteCredentials();
        // Logs and files are gathered after the restart, so whatever is written while stopping and
        // starting is searched as well.
        _world.RestartAll();
        var logs = _world.LogText + string.Join('\n', _world.ServicesLog);
        var files = string.Concat(
            Directory.GetFiles(_world.DataFolder, "*", SearchOption.AllDirectories).Select(ReadShared)
        );
        // Shows that the logs really recorded these requests. With empty logs the checks below
        // would pass without proving anything.
        Assert.Contains("login/verify_otp", logs);
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, logs + files));
        // The code could turn up by chance inside other values, so it counts only where no word
        // character or colon stands before it and no word character follows. Only the logs are
        // searched for it.
        Assert.DoesNotMatch($@"(?<![\w:]){code}(?!\w)", logs);

        void NoteCredentials() => secrets.AddRange([Auth, Sdk.GetRefreshToken(), Sdk.GetPassKey()]);

        // The credentials are noted first, since they can no longer be read once the user and the
        // preferences are gone.
        void SignOut()
        {
            NoteCredentials();
            Sdk.SetUserServiceToNull();
            BrindlePlayerPrefs.DeleteAll();
        }
    }

    [Fact]
    public void Players_and_their_answers_are_still_there_after_a_restart()
    {
        Register();
        AddPlayer("Ada", grade: 100);
        AddPlayer("Bo", grade: 1);
        // The player added last is the current one, so all edits below apply to Bo, while Ada must
        // stay untouched.
        var id = Sdk.GetCurrentPlayerID();
        var edit = new BrindlePlayerUpdateAPIBody
        {
            id = id,
            nickname = "Björn",
            gender = "male",
            grade = 2,
            subject = "math",
            avatar_index = 3,
        };
        _world.Succeed((s, f) => Sdk.UpdatePlayer(edit, Auth, s, f));
        _world.Succeed(
            (s, f) =>
                Sdk.PlayerLangChange(new BrindleCurrPlayerLangChangeAPIBody { id = id, language = "es" }, Auth, s, f)
        );
        _world.Succeed(
            (s, f) =>
                Sdk.PlayerInterestSave(new BrindlePlayerInterestAPIBody { id = id, interests = [1, 2] }, Auth, s, f)
        );
        _world.Succeed(
            (s, f) =>
                Sdk.PlayerChangeSubject(new BrindlePlayerChangeSubjectAPIBody { id = id, subject = "math" }, Auth, s, f)
        );
        _world.Succeed((s, f) => Sdk.GetPlayerCurrentSubtopic(Auth, PlayerId, s, f));
        _world.Succeed(
            (s, f) =>
                Sdk.FetchSubtopicsProgression(
                    new BrindleSubtopicProgressAPIBody { subject = "math", grade = 2 },
                    Auth,
                    s,
                    f
                )
        );
        var next = Sdk.GetNextSubtopic();
        // Without a different subtopic the change below would have no visible effect, and the
        // check after the restart would prove nothing.
        Assert.NotEqual(Sdk.GetCurrentPlayerSubtopicID(), next);
        _world.Succeed(
            (s, f) =>
                Sdk.PlayerChangeSubtopic(
                    new BrindlePlayerChangeSubtopicAPIBody { id = id, subtopic_id = next },
                    Auth,
                    s,
                    f
                )
        );

        var text = _world.Succeed(
            (s, f) => Sdk.GetMathTemplateData(new Dictionary<string, string> { ["player_id"] = PlayerId }, Auth, s, f)
        );
        var batch = Sdk.mathTemplateQuestionData!;
        Assert.Equal((next, 2), (batch.SubTopicID, batch.Grade));
        // Both sides are written out by the same serializer, so the cached batch is compared in
        // full with the text that was received.
        Assert.Equal(RecordJson.Write(batch), RecordJson.Write(RecordJson.Read<QuestiondataObject>(text)));
        // The first of four answers is 0 and the others are 1, which must give three correct out
        // of four, the 75 percent expected at the end.
        foreach (var (index, question) in batch.Question.Take(4).Index())
        {
            var solution = new BrindleSubmitSolutionAPIBody
            {
                player_id = PlayerId,
                question_id = question.QuestionID,
                subtopic_id = next,
                subject = "math",
                attempts = 0,
                answer_time = 2.5f,
                answer = index == 0 ? 0 : 1,
            };
            _world.Succeed((s, f) => Sdk.SubmitSolution(solution, Auth, s, f));
        }

        // Nobody signs in again afterwards: `Auth` and `PlayerId` must have been kept on the
        // device. The lists are then fetched anew, so their contents come from what the services
        // stored.
        _world.RestartAll();
        _world.Succeed((s, f) => Sdk.GetAllPlayersList(Auth, s, f));
        _world.Succeed((s, f) => Sdk.GetPlayerStatistics(Auth, PlayerId, s, f));
        _world.Succeed((s, f) => Sdk.GetPlayerCurrentSubtopic(Auth, PlayerId, s, f));

        Assert.Equal((2, "Ada"), (Sdk.PlayersCount(), Sdk.GetPlayerNameOfIndex(0)));
        Assert.Equal(
            ("Björn", 2, 3, "es"),
            (
                Sdk.GetCurrentPlayerName(),
                Sdk.GetCurrentPlayerGrade(),
                Sdk.GetCurrentPlayerAvatarIndex(),
                Sdk.GetCurrentPlayerLang()
            )
        );
        Assert.Equal(next, Sdk.GetCurrentPlayerSubtopicID());
        Assert.Equal((4, 75), (Sdk.TotalAmountOfQuestionsStat(), Sdk.QuestionsAnswerPercentage()));
        Assert.Contains(75, Sdk.WeeklyCorrectAnswerPercentage());
    }

    [Fact]
    public void The_hub_and_the_home_screen_get_what_they_show()
    {
        Register();
        AddPlayer("Ada", grade: 1);
        var topics = new BrindleNumberNookAPIBody { grade = 1, subject = "math" };
        // Built after `AddPlayer`, because `PlayerId` is read here and now.
        var traced = new BrindlePreschoolSubmitSolutionAPIBody
        {
            player_id = PlayerId,
            sub_subject = "123",
            character = "1",
        };
        _world.Succeed((s, f) => Sdk.GetNumbernookDataV2(topics, Auth, s, f));
        // Needs the topics loaded just before. It sets the selected topic whose id the quest
        // request and the later checks use.
        _world.Succeed(
            (s, f) =>
                Sdk.ChangeNumbernookTopic(
                    new BrindleSelectedNumbernookTopicAPIBody { grade = 1, operation = "Addition" },
                    Auth,
                    s,
                    f
                )
        );
        _world.Succeed(
            (s, f) =>
                Sdk.GetQuestFromCurrSubtopic(
                    new BrindleFetchQuestAPIBody { subtopic_id = Sdk.SelectedNumbernookTopicID() },
                    Auth,
                    s,
                    f
                )
        );
        _world.Succeed((s, f) => Sdk.SubmitPreschoolSolution(traced, Auth, s, f));
        _world.Succeed(
            (s, f) =>
                Sdk.GetTracingProgression(new BrindleTracingProgressionAPIBody { playerID = PlayerId }, Auth, s, f)
        );
        _world.Succeed((s, f) => Sdk.GameRecommendation(Auth, "Tumbo", PlayerId, "android", s, f));
        _world.Succeed((s, f) => Sdk.GetVideosDetail(new BrindleVideoContentAPIBody(), Auth, "Tumbo", "android", s, f));
        // Can be built only now, as the video id comes from the list that was just fetched.
        var watched = new BrindleVideoConsumedAPIBody
        {
            VideoID = Sdk.VideosDetailIDs()[0],
            ScreenTime = 9,
            PlayerID = Sdk.GetCurrentPlayerID(),
        };
        _world.Succeed((s, f) => Sdk.PostVideoConsumedLength(watched, Auth, s, f));
        // The older interface gets no token here, so it has to share the session of the SDK. Its
        // steps must include the topic that the SDK selected.
        _world.Play(PlayerInterface.GetInstance.SubtopicsProgressionRoutine("1", "math", "en", Assert.Fail, () => { }));

        Assert.Contains(Sdk.SelectedNumbernookTopicID(), Sdk.GetSubtopics(Sdk.GetTopicSequence("Addition")).Keys);
        Assert.Contains(
            PlayerInterface.GetInstance.subtopic_ID,
            step => step.subtopic_id == Sdk.SelectedNumbernookTopicID()
        );
        Assert.Equal("addition0", QuestionInterface.GetInstance.AskQuestion()!.VHName);
        // One traced "1" gives one completion. The 26 letter keys are there although no letter was
        // traced.
        Assert.Equal(
            ("1", 1, 26),
            (Sdk.GetLastTracingShape("123"), Sdk.NoOfTracingCompletion("123", "1"), Sdk.GetTracingABCKeys().Count)
        );
        Assert.StartsWith(_world.Services.Root, Sdk.GameRecommendationGameUrl(Sdk.GameRecommendationIDs()[0]));
        Assert.EndsWith("0.mp4", Sdk.VideoUrl(watched.VideoID));
        // Looks at what the services recorded, not at the client's own idea of it.
        Assert.Equal(9, Assert.Single(_world.Services.Viewings).Seconds);
    }

    [Fact]
    public void The_voice_overs_are_downloaded_once_and_then_loaded_from_the_device()
    {
        List<BundleRequest> loaded = [];
        // Supplies the address for the download and the description from which the local file's
        // name is made.
        _world.Succeed((s, f) => Sdk.GetAssetsBundle(new BrindleAssetAPIBody { locale = "en" }, s, f));
        Assert.False(Sdk.CheckSoundAssetsAvailable());

        Sdk.DownloadMediaViaUrl(Sdk.AssetbundleURL(), "", loaded.Add, Assert.Fail);
        // Waits for the callback and not for a fixed number of steps, since real services take an
        // unknown time.
        _world.RunUntil(() => loaded.Count == 1);
        Assert.True(Sdk.CheckSoundAssetsAvailable());
        // Loads from the path on the device, with no address involved, and must give usable
        // English clips just like the download.
        Sdk.LoadBundleLocally(Sdk.GetSoundAssetPersistandPath(), BrindleAssetBundleType.AUDIO_CLIP, loaded.Add);
        _world.RunUntil(() => loaded.Count == 2);

        Assert.All(
            loaded,
            bundle => Assert.Contains(bundle.Clips, clip => clip.Name.EndsWith("_en") && clip.Length > 0)
        );
    }

    private static string ReadShared(string path)
    {
        // Shares both reading and writing, because a running program may still hold the file open.
        // Latin-1 maps every byte to one character, so binary files can be searched for ASCII
        // secrets without decoding errors.
        using var reader = new StreamReader(
            File.Open(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite),
            Encoding.Latin1
        );
        return reader.ReadToEnd();
    }

    private void Register() =>
        _world.Succeed(
            (s, f) =>
                Sdk.Create(SdkEntities.USER, new BrindleUserAPIBodyDTO { email = Email, terms_confirmed = 1 }, s, f)
        );

    /// <summary>
    /// Uses `Ask` and not `Succeed`, so that a test can also examine a refused sign-in.
    /// </summary>
    private Outcome SignIn(string password) =>
        _world.Ask((s, f) => Sdk.UserLogin(new BrindleLogInAPIBody { email = Email, password = password }, s, f));

    /// <summary>
    /// The new player becomes the current one, so ids read before this call belong to somebody
    /// else.
    /// </summary>
    private void AddPlayer(string name, int grade)
    {
        var player = new BrindlePlayerCreateBody
        {
            nickname = name,
            gender = "female",
            grade = grade,
            subject = "math",
            level = 1,
        };
        _world.Succeed((s, f) => Sdk.Create(SdkEntities.PLAYER, player, s, f));
    }
}
