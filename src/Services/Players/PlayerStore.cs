/*
 * Reads and writes the players table. Of selects by the session's user, and Get and Add both build
 * on it, which keeps one family away from another's players. Save goes by the player's id alone
 * and checks no session, so it should be given only a player that came from Get or Add.
 */
using Marrowvale.Services.Accounts;
using Microsoft.Data.Sqlite;

namespace Marrowvale.Services.Players;

/// <summary>Keeps the players. Every way to one leads through a session, so a family reaches only its own.</summary>
internal sealed class PlayerStore(Database database, TimeProvider clock)
{
    public const int MostPlayers = 6;

    public List<Player> Of(Session session) =>
        database.Rows($"SELECT * FROM players WHERE user = {session.UserId} ORDER BY id", Read);

    /// <summary>
    /// Searches the family's own list, so an id that does not exist and one of another family get
    /// the same refusal.
    /// </summary>
    public Player Get(Session session, int id) =>
        Of(session).Find(player => player.Id == id) ?? throw Refusal.NotYourPlayer();

    /// <summary>
    /// With five players a sixth is added; with six the request is refused. The insert names only
    /// two columns, and RETURNING * brings back the whole row for Read.
    /// </summary>
    public Player Add(Session session) =>
        Of(session).Count >= MostPlayers
            ? throw Refusal.Because("Error_TooManyPlayers")
            : database.Row(
                $"INSERT INTO players (user, created) VALUES ({session.UserId}, {clock.GetUtcNow()}) RETURNING *",
                Read
            )!;

    /// <summary>
    /// Leaves user and created untouched. A new stored property has to be added both here and in
    /// Read, or it is lost between requests.
    /// </summary>
    public Player Save(Player player)
    {
        database.Run(
            $"""
            UPDATE players SET nickname = {player.Nickname}, gender = {player.Gender}, grade = {player.Grade},
                subject = {player.Subject}, avatar_name = {player.AvatarName}, avatar_index = {player.AvatarIndex},
                language = {player.Language}, questions_per_run = {player.QuestionsPerRun},
                interests = {player.Interests}, subtopic = {player.SubtopicId},
                right_in_subtopic = {player.RightInSubtopic}
            WHERE id = {player.Id}
            """
        );
        return player;
    }

    private static Player Read(SqliteDataReader row) =>
        new(row.Number("id"), row.Number("user"), row.Time("created"))
        {
            Nickname = row.Text("nickname"),
            Gender = row.Text("gender"),
            Grade = row.Number("grade"),
            Subject = row.Text("subject"),
            AvatarName = row.Text("avatar_name"),
            AvatarIndex = row.Number("avatar_index"),
            Language = row.Text("language"),
            QuestionsPerRun = row.Number("questions_per_run"),
            Interests = row.Text("interests"),
            SubtopicId = row.Text("subtopic"),
            RightInSubtopic = row.Number("right_in_subtopic"),
        };
}
