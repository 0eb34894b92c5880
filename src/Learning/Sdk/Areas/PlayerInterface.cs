namespace Marrowvale.Learning.Sdk;

/// <summary>
/// The client's player area: prepares the requests about players, and runs the legacy player routines.
/// </summary>
/// <remarks>
/// There is usually no legacy current player; its getters then give 0 or empty text, and its setters do nothing.
/// </remarks>
public sealed partial class PlayerInterface : ComponentInterface<PlayerInterface>
{
    /// <summary>The last subject saved, pre-school aside.</summary>
    public Subject.SubjectType SavesubjectPlayer { get; private set; }

    private static PlayerManager Manager => PlayerManager.Instance;

    public WebCall CreatePlayer(object body, string auth) => Manager.CreatePlayer(body, auth);

    public WebCall UpdatePlayer(object body, string auth) => Manager.UpdatePlayer(body, auth);

    public WebCall ChangeSubject(object body, string auth) => Manager.ChangeSubject(body, auth);

    public WebCall ChangeSubtopic(object body, string auth) => Manager.ChangeSubtopic(body, auth);

    public WebCall PlayerInterestSave(object body, string auth) => Manager.PlayerInterestSave(body, auth);

    public WebCall PlayerLangChange(object body, string auth) => Manager.PlayerLangChange(body, auth);

    public WebCall PlayerQuestionFrequency(object body, string auth) => Manager.PlayerQuestionFrequency(body, auth);

    public WebCall DeleteUserAccount(object body, string auth) => Manager.DeleteUserAccount(body, auth);

    public WebCall GetPlayerList(string auth) => Manager.GetAllPlayers(auth);

    public WebCall GetCurrentSubtopic(string auth, string playerId) => Manager.GetCurrentSubtopic(auth, playerId);

    public void SaveCreatedPlayerData(string json, Action<Player40> parsed) =>
        Manager.SaveCreatedPlayerData(json, parsed);

    public void UpdateCurrentPlayerData(string json, Action<Player40> parsed) => Manager.UpdateCurrPlayer(json, parsed);

    public void CachedAllPlayersData(string json, Action<AllPlayers> parsed) => Manager.CachedAllPlayers(json, parsed);

    public void CachedCurrentSubtopic(string json, Action<CurrentSubtopicID> parsed) =>
        Manager.CachedCurrentSubtopic(json, parsed);

    public Player? GetPlayer() => Manager.GetCurrentPlayer();

    public string GetPlayerName() => GetPlayer()?.Nickname ?? "";

    public int GetPlayerAvatarIndex() => GetPlayer()?.avatarIndex ?? 0;

    public string GetPlayerAvatarName() => GetPlayer()?.avatarName ?? "";

    public int GetPlayerGrade() => GetPlayer()?.Grade ?? 0;

    public string GetPlayerId() => GetPlayer()?.id ?? "";

    public void SetPlayerSubject(Subject.SubjectType subject) => ChangePlayer(player => player.Subject = subject);

    public void SetPlayerGrade(int grade) => ChangePlayer(player => player.Grade = grade);

    public void SetPlayerDeviceLanguage(string deviceLang) =>
        ChangePlayer(player => player.playerDeviceLang = deviceLang);

    public List<Player>? GetUsersPlayers()
    {
        var userId = StoredSettings.Learning.GetText(SdkKeys.UserId);
        return Manager.GetPlayers(player => player.UserId == userId);
    }

    public void SavePlayerData(
        int avatarIndex,
        string avatarName,
        string nickname,
        int grade,
        Gender.GenderType gender,
        Subject.SubjectType subject,
        string deviceIdentifier,
        string? token,
        string sdkVersion,
        int level,
        string? defaultsubtopicId
    )
    {
        ChangePlayer(player =>
        {
            new Profile(nickname, grade, gender, subject, avatarIndex, avatarName).CopyTo(player);
            player.Level = level;
        });
        if (subject != Subject.SubjectType.PreSchool)
        {
            SavesubjectPlayer = subject;
        }
    }

    private void ChangePlayer(Action<Player> change)
    {
        if (GetPlayer() is { } player)
        {
            change(player);
            Manager.SaveCurrentPlayer(player);
        }
    }

    /// <summary>What a grown-up fills in about a child.</summary>
    private sealed record Profile(
        string Nickname,
        int Grade,
        Gender.GenderType Gender,
        Subject.SubjectType Subject,
        int AvatarIndex,
        string AvatarName
    )
    {
        public void CopyTo(Player player)
        {
            player.Nickname = Nickname;
            player.Grade = Grade;
            player.Gender = Gender;
            player.Subject = Subject;
            player.avatarIndex = AvatarIndex;
            player.avatarName = AvatarName;
        }
    }
}
