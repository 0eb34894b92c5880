namespace Marrowvale.Services.Questions.Recipes;

/// <summary>Questions that are answered on a keypad.</summary>
internal static class Typing
{
    private static readonly string[] Digits = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "0"];

    /// <summary>This keypad types from the right, which would baffle a child here, so its answers have one digit.</summary>
    public static Recipe OneDigit(SumSource source) =>
        new(
            Panel.Keypad(1),
            author => InCells(author, Dice.Until(() => source(author), sum => sum.Answer < 10), Digits)
        );

    /// <summary>Written one above the other and worked from the ones, as on paper.</summary>
    public static Recipe InColumns(SumSource source) =>
        new(
            Panel.Keypad(2),
            author =>
            {
                var sum = source(author);
                return Keypad(author, "Column", sum, sum.Terms, Digits);
            }
        );

    public static Recipe LeftToRight(SumSource source) =>
        new(Panel.Keypad(3), author => InCells(author, source(author), [.. Digits, author.Language.DecimalMark]));

    private static Draft InCells(Author author, Sum sum, string[] keys) =>
        Keypad(author, "Type", sum, [.. sum.Terms, "="], keys);

    private static Draft Keypad(Author author, string prompt, Sum sum, string[] cells, string[] keys) =>
        new(prompt)
        {
            Task = sum.Figures,
            Shown = [.. cells.Select(cell => new Line(cell))],
            Options = Author.Numbered(keys.Select(key => new Item(key))),
            Answer = author.Number(sum.Answer),
        };
}
