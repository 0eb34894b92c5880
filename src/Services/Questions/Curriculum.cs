/*
 * Holds the fixed course as one table, All, built once when the class is first used. A private
 * method for each grade lists its subtopics, and small helpers such as Facts, Written and Steps
 * expand one source of sums into a set of recipes. Nothing is drawn while the table is built: a
 * recipe only keeps its source and draws from it when it is asked to write. All then stamps each
 * subtopic with its grade and place, and Of, Find and After search the finished table, so a
 * subtopic's position in its list is the order of play.
 */
using Marrowvale.Services.Questions.Recipes;
using static Marrowvale.Services.Questions.Panel;
using static Marrowvale.Services.Questions.Recipes.Boards;
using static Marrowvale.Services.Questions.Recipes.Dragging;
using static Marrowvale.Services.Questions.Recipes.Tapping;
using static Marrowvale.Services.Questions.Recipes.Typing;
using static Marrowvale.Services.Questions.Sums;

namespace Marrowvale.Services.Questions;

/// <summary>What each grade practises, in the order a player meets it; topics take turns so that no run of them drags.</summary>
internal static class Curriculum
{
    /// <summary>
    /// Not in line with age, since the preschool comes before grade 0, so order has to be taken
    /// from Grades or All and not by comparing numbers. OlderBatch takes the grade modulo this
    /// value, which gives preschoolers the same range of numbers as grade 0.
    /// </summary>
    public const int PreschoolGrade = 100;

    /// <summary>
    /// Paired by position with the list of methods in All. Zip stops at the shorter of the two, so
    /// a grade added to only one of them would be dropped without an error.
    /// </summary>
    public static readonly int[] Grades = [PreschoolGrade, 0, 1, 2, 3, 4, 5];

    /// <summary>
    /// These three arrays have to stay above All: static fields are set in the order they are
    /// written, and building All already hands them to the sources.
    /// </summary>
    private static readonly int[] EasyTables = [2, 5, 10];
    private static readonly int[] Tables = [2, 3, 4, 5, 6, 7, 8, 9];
    private static readonly int[] Teens = [11, 12, 13, 14, 15];

    /// <summary>
    /// Sequence counts from 0 within each grade, so "add-facts-10" becomes grade 1, place 0. Moving
    /// a subtopic in its list renumbers the ones it passes.
    /// </summary>
    public static readonly Subtopic[] All =
    [
        .. new[] { Preschool(), Kindergarten(), First(), Second(), Third(), Fourth(), Fifth() }
            .Zip(Grades, (steps, grade) => steps.Select((step, place) => step with { Grade = grade, Sequence = place }))
            .SelectMany(steps => steps),
    ];

    /// <summary>
    /// Keeps the order of All, so the index in the result equals Sequence, which After relies on. A
    /// grade that is not in the table gives an empty array, not null.
    /// </summary>
    public static Subtopic[] Of(int grade) => Array.FindAll(All, subtopic => subtopic.Grade == grade);

    /// <summary>
    /// Matches the id exactly, case included, and gives null when there is none. Ids go out with
    /// each batch as SubTopicID and OlderBatch looks up the one a call names, so renaming an id
    /// changes what callers must send.
    /// </summary>
    public static Subtopic? Find(string id) => Array.Find(All, subtopic => subtopic.Id == id);

    /// <summary>After the last comes the first again: only a parent changes the grade.</summary>
    public static Subtopic After(Subtopic subtopic)
    {
        // Fifth has eight subtopics, so after "brackets" at place 7 comes (7 + 1) % 8 = 0, which
        // is "add-decimals".
        var grade = Of(subtopic.Grade);
        return grade[(subtopic.Sequence + 1) % grade.Length];
    }

    /// <summary>
    /// The ranges are small, so fewer choices are asked for than the usual four: Together(Buttons,
    /// 4, 3) can only reach the totals 2, 3 and 4. Buttons and Slider are passed as methods, not
    /// panels, because each recipe picks its own layout number.
    /// </summary>
    private static Subtopic[] Preschool() =>
        [
            new("count-to-4", Topic.NumberSense, [.. Counts(Counting(1, 4), choices: 3), Colouring.Count(4)]),
            new("first-shapes", Topic.Geometry, Shapes(ShapePlay.First, baskets: 1)),
            new("count-to-6", Topic.NumberSense, [.. Counts(Counting(1, 6), choices: 4), Colouring.Count(6)]),
            new(
                "more-and-fewer",
                Topic.NumberSense,
                Extreme(Row, Counting(1, 6), 2),
                Extreme(Row, Counting(1, 6), 3),
                Extreme(Cards, Counting(1, 6)),
                LineUp(Counting(1, 5))
            ),
            new(
                "put-together",
                Topic.Addition,
                Together(Buttons, 4, 3),
                Together(Buttons, 5, 3),
                Tapping.Find(Column, AddingPictures(4), 2)
            ),
        ];

