/*
 * Registers the player routes and turns each request into a call on the store. Every change takes
 * one path: load the player through the session, apply a function that returns a changed copy,
 * save it and answer with it. The router runs each handler in a transaction that commits even
 * after a refusal, so input has to be checked before anything is written.
 */
using Marrowvale.Services.Accounts;
using Marrowvale.Services.Questions;
using static Marrowvale.Services.Hosting.Router;

namespace Marrowvale.Services.Players;

/// <summary>Creating, listing and changing a family's players.</summary>
internal sealed class PlayerRoutes(PlayerStore players)
{
    private const int LongestRun = 30;

    public void AddTo(Router router)
    {
        router.Family(
            $"GET {UserService}/player",
            (_, session) => new { players = players.Of(session).Select(p => p.ToAnswer()) }
        );
        router.Family($"POST {UserService}/player", Create);
        router.Family($"GET {UserService}/player/subtopic", CurrentSubtopic);

        Change("player", (call, player) => Profile.From(call).ApplyTo(player));
        Change("player/subject", (call, player) => player with { Subject = Player.SubjectOf(call.Text("subject")) });
        Change("player/language", (call, player) => player with { Language = Language.Of(call.Text("language")).Code });
        Change(
            "player/interest",
            (call, player) => player with { Interests = string.Join(',', call.Numbers("interests")) }
        );
        Change("player/subtopic", WithSubtopic);
        Change("question/frequency", WithRunLength);

        // The player is fetched before the change runs, so an id outside the family is refused
        // first. A change that throws never reaches Save.
        void Change(string path, Func<Call, Player, Player> change) =>
            router.Family(
                $"PUT {UserService}/{path}",
                (call, session) => players.Save(change(call, players.Get(session, call.Number("id")))).ToAnswer()
            );
    }

    /// <summary>
    /// A subtopic of another grade is refused, as Player.Subtopic would ignore it and fall back to
    /// the first of the grade.
    /// </summary>
    private static Player WithSubtopic(Call call, Player player) =>
        Curriculum.Find(call.Text("subtopic_id")) is { } subtopic && subtopic.Grade == player.Grade
            ? player.At(subtopic)
            : throw Refusal.Because("Error_NoSuchTopic");

    /// <summary>
    /// Accepts 1 to 30; 0 and 31 are both refused as malformed.
    /// </summary>
    private static Player WithRunLength(Call call, Player player) =>
        call.Number("frequency") is > 0 and <= LongestRun and var length
            ? player with
            {
                QuestionsPerRun = length,
            }
            : throw Refusal.Malformed();

    private object Create(Call call, Session session)
    {
        // Profile and language are read before Add inserts the row. In the other order a bad field
        // would leave a blank player behind, since a refusal still commits.
        var profile = Profile.From(call);
        var language = Language.Of(call.Text("language"));
        return players.Save(profile.ApplyTo(players.Add(session)) with { Language = language.Code }).ToAnswer();
    }

    private object CurrentSubtopic(Call call, Session session)
    {
        var subtopic = players.Get(session, call.QueryNumber("playerId")).Subtopic;
        return new
        {
            Subtopic = subtopic.Id,
            topic = subtopic.Topic.NameIn(call.Language),
            subtopic_name = subtopic.NameIn(call.Language),
        };
    }
}
