/*
 * Plays children who answer and trace, then checks what the server makes of it: statistics, the
 * next subtopic and the tracing counts. Solve submits one judged answer, Answer a run of them,
 * Trace one character, and Batch fetches the next questions, whose SubTopicID shows where the
 * player stands. The order of submissions matters, because a player moves on after a run of right
 * answers. The helpers use the token in the Family they are given, so a test that waits for days
 * has to sign in again and put the new token there.
 */
using System.Text.Json;
using Marrowvale.Services.Questions;
using static Marrowvale.Services.Tests.Support.TestServer;

namespace Marrowvale.Services.Tests;

public sealed class ProgressTests : IDisposable
{
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task Statistics_match_what_was_submitted_week_by_week_and_outlive_a_restart()
    {
        var family = await _server.NewFamily();
        var neighbours = await _server.NewFamily("next@example.com");
        // The neighbours' right answer must not appear in the family's numbers below.
        await Answer(neighbours, "count-to-4", 1);
        await Answer(family, "count-to-4", 1, 0);
        // Eight days move the first two answers into the previous week. They also outlast the
        // token, hence the sign-in by code that follows.
        _server.Wait(TimeSpan.FromDays(8));
        await _server.Send($"POST {Users}/login/generate_otp", new { email = "parent@example.com" });
        var signIn = await _server.Send(
            $"POST {Users}/login/verify_otp",
            new { email = "parent@example.com", otp = _server.Services.Letters[0].Code }
        );
        family = family with { Token = signIn.Token };
        await Answer(family, "count-to-4", 1, 1, 1);
        // Right in the end, but after two wrong tries, so it counts as a wrong answer in the
        // statistics.
        await Solve(family, "count-to-4", answer: 1, attempts: 2);
        await Trace(family, "ABC", "M");
        _server.Restart();

        var statistics = await _server.Json(
            $"GET {Product}/v1/statistics?playerId={family.Player}",
            token: family.Token
        );

        // Math has 2 + 3 + 1 = 6 answers, of which 1 + 3 = 4 were right at once, and 4 / 6 rounds
        // to 67. The traced letter counts under preschool.
        Assert.Equal(
            """[{"subject":"math","amount":6,"correct":67},{"subject":"preschool","amount":1,"correct":100}]""",
            statistics["subjectStat"]!.ToJsonString()
        );
        // The newest week comes first. It holds three right answers, one wrong and the traced
        // letter, 4 / 5 = 80, and the week before has 1 / 2 = 50.
        Assert.Equal([80, 50, 0, 0], statistics["weekStat"]!.AsArray().Select(week => (int)week!["correct"]!));
    }

    [Fact]
    public async Task Six_answers_right_at_once_move_a_player_on_and_another_grade_and_back_loses_nothing()
    {
        var family = await _server.NewFamily();
        // The wrong third answer breaks the run, which leaves five right ones in a row: one too
        // few.
        await Answer(family, "count-to-4", 1, 1, 0, 1, 1, 1, 1, 1);
        await Answer(family, "put-together", 0, 1);
        Assert.Equal("count-to-4", (string?)(await Batch(family))["SubTopicID"]);

        // The sixth right answer completes the run. The answers to "put-together" in between
        // neither added to it nor broke it.
        await Answer(family, "count-to-4", 1);
        Assert.Equal("first-shapes", (string?)(await Batch(family))["SubTopicID"]);

        // The place in each grade is kept apart: a visit to grade 3 starts at its own subtopic,
        // and the return finds "first-shapes" again.
        foreach (var (grade, subtopic) in new[] { (100, "first-shapes"), (3, "times-tables"), (100, "first-shapes") })
        {
            await _server.Json(
                $"PUT {Users}/player",
                new
                {
                    id = family.Player,
                    nickname = "Zoë",
                    grade,
                },
                family.Token
            );
            Assert.Equal(subtopic, (string?)(await Batch(family))["SubTopicID"]);
        }
    }

