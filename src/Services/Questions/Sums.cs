/*
 * Draws arithmetic exercises as Sum records: terms to show, the answer, and wrong answers that
 * typical mistakes would give. The methods that take sizes or a sign return a closure, which draws
 * fresh numbers from author.Dice whenever it is called; those that take an Author have the shape
 * of SumSource themselves. Operands come before the question: Parts splits a total, or factors are
 * drawn, and the answer follows from them instead of being solved for. Of puts plain two-number
 * sums together and lets the author write the numbers.
 */
namespace Marrowvale.Services.Questions;

/// <summary>The kinds of sum that the curriculum draws on, each in a size to suit a grade.</summary>
internal static class Sums
{
    public const string Plus = "+";
    public const string Minus = "−";
    public const string Times = "×";
    public const string Over = "÷";

    /// <summary>
    /// A decimal, so tenths stay exact: 37 * 0.1m is 3.7 with no binary rounding to spoil a
    /// comparison of answers.
    /// </summary>
    private const decimal Tenth = 0.1m;

    public static SumSource Counting(int lowest, int highest) =>
        author =>
        {
            var count = author.Dice.Between(lowest, highest);
            return new Sum(count, Sprites.Group(author.Dice.One(Sprites.Things), count));
        };

    public static SumSource Numbers(int lowest, int highest) =>
        author =>
        {
            var number = author.Dice.Between(lowest, highest);
            return new Sum(number, author.Number(number));
        };

    public static SumSource AddingPictures(int highest) =>
        author =>
        {
            // A total of 2 is the least that leaves a picture on both sides of the sign.
            var (left, right) = Parts(author.Dice, 2, highest);
            var thing = author.Dice.One(Sprites.Things);
            return new Sum(left + right, Sprites.Line(thing, left), Plus, Sprites.Line(thing, right));
        };

    public static SumSource Adding(int lowest, int highest, bool carries = true) =>
        author =>
        {
            var (left, right) = Parts(author.Dice, lowest, highest, carries);
            // The difference serves as the slip for small sums, where a child took away instead: 7
            // + 5 offers 2.
            return Of(author, left + right, left, Plus, right) with
            {
                Slips = CarrySlips(left + right, Math.Abs(left - right)),
            };
        };

    public static SumSource Subtracting(int lowest, int highest, bool borrows = true) =>
        author =>
        {
            // Splitting the whole keeps the answer at 1 or more. For a whole of 47 split into 23
            // and 24, the question is 47 − 24 and the answer 23.
            var (rest, taken) = Parts(author.Dice, lowest, highest, borrows);
            return Of(author, rest, rest + taken, Minus, taken) with { Slips = CarrySlips(rest, taken) };
        };

    public static SumSource MissingPart(int lowest, int highest) =>
        author =>
        {
            var (known, missing) = Parts(author.Dice, lowest, highest);
            var part = author.Number(known);
            var whole = author.Number(known + missing);
            // The gap is a term of its own, so Sum.Question adds no second one. With 3 known and 5
            // missing this reads "3 + ? = 8" or "8 − ? = 3"; both answer 5, with slips 3 and 8.
            string[] terms = author.Dice.Coin() ? [part, Plus, "?", "=", whole] : [whole, Minus, "?", "=", part];
            return new Sum(missing, terms) { Slips = [known, known + missing] };
        };

    public static SumSource Multiplying(Range left, IReadOnlyList<int> tables) =>
        author =>
        {
            // The Range merely carries two bounds. Value drops a from-the-end mark, so pass plain
            // ends such as 2..9.
            var a = author.Dice.Between(left.Start.Value, left.End.Value);
            var b = author.Dice.One(tables);
            // The slips are one row or column off in the table: 6 × 7 gives 49, 35, 48 and 36.
            return Of(author, a * b, a, Times, b) with { Slips = [(a + 1) * b, (a - 1) * b, a * (b + 1), a * (b - 1)] };
        };

    public static SumSource Dividing(Range answers, IReadOnlyList<int> tables) =>
        author =>
        {
            // Quotient and divisor are drawn and the dividend is their product, so nothing is left
            // over: 6 and 4 give 24 ÷ 4. The tables must not hold 0.
            var share = author.Dice.Between(answers.Start.Value, answers.End.Value);
            var by = author.Dice.One(tables);
            return Of(author, share, share * by, Over, by);
        };

