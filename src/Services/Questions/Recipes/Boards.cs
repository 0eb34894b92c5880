/*
 * Makes the recipes for questions with a board above and buttons or a slider below. Most methods
 * give Board a function that draws a sum and a draft of what is shown, and Board adds the options
 * and the answer to suit the panel. NameFraction and CommonFactor go without Board because they
 * choose their own wrong answers. Nothing is drawn until a recipe is written with an Author, so
 * one recipe serves any number of questions.
 */
namespace Marrowvale.Services.Questions.Recipes;

/// <summary>Questions laid out on a board, with buttons or a slider beneath: both panels share their four layouts.</summary>
internal static class Boards
{
    /// <summary>Eight stops and the rest position leave a wrong stop even after the slider has been halved twice.</summary>
    private const int SliderStops = 8;

    /// <summary>
    /// The caller passes Buttons or Slider itself, and the method supplies the layout number, here
    /// 1. The number of choices has no effect on a slider.
    /// </summary>
    public static Recipe Show(Func<int, Panel> panel, SumSource source, int choices = 4) =>
        Board(
            panel(1),
            choices,
            author =>
            {
                var sum = source(author);
                // The task is the sum's figures, so a batch sees the same sum on another panel as
                // a repeat.
                var draft = new Draft(sum.IsPlain ? "Count" : "Missing") { Task = sum.Figures };
                return (sum, draft with { Shown = [new Line(sum.Question)] });
            }
        );

    /// <summary>A sum in figures above the same sum in pictures.</summary>
    public static Recipe Illustrated(Func<int, Panel> panel, int highest) =>
        Board(
            panel(2),
            choices: 4,
            author =>
            {
                var (left, right, groups) = TwoGroups(author, highest);
                var sum = new Sum(left + right, author.Number(left), Sums.Plus, author.Number(right));
                return (sum, new Draft("Altogether") { Task = sum.Figures, Shown = [new Line(sum.Question), groups] });
            }
        );

    /// <summary>The same for taking away: what has gone is faded.</summary>
    public static Recipe TakenAway(Func<int, Panel> panel, int highest) =>
        Board(
            panel(2),
            choices: 4,
            author =>
            {
                var (left, taken, groups) = TwoGroups(author, highest);
                // The left group is what remains, so it is the answer: groups of 3 and 2 make 5 -
                // 2 with the answer 3. Building the sum backwards like this keeps the answer at 1
                // or more.
                var sum = new Sum(left, author.Number(left + taken), Sums.Minus, author.Number(taken));
                // Only the second group is faded, so the bright pictures left over can be counted
                // for the answer.
                var shown = groups with { Text2 = Sprites.Faded(groups.Text2) };
                return (sum, new Draft("TakenAway") { Task = sum.Figures, Shown = [new Line(sum.Question), shown] });
            }
        );

    public static Recipe Together(Func<int, Panel> panel, int highest, int choices = 4) =>
        Board(
            panel(3),
            choices,
            author =>
            {
                // Shows the two groups alone, without the line of figures that Illustrated puts
                // above them.
                var (left, right, groups) = TwoGroups(author, highest);
                var sum = new Sum(left + right, groups.Text1, Sums.Plus, groups.Text2);
                return (sum, new Draft("Altogether") { Task = sum.Figures, Shown = [groups] });
            }
        );

