/*
 * Appends solutions, tracings and viewings to their tables and reads them back in the order they
 * were added. Statistics are not stored but computed from the rows at each request, so they follow
 * new records without any update step.
 */
using Marrowvale.Services.Players;

namespace Marrowvale.Services.Progress;

/// <summary>Everything that players have answered, traced and watched, and the statistics that follow from it.</summary>
internal sealed class Records(Database database, TimeProvider clock)
{
    private const int WeeksShown = 4;

    /// <summary>
    /// The values go in by position, with no column names, so their order must match the table's
    /// columns. The same holds for the other two inserts.
    /// </summary>
    public void Add(Solution solution) =>
        database.Run(
            $"""
            INSERT INTO solutions VALUES ({solution.PlayerId}, {solution.QuestionId}, {solution.SubtopicId},
                {solution.Subject}, {solution.IsRight}, {solution.Attempts}, {solution.Seconds}, {clock.GetUtcNow()})
            """
        );

    public void Add(Tracing tracing) =>
        database.Run(
            $"INSERT INTO tracings VALUES ({tracing.PlayerId}, {tracing.Set}, {tracing.Character}, {clock.GetUtcNow()})"
        );

    /// <summary>
    /// No time is stored, and viewings play no part in the statistics.
    /// </summary>
    public void Add(Viewing viewing) =>
        database.Run($"INSERT INTO viewings VALUES ({viewing.PlayerId}, {viewing.VideoId}, {viewing.Seconds})");

    /// <summary>
    /// The cast of seconds unboxes, so the column has to yield a floating-point value; a boxed
    /// integer would throw.
    /// </summary>
    public List<Solution> Solutions() =>
        database.Rows(
            $"SELECT * FROM solutions ORDER BY rowid",
            row => new Solution(
                row.Number("player"),
                row.Text("question"),
                row.Text("subtopic"),
                row.Text("subject"),
                row.Number("is_right") == 1,
                row.Number("attempts"),
                (double)row["seconds"]
            )
        );

    public List<Tracing> Tracings() =>
        database.Rows(
            $"SELECT * FROM tracings ORDER BY rowid",
            row => new Tracing(row.Number("player"), row.Text("set_name"), row.Text("character"))
        );

    public List<Viewing> Viewings() =>
        database.Rows(
            $"SELECT * FROM viewings ORDER BY rowid",
            row => new Viewing(row.Number("player"), row.Number("video"), row.Number("seconds"))
        );

    /// <summary>By week, the latest first. Right is what was right at once, and every traced character.</summary>
    public object StatisticsOf(Player player)
    {
        // Read once, so that all rows are measured against the same moment.
        var now = clock.GetUtcNow();
        // An answer that became right after 2 attempts adds to the amount but not to the correct
        // ones. UNION ALL keeps equal rows, which UNION would merge and so undercount. Whole days
        // are divided by 7: 6 days give week 0, 7 give week 1, and 28 give week 4, which is
        // missing from weekStat but still counts by subject.
        var answers = database.Rows(
            $"""
            SELECT subject, is_right AND attempts = 0 AS is_right, time FROM solutions WHERE player = {player.Id}
            UNION ALL SELECT {Player.Preschool}, 1, time FROM tracings WHERE player = {player.Id}
            """,
            row =>
                (
                    Subject: row.Text("subject"),
                    Right: row.Number("is_right"),
                    WeeksAgo: (now - row.Time("time")).Days / 7
                )
        );
        // A lookup gives an empty sequence for a missing key, so a subject or week without answers
        // needs no special case.
        var bySubject = answers.ToLookup(answer => answer.Subject, answer => answer.Right);
        var byWeek = answers.ToLookup(answer => answer.WeeksAgo, answer => answer.Right);
        return new
        {
            subjectStat = new[] { Player.Maths, Player.Preschool }.Select(subject => new
            {
                subject,
                amount = bySubject[subject].Count(),
                correct = Percent(bySubject[subject]),
            }),
            weekStat = Enumerable
                .Range(0, WeeksShown)
                .Select(ago => new { week = ago + 1, correct = Percent(byWeek[ago]) }),
        };
    }

    /// <summary>
    /// Without marks the single default 0 makes the result 0, where Average alone would throw.
    /// Halves round up: 1 right of 8 is 12.5 and gives 13.
    /// </summary>
    private static int Percent(IEnumerable<int> marks) =>
        (int)Math.Round(marks.DefaultIfEmpty().Average() * 100, MidpointRounding.AwayFromZero);
}