    /// <summary>
    /// Leaving out the last argument of Together gives four choices. The order of recipes within a
    /// subtopic does not steer a batch, which shuffles them, but QuestionSamples.OfSubtopic picks a
    /// recipe by its position.
    /// </summary>
    private static Subtopic[] Kindergarten() =>
        [
            new(
                "count-to-10",
                Topic.NumberSense,
                Show(Buttons, Counting(4, 10)),
                Show(Slider, Counting(4, 10)),
                Tapping.Find(PictureGrid, Counting(2, 6)),
                Pair(Counting(2, 6)),
                Join(Counting(2, 6)),
                Colouring.Count(9)
            ),
            new("shapes", Topic.Geometry, Shapes(ShapePlay.Later, baskets: 2)),
            new(
                "add-to-5",
                Topic.Addition,
                Together(Buttons, 5),
                Together(Slider, 5),
                Illustrated(Buttons, 5),
                Tapping.Find(Column, AddingPictures(5), 3),
                OneDigit(AddingPictures(5))
            ),
            new(
                "order-to-10",
                Topic.NumberSense,
                LineUp(Counting(1, 6)),
                Sequence(10, 1),
                Order(Increasing, Numbers(1, 10)),
                Extreme(Cards, Numbers(1, 10))
            ),
            new(
                "subtract-to-5",
                Topic.Subtraction,
                TakenAway(Buttons, 5),
                TakenAway(Slider, 5),
                Solve(Row, Subtracting(2, 5), 3),
                Join(Subtracting(2, 5)),
                OneDigit(Subtracting(2, 5))
            ),
            new(
                "add-to-10",
                Topic.Addition,
                Illustrated(Buttons, 10),
                Illustrated(Slider, 10),
                Together(Buttons, 10),
                Solve(TenButtons, Adding(3, 10), 5),
                Pair(Adding(2, 8))
            ),
        ];

    /// <summary>
    /// Code takes the highest value of a single picture, not of the answer. With Plus and 9 the two
    /// values differ and lie between 2 and 9, so the sum is at most 9 + 8 = 17 and stays within 20;
    /// with Minus and 12 the answer is at most 12 - 2 = 10.
    /// </summary>
    private static Subtopic[] First() =>
        [
            new(
                "add-facts-10",
                Topic.Addition,
                [.. Facts(Adding(4, 10)), OneDigit(Adding(4, 9)), Collect(Adding(4, 10)), Illustrated(Slider, 10)]
            ),
            new(
                "order-to-20",
                Topic.NumberSense,
                [Compare(1, Counting(1, 6)), .. Ordering(Numbers(1, 20)), Sequence(20, 1)]
            ),
            new(
                "subtract-to-10",
                Topic.Subtraction,
                [.. Facts(Subtracting(4, 10)), OneDigit(Subtracting(4, 10)), Collect(Subtracting(4, 10))]
            ),
            new(
                "sides",
                Topic.Geometry,
                Sides(Buttons),
                Sides(Slider),
                ShapePlay.JoinSides(),
                ShapePlay.Colour(ShapePlay.Later)
            ),
            new(
                "add-to-20",
                Topic.Addition,
                [.. Facts(Adding(10, 20)), Solve(TenButtons, Adding(10, 20), 10), Code(Buttons, Plus, 9)]
            ),
            new("half-past", Topic.Geometry, ShapePlay.Clock(0, 30)),
            new("subtract-to-20", Topic.Subtraction, [.. Facts(Subtracting(10, 20)), Code(Slider, Minus, 12)]),
            new("missing-to-10", Topic.MixedOperations, [.. Gaps(MissingPart(4, 10)), Compare(2, Adding(3, 10))]),
        ];

