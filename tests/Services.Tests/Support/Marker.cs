/*
 * Works out a question's answer from its shown text and asserts that the marked answer agrees.
 * Check first asks RuleForChoices for a predicate; if there is one, CheckChoices runs it over the
 * choices, and otherwise Check judges typed, coloured and clock answers itself or hands the
 * question to CheckTiles. Value and Fits from Arithmetic evaluate the sums, so 2 + 3 and 5 count
 * as the same. Nothing is kept between calls, and a mismatch shows up as a failed assertion.
 */
using System.Text.RegularExpressions;
using static Marrowvale.Services.Tests.Support.Arithmetic;

namespace Marrowvale.Services.Tests.Support;

/// <summary>Answers a question from what it shows, and insists that the marked answer is the same.</summary>
internal static class Marker
{
    public static void Check(Asked question)
    {
        if (RuleForChoices(question) is { } isRight)
        {
            CheckChoices(question, isRight);
            return;
        }
        switch (question.TemplateSubType)
        {
            case "Type" or "Column":
                // The spaces between cells matter, since Fits splits on an equals sign with a
                // space on either side: 3, +, ?, =, 7 becomes 3 + ? = 7, and the answer 4 replaces
                // the gap.
                Assert.True(
                    Fits(string.Join(' ', question.QuestionData.Select(cell => cell.Text1)), question.CorrectAnswer)
                );
                Assert.All(
                    question.CorrectAnswer,
                    key => Assert.Single(question.OptionData, option => option.Text1 == $"{key}")
                );
                break;
            case "Colour" or "ColourFraction":
                var cells = question.OptionData.Length;
                // For a fraction the subject is a share of the cells: 8 cells and 3/4 give 8 × 3/4
                // = 6.
                Assert.True(
                    Fits(
                        question.TemplateSubType == "Colour" ? question.Subject : $"{cells} × {question.Subject}",
                        question.CorrectAnswer
                    )
                );
                Assert.InRange(Value(question.CorrectAnswer), 1, cells - 1);
                break;
            case "Clock":
                var asked = question.OptionData[0];
                var start = question.OptionData[1];
                Assert.Equal(
                    TimeOnly.Parse(question.Subject),
                    new TimeOnly(int.Parse(asked.Text1), int.Parse(asked.Text2))
                );
                // Hours run from 1 to 12 and minutes in fives without a leading zero: 3:5 passes,
                // 3:05 and 3:7 do not.
                Assert.Matches("^([1-9]|1[0-2]):(0|5|[1-5][05])$", $"{asked.Text1}:{asked.Text2}");
                Assert.True(asked.Text1 != start.Text1 && asked.Text2 != start.Text2);
                break;
            default:
                CheckTiles(question);
                break;
        }
    }

    /// <summary>
    /// Null sends Check on to its switch. Whatever follows the first underscore is ignored. The
    /// rules index the board when they run, not when they are picked, so a subtype whose rule does
    /// without the board may leave it empty.
    /// </summary>
    private static Func<string, bool>? RuleForChoices(Asked question)
    {
        var board = question.QuestionData;
        // Code folds the later rows into the first, replacing symbols by numbers before the sum is
        // tried. Compare turns <, = and > into -1, 0 and 1 by their place in the string, so 3
        // against 5 has sign -1 and wants <. Most and Fewest call tied choices right, and
        // CheckChoices then rejects the question for having two.
        return question.TemplateSubType.Split('_')[0] switch
        {
            "Count" or "Missing" or "NameFraction" => choice => Fits(board[0].Text1, choice),
            "Solve" or "FindGroup" or "FindSum" or "CollectSum" or "CollectSums" => choice =>
                Fits(question.Subject, choice),
            "Altogether" => choice =>
                Fits($"{board[^1].Text1} + {board[^1].Text2}", choice)
                && (board.Length == 1 || Fits(board[0].Text1, choice)),
            "TakenAway" => choice => Fits(board[0].Text1, choice) && Fits(board[1].Text1, choice),
            "Code" => choice =>
                Fits(board[1..].Aggregate(board[0].Text1, (sum, row) => sum.Replace(row.Text1, row.Text2)), choice),
            "Most" or "Biggest" => choice => question.Choices.All(other => Value(other.Text1) <= Value(choice)),
            "Fewest" or "Smallest" => choice => question.Choices.All(other => Value(other.Text1) >= Value(choice)),
            "Compare" => choice =>
                "<=>".IndexOf(choice) - 1 == Math.Sign(Value(board[0].Text1) - Value(board[0].Text2)),
            "Even" => choice => Value(choice) % 2 == 0,
            "Odd" => choice => Value(choice) % 2 == 1,
            "Multiples" => choice => Value(choice) % Value(question.Subject) == 0,
            "CommonFactor" => choice => Value(choice) == GreatestFactor(board),
            "FindShape" or "ColourShapes" or "CollectShape" or "CollectShapes" => choice =>
                ShapeIn(choice) == ShapeIn(question.BubbleQuestionText),
            "Sides" => choice => Value(choice) == SidesOf(board[0].Text1),
            "Area" => choice => Value(choice) == Length(board[1].Text1) * Length(board[1].Text2),
            "Perimeter" => choice => Value(choice) == 2 * Length(board[1].Text1) + 2 * Length(board[1].Text2),
            _ => null,
        };
    }

