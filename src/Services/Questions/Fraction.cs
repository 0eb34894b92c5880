/*
 * Draws a random fraction and gives it as a number to compare, a picture to show and a text to
 * choose.
 */
namespace Marrowvale.Services.Questions;

/// <summary>A fraction below one.</summary>
internal readonly record struct Fraction(int Top, int Bottom)
{
    public static Fraction Draw(Dice dice, int largestBottom)
    {
        // The bottom comes first because it limits the top: 4 allows 1 to 3.
        var bottom = dice.Between(2, largestBottom);
        return new Fraction(dice.Between(1, bottom - 1), bottom);
    }

    /// <summary>
    /// Equal for 1/2 and 2/4, which record equality keeps apart.
    /// </summary>
    public decimal Value => (decimal)Top / Bottom;

    /// <summary>A bar of squares, the counted ones in orange.</summary>
    public string Picture =>
        string.Concat(Enumerable.Repeat(Sprites.Shape("square", Sprites.Orange), Top))
        + string.Concat(Enumerable.Repeat(Sprites.Shape("square"), Bottom - Top));

    public override string ToString() => Invariant($"{Top}/{Bottom}");
}