    /// <summary>
    /// The sources with carries: false and borrows: false stand before "add-to-100" and
    /// "subtract-to-100", which leave those limits out. As place in the list is the order of play,
    /// swapping them would bring the freer sums first.
    /// </summary>
    private static Subtopic[] Second() =>
        [
            new(
                "order-to-100",
                Topic.NumberSense,
                [.. Ordering(Numbers(10, 99)), Sequence(100, 1, 10), BuildNumber(2)]
            ),
            new("add-without-carrying", Topic.Addition, Written(Adding(25, 99, carries: false))),
            new("odd-and-even", Topic.NumberSense, OddOrEven(20), OddOrEven(50), Sequence(60, 2, 5, 10)),
            new("subtract-without-borrowing", Topic.Subtraction, Written(Subtracting(25, 99, borrows: false))),
            new("quarter-hours", Topic.Geometry, ShapePlay.Clock(15, 30, 45)),
            new("add-to-100", Topic.Addition, Written(Adding(25, 100))),
            new(
                "times-2-5-10",
                Topic.Multiplication,
                [.. Facts(Multiplying(2..10, EasyTables)), Collect(Multiplying(2..10, EasyTables), baskets: 1)]
            ),
            new("subtract-to-100", Topic.Subtraction, Written(Subtracting(25, 100))),
            new("halves-quarters", Topic.Fractions, NameFraction(4), JoinFractions(4), Colouring.Fractions(4, 1)),
            new(
                "missing-to-20",
                Topic.MixedOperations,
                [.. Gaps(MissingPart(10, 20)), Code(Buttons, Minus, 20), Code(Slider, Plus, 12)]
            ),
        ];

    /// <summary>
    /// The clock gets the five-minute marks other than 0, 15, 30 and 45, which First and Second
    /// already use. Code with Times and 9 multiplies two different values from 2 to 9, so its
    /// answers run from 6 to 72.
    /// </summary>
    private static Subtopic[] Third() =>
        [
            new(
                "times-tables",
                Topic.Multiplication,
                [.. Facts(Multiplying(2..10, Tables)), Collect(Multiplying(2..10, Tables)), Code(Buttons, Times, 9)]
            ),
            new(
                "order-to-1000",
                Topic.NumberSense,
                [.. Ordering(Numbers(100, 999)), Sequence(1000, 25, 50, 100), BuildNumber(3)]
            ),
            new(
                "division-facts",
                Topic.Division,
                [
                    .. Facts(Dividing(2..10, Tables)),
                    OneDigit(Dividing(2..9, Tables)),
                    Collect(Dividing(2..10, Tables), baskets: 1),
                ]
            ),
            new("add-to-1000", Topic.Addition, Written(Adding(150, 999))),
            new("name-fractions", Topic.Fractions, NameFraction(8), JoinFractions(5), Colouring.Fractions(8, 1)),
            new("subtract-to-1000", Topic.Subtraction, Written(Subtracting(150, 999))),
            new("five-minutes", Topic.Geometry, ShapePlay.Clock(5, 10, 20, 25, 35, 40, 50, 55)),
            new("two-steps", Topic.MixedOperations, Steps(TwoSteps)),
        ];

    /// <summary>
    /// The last argument of Rectangle is the longest side. For 12 the perimeter reaches 2 * (12 +
    /// 11) = 46, and for the slider's 9 it reaches 34. FractionOf and TimesFirst are passed bare
    /// because they are sources themselves, while a call such as Adding(1500, 9999) makes one.
    /// </summary>
    private static Subtopic[] Fourth() =>
        [
            new("times-two-digits", Topic.Multiplication, Written(Multiplying(12..49, Tables))),
            new(
                "multiples",
                Topic.NumberSense,
                Multiples([3, 4, 6, 7, 8, 9]),
                Sequence(100, 6, 7, 8, 9),
                BuildNumber(4)
            ),
            new(
                "divide-two-digits",
                Topic.Division,
                Show(Buttons, Dividing(11..24, Tables)),
                LeftToRight(Dividing(11..24, Tables))
            ),
            new("fraction-of", Topic.Fractions, [.. Steps(FractionOf), Colouring.Fractions(5, 5)]),
            new("add-to-10000", Topic.Addition, Written(Adding(1500, 9999))),
            new(
                "perimeter",
                Topic.Geometry,
                Rectangle(Buttons, askArea: false, 12),
                Rectangle(Slider, askArea: false, 9)
            ),
            new("subtract-to-10000", Topic.Subtraction, Written(Subtracting(1500, 9999))),
            new("times-first", Topic.MixedOperations, Steps(TimesFirst)),
        ];

