/*
 * Serves the fields of the playing child and of each child in the account's list. Two cached
 * records carry this: allPlayers for the list and currentPlayer for the one playing. The list must
 * be loaded before a player is chosen from it, by index with SetCurrentPlayer or by the remembered
 * id with UpdateCurrentPlayer.
 */
namespace Marrowvale.Learning.Sdk;

// The account's children and the one who is playing. With nobody playing, a demonstration player answers.
public sealed partial class BrindleDLLManager
{
    private const string DemoSubject = "DemoMaths";
    private const string DemoName = "PlayerDemo";
    private const string DemoAvatar = "Emma";
    private const int DemoGrade = 10;

    private static readonly DateTime DemoCreatedDate = new(1972, 5, 30);

    private List<Player40> Players => allPlayers?.players ?? [];

    public int GetCurrentPlayerID() => currentPlayer?.Id ?? 0;

    /// <summary>
    /// Two cases are kept apart: nobody playing gives "DemoMaths", while a player without a subject
    /// gives an empty string. The name and avatar name below work the same way.
    /// </summary>
    public string GetCurrentPlayerSubject() => currentPlayer is null ? DemoSubject : currentPlayer.Subject ?? "";

    public string GetCurrentPlayerName() => currentPlayer is null ? DemoName : currentPlayer.Nickname ?? "";

    public int GetCurrentPlayerGrade() => currentPlayer?.Grade ?? DemoGrade;

    public int GetCurrentPlayerAvatarIndex() => currentPlayer?.AvatarIndex ?? 0;

    public string GetCurrentPlayerAvatarName() => currentPlayer is null ? DemoAvatar : currentPlayer.AvatarName ?? "";

    public int GetCurrentPlayerLevel() => currentPlayer?.Level ?? 0;

    public string GetCurrentPlayerLang() => currentPlayer?.Language ?? "";

    public string GetCurrentPlayerGender() => currentPlayer?.Gender ?? "";

    public int GetCurrentPlayerQuestionSession() => currentPlayer?.QuestionPerSession ?? 0;

    /// <summary>
    /// Comes from the subtopic record, not from the player, so UpdatePlayerObject and
    /// UpdateCurrentPlayer leave it unchanged.
    /// </summary>
    public string GetCurrentPlayerSubtopicID() => currentSubtopicId?.Subtopic ?? "";

    public string GetCurrentPlayerSubtopicName() => currentSubtopicId?.subtopic_name ?? "";

    public string GetCurrentPlayerTopicName() => currentSubtopicId?.topic ?? "";

    public DateTime GetCurrentPlayerCreatedDate()
    {
        if (currentPlayer is null)
        {
            EngineLog.Info("GetCurrentPlayerCreatedDate() FROM DLL SIDE   " + DemoCreatedDate.AsText());
            return DemoCreatedDate;
        }

        EngineLog.Error("NOT NULL 1 GetCurrentPlayerCreatedDate " + currentPlayer.CreatedDate.AsText());
        return currentPlayer.CreatedDate;
    }

    public bool IsMathSubject() => Subject.GetSubjectType(GetCurrentPlayerSubject()) == Subject.SubjectType.Math;

    public int PlayersCount() => Players.Count;

    /// <summary>
    /// Valid indexes run from 0 to PlayersCount() - 1, and others throw. Without a loaded list the
    /// count is 0, so every index throws.
    /// </summary>
    public int GetPlayerIDOfIndex(int index) => Players[index].Id;

    public int GetPlayerAvatarOfIndex(int index) => Players[index].AvatarIndex;

    public string GetPlayerAvatarNameOfIndex(int index) => Players[index].AvatarName ?? "";

    public string GetPlayerNameOfIndex(int index) => Players[index].Nickname ?? "";

    public string GetPlayerSubjectOfIndex(int index) => Players[index].Subject ?? "";

    public int GetPlayerQuestPerSessionOfIndex(int index) => Players[index].QuestionPerSession;

    public string GetPlayerGenderOfIndex(int index) => Players[index].Gender ?? "";

    public int GetPlayerLevelOfIndex(int index) => Players[index].Level;

    /// <summary>
    /// Takes the same path as a PLAYER answer from the server.
    /// </summary>
    public void SetCurrentPlayer(int index) => SaveCreatedPlayer(Players[index]);

    /// <summary>Makes the remembered player current, or nobody when the list no longer holds that player.</summary>
    public void UpdateCurrentPlayer()
    {
        var rememberedId = StoredSettings.Learning.GetInt(SdkKeys.CurrentPlayerId);
        // Find gives null when no id matches, so calling this before the list is loaded clears the
        // current player.
        currentPlayer = Players.Find(player => player.Id == rememberedId);
    }

    /// <summary>
    /// Sets only the field, without going through SaveCreatedPlayer; null brings the demonstration
    /// player back.
    /// </summary>
    public void UpdatePlayerObject(Player40? player) => currentPlayer = player;

    /// <summary>
    /// Counts the current player too, which suits a new player's name; for editing there is the
    /// overload below.
    /// </summary>
    public bool IsPlayerNameExist(string name) => Players.Exists(player => IsNamed(player, name));

    /// <summary>
    /// Whether another player has the name, so that the current one may keep theirs while being edited.
    /// </summary>
    public bool IsPlayerNameExist(string name, bool editPlayer) =>
        Players.Exists(player => player.Id != currentPlayer?.Id && IsNamed(player, name));

    /// <summary>
    /// Ignores case but not spaces: "Emma" equals "EMMA" but not "Emma ". A player without a
    /// nickname never matches, and name itself must not be null.
    /// </summary>
    private static bool IsNamed(Player40 player, string name) =>
        player.Nickname?.ToLowerInvariant() == name.ToLowerInvariant();
}
