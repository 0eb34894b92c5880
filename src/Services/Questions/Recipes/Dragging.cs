/*
 * Builds the questions where tiles are dragged into slots or lines join two columns. A recipe
 * draws its numbers or sums, puts them in slot order and numbers them; TilesFor then copies the
 * slots that need a tile, adds any spares and jumbles the result. That order matters, because the
 * index given before the jumble is what ties a tile to its slot. Collecting, InBlankSlots and
 * Joining hold the shared last steps, and ShapePlay calls them with pictures.
 */
namespace Marrowvale.Services.Questions.Recipes;

/// <summary>Questions that are answered by dragging tiles or lines. A tile belongs in the slot that has its index.</summary>
internal static class Dragging
{
    private const int Pairs = 3;
    /// <summary>
    /// Spare tiles are numbered from here up, so this must stay above the index of any slot.
    /// </summary>
    private const int NoSlot = 100;

    /// <summary>A row of five numbers with one or two gaps.</summary>
    public static Recipe Sequence(int highest, params int[] steps) =>
        new(
            Panel.Drag(1),
            author =>
            {
                const int Length = 5;
                const int Tiles = 4;
                var step = author.Dice.One(steps);
                // The upper limit keeps the last number within highest. With highest 20 and step 2
                // it is 10 - 5 + 1 = 6, so the row starts at 12 at most and ends at 20. Each step
                // needs highest to be at least five times its size.
                var first = step * author.Dice.Between(1, highest / step - Length + 1);
                var row = Enumerable.Range(0, Length).Select(place => first + place * step).ToArray();
                // Places start at 1, so the first number of the row is always given.
                var gaps = author.Dice.Some(author.Dice.Between(1, 2), Enumerable.Range(1, Length - 1));
                // IsTrue marks a gap here, and TilesFor makes tiles only for slots marked so.
                var slots = Author.Numbered(
                    row.Select((number, place) => new Item("", author.Number(number), gaps.Contains(place)))
                );

                // A spare tile never repeats a number of the row: the panel solves itself by matching their texts.
                int[] nearMisses =
                [
                    first - step,
                    row[^1] + step,
                    row[^1] + 2 * step,
                    row[^1] + 3 * step,
                    row[gaps[0]] - 1,
                    row[gaps[0]] + 1,
                ];
                // For 4 6 8 10 12 with a gap at 8 the candidates are 2, 14, 16, 18, 7 and 9.
                // Except also drops doubles: with step 1 and a gap at the end, the number after
                // the row is listed twice. At least four candidates remain for any positive step,
                // and at most three are needed. A spare may lie above highest.
                var spares = author
                    .Dice.Some(Tiles - gaps.Length, nearMisses.Except(row))
                    .Select(number => new Item("", author.Number(number)));
                return new Draft("Sequence")
                {
                    Task = string.Join(' ', row),
                    Shown = [new Line("")],
                    Options = slots,
                    Matching = TilesFor(author, slots, spares),
                };
            }
        );

    /// <summary>
    /// The place after sorting becomes the slot index, so two equal answers would leave two orders
    /// right while the tiles accept only one.
    /// </summary>
    public static Recipe Order(Panel panel, SumSource source) =>
        new(
            panel,
            author =>
            {
                // Any panel other than Increasing is treated as falling, which turns the sort, the
                // prompt and the two end labels together.
                var rising = panel == Panel.Increasing;
                var sums = author.Different(4, source).OrderBy(sum => rising ? sum.Answer : -sum.Answer).ToArray();
                var slots = Author.Numbered(sums.Select(sum => new Item("", sum.Text, IsTrue: true)));
                var small = author.Language["Label_Smallest"];
                var big = author.Language["Label_Biggest"];
                return new Draft(rising ? "Increase" : "Decrease")
                {
                    Task = Author.Figures(sums),
                    Shown = [rising ? new Line(small, big) : new Line(big, small)],
                    Options = slots,
                    Matching = TilesFor(author, slots),
                };
            }
        );