    private static void CheckChoices(Asked question, Func<string, bool> isRight)
    {
        var choices = question.Choices;
        // Compared in order, so a right choice left unmarked fails as well as a wrong one marked.
        Assert.Equal(choices.Select(choice => isRight(choice.Text1)), choices.Select(choice => choice.IsTrue));
        var takesSeveral =
            question.TemplateSubType
            is "Even"
                or "Odd"
                or "Multiples"
                or "ColourShapes"
                or "CollectShapes"
                or "CollectSums";
        // Exactly one is right, or, where several may be taken, at least one stays wrong: 1 to 5
        // of 6.
        Assert.InRange(choices.Count(choice => choice.IsTrue), 1, takesSeveral ? choices.Length - 1 : 1);
        // The shapes to colour are meant to be alike.
        AllDifferent(choices.Where(choice => !(choice.IsTrue && question.TemplateSubType == "ColourShapes")));
    }

    private static void CheckTiles(Asked question)
    {
        var slots = question.OptionData;
        // A slot with IsTrue is a gap, filled here by the tile of the same index; the others show
        // their own text.
        var filled = slots.Select(slot => slot.IsTrue ? question.TileFor(slot).Shown : slot.Shown).ToArray();
        AllDifferent([.. question.MatchingData, .. slots.Where(slot => !slot.IsTrue)]);
        switch (question.TemplateSubType)
        {
            case "Sequence":
                // Equal steps leave one distinct value: 2, 4, 6, 8 rises by 2, 2, 2. A row of one
                // entry has no step and fails.
                Assert.Single(Rises(filled).Distinct());
                break;
            case "Increase" or "IncreaseGroups" or "Decrease":
                Assert.All(
                    Rises(filled),
                    rise => Assert.Equal(question.TemplateSubType == "Decrease" ? -1 : 1, Math.Sign(rise))
                );
                break;
            case "Build":
                Assert.True(Fits(question.Subject, string.Concat(filled)));
                break;
            default:
                // Every tile is tried in every slot: exactly its own must suit it.
                Assert.All(
                    slots,
                    slot =>
                        Assert.All(
                            question.MatchingData,
                            tile => Assert.Equal(slot.index == tile.index, Suits(question, slot, tile))
                        )
                );
                break;
        }
    }

    /// <summary>
    /// A subtype not listed throws as soon as a tile is tried, so a new one needs a rule here or an
    /// earlier case.
    /// </summary>
    private static bool Suits(Asked question, Entry slot, Entry tile) =>
        question.TemplateSubType switch
        {
            "SortShapes" => ShapeIn(slot.Text1) == ShapeIn(tile.Text1),
            "JoinSides" => SidesOf(slot.Text1) == Value(tile.Text1),
            "PairGroups" or "PairSums" or "JoinGroups" or "JoinSums" or "JoinFractions" => Fits(
                question.SdkTemplateIndentifier == "DragDrop2" ? slot.Text2 : slot.Text1,
                tile.Text1
            ),
            var task => throw new InvalidOperationException($"Nothing checks {task}"),
        };

    /// <summary>
    /// The board's rows are the two numbers, their factor lists, and the zero-based places of the
    /// shared factors in those lists. For 12, the list 1 2 3 4 6 12 with places 0 1 2 4 gives 1 2 3
    /// 6; 18 must give the same, and the last, 6, is the result. The places therefore have to run
    /// upwards.
    /// </summary>
    private static int GreatestFactor(Entry[] board)
    {
        var left = SharedFactors(board[0].Text1, board[1].Text1, board[2].Text1);
        Assert.Equal(left, SharedFactors(board[0].Text2, board[1].Text2, board[2].Text2));
        var greatest = (int)
            System.Numerics.BigInteger.GreatestCommonDivisor(int.Parse(board[0].Text1), int.Parse(board[0].Text2));
        Assert.Equal(greatest, left[^1]);
        // With 1 and the answer alone, the highlights would give it away.
        Assert.True(left.Length > 2);
        return greatest;

        static int[] SharedFactors(string number, string list, string places)
        {
            var factors = list.Split(' ').Select(int.Parse).ToArray();
            // The list must be complete and ascending. Candidates stop at 100, so a larger number
            // would not find itself among them.
            Assert.Equal(Enumerable.Range(1, 100).Where(factor => int.Parse(number) % factor == 0), factors);
            return [.. places.Split(' ').Select(place => factors[int.Parse(place)])];
        }
    }

    private static double Length(string label) => Value(Regex.Match(label, @"\d+").Value);

    private static IEnumerable<double> Rises(string[] row) =>
        row.Zip(row.Skip(1), (one, next) => Value(next) - Value(one));

    /// <summary>
    /// Compares text, not value, so 1/2 and 2/4 count as different.
    /// </summary>
    private static void AllDifferent(IEnumerable<Entry> entries) =>
        Assert.Distinct(entries.Select(entry => entry.Shown));
}
