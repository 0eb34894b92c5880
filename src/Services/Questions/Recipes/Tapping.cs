/*
 * Builds the questions answered by tapping one or more choices. A recipe draws sums from its
 * source or numbers from a range, and the right answer is settled before the choices are mixed.
 * PickOne finishes the questions with one right text, also for ShapePlay.Find, and takes the first
 * text as the right one. PickAll finishes those with several right numbers. Solve and Compare fill
 * in their drafts themselves.
 */
namespace Marrowvale.Services.Questions.Recipes;

/// <summary>Questions that are answered with a tap on a button or a card.</summary>
internal static class Tapping
{
    /// <summary>The mascot shows the sum; the buttons hold numbers.</summary>
    public static Recipe Solve(Panel panel, SumSource source, int choices = 4) =>
        new(
            panel,
            author =>
            {
                // Drawn once and then reused, so that the question, the buttons and the answer
                // belong to the same sum.
                var sum = source(author);
                return new Draft("Solve", sum.Question)
                {
                    Task = sum.Figures,
                    Options = author.Choices(sum, choices),
                    Answer = author.Number(sum.Answer),
                };
            }
        );

    /// <summary>The mascot shows a number; the buttons hold sums or groups.</summary>
    public static Recipe Find(Panel panel, SumSource source, int choices = 4) =>
        new(
            panel,
            author =>
            {
                // The first sum is the one asked for. Another with the same answer would be just
                // as right but count as wrong, so the answers must differ.
                var sums = author.Different(choices, source);
                var draft = new Draft(sums[0].IsPlain ? "FindGroup" : "FindSum", author.Number(sums[0].Answer));
                return PickOne(author, panel, draft, sums.Select(sum => sum.Text).ToArray());
            }
        );

    public static Recipe Extreme(Panel panel, SumSource source, int choices = 4) =>
        new(
            panel,
            author =>
            {
                var biggest = author.Dice.Coin();
                // Sorting puts the right sum in front for PickOne: 3, 8, 5, 6 becomes 8, 6, 5, 3
                // when the biggest is asked for. A tie for first place would leave a second right
                // choice marked wrong.
                var sums = author
                    .Different(choices, source)
                    .OrderBy(sum => biggest ? -sum.Answer : sum.Answer)
                    .ToArray();
                var prompt = (sums[0].IsPictured, biggest) switch
                {
                    (true, true) => "Most",
                    (true, false) => "Fewest",
                    (false, true) => "Biggest",
                    (false, false) => "Smallest",
                };
                // The prompt is part of the Task because the same sums can be asked both ways.
                var draft = new Draft(prompt) { Task = $"{prompt} {Author.Figures(sums)}" };
                return PickOne(author, panel, draft, sums.Select(sum => sum.Text).ToArray());
            }
        );

    /// <summary>Layout 1 is for picture groups, layout 2 for numbers and sums. One in four is a tie.</summary>
    public static Recipe Compare(int layout, SumSource source) =>
        new(
            Panel.Signs(layout),
            author =>
            {
                var left = source(author);
                var tie = author.Dice.Between(1, 4) == 1;
                // Reads as (equal answers) == tie: a tie redraws until the answers match,
                // otherwise until they differ. The source must be able to do both, or the draw
                // cannot succeed.
                var right = Dice.Until(() => source(author), sum => sum.Answer == left.Answer == tie);
                string[] signs = ["<", "=", ">"];
                // The signs stand in the order of CompareTo's results -1, 0 and 1. For 3 against 5
                // it gives -1, so index 0 and "<".
                var sign = signs[left.Answer.CompareTo(right.Answer) + 1];
                return new Draft("Compare")
                {
                    Task = $"{left.Figures} ? {right.Figures}",
                    Shown = [new Line(left.Text, right.Text)],
                    Options = Author.Numbered(signs.Select(text => new Item(text, IsTrue: text == sign))),
                    Answer = sign,
                };
            }
        );

    /// <summary>
    /// PickAll needs three right and seven wrong numbers, so highest must be at least 14: asking
    /// for odd numbers takes seven even ones as the wrong buttons.
    /// </summary>
    public static Recipe OddOrEven(int highest) =>
        new(
            Panel.TenButtons,
            author =>
            {
                var rest = author.Dice.Between(0, 1);
                var draft = PickAll(
                    author,
                    new Draft(rest == 0 ? "Even" : "Odd"),
                    highest,
                    number => number % 2 == rest
                );
                // The prompt says only even or odd, so the Task takes the drawn numbers to tell
                // one question from another.
                return draft with { Task = draft.Answer };
            }
        );

    public static Recipe Multiples(IReadOnlyList<int> tables) =>
        new(
            Panel.TenButtons,
            author =>
            {
                var table = author.Dice.One(tables);
                return PickAll(
                    author,
                    new Draft("Multiples", author.Number(table)),
                    table * 10,
                    number => number % table == 0
                );
            }
        );

    /// <summary>Offers the texts in a new order; the first is the right one. Cards travel differently from buttons.</summary>
    public static Draft PickOne(Author author, Panel panel, Draft draft, string[] texts)
    {
        var options = author.Choices(texts[..1], texts[1..]);
        // Cards carry the texts as lines and are answered by the index of the right option;
        // buttons carry the options and are answered by the text itself. Single demands exactly
        // one right option.
        return panel == Panel.Cards
            ? draft with
            {
                Shown = [.. options.Select(option => new Line(option.Text1))],
                Answer = author.Number(options.Single(option => option.IsTrue).index),
            }
            : draft with
            {
                Options = options,
                Answer = texts[0],
            };
    }

    private static Draft PickAll(Author author, Draft draft, int highest, Func<int, bool> isRight)
    {
        const int Buttons = 10;
        const int RightButtons = 3;
        // Splits the range into right and wrong in one pass. A lookup gives an empty sequence for
        // a missing key, so a range without right numbers shows up only when Some is asked for
        // three.
        var numbers = Enumerable.Range(1, highest).ToLookup(isRight, number => author.Number(number));
        var right = author.Dice.Some(RightButtons, numbers[true]);
        return draft with
        {
            Options = author.Choices(right, author.Dice.Some(Buttons - RightButtons, numbers[false])),
            Answer = string.Join(' ', right),
        };
    }
}