    /// <summary>Groups go under their numbers, and answers under their sums.</summary>
    public static Recipe Pair(SumSource source) =>
        new(
            Panel.Drag(2),
            author =>
            {
                var sums = author.Different(Pairs, source);
                // Text1 is what the tile will carry and Text2 is the label of its slot. For 3 + 4
                // the tile reads 7 and the slot reads the sum; for a picture group the tile is the
                // group and the slot its number.
                var slots = Author.Numbered(
                    sums.Select(sum =>
                        sum.IsPictured
                            ? new Item(sum.Text, author.Number(sum.Answer), IsTrue: true)
                            : new Item(author.Number(sum.Answer), sum.Text, IsTrue: true)
                    )
                );
                // The first sum picks the prompt for the whole question, so a source should not
                // mix pictures with written sums.
                return new Draft(sums[0].IsPictured ? "PairGroups" : "PairSums")
                {
                    Task = Author.Figures(sums),
                    Options = slots,
                    Matching = [.. TilesFor(author, slots).Select(tile => tile with { Text2 = "" })],
                };
            }
        );

    /// <summary>This panel shows nothing in its slots, so the order alone decides where a tile goes.</summary>
    public static Recipe LineUp(SumSource source) =>
        new(
            Panel.Drag(4),
            author =>
            {
                // Sorting comes before numbering, so the smallest group belongs in the first slot.
                var groups = author.Different(3, source).OrderBy(group => group.Answer).ToArray();
                return InBlankSlots(
                    author,
                    new Draft("IncreaseGroups") { Task = Author.Figures(groups) },
                    groups.Select(group => group.Text)
                );
            }
        );

    public static Recipe BuildNumber(int places) =>
        new(
            Panel.Drag(4),
            author =>
            {
                // Zero is left out, as it would give a part such as 00 that adds nothing to the
                // number.
                var digits = author.Dice.Some(places, Enumerable.Range(1, 9));
                // Digits 4, 7 and 2 with three places become 400, 70 and 2. Only the parts are
                // shuffled for the prompt; the slots keep the order 4, 7, 2.
                var parts = digits.Select((digit, place) => author.Number(digit) + new string('0', places - 1 - place));
                var draft = new Draft("Build", string.Join($" {Sums.Plus} ", author.Dice.Shuffled(parts)));
                return InBlankSlots(author, draft, digits.Select(digit => author.Number(digit)));
            }
        );

    /// <summary>One or two of five sums make the number on the board.</summary>
    public static Recipe Collect(SumSource source, int baskets = 2) =>
        new(
            Panel.Drag(5),
            author =>
            {
                const int Tiles = 5;
                const int Handful = 40;
                // Each handful is up to 40 draws without repeated texts, grouped by answer. The
                // first group with enough sums wins, and if a handful has none the next is drawn.
                // With two baskets the source must therefore be able to make one answer in two
                // ways, as 3 + 4 and 5 + 2 make 7.
                var wanted = Dice.Draws(() =>
                        Dice.Draws(() => source(author)).Take(Handful).DistinctBy(sum => sum.Text)
                    )
                    .SelectMany(handful => handful.GroupBy(sum => sum.Answer))
                    .First(group => group.Count() >= baskets);
                // Among five sums with different answers at most one has the wanted answer, so
                // four are left, which is enough even with a single basket.
                var others = author.Different(Tiles, source).Where(sum => sum.Answer != wanted.Key);
                return Collecting(
                    author,
                    new Draft(baskets == 1 ? "CollectSum" : "CollectSums", author.Number(wanted.Key))
                    {
                        Shown = [new Line($"= {author.Number(wanted.Key)}")],
                    },
                    wanted.Take(baskets).Select(sum => sum.Text),
                    others.Take(Tiles - baskets).Select(sum => sum.Text)
                );
            }
        );