    /// <summary>Three pictures with a value each, and a sum written in two of them.</summary>
    public static Recipe Code(Func<int, Panel> panel, string sign, int highest) =>
        Board(
            panel(4),
            choices: 4,
            author =>
            {
                var things = author.Dice.Some(3, Sprites.Things.Select(Sprites.Thing));
                // Runs from 2 up to and including highest, so 9 gives eight values to pick from.
                // Some never picks one twice, and highest must be at least 4 to yield three.
                var values = author.Dice.Some(3, Enumerable.Range(2, highest - 1));
                // Puts the larger of the first two values in front, so a subtraction never goes
                // below 1. Values of 4, 9 and 6 give 9 - 4 = 5, and the third picture is only
                // there to distract.
                var (a, b) = values[0] > values[1] ? (0, 1) : (1, 0);
                // Any sign other than plus or minus is multiplied.
                var answer = sign switch
                {
                    Sums.Plus => values[a] + values[b],
                    Sums.Minus => values[a] - values[b],
                    _ => values[a] * values[b],
                };
                var sum = new Sum(answer, things[a], sign, things[b]);
                // Shuffled after pairing, or the first two entries of the key would always be the
                // ones in the sum.
                var key = author.Dice.Shuffled(
                    things.Zip(values, (thing, value) => new Line(thing, author.Number(value)))
                );
                // Written in values rather than pictures, so 9 - 4 with other pictures is still
                // the same task.
                var task = $"{author.Number(values[a])} {sign} {author.Number(values[b])}";
                return (sum, new Draft("Code") { Task = task, Shown = [new Line(sum.Question), .. key] });
            }
        );

    public static Recipe Sides(Func<int, Panel> panel) =>
        Board(
            panel(1),
            choices: 4,
            author =>
            {
                var (shape, sides) = author.Dice.One(ShapePlay.Polygons);
                var picture = Sprites.Shape(shape, author.Dice.One(Sprites.Colours));
                // The task leaves out the colour, so the same shape in another colour is not asked
                // again as new.
                return (new Sum(sides, picture), new Draft("Sides") { Task = shape, Shown = [new Line(picture)] });
            }
        );

    /// <summary>The other measure is a likely wrong choice, since mixing the two up is the usual mistake.</summary>
    public static Recipe Rectangle(Func<int, Panel> panel, bool askArea, int longest) =>
        Board(
            panel(2),
            choices: 4,
            author =>
            {
                var length = author.Dice.Between(4, longest);
                // Stops one short of the length, so the rectangle is never a square and its long
                // side is always the length.
                var width = author.Dice.Between(2, length - 1);
                var area = length * width;
                var perimeter = 2 * (length + width);
                // A 5 by 3 rectangle has an area of 15, a perimeter of 16 and a slip of 8 from
                // adding the sides only once. At 6 by 3 both measures are 18, and Author then
                // drops that slip because it equals the answer.
                var sum = new Sum(askArea ? area : perimeter) { Slips = [askArea ? perimeter : area, length + width] };
                Line[] shown =
                [
                    new(Sprites.Shape("rectangle", author.Dice.One(Sprites.Colours))),
                    new(author.Language.Format("Label_Long", length), author.Language.Format("Label_Wide", width)),
                ];
                var prompt = askArea ? "Area" : "Perimeter";
                return (sum, new Draft(prompt) { Task = Invariant($"{prompt} {length} {width}"), Shown = shown });
            }
        );

    public static Recipe NameFraction(int largestBottom) =>
        new(
            Panel.Buttons(1),
            author =>
            {
                // Compares by value, so 1/2 and 2/4 are never offered together. Four different
                // values need a largest bottom of at least 4, as 3 yields only 1/2, 1/3 and 2/3
                // and the draws would run out with an exception.
                var fractions = Dice.Draws(() => Fraction.Draw(author.Dice, largestBottom))
                    .DistinctBy(each => each.Value)
                    .Take(4)
                    .ToArray();
                var draft = new Draft("NameFraction")
                {
                    Task = fractions[0].ToString(),
                    Shown = [new Line(fractions[0].Picture)],
                };
                return Tapping.PickOne(author, Panel.Buttons(1), draft, [.. fractions.Select(each => each.ToString())]);
            }
        );

