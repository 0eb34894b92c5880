/*
 * Signs a user in, with an account or with the device's id alone, and stores the outcome. Login
 * and SkipSignup both start LoginUser, which checks the input, waits for the request and passes it
 * to ProcessLoginResult. That method either reports a refusal or replaces the current user, saves
 * the players and settings, and calls the success callback last. OnInfo receives messages from the
 * service, and OnError receives failures and problems with single players.
 */
using OnFailure = System.Action<string, System.Collections.Generic.Dictionary<string, string>>;

namespace Marrowvale.Learning.Sdk;

// Signing in through the legacy service. The success callback is given the number of the account's players.
public sealed partial class UserInterface
{
    /// <summary>
    /// Given to a player whose row has no level.
    /// </summary>
    private const int FirstLevel = 1;

    public void Login(
        string email,
        string password,
        string deviceId,
        string language,
        Action<string> OnInfo,
        OnFailure OnError,
        Action<int> LoginUserSuccess,
        Action? OnFinishedDownloadingAndSavingSubtopics
    ) =>
        StartRoutine(
            LoginUser(
                skipsignup: false,
                email,
                password,
                deviceId,
                language,
                OnInfo,
                OnError,
                LoginUserSuccess,
                OnFinishedDownloadingAndSavingSubtopics
            )
        );

    /// <summary>Signs in without an account: the device's id stands for both the e-mail and the password.</summary>
    public void SkipSignup(
        string deviceId,
        string language,
        Action<string> OnInfo,
        OnFailure OnError,
        Action<int> LoginUserSuccess,
        Action? OnFinishedDownloadingAndSavingSubtopics
    ) =>
        StartRoutine(
            LoginUser(
                skipsignup: true,
                email: "",
                password: "",
                deviceId,
                language,
                OnInfo,
                OnError,
                LoginUserSuccess,
                OnFinishedDownloadingAndSavingSubtopics
            )
        );

    /// <summary>
    /// May end before any request is made, in which case neither OnError nor LoginUserSuccess is
    /// called.
    /// </summary>
    public IEnumerator LoginUser(
        bool skipsignup,
        string email,
        string password,
        string deviceId,
        string language,
        Action<string> OnInfo,
        OnFailure OnError,
        Action<int> LoginUserSuccess,
        Action? OnFinishedDownloadingAndSavingSubtopics
    )
    {
        // Skipping sign-up bypasses the check of the details, since e-mail and password are still
        // empty at this point. The offline check applies to both ways of signing in.
        if ((!skipsignup && LacksDetails(email, password, OnInfo)) || LegacyAnswer.IsOffline(OnInfo))
        {
            yield break;
        }

        if (skipsignup)
        {
            // Must come before the request is built, and the same values also go on to
            // ProcessLoginResult.
            email = password = deviceId;
        }

        // An ordinary sign-in sends the user id stored on this device; a skipped one sends an
        // empty id.
        var request = Manager.Login(
            email,
            password,
            skipsignup,
            skipsignup ? "" : StoredSettings.Learning.GetText(SdkKeys.UserId)
        );
        yield return request;
        ProcessLoginResult(
            request,
            skipsignup,
            email,
            password,
            deviceId,
            language,
            OnInfo,
            OnError,
            LoginUserSuccess,
            OnFinishedDownloadingAndSavingSubtopics
        );
    }

    public void ProcessLoginResult(
        WebCall rawresult,
        bool skipsignup,
        string email,
        string password,
        string deviceId,
        string language,
        Action<string> OnInfo,
        OnFailure OnError,
        Action<int> LoginUserSuccess,
        Action? OnFinishedDownloadingAndSavingSubtopics
    )
    {
        // An unfinished request returns without calling back, so callers have to wait for it
        // first, as LoginUser does.
        if (!rawresult.IsDone)
        {
            return;
        }

        EngineLog.Info($"rawresult : {rawresult.Method} {rawresult.Url}");
        rawresult.LogAnswer();
        var table = rawresult.Table() ?? [];
        // Success needs both a good response and a userId that is not empty. An answer that yields
        // no table counts as an empty one and so ends here too.
        if (!rawresult.Succeeded() || table.Text("userId") is not { Length: > 0 } userId)
        {
            ReportRefusedSignIn(rawresult, table, OnInfo, OnError);
            return;
        }

        // The old user is cleared only after the new answer has been accepted, so a refused
        // sign-in leaves the current one in place. It must also happen before the saves below, so
        // that it cannot wipe the new user.
        if (Manager.HasCurrentUser())
        {
            Manager.ClearExistingUser();
        }

        // Problems with players go to OnError without stopping the sign-in, so OnError may be
        // called several times and LoginUserSuccess still follow.
        var players = ReadPlayers(
            table,
            problem => OnError("ProcessLoginResult, " + problem, LegacyAnswer.Details(rawresult))
        );
        if (skipsignup)
        {
            Manager.SaveUser(userId, deviceId, deviceId, isAnonymous: true, language);
            BrindleLog.write("User registered, id is " + userId, BrindleLogType.Debug);
        }
        else
        {
            // An empty e-mail is replaced by the one in the answer; otherwise the one passed in is
            // kept.
            Manager.SaveUser(
                userId,
                string.IsNullOrEmpty(email) ? table.Text("email") : email,
                password,
                isAnonymous: false,
                language
            );
        }

        // Stored before the callback, so that code run from it already finds the new account and
        // player.
        RememberSignIn(userId, players, skipsignup);
        LoginUserSuccess(players.Count);
    }

