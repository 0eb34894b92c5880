/*
 * Writes a large bank of questions from every subtopic, language and recipe and holds them against
 * the rules: correct marks, room on the panel, the limits of a grade and enough variety. The bank
 * is static, so it is made once and shared by all tests, which only read it. Each question is
 * turned into JSON and read back, so the checks see what a client would receive. ForEach runs a
 * check over the bank and reports the question that fails. Only the test for repeated questions
 * needs a server, and it makes its own.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Marrowvale.Services.Questions;
using Marrowvale.Services.Wording;

namespace Marrowvale.Services.Tests;

public sealed class QuestionTests
{
    /// <summary>
    /// Counts both languages together: each gets 18 sequence numbers per recipe.
    /// </summary>
    private const int PerRecipe = 36;

    /// <summary>
    /// The dice are seeded from the subtopic and language, so each run makes the same bank: grade
    /// 2, sequence 3, column 1 gives 200 + 6 + 1 = 207. One author serves all recipes of a subtopic
    /// in a language, so a change in how one recipe throws the dice also alters the questions after
    /// it.
    /// </summary>
    private static readonly (Subtopic Subtopic, string Json, Asked Question)[] Bank =
    [
        .. from subtopic in Curriculum.All
        from language in Language.All
        let author = new Author(new Dice(subtopic.Grade * 100 + subtopic.Sequence * 2 + language.Column), language)
        from recipe in subtopic.Recipes
        from sequence in Enumerable.Range(1, PerRecipe / 2)
        let json = JsonSerializer.Serialize(recipe.Ask(author, sequence, ""))
        select (subtopic, json, JsonSerializer.Deserialize<Asked>(json)!),
    ];

    /// <summary>The fewest and most entries that each panel has room for, as docs/questions.md promises them.</summary>
    private static readonly Dictionary<string, (Range Shown, Range Options, Range Matching)> Room = new()
    {
        ["2-4RowTemplate"] = (0..0, 2..4, 0..0),
        ["2-4ColumnTemplate"] = (0..0, 2..4, 0..0),
        ["4_Button_Grid"] = (0..0, 4..4, 0..0),
        ["5-10ButtonGrid"] = (0..0, 5..10, 0..0),
        ["ButtonTap"] = (1..4, 3..4, 0..0),
        ["SliderTemplate"] = (1..4, 1..1, 0..0),
        ["SBS"] = (1..1, 3..3, 0..0),
        ["Color_1C"] = (0..0, 2..10, 3..3),
        ["Color_3C"] = (0..0, 6..6, 3..3),
        ["DragDrop1"] = (1..1, 4..5, 4..4),
        ["DragDrop2"] = (0..0, 3..3, 3..3),
        ["DragDrop3"] = (0..0, 3..3, 3..3),
        ["DragDrop4"] = (0..0, 2..4, 2..4),
        ["DragDrop5"] = (1..1, 1..2, 5..5),
        ["DragDrop6"] = (0..0, 3..3, 3..3),
        ["Clock"] = (0..0, 2..2, 0..0),
        ["MatchLine"] = (0..0, 3..3, 3..3),
        ["TapCard"] = (4..4, 0..0, 0..0),
        ["Keypad1"] = (4..4, 10..10, 0..0),
        ["Keypad2"] = (3..3, 10..10, 0..0),
        ["Keypad3"] = (4..4, 11..11, 0..0),
    };

    [Fact]
    public void Working_out_ten_thousand_questions_agrees_with_their_marked_answers()
    {
        // Guards the other tests as well: a bank that shrank would let them pass with little
        // checked.
        Assert.True(Bank.Length >= 10_000, $"only {Bank.Length}");
        ForEach(Marker.Check);
    }

    [Fact]
    public void Every_question_fits_its_panel_and_names_only_sprites_that_exist()
    {
        ForEach(question =>
        {
            // A panel that is missing from Room throws here. The ranges serve as pairs of bounds
            // with both ends included, so 2..4 allows four entries, unlike in slicing.
            var room = Room[question.SdkTemplateIndentifier];
            Assert.InRange(question.QuestionData.Length, room.Shown.Start.Value, room.Shown.End.Value);
            Assert.InRange(question.OptionData.Length, room.Options.Start.Value, room.Options.End.Value);
            Assert.InRange(question.MatchingData.Length, room.Matching.Start.Value, room.Matching.End.Value);
            // Tags are taken out first, because only the characters that a child sees count
            // towards the 60.
            Assert.InRange(Regex.Replace(question.BubbleQuestionText, "<[^>]*>", "").Length, 1, 60);
            foreach (Match tag in Regex.Matches(Everything(question), "<sprite=\"(\\w+)\" name=\"(\\w+)\""))
            {
                // The first part of a tag names the sheet, which decides the list that its sprite
                // must be in.
                Assert.Contains(
                    tag.Groups[2].Value,
                    tag.Groups[1].Value == Sprites.ThingSheet ? Sprites.Things : Sprites.Shapes
                );
            }
        });
    }

    [Fact]
    public void Every_panel_that_can_end_is_served_and_no_other()
    {
        var layouts = QuestionSamples.Panels.ToLookup(panel => panel.Template, panel => panel.Layout);

        // Room and the samples must name the same panels, so adding or removing one takes a change
        // in both.
        Assert.Equal(Room.Keys.Order(), layouts.Select(template => template.Key).Order());
        Assert.Equal(["Type1", "Type2", "Type3", "Type4", "Type5"], layouts["ButtonTap"]);
        Assert.Equal(["Type1", "Type2", "Type3", "Type4"], layouts["SliderTemplate"]);
        Assert.Equal(["Type1", "decrease", "increase"], layouts["DragDrop1"]);
        Assert.All(
            QuestionSamples.Panels,
            panel => Assert.Contains($"\"{panel.Template}\"", QuestionSamples.Json(panel, seed: 99))
        );
    }

    /// <summary>
    /// The string lists single characters that the grade must not meet: grade 2 may see "×" but not
    /// "÷", and the empty string for grade 3 bars none.
    /// </summary>
    [Theory]
    [InlineData(Curriculum.PreschoolGrade, 10, "×÷−/")]
    [InlineData(0, 20, "×÷/")]
    [InlineData(1, 30, "×÷/")]
    [InlineData(2, 130, "÷")]
    [InlineData(3, 1300, "")]
    public void A_grade_meets_no_number_or_sign_beyond_it(int grade, int highest, string unknownSigns)
    {
        foreach (var (_, _, question) in Bank.Where(entry => entry.Subtopic.Grade == grade))
        {
            // Digits inside tags do not count. A space takes the place of each tag, so that
            // numbers on either side of it do not run together.
            var text = Regex.Replace(Everything(question), "<[^>]*>", " ");
            Assert.All(Regex.Matches(text, @"\d+"), number => Assert.True(int.Parse(number.Value) <= highest, text));
            Assert.DoesNotContain(text, unknownSigns.Contains);
            // Looks at the text with its tags, since the sprites have been removed from the other.
            Assert.True(grade != Curriculum.PreschoolGrade || Everything(question).Contains("<sprite"), text);
            Assert.True(
                grade is >= 1 and <= 5 || question.SdkTemplateIndentifier != "SBS",
                "\"<\" and \">\" come with school"
            );
        }
    }

    [Fact]
    public void Sums_in_two_digits_begin_without_carrying()
    {
        foreach (var (subtopic, _, question) in Bank.Where(entry => entry.Subtopic.Id.Contains("-without-")))
        {
            // Takes the last digit on each side of the sign: "34 + 25" gives 4 and 5, and 4 + 5 =
            // 9 stays below 10. With a minus the left digit must be at least the right one. A
            // question without such a sum fails too, because int.Parse gets an empty text.
            var sum = Regex.Match(Everything(question), @"(\d) +([+−]) +\d*(\d)\b").Groups;
            var left = int.Parse(sum[1].Value);
            var right = int.Parse(sum[3].Value);
            Assert.True(sum[2].Value == "+" ? left + right < 10 : left >= right, $"{subtopic.Id}: {sum[0].Value}");
        }
    }

    /// <summary>On these panels a hand shows the answer to a child who takes a few seconds.</summary>
    [Fact]
    public void Long_divisions_and_decimals_stay_off_the_panels_that_soon_tell()
    {
        var told = Bank.Select(entry => entry.Question)
            .Where(it => it.SdkTemplateIndentifier is "TapCard" or "MatchLine");
        // Finds a dividend of three digits, or a decimal written with a point or a comma.
        Assert.All(told, question => Assert.DoesNotMatch(@"\d{3} ÷|\d[.,]\d", Everything(question)));
    }

    [Fact]
    public void Questions_vary_and_no_place_is_a_safe_bet()
    {
        // More than a fifth of a subtopic's questions must differ, so 180 questions need at least
        // 37 different ones.
        Assert.All(
            Bank.GroupBy(entry => entry.Subtopic.Id, entry => Everything(entry.Question)),
            subtopic => Assert.True(subtopic.Distinct().Count() > subtopic.Count() / 5, subtopic.Key)
        );
        var places = Bank.Select(entry => entry.Question)
            .Where(question => question is { SdkTemplateIndentifier: "ButtonTap", OptionData.Length: 4 })
            .Select(question => Array.FindIndex(question.OptionData, option => option.IsTrue))
            .ToList();
        // With four places an even spread is 25 percent each. The wide bounds allow for chance but
        // catch a place that is clearly favoured or avoided.
        Assert.All(
            Enumerable.Range(0, 4),
            place => Assert.InRange(places.Count(each => each == place) * 100 / places.Count, 12, 40)
        );
    }

    [Fact]
    public async Task No_batch_asks_the_same_thing_twice()
    {
        using var server = new TestServer();
        var family = await server.NewFamily();
        // The grade is set before the subtopic, because the server refuses a subtopic that does
        // not suit the player's grade.
        foreach (var subtopic in Curriculum.All)
        {
            await server.Json(
                $"PUT {TestServer.Users}/player",
                new
                {
                    id = family.Player,
                    nickname = "Mia",
                    grade = subtopic.Grade,
                },
                family.Token
            );
            await server.Json(
                $"PUT {TestServer.Users}/player/subtopic",
                new { id = family.Player, subtopic_id = subtopic.Id },
                family.Token
            );
            // None of the questions is answered, so the player stays on this subtopic for all 40
            // batches.
            for (var i = 0; i < 40; i++)
            {
                var batch = await server.Json(
                    $"POST {TestServer.Product}/v2/question",
                    new { player_id = family.Player, language = "en" },
                    family.Token
                );
                Assert.Distinct(batch["Question"].Deserialize<Asked[]>()!.Select(question => question.Task));
            }
        }
    }

    /// <summary>
    /// Joins both texts of each shown, option and matching entry, with tags still in them, and adds
    /// the balloon's text. On the Clock panel the balloon is left out, so checks built on this do
    /// not see it.
    /// </summary>
    private static string Everything(Asked question) =>
        string.Join(
            ' ',
            question
                .QuestionData.Concat(question.OptionData)
                .Concat(question.MatchingData)
                .Select(entry => $"{entry.Text1} {entry.Text2}")
        ) + (question.SdkTemplateIndentifier == "Clock" ? "" : $" {question.BubbleQuestionText}");

    private static void ForEach(Action<Asked> check)
    {
        foreach (var (subtopic, json, question) in Bank)
        {
            var failure = Record.Exception(() => check(question));
            Assert.True(failure is null, failure is null ? "" : $"{subtopic.Id}: {Regex.Unescape(json)}\n{failure}");
        }
    }
}
