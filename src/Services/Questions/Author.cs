namespace Marrowvale.Services.Questions;

/// <summary>What a recipe writes with: chance, the child's language, and the makings of a row of choices.</summary>
internal sealed record Author(Dice Dice, Language Language)
{
    public string Number(decimal value) =>
        value.ToString("0.##", CultureInfo.InvariantCulture).Replace(".", Language.DecimalMark);

    /// <summary>Sums with different answers, so that no two can be taken for each other.</summary>
    public Sum[] Different(int count, SumSource source) =>
        [.. Dice.Draws(() => source(this)).DistinctBy(sum => sum.Answer).DistinctBy(sum => sum.Text).Take(count)];

    public Item[] Choices(IEnumerable<string> right, IEnumerable<string> wrong) =>
        Numbered(
            Dice.Shuffled([
                .. right.Select(text => new Item(text, IsTrue: true)),
                .. wrong.Select(text => new Item(text)),
            ])
        );

    /// <summary>The answer among likely slips and near misses, in rising order as on a number line.</summary>
    public Item[] Choices(Sum sum, int count)
    {
        // The place is drawn first, or the answer would mostly lie in the middle of its neighbours.
        var below = WrongAnswers(sum, Dice.Between(0, count - 1), direction: -1);
        var above = WrongAnswers(sum, count - 1 - below.Length, direction: 1);
        decimal[] values = [.. below, sum.Answer, .. above];
        return Numbered(values.Order().Select(value => new Item(Number(value), IsTrue: value == sum.Answer)));
    }

    /// <summary>The same for the same sums in another order and other pictures.</summary>
    public static string Figures(IEnumerable<Sum> sums) =>
        string.Join(", ", sums.Select(sum => sum.Figures).Order(StringComparer.Ordinal));

    public static Item[] Numbered(IEnumerable<Item> items) =>
        [.. items.Select((item, place) => item with { index = place })];

    private decimal[] WrongAnswers(Sum sum, int count, int direction)
    {
        var near = Enumerable.Range(1, count + 1).Select(steps => sum.Answer + direction * steps * sum.Step);
        var slips = sum.Slips.Where(slip => Math.Sign(slip - sum.Answer) == direction);
        return [.. Dice.Shuffled(slips).Take(1).Union(Dice.Shuffled(near)).Where(sum.IsBelievable).Take(count)];
    }
}