    /// <summary>
    /// Areas grow faster than perimeters, so the longest side depends on what is asked: 15 gives an
    /// area of at most 15 * 14 = 210, and 25 a perimeter of at most 2 * (25 + 24) = 98.
    /// </summary>
    private static Subtopic[] Fifth() =>
        [
            new("add-decimals", Topic.Addition, Tenths(Decimals(Plus))),
            new("long-times", Topic.Multiplication, Written(Multiplying(12..40, Teens))),
            new("common-factors", Topic.NumberSense, CommonFactor(50), Multiples([6, 7, 8, 9, 11, 12])),
            new("subtract-decimals", Topic.Subtraction, Tenths(Decimals(Minus))),
            new("compare-fractions", Topic.Fractions, [.. Ordering(Fractions), Show(Buttons, FractionOf)]),
            new(
                "long-division",
                Topic.Division,
                Show(Buttons, Dividing(4..25, Teens)),
                LeftToRight(Dividing(4..25, Teens))
            ),
            new(
                "area",
                Topic.Geometry,
                Rectangle(Buttons, askArea: true, 15),
                Rectangle(Slider, askArea: true, 12),
                Rectangle(Buttons, askArea: false, 25)
            ),
            new("brackets", Topic.MixedOperations, Steps(Brackets)),
        ];

    /// <summary>
    /// The number of choices reaches only Show; the row always gets 3. The six recipes share one
    /// source but each draws from it afresh.
    /// </summary>
    private static Recipe[] Counts(SumSource groups, int choices) =>
        [
            Show(Buttons, groups, choices),
            Tapping.Find(Row, groups, 3),
            Tapping.Find(PictureGrid, groups),
            Tapping.Find(Cards, groups),
            Pair(groups),
            Join(groups),
        ];

    /// <summary>
    /// The number of baskets matters only to Collect, while the list of shapes goes to all six
    /// recipes.
    /// </summary>
    private static Recipe[] Shapes(string[] shapes, int baskets) =>
        [
            ShapePlay.Find(Row, shapes, 3),
            ShapePlay.Find(PictureGrid, shapes),
            ShapePlay.Find(Cards, shapes),
            ShapePlay.Sort(shapes),
            ShapePlay.Collect(shapes, baskets),
            ShapePlay.Colour(shapes),
        ];

    /// <summary>
    /// Takes fractions as well as whole numbers, as Fifth does, so a recipe added here has to cope
    /// with both.
    /// </summary>
    private static Recipe[] Ordering(SumSource numbers) =>
        [Compare(2, numbers), Order(Increasing, numbers), Order(Decreasing, numbers), Extreme(Row, numbers)];

    /// <summary>For sums that are done in the head.</summary>
    private static Recipe[] Facts(SumSource sums) =>
        [.. Gaps(sums), Tapping.Find(Column, sums), Tapping.Find(Cards, sums), Pair(sums), Deal(sums), Join(sums)];

    /// <summary>
    /// Facts and Steps build on this list, so a recipe added here spreads to every subtopic that
    /// uses any of the three. Sources must have whole answers, because the slider's stops are
    /// worked out from the answer cast to int.
    /// </summary>
    private static Recipe[] Gaps(SumSource sums) =>
        [Show(Buttons, sums), Show(Slider, sums), Solve(Row, sums), Solve(NumberGrid, sums)];

    /// <summary>For sums that take some working, so there is only one to a question.</summary>
    private static Recipe[] Written(SumSource sums) =>
        [Show(Buttons, sums), Solve(NumberGrid, sums), Solve(Column, sums), InColumns(sums), LeftToRight(sums)];

    /// <summary>
    /// Gives six recipes, as many as a batch has questions, so a full round shows each way once.
    /// </summary>
    private static Recipe[] Steps(SumSource sums) => [.. Gaps(sums), Tapping.Find(Column, sums, 3), Deal(sums)];

    /// <summary>
    /// Has no slider on purpose of the numbers: Board casts a slider's answer to int, which would
    /// turn 2.5 into 2 and leave the right answer off the stops. The buttons write it through
    /// Author.Number, with the language's own decimal mark.
    /// </summary>
    private static Recipe[] Tenths(SumSource sums) =>
        [Show(Buttons, sums), Solve(NumberGrid, sums), Solve(TenButtons, sums, 5), LeftToRight(sums), Compare(2, sums)];
}