    /// <summary>
    /// The other choices are factors too, or a child would only have to look for one. The shared ones are highlighted,
    /// so there is always another beside 1 and the answer.
    /// </summary>
    public static Recipe CommonFactor(int highest) =>
        new(
            Panel.Buttons(5),
            author =>
            {
                // The last factor is the number itself, so the first test keeps the two numbers
                // different. 12 and 18 pass with six factors each and 1, 2, 3 and 6 in common,
                // while 24 is turned down for having eight.
                var (left, right) = Dice.Until(
                    () =>
                        (
                            Left: FactorsOf(author.Dice.Between(4, highest)),
                            Right: FactorsOf(author.Dice.Between(4, highest))
                        ),
                    pair =>
                        pair.Left[^1] != pair.Right[^1]
                        && pair.Left.Intersect(pair.Right).Count() > 2
                        && Fits(pair.Left)
                        && Fits(pair.Right)
                );
                // Intersect keeps the rising order of the left list, so the last shared factor is
                // the greatest, 6 for 12 and 18.
                var shared = left.Intersect(right).ToArray();
                var answer = shared[^1];
                // Two different numbers with three shared factors have at least four between them,
                // so there are always three wrong choices to pick.
                var choices = author.Dice.Some(3, left.Union(right).Except([answer])).Append(answer).Order();
                // The third line holds positions counted from 0, not factors: for 12 and 18 it
                // reads "0 1 2 4" and "0 1 2 3", since 6 is fifth in one list and fourth in the
                // other.
                Line[] shown =
                [
                    new(author.Number(left[^1]), author.Number(right[^1])),
                    new(string.Join(' ', left), string.Join(' ', right)),
                    new(
                        string.Join(' ', shared.Select(factor => left.IndexOf(factor))),
                        string.Join(' ', shared.Select(factor => right.IndexOf(factor)))
                    ),
                ];
                return new Draft("CommonFactor")
                {
                    Task = $"{shown[0].Text1} {shown[0].Text2}",
                    Shown = shown,
                    Options = Author.Numbered(
                        choices.Select(choice => new Item(author.Number(choice), IsTrue: choice == answer))
                    ),
                    Answer = author.Number(answer),
                };

                static bool Fits(List<int> factors) => factors.Count is >= 3 and <= 6;
            }
        );

    /// <summary>
    /// Rising from 1 to the number itself; CommonFactor reads the number back from the end of the
    /// list.
    /// </summary>
    private static List<int> FactorsOf(int number) =>
        [.. Enumerable.Range(1, number).Where(factor => number % factor == 0)];

    private static (int Left, int Right, Line Groups) TwoGroups(Author author, int highest)
    {
        const int LargestGroup = 6;
        var thing = author.Dice.One(Sprites.Things);
        // Leaves at least 1 for the right group: with a highest of 5, a left group of 4 forces a
        // right group of 1. Each group stops at 6 even when highest would allow more.
        var left = author.Dice.Between(1, Math.Min(LargestGroup, highest - 1));
        var right = author.Dice.Between(1, Math.Min(LargestGroup, highest - left));
        return (left, right, new Line(Sprites.Group(thing, left), Sprites.Group(thing, right)));
    }

    /// <summary>
    /// Sets Options and Answer itself, so whatever the given function puts there is overwritten.
    /// </summary>
    private static Recipe Board(Panel panel, int choices, Func<Author, (Sum Sum, Draft Draft)> write) =>
        new(
            panel,
            author =>
            {
                var (sum, draft) = write(author);
                // Looks at the template alone, so all slider layouts count; the 1 has no meaning
                // here.
                var isSlider = panel.Template == Panel.Slider(1).Template;
                // A slider gets a single item that lists its stops, and buttons get one item for
                // each choice. The cast drops any fraction, so slider sums need whole answers.
                return draft with
                {
                    Options = isSlider ? [Stops(author.Dice, (int)sum.Answer)] : author.Choices(sum, choices),
                    Answer = author.Number(sum.Answer),
                };
            }
        );

    private static Item Stops(Dice dice, int answer)
    {
        // Starts 1 to 8 below the answer, so the nine numbers always include it and an answer
        // above 0 never lies at the start. For 7 and a draw of 3 the stops are 4 to 12; for 2 and
        // a draw of 5 they are 0 to 8.
        var restPosition = Math.Max(0, answer - dice.Between(1, SliderStops));
        return new Item(string.Join(' ', Enumerable.Range(restPosition, SliderStops + 1)));
    }
}
