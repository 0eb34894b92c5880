/*
 * Builds the shape and clock questions. Most recipes draw a few kinds of shape, take the first as
 * the one asked for, and leave the layout to Tapping or Dragging, which expect the right items in
 * front. Asking makes the white sample and Tinted gives the offered shapes their colours. Clock
 * stands apart: it draws a time and a starting position for the hands.
 */
namespace Marrowvale.Services.Questions.Recipes;

/// <summary>Questions about shapes and the clock. The shape that is asked for is shown, so nobody has to know its name.</summary>
internal static class ShapePlay
{
    /// <summary>
    /// Collect with one basket needs 1 + 5 - 1 = 5 kinds, and Colour with two right cells needs 1 +
    /// 6 - 2 = 5, so a list passed to them should not be shorter than this one. Colouring also
    /// draws its cells from here.
    /// </summary>
    public static readonly string[] First = ["circle", "square", "triangle", "heart", "star"];

    /// <summary>Without the square, which is also a rectangle and a diamond.</summary>
    public static readonly string[] Later =
    [
        "circle",
        "triangle",
        "rectangle",
        "oval",
        "diamond",
        "pentagon",
        "hexagon",
    ];

    public static readonly (string Shape, int Sides)[] Polygons =
    [
        ("triangle", 3),
        ("square", 4),
        ("rectangle", 4),
        ("diamond", 4),
        ("pentagon", 5),
        ("hexagon", 6),
    ];

    public static Recipe Find(Panel panel, string[] shapes, int choices = 4) =>
        new(
            panel,
            author =>
            {
                var offered = author.Dice.Some(choices, shapes);
                // The shape's name is part of the prompt's name, so a shape added to a list brings
                // a new FindShape_ prompt with it.
                var draft = Asking($"FindShape_{offered[0]}", offered[0]);
                return Tapping.PickOne(author, panel, draft, Tinted(author, offered));
            }
        );

    public static Recipe Sort(string[] shapes) =>
        new(
            Panel.Drag(3),
            author =>
            {
                var wanted = author.Dice.Some(3, shapes);
                var draft = new Draft("SortShapes") { Task = string.Join(' ', wanted.Order(StringComparer.Ordinal)) };
                return Dragging.InBlankSlots(author, draft, Tinted(author, wanted));
            }
        );

    /// <summary>With a single basket the last right shape can still be tapped after two mistakes, so it suits the youngest.</summary>
    public static Recipe Collect(string[] shapes, int baskets) =>
        new(
            Panel.Drag(5),
            author =>
            {
                const int Tiles = 5;
                // One right kind and one kind for each wrong tile. Two baskets take 4 kinds and
                // give the tiles A A B C D; the slices below rely on the right ones coming first.
                var kinds = author.Dice.Some(1 + Tiles - baskets, shapes);
                // Tinting is done per tile, so even the repeated right shape comes in different
                // colours.
                var tiles = Tinted(author, [.. Enumerable.Repeat(kinds[0], baskets), .. kinds[1..]]);
                var draft = Asking(baskets == 1 ? "CollectShape" : "CollectShapes", kinds[0]);
                return Dragging.Collecting(
                    author,
                    draft with
                    {
                        Shown = [new Line(draft.Subject)],
                    },
                    tiles[..baskets],
                    tiles[baskets..]
                );
            }
        );

    public static Recipe Colour(string[] shapes) =>
        new(
            Panel.ColourRight,
            author =>
            {
                const int Cells = 6;
                var wanted = author.Dice.Between(2, 3);
                // Two right cells take 5 kinds and three take 4, so the wrong cells differ from
                // each other and the total stays at six.
                var kinds = author.Dice.Some(1 + Cells - wanted, shapes);
                return Asking("ColourShapes", kinds[0]) with
                {
                    Options = author.Choices(
                        Enumerable.Repeat(Sprites.Shape(kinds[0]), wanted),
                        kinds[1..].Select(kind => Sprites.Shape(kind))
                    ),
                    Matching = Colouring.Palette(author.Dice),
                };
            }
        );

    public static Recipe JoinSides() =>
        new(
            Panel.MatchLine,
            author =>
            {
                // Shuffling first lets chance decide which of the four-sided shapes DistinctBy
                // keeps; otherwise it would always be the square. Two shapes with equal sides
                // would fit each other's number. Four side counts exist, so three can always be
                // taken.
                var polygons = author.Dice.Shuffled(Polygons).DistinctBy(polygon => polygon.Sides).Take(3).ToArray();
                var pictures = Tinted(author, [.. polygons.Select(polygon => polygon.Shape)]);
                var draft = new Draft("JoinSides")
                {
                    Task = string.Join(' ', polygons.Select(polygon => polygon.Shape).Order(StringComparer.Ordinal)),
                };
                return Dragging.Joining(
                    author,
                    draft,
                    [.. pictures.Zip(polygons.Select(polygon => author.Number(polygon.Sides)))]
                );
            }
        );

    /// <summary>Neither hand starts where it belongs, or a wrong move of the other hand would pass as right.</summary>
    public static Recipe Clock(params int[] minutes) =>
        new(
            Panel.Clock,
            author =>
            {
                var hour = author.Dice.Between(1, 12);
                var minute = author.Dice.One(minutes);
                // This differs from the asked minute in either case, so the minute hand always has
                // to move.
                var startMinute = minute == 0 ? 30 : 0;
                // An hour is compared with the minutes as its mark on the dial, hour * 5. The
                // start may not be the right hour, the mark of the asked minute, or within one
                // mark of the minute hand. The range 2 to 10 leaves out 11, 12 and 1, as the plain
                // difference would not see that 55 is close to 0. For 3:00 the minute hand starts
                // at 30 and the hour is one of 2, 4, 8, 9 and 10.
                var startHour = author.Dice.One([
                    .. Enumerable
                        .Range(2, 9)
                        .Where(other => other != hour && other * 5 != minute && Math.Abs(other * 5 - startMinute) > 5),
                ]);
                var time = Invariant($"{hour}:{minute:00}");
                return new Draft("Clock", time)
                {
                    Options =
                    [
                        new Item(author.Number(hour), author.Number(minute), IsTrue: true),
                        new Item(author.Number(startHour), author.Number(startMinute), index: 1),
                    ],
                    Answer = time,
                };
            }
        );

    /// <summary>The sample is white, so that colour is no clue.</summary>
    private static Draft Asking(string prompt, string shape) => new(prompt, Sprites.Shape(shape));

    /// <summary>
    /// Zip stops at the shorter list, so beyond the six colours further shapes would be dropped
    /// without an error.
    /// </summary>
    private static string[] Tinted(Author author, string[] shapes) =>
        [.. shapes.Zip(author.Dice.Shuffled(Sprites.Colours), Sprites.Shape)];
}
