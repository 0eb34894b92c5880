namespace Marrowvale.Learning.Sdk;

// Creating, updating and choosing a player through the legacy service.
public sealed partial class PlayerInterface
{
    private const int HighestGrade = 5;
    private const string NoPlayerDetails = "There is no current player.";

    public IEnumerator UpdatePlayer(
        bool maleToggle,
        string sdkVersion,
        bool femaleToggle,
        string nickname,
        int grade,
        int avatarIndex,
        string avatarName,
        string deviceIdentifier,
        string? token,
        Subject.SubjectType subject,
        string deviceLanguage,
        Action<string> OnInfo,
        Action<string, object> OnError,
        Action RegisterPlayerSuccess,
        Action? OnFinishedDownloadingAndSavingSubtopics
    )
    {
        yield return StartRoutine(
            RegisterPlayer(
                updatePlayer: true,
                sdkVersion,
                maleToggle,
                femaleToggle,
                nickname,
                grade,
                avatarIndex,
                avatarName,
                deviceIdentifier,
                token,
                subject,
                deviceLanguage,
                OnInfo,
                OnError,
                RegisterPlayerSuccess,
                OnFinishedDownloadingAndSavingSubtopics
            )
        );
    }

    public IEnumerator RegisterPlayer(
        bool updatePlayer,
        string sdkVersion,
        bool maleToggle,
        bool femaleToggle,
        string nickname,
        int grade,
        int avatarIndex,
        string avatarName,
        string deviceIdentifier,
        string? token,
        Subject.SubjectType subject,
        string deviceLanguage,
        Action<string> OnInfo,
        Action<string, object> OnError,
        Action RegisterPlayerSuccess,
        Action? OnFinishedDownloadingAndSavingSubtopics
    )
    {
        var userId = StoredSettings.Learning.GetText(SdkKeys.UserId);
        var gender =
            maleToggle ? Gender.GenderType.Male
            : femaleToggle ? Gender.GenderType.Female
            : Gender.GenderType.Unknown;
        var profile = new Profile(nickname, grade, gender, subject, avatarIndex, avatarName);
        var caller = new Caller(OnInfo, OnError, RegisterPlayerSuccess);
        if (!CanRegister(userId, profile, caller))
        {
            yield break;
        }

        var game = Backend.BrindleGameName;
        if (!updatePlayer)
        {
            var request = Manager.CreatePlayer(
                userId,
                sdkVersion,
                avatarIndex,
                avatarName,
                nickname,
                grade.AsText(),
                gender,
                deviceIdentifier,
                token,
                game,
                subject,
                deviceLanguage
            );
            yield return request;
            caller.Guard(() => TakeCreateAnswer(request, userId, profile, caller));
        }
        else if (GetPlayer() is { } player)
        {
            ChangePlayer(profile.CopyTo);
            EngineLog.Info($"Player's avatar= {avatarIndex} and {avatarName}");
            var request = Manager.UpdatePlayer(
                player,
                deviceIdentifier,
                token,
                game,
                sdkVersion,
                subject,
                deviceLanguage
            );
            yield return request;
            caller.Guard(() => TakeUpdateAnswer(request, player, caller));
        }
        else
        {
            OnError("RegisterPlayer (updatePlayer), no player to update.", NoPlayerDetails);
        }
    }

    public IEnumerator LoginWithPlayer(
        string id,
        string deviceLanguage,
        Action<string> OnInfo,
        Action<string, object> OnError,
        Action OnLoginWithNewPlayer,
        Action? OnFinishedDownloadingAndSavingSubtopics
    )
    {
        if (LegacyAnswer.IsOffline(OnInfo))
        {
            yield break;
        }

        Choose(id);
        BrindleLog.write("logged in with player id: " + id, BrindleLogType.Debug);
        OnLoginWithNewPlayer();
        yield return null;
    }

    public void GetSelectedPlayerData(string? userId, Action<string> callback, Action<string>? onError) =>
        StartRoutine(GetPlayerData(userId, callback, onError));

    public IEnumerator GetPlayerData(string? userId, Action<string> callback, Action<string>? onError) =>
        LegacyAnswer.AwaitFor(userId, SetupManager.Instance.GetPlayerData, callback, onError);

    private static bool CanRegister(string userId, Profile profile, Caller caller)
    {
        if (userId == "")
        {
            caller.OnError(
                "RegisterPlayer, UserId is emoty.",
                "UserId cannot be empty when trying to register player."
            );
            return false;
        }

        if (string.IsNullOrEmpty(profile.Nickname) || profile.Grade is < 0 or > HighestGrade)
        {
            caller.OnInfo("player nickname or grade not set");
            return false;
        }

        return !LegacyAnswer.IsOffline(caller.OnInfo);
    }

    private static void TakeCreateAnswer(WebCall request, string userId, Profile profile, Caller caller)
    {
        request.LogAnswer();
        if (
            !request.Succeeded()
            || request.Table() is not { } table
            || table.Text("playerId") is not { Length: > 0 } playerId
        )
        {
            request.ReportFailure(
                "RegisterPlayer, response error.",
                caller.OnInfo,
                CheckConnection() ? caller.OnError : null
            );
            return;
        }

        Manager.SavePlayer(
            userId,
            playerId,
            profile.AvatarIndex,
            profile.AvatarName,
            profile.Nickname,
            profile.Grade,
            profile.Gender,
            profile.Subject
        );
        if (!table.HasList("subtopics"))
        {
            caller.OnError("RegisterPlayer, Subtopics missing.", LegacyAnswer.Details(request));
        }

        RememberAvatar(playerId, profile.AvatarIndex);
        Choose(playerId);
        caller.OnSuccess();
    }

    private static void TakeUpdateAnswer(WebCall request, Player player, Caller caller)
    {
        request.LogAnswer();
        if (!request.Succeeded() || request.Table() is not { } table)
        {
            request.ReportFailure("RegisterPlayer (updatePlayer), response error.", caller.OnInfo, caller.OnError);
            return;
        }

        RememberAvatar(player.id, player.avatarIndex);
        if (!table.HasList("subtopics"))
        {
            caller.OnError("RegisterPlayer (updatePlayer), Subtopics missing.", LegacyAnswer.Details(request));
        }

        caller.OnSuccess();
    }

    private static void RememberAvatar(string? playerId, int avatarIndex)
    {
        if (avatarIndex >= 0)
        {
            StoredSettings.Learning.SetInt(SdkKeys.AvatarOf(playerId), avatarIndex);
        }
    }

    private static void Choose(string playerId)
    {
        StoredSettings.Learning.SetText(SdkKeys.PlayerId, playerId);
        StoredSettings.Learning.Save();
        Manager.SetCurrentPlayer();
    }

    /// <summary>The callbacks of whoever asked for a registration.</summary>
    private sealed record Caller(Action<string> OnInfo, Action<string, object> OnError, Action OnSuccess)
    {
        public void Guard(Action step)
        {
            try
            {
                step();
            }
            catch (Exception failure)
            {
                OnError(failure.Message, failure.StackTrace ?? "");
            }
        }
    }
}