    /// <summary>The answers are dealt one at a time, so there are no spare tiles.</summary>
    public static Recipe Deal(SumSource source) =>
        new(
            Panel.Drag(6),
            author =>
            {
                var sums = author.Different(Pairs, source);
                var slots = Author.Numbered(
                    sums.Select(sum => new Item($"{sum.Text} =", author.Number(sum.Answer), IsTrue: true))
                );
                return new Draft("PairSums")
                {
                    Task = Author.Figures(sums),
                    Options = slots,
                    Matching =
                    [
                        .. TilesFor(author, slots).Select(tile => tile with { Text1 = tile.Text2, Text2 = "" }),
                    ],
                };
            }
        );

    public static Recipe Join(SumSource source) =>
        new(
            Panel.MatchLine,
            author =>
            {
                var sums = author.Different(Pairs, source);
                var draft = new Draft(sums[0].IsPictured ? "JoinGroups" : "JoinSums") { Task = Author.Figures(sums) };
                return Joining(author, draft, [.. sums.Select(sum => (sum.Text, author.Number(sum.Answer)))]);
            }
        );

    public static Recipe JoinFractions(int largestBottom) =>
        new(
            Panel.MatchLine,
            author =>
            {
                // Fractions of equal value, such as 1/2 and 2/4, would fit each other's pictures,
                // so only one of them is kept. The largestBottom must allow three different
                // values, or Take cannot be filled.
                var fractions = Dice.Draws(() => Fraction.Draw(author.Dice, largestBottom))
                    .DistinctBy(each => each.Value)
                    .Take(Pairs)
                    .ToArray();
                var draft = new Draft("JoinFractions")
                {
                    Task = string.Join(' ', fractions.Select(each => each.ToString()).Order(StringComparer.Ordinal)),
                };
                return Joining(author, draft, [.. fractions.Select(each => (each.Picture, each.ToString()))]);
            }
        );

    /// <summary>
    /// Both columns are numbered in the order of the pairs before the right one is jumbled, so
    /// partners share an index. Numbering after the jumble would join the wrong ones.
    /// </summary>
    public static Draft Joining(Author author, Draft draft, (string Left, string Right)[] pairs) =>
        draft with
        {
            Options = Author.Numbered(pairs.Select(pair => new Item(pair.Left, IsTrue: true))),
            Matching = author.Dice.Jumbled(Author.Numbered(pairs.Select(pair => new Item(pair.Right, IsTrue: true)))),
        };

    public static Draft Collecting(Author author, Draft draft, IEnumerable<string> right, IEnumerable<string> wrong)
    {
        var wanted = Author.Numbered(right.Select(text => new Item(text, IsTrue: true)));
        // The slots are blanked in a copy, because TilesFor still needs the texts in wanted for
        // the tiles.
        return draft with
        {
            Options = [.. wanted.Select(tile => tile with { Text1 = "" })],
            Matching = TilesFor(author, wanted, wrong.Select(text => new Item(text))),
        };
    }

    /// <summary>
    /// The order of the texts is the solution. Unlike Collecting, this leaves the texts in the
    /// slots, so it suits only panels that do not show them.
    /// </summary>
    public static Draft InBlankSlots(Author author, Draft draft, IEnumerable<string> texts)
    {
        var slots = Author.Numbered(texts.Select(text => new Item(text, IsTrue: true)));
        return draft with { Options = slots, Matching = TilesFor(author, slots) };
    }

    /// <summary>
    /// Slots not marked IsTrue get no tile, such as the given numbers in Sequence.
    /// </summary>
    private static Item[] TilesFor(Author author, Item[] slots, IEnumerable<Item>? spares = null) =>
        author.Dice.Jumbled([
            .. slots.Where(slot => slot.IsTrue),
            .. (spares ?? []).Select((spare, i) => spare with { index = NoSlot + i }),
        ]);
}