    /// <summary>Whoever taps at random is judged right in the end on many panels, so only the wrong tries tell.</summary>
    [Theory]
    [InlineData("guesses", 0, 1)]
    [InlineData("slips", 7, 14)]
    [InlineData("knows", 16, 16)]
    public async Task The_level_follows_the_child(string child, int fewestSteps, int mostSteps)
    {
        const int Questions = 100;
        // The fixed seed makes the children answer alike in each run, so the bounds cannot fail by
        // chance.
        var random = new Random(1);
        foreach (var grade in Curriculum.Grades)
        {
            var family = await _server.NewFamily($"{child}-{grade}@example.com", grade);
            var subtopic = "";
            // The first batch always differs from the empty subtopic and counts as a step, which
            // brings this to 0.
            var steps = -1;
            // Counts answers and not batches. A batch that has begun is finished, so the total can
            // go a little over the limit.
            for (var asked = 0; asked < Questions; )
            {
                var batch = await Batch(family);
                // A step is counted whenever the subtopic differs from that of the batch before,
                // in whichever direction.
                var reached = (string)batch["SubTopicID"]!;
                (subtopic, steps) = (reached, reached == subtopic ? steps : steps + 1);
                foreach (var question in batch["Question"].Deserialize<Asked[]>()!)
                {
                    // NextDouble stays below 1, so a chance of 1 is always right. One who guesses
                    // gets the odds that each question itself offers.
                    var isRight =
                        random.NextDouble()
                        < child switch
                        {
                            "guesses" => question.LuckOfAGuess,
                            "slips" => 0.9,
                            _ => 1,
                        };
                    // Every child ends on the right answer, and only the number of wrong tries, 0
                    // or 1, tells them apart.
                    await Solve(family, subtopic, answer: 1, attempts: isRight ? 0 : 1);
                    asked++;
                }
            }
            // At six right answers a step, 16 steps take 96 of the 100 answers, so one who knows
            // everything lands on exactly 16.
            Assert.True(
                steps >= fewestSteps && steps <= mostSteps,
                $"In grade {grade} one who {child} got {steps} steps on."
            );
        }
    }

    [Fact]
    public async Task A_topic_chosen_in_the_hub_decides_the_next_batch()
    {
        var family = await _server.NewFamily(grade: 3);
        // The hub sends a grade and an operation and gets back the id of a subtopic, which is then
        // stored for the player.
        var chosen = await _server.Json(
            $"POST {Product}/v1/subject/subtopic",
            new { grade = 3, operation = "Division" },
            family.Token
        );
        await _server.Json(
            $"PUT {Users}/player/subtopic",
            new { id = family.Player, subtopic_id = (string?)chosen["subtopic_id"] },
            family.Token
        );

        var batch = await Batch(family, "es");

        Assert.Equal("Divisiones", (string?)batch["Topic"]);
        // ToJsonString escapes characters outside ASCII, so the division sign has to be looked for
        // in its escaped form.
        Assert.All(batch["Question"]!.AsArray(), question => Assert.Contains(@"\u00F7", question!.ToJsonString()));
        var tooHard = await _server.Send(
            $"PUT {Users}/player/subtopic",
            new { id = family.Player, subtopic_id = "brackets" },
            family.Token
        );
        Assert.Equal(400, tooHard.Status);
    }

    [Fact]
    public async Task A_test_can_ask_for_one_panel_only()
    {
        var family = await _server.NewFamily();
        _server.Services.ServeOnly(new Panel("Clock"));

        Assert.All(
            (await Batch(family))["Question"]!.AsArray(),
            question => Assert.Equal("Clock", (string?)question!["SdkTemplateIndentifier"])
        );
    }

    [Fact]
    public async Task The_balloon_does_not_ask_in_the_same_way_twice_running()
    {
        var family = await _server.NewFamily();
        var last = "";
        for (var tap = 0; tap < 40; tap++)
        {
            var question = (await Batch(family))["Question"]![0]!;
            // Arguments are evaluated from left to right: the old value of last is read before the
            // new one is assigned, so one line both compares and remembers.
            Assert.NotEqual(last, last = (string)question["SdkTemplateIndentifier"]!);
            // The answer names its question, so the server can tell which one has been dealt with
            // before the next batch.
            await Solve(family, "", answer: 1, attempts: 0, (string)question["QuestionID"]!);
        }
    }

