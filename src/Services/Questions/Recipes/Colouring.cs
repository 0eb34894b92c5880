/*
 * Builds the crayon recipes: a panel goes together with a function that draws the numbers when a
 * question is made and passes them to Cells, which lays out the cells, palette and answer. The
 * answer is how many cells to colour, not which ones. ShapePlay.Colour takes its crayons from
 * Palette too.
 */
namespace Marrowvale.Services.Questions.Recipes;

/// <summary>Questions that are answered with a crayon. Cells carry no colour of their own: the panel adds it.</summary>
internal static class Colouring
{
    private const int MostCells = 10;
    private const int Crayons = 3;

    /// <summary>There is always a cell to spare, or the child could not go wrong.</summary>
    public static Recipe Count(int highest) =>
        new(
            Panel.ColourSome,
            author =>
            {
                var count = author.Dice.Between(1, highest);
                // Four to colour gives 5 cells, five gives 10. The spare cell depends on highest
                // staying below MostCells.
                return Cells(
                    author,
                    new Draft("Colour", author.Number(count)),
                    count < MostCells / 2 ? MostCells / 2 : MostCells,
                    count
                );
            }
        );

    public static Recipe Fractions(int largestBottom, int largestShare) =>
        new(
            Panel.ColourSome,
            author =>
            {
                var fraction = Fraction.Draw(author.Dice, largestBottom);
                // The share is the number of cells per part, capped so that the cells fit in
                // MostCells. For 3/4 the cap is 10 / 4 = 2, so at most 8 cells with 6 to colour.
                var share = author.Dice.Between(1, Math.Min(largestShare, MostCells / fraction.Bottom));
                return Cells(
                    author,
                    new Draft("ColourFraction", fraction.ToString()),
                    fraction.Bottom * share,
                    fraction.Top * share
                );
            }
        );

    public static Item[] Palette(Dice dice) =>
        Author.Numbered(
            dice.Some(Crayons, Sprites.Colours)
                .Select(colour => new Item(Sprites.Shape("crayon", colour), ColorCode: colour))
        );

    /// <summary>
    /// Repeat receives one finished item, so the shape is drawn once and the cells look alike.
    /// </summary>
    private static Draft Cells(Author author, Draft draft, int cells, int toColour) =>
        draft with
        {
            Options = Author.Numbered(
                Enumerable.Repeat(new Item(Sprites.Shape(author.Dice.One(ShapePlay.First))), cells)
            ),
            Matching = Palette(author.Dice),
            Answer = author.Number(toColour),
        };
}
