/*
 * Registers the routes that report answers, tracings and viewings, and those that read progress
 * back. Each handler first fetches the player through the session, which refuses ids outside the
 * family, and then uses that player's id for the record. Only solutions change the player;
 * tracings and viewings are just recorded.
 */
using Marrowvale.Services.Accounts;
using Marrowvale.Services.Catalogue;
using Marrowvale.Services.Players;
using Marrowvale.Services.Questions;
using static Marrowvale.Services.Hosting.Router;

namespace Marrowvale.Services.Progress;

/// <summary>Takes what a player has done, moves them on through their grade, and tells the parents how it goes.</summary>
internal sealed class ProgressRoutes(PlayerStore players, Records records)
{
    private const int RightAnswersToMoveOn = 6;

    public void AddTo(Router router)
    {
        router.Family($"POST {ProductService}/v2/solution", TakeSolution);
        router.Family($"POST {ProductService}/v1/toddler/solution", TakeTracing);
        router.Family($"POST {ProductService}/v1/tracing/progression", TracingProgression);
        router.Family($"POST {ProductService}/v1/videos/consumed", TakeViewing);
        router.Family(
            $"GET {ProductService}/v1/statistics",
            (call, session) => records.StatisticsOf(players.Get(session, call.QueryNumber("playerId")))
        );
    }

    /// <summary>Only answers that are right at once count: whoever taps everything ends up right as well.</summary>
    private static Player After(Solution solution, Player player)
    {
        // A wrong answer or one with earlier attempts resets the run to 0. With 5 stored, an
        // answer right at once makes 6, so the player moves to the next subtopic and At sets the
        // count back to 0.
        var inARow = solution.IsRight && solution.Attempts == 0 ? player.RightInSubtopic + 1 : 0;
        return inARow >= RightAnswersToMoveOn
            ? player.At(Curriculum.After(player.Subtopic))
            : player with
            {
                RightInSubtopic = inARow,
            };
    }

    private Reply TakeSolution(Call call, Session session)
    {
        var player = players.Get(session, call.Number("player_id"));
        var solution = new Solution(
            player.Id,
            call.Text("question_id"),
            call.Text("subtopic_id"),
            Player.SubjectOf(call.Text("subject")),
            call.Number("answer") == 1,
            call.Number("attempts", 0),
            call.Seconds("answer_time")
        );
        records.Add(solution);
        // An answer for any other subtopic, such as one sent after the player has moved on, is
        // recorded but leaves the count alone.
        if (solution.SubtopicId == player.Subtopic.Id)
        {
            players.Save(After(solution, player));
        }
        return Reply.Done;
    }

    private Reply TakeTracing(Call call, Session session)
    {
        var player = players.Get(session, call.Number("player_id"));
        var tracing = new Tracing(player.Id, call.Text("sub_subject"), call.Text("character"));
        // Set and character have to match together and in case: "7" in "ABC" is refused, and so is
        // "a".
        if (!TracingSet.All.Any(set => set.Name == tracing.Set && set.Holds(tracing.Character)))
        {
            throw Refusal.Malformed();
        }
        records.Add(tracing);
        return Reply.Done;
    }

    private object TracingProgression(Call call, Session session)
    {
        var player = players.Get(session, call.Number("playerID"));
        // Keeps the order of recording, on which Progression relies to take the last entry as the
        // latest.
        var tracings = records.Tracings().FindAll(tracing => tracing.PlayerId == player.Id);
        return TracingSet.All.Select(set => set.Progression(tracings, call.Language));
    }

    private Reply TakeViewing(Call call, Session session)
    {
        var player = players.Get(session, call.Number("PlayerID"));
        var viewing = new Viewing(player.Id, call.Number("VideoID"), call.Number("ScreenTime"));
        // Zero seconds pass; a negative time or an unknown film is refused before anything is
        // recorded.
        if (viewing.Seconds < 0 || !Film.All.Any(film => film.Id == viewing.VideoId))
        {
            throw Refusal.Malformed();
        }
        records.Add(viewing);
        return Reply.Done;
    }
}