    public static SumSource Decimals(string sign) =>
        author =>
        {
            // No whole numbers, so that every answer has its decimal mark.
            var (a, b) = Dice.Until(
                () => Parts(author.Dice, 12, 99),
                parts => parts.Left % 10 != 0 && parts.Right % 10 != 0 && (parts.Left + parts.Right) % 10 != 0
            );
            // With a = 37 and b = 48, plus gives 3.7 + 4.8 = 8.5. Another sign is taken for minus
            // and gives 8.5 − 4.8 = 3.7.
            var (left, answer) = sign == Plus ? (a * Tenth, (a + b) * Tenth) : ((a + b) * Tenth, a * Tenth);
            return Of(author, answer, left, sign, b * Tenth) with { Step = Tenth, Slips = [answer - 1, answer + 1] };
        };

    public static Sum FractionOf(Author author)
    {
        // The whole is a multiple of the denominator, which keeps the answer whole. For 2/5 and a
        // share of 4 the question is about 20, the answer is 8, and the slips are one part, 4, and
        // the parts left over, 12.
        var fraction = Fraction.Draw(author.Dice, 6);
        var share = author.Dice.Between(2, 9);
        var text = author.Language.Format("Label_Of", fraction, share * fraction.Bottom).Split(' ');
        return new Sum(share * fraction.Top, text) { Slips = [share, share * (fraction.Bottom - fraction.Top)] };
    }

    public static Sum Fractions(Author author)
    {
        var fraction = Fraction.Draw(author.Dice, 8);
        // Without the cast, 3 / 4 would be an integer division and give 0 instead of 0.75.
        return new Sum((decimal)fraction.Top / fraction.Bottom, fraction.ToString());
    }

    public static Sum TwoSteps(Author author)
    {
        var (a, b) = Parts(author.Dice, 12, 50);
        var c = author.Dice.Between(2, 9);
        // The slips leave out the last step or add it: 20 + 15 − 4 is 31, with 35 and 39.
        return new Sum(a + b - c, author.Number(a), Plus, author.Number(b), Minus, author.Number(c))
        {
            Slips = [a + b, a + b + c],
        };
    }

    public static Sum TimesFirst(Author author)
    {
        var a = author.Dice.Between(2, 20);
        var b = author.Dice.Between(2, 9);
        var c = author.Dice.Between(2, 9);
        // The first slip works from left to right: 4 + 3 × 5 is 19, but 35 that way.
        return new Sum(a + b * c, author.Number(a), Plus, author.Number(b), Times, author.Number(c))
        {
            Slips = [(a + b) * c, a + b + c],
        };
    }

    public static Sum Brackets(Author author)
    {
        var (a, b) = Parts(author.Dice, 5, 12);
        var c = author.Dice.Between(2, 9);
        // The brackets are separate terms, and Sum.Text closes the spaces inside them. (4 + 3) × 5
        // is 35; ignoring the brackets gives 19, and multiplying just the first number gives 23.
        return new Sum((a + b) * c, "(", author.Number(a), Plus, author.Number(b), ")", Times, author.Number(c))
        {
            Slips = [a + b * c, a * c + b],
        };
    }

    private static Sum Of(Author author, decimal answer, decimal left, string sign, decimal right) =>
        new(answer, author.Number(left), sign, author.Number(right));

    /// <summary>Splits a total in two, neither part tiny beside the other.</summary>
    private static (int Left, int Right) Parts(Dice dice, int lowestTotal, int highestTotal, bool carries = true)
    {
        // The total must be at least 2. A total of 50 is split between 10 and 40; below 10 the
        // smaller part may be 1.
        var total = dice.Between(lowestTotal, highestTotal);
        var least = Math.Max(1, total / 5);
        var left = dice.Between(least, total - least);
        // A ones digit larger than the total's shows a carry: 42 as 25 + 17 is drawn again, total
        // included, while 21 + 21 stands.
        return carries || left % 10 <= total % 10
            ? (left, total - left)
            : Parts(dice, lowestTotal, highestTotal, carries);
    }

    /// <summary>
    /// Slips are a lost or extra ten, and a hundred too above 200: 135 gives 125 and 145. Up to 20
    /// the caller's own slip is used, if it is no more than 20 itself.
    /// </summary>
    private static decimal[] CarrySlips(int answer, int smallSlip) =>
        answer switch
        {
            > 200 => [answer - 100, answer - 10, answer + 10, answer + 100],
            > 20 => [answer - 10, answer + 10],
            _ => smallSlip <= 20 ? [smallSlip] : [],
        };
}
