namespace Marrowvale.Learning.Sdk;

/// <summary>
/// Builds the requests about an account's players, reads their answers, and holds the legacy current player.
/// </summary>
public sealed class PlayerManager : AManager<PlayerManager>
{
    private const int FirstLevel = 1;

    private Player? _player;

    /// <summary>The device's offset from universal time in whole hours, halves going to the even hour.</summary>
    private static string TimeZone =>
        ((int)Math.Round(Math.Round((Clock.Now - Clock.UtcNow).TotalMinutes) / 60)).AsText();

    public WebCall CreatePlayer(object body, string auth) => Endpoints.CreatePlayer.Authorized(auth).Request(body);

    public WebCall UpdatePlayer(object body, string auth) => Endpoints.UpdatePlayer.Authorized(auth).Request(body);

    public WebCall ChangeSubject(object body, string auth) => Endpoints.PlayerSubject.Authorized(auth).Request(body);

    public WebCall ChangeSubtopic(object body, string auth) => Endpoints.ChangeSubtopic.Authorized(auth).Request(body);

    public WebCall PlayerInterestSave(object body, string auth) =>
        Endpoints.PlayerInterests.Authorized(auth).Request(body);

    public WebCall PlayerLangChange(object body, string auth) =>
        Endpoints.PlayerLanguage.Authorized(auth).Request(body);

    public WebCall PlayerQuestionFrequency(object body, string auth) =>
        Endpoints.QuestionFrequency.Authorized(auth).Request(body);

    public WebCall DeleteUserAccount(object body, string auth) => Endpoints.DeleteUser.Authorized(auth).Request(body);

    public WebCall GetAllPlayers(string auth) => Endpoints.Players.Authorized(auth).Request();

    public WebCall GetCurrentSubtopic(string auth, string playerId) =>
        Endpoints.CurrentSubtopic.For(playerId).Authorized(auth).Request();

    public void CachedAllPlayers(string json, Action<AllPlayers> parsed) => BrindleJsonHelper.Lenient(json, parsed);

    public void CachedCurrentSubtopic(string json, Action<CurrentSubtopicID> parsed) =>
        BrindleJsonHelper.Exact(json, parsed);

    public void SaveCreatedPlayerData(string json, Action<Player40> parsed) =>
        parsed(ReadPlayer(json, nameof(SaveCreatedPlayerData)));

    public void UpdateCurrPlayer(string json, Action<Player40> parsed) =>
        parsed(ReadPlayer(json, nameof(UpdateCurrPlayer)));

    /// <summary>Null until a caller saves one: no answer of the services becomes a legacy player.</summary>
    public Player? GetCurrentPlayer() => _player;

    public void SaveCurrentPlayer(Player player)
    {
        _player = player;
        Save(player, updateexisting: true);
    }

    // These three would work on the players kept on the device, and none is.
    public Player? SetCurrentPlayer() => null;

    public List<Player>? GetPlayers(Predicate<Player> predicate) => null;

    public void ClearExistingPlayers() { }

    public Player SavePlayer(
        string userId,
        string id,
        int avatarIndex,
        string avatarName,
        string nickname,
        int grade,
        Gender.GenderType gender,
        Subject.SubjectType subject
    )
    {
        var player = new Player
        {
            UserId = userId,
            id = id,
            avatarIndex = avatarIndex,
            avatarName = avatarName,
            Nickname = nickname,
            Grade = grade,
            Gender = gender,
            Subject = subject,
        };
        Save(player, updateexisting: false);
        return player;
    }

    public WebCall CreatePlayer(
        string userId,
        string sdkVersion,
        int avatarIndex,
        string avatarName,
        string nickname,
        string grade,
        Gender.GenderType gender,
        string deviceIdentifier,
        string? token,
        string game,
        Subject.SubjectType subject,
        string deviceLanguage
    ) =>
        LegacyPost(
            Versioned("user/addplayer"),
            new()
            {
                ["username"] = nickname,
                ["userId"] = userId,
                ["SDKVersion"] = sdkVersion,
                ["grade"] = grade,
                ["gender"] = Gender.GetStringFromGenderType(gender),
                ["avatarIndex"] = avatarIndex,
                ["avatarName"] = avatarName,
                ["deviceId"] = deviceIdentifier,
                ["token"] = token,
                ["mobileVersion"] = Device.SystemDescription,
                ["game"] = game,
                ["level"] = FirstLevel,
                ["subject"] = Subject.GetStringFromSubjectType(subject),
                ["language"] = deviceLanguage,
                ["deviceModel"] = Device.Model,
                ["timeZone"] = TimeZone,
            }
        );

    public WebCall UpdatePlayer(
        Player player,
        string deviceIdentifier,
        string? token,
        string game,
        string sdkVersion,
        Subject.SubjectType subject,
        string language
    )
    {
        EngineLog.Info($"Player updated with {player.avatarIndex} and {player.avatarName}subject {subject}");
        EngineLog.Info("player updated subject" + Subject.GetStringFromSubjectType(subject));
        var update = new UpdatePlayerDTO
        {
            username = player.Nickname,
            userId = player.UserId,
            playerId = player.id,
            avatarIndex = player.avatarIndex,
            avatarName = player.avatarName,
            SDKVersion = sdkVersion,
            gender = Gender.GetStringFromGenderType(player.Gender),
            grade = player.Grade,
            language = language,
            subject = Subject.GetStringFromSubjectType(subject),
            mobileVersion = Device.SystemDescription,
            deviceId = deviceIdentifier,
            token = token,
            defaultSubtopicId = player.subtopicId,
            game = game,
            timeZone = TimeZone,
            deviceModel = Device.Model,
        };
        return LegacyPost(Versioned("user/updateplayer"), helper.ToHashtable(update));
    }

    public WebCall GetQuestionProgression(string grade, string subject, string language) =>
        ExecuteRequest(
            $"apis/v2.0/question/progression?grade={Escape(grade)}&subject={Escape(subject)}&language={Escape(language)}",
            new()
            {
                ["grade"] = grade,
                ["subject"] = subject,
                ["language"] = language,
            },
            url: null,
            post: false
        );

    private static Player40 ReadPlayer(string json, string reader)
    {
        var player = RecordJson.ReadLenient<Player40>(json);
        EngineLog.Error($"{reader}  {player.CreatedDate.AsText()}");
        return player;
    }
}