    /// <summary>
    /// Calls exactly one of the two callbacks. A message key is enough to choose onInfo, even when
    /// its text is empty.
    /// </summary>
    private static void ReportRefusedSignIn(WebCall request, JsonTable table, Action<string> onInfo, OnFailure onError)
    {
        request.LogError();
        if (table.ContainsKey("message"))
        {
            onInfo(table.Text("message"));
        }
        else
        {
            onError("ProcessLoginResult, response error.", LegacyAnswer.Details(request));
        }
    }

    /// <summary>
    /// The first player in the answer becomes the stored one. With no players an empty id is
    /// written, which replaces the id left by an earlier sign-in.
    /// </summary>
    private static void RememberSignIn(string userId, List<Player> players, bool skippedSignup)
    {
        var playerId = players.FirstOrDefault()?.id ?? "";
        players.ForEach(player => PlayerManager.Instance.Save(player, updateexisting: false));
        StoredSettings.Learning.SetInt(SdkKeys.SkippedSignup, skippedSignup ? 1 : 0);
        StoredSettings.Learning.SetText(SdkKeys.PlayerId, playerId);
        RememberAccount(userId);
        BrindleLog.write($"Logged in with user id: {userId}, and player id: {playerId}", BrindleLogType.Debug);
    }

    /// <summary>A bad player is reported and left out; the sign-in goes on with the others.</summary>
    private static List<Player> ReadPlayers(JsonTable answer, Action<string> report)
    {
        // A missing userNames key passes silently as no players, but a null or a value of another
        // type is reported and then treated as an empty list.
        if (answer.TryGetValue("userNames", out var rows) && rows is not List<object?>)
        {
            report("'UserNames' is not an ArrayList");
        }

        List<Player> players = [];
        foreach (var row in rows as List<object?> ?? [])
        {
            // The try sits inside the loop so that one bad row does not stop the rest. Only
            // FormatException is caught; any other exception ends the whole sign-in.
            try
            {
                var player = ReadPlayer(
                    row as JsonTable ?? throw new FormatException("It is not an object."),
                    answer.Text("userId")
                );
                players.Add(player);
                // The avatar is stored for each player under a key made from the whole-number form
                // of the id, so code that reads it must build the key the same way.
                StoredSettings.Learning.SetInt(
                    SdkKeys.AvatarOf(player.id.ToWholeNumber().AsText()),
                    player.avatarIndex
                );
            }
            catch (FormatException failure)
            {
                report("failed to add player: " + failure.Message);
            }
        }

        // Subtopics are expected only with a single player: one player without the list is
        // reported, while none or two are not. The players are returned either way.
        if (players.Count == 1 && !answer.HasList("subtopics"))
        {
            report("Subtopics missing.");
        }

        return players;
    }

    /// <summary>
    /// The user id comes from the answer as a whole, not from the row. A level that is absent or
    /// null becomes 1.
    /// </summary>
    private static Player ReadPlayer(JsonTable row, string userId) =>
        new()
        {
            id = row.Text("id"),
            UserId = userId,
            Nickname = row.Text("nickname"),
            Gender = Gender.GetGenderType(row.Text("gender")),
            Grade = row.Text("grade").ToWholeNumber(),
            subtopicId = "",
            Subject = Subject.GetSubjectType(row.Text("subject")),
            avatarIndex = row.Text("avatarIndex").ToWholeNumber(),
            Level = row.GetValueOrDefault("level")?.ToWholeNumber() ?? FirstLevel,
        };
}