    [Fact]
    public async Task Tracing_progression_counts_each_character_and_knows_the_last()
    {
        var family = await _server.NewFamily();
        foreach (var letter in new[] { "B", "B", "A" })
        {
            await Trace(family, "ABC", letter);
        }
        // "A" is not in the set "123". The refusal must also leave no trace, which the empty
        // second LastSubmitted confirms.
        Assert.Equal(400, (await Trace(family, "123", "A")).Status);

        var sets = await _server.Json(
            $"POST {Product}/v1/tracing/progression",
            new { playerID = $"{family.Player}" },
            family.Token
        );

        Assert.Equal(["A", ""], sets.AsArray().Select(set => (string?)set!["LastSubmitted"]));
        // The first three entries are A, B and C, traced once, twice and not at all.
        Assert.Equal([1, 2, 0], sets[0]!["Played"]!.AsObject().Take(3).Select(entry => (int)entry.Value!["count"]!));
    }

    [Theory]
    [InlineData("en", "NOP")]
    [InlineData("es", "NÑO")]
    public async Task Spanish_children_trace_their_own_letter_too(string language, string afterM)
    {
        var family = await _server.NewFamily();
        // The letter is accepted in either language, but the English list leaves it out even after
        // it has been traced.
        await Trace(family, "ABC", "Ñ");

        var sets = await _server.Json(
            $"POST {Product}/v1/tracing/progression?l={language}",
            new { playerID = $"{family.Player}" },
            family.Token
        );

        // Skipping 13 entries passes A to M, so the next three show whether Ñ follows N.
        Assert.Equal(afterM, string.Concat(sets[0]!["Played"]!.AsObject().Skip(13).Take(3).Select(entry => entry.Key)));
    }

    [Fact]
    public async Task An_account_holds_as_many_players_as_the_configuration_says()
    {
        var family = await _server.NewFamily();
        var most = (int)(await _server.Json($"GET {Product}/v1/config"))["PlayerCount"]!;
        // NewFamily has already made the first player, so counting starts at 2. It goes one beyond
        // the limit, and that last request must be refused.
        for (var count = 2; count <= most + 1; count++)
        {
            var answer = await _server.Send(
                $"POST {Users}/player",
                new { nickname = $"Child {count}", grade = 0 },
                family.Token
            );
            Assert.Equal(count <= most ? 200 : 400, answer.Status);
        }
    }

    private Task<JsonNode> Batch(Family family, string language = "en") =>
        _server.Json($"POST {Product}/v2/question", new { player_id = $"{family.Player}", language }, family.Token);

    /// <summary>
    /// Returns the whole answer instead of its JSON, so a test can check for a refusal.
    /// </summary>
    private Task<Answer> Trace(Family family, string set, string character) =>
        _server.Send(
            $"POST {Product}/v1/toddler/solution",
            new
            {
                player_id = $"{family.Player}",
                sub_subject = set,
                character,
            },
            family.Token
        );

    /// <summary>
    /// Each mark is 1 for right or 0 for wrong, at the first try. They are sent one after another
    /// because their order decides the run.
    /// </summary>
    private async Task Answer(Family family, string subtopic, params int[] marks)
    {
        foreach (var answer in marks)
        {
            await Solve(family, subtopic, answer, attempts: 0);
        }
    }

    /// <summary>
    /// An answer of 1 means right in the end and attempts counts the wrong tries before it. Only 1
    /// with no attempts counts as right. The subject is "math" whatever the subtopic.
    /// </summary>
    private Task<JsonNode> Solve(Family family, string subtopic, int answer, int attempts, string question = "") =>
        _server.Json(
            $"POST {Product}/v2/solution",
            new
            {
                player_id = $"{family.Player}",
                question_id = question,
                subtopic_id = subtopic,
                subject = "math",
                answer,
                attempts,
            },
            family.Token
        );
}
