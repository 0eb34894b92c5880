/*
 * Puts button-style questions through a playtest and checks which options stay, where they move
 * and when a tap counts. Tests shape a sampled question with Options, then put it with Ask, or
 * with Start when they must look in before the question is ready or when it is refused. Taps go by
 * slot number and run the game on afterwards, since the results come from timed animation. Rights,
 * Hints and Ends on the asked question are then compared, mostly through AssertEndsOnce.
 */
using Brindle.MathsTemplate;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

public sealed class ButtonPanelTests : PanelFixture
{
    /// <summary>
    /// With four options and slot 2 right, tapping slot 3 also removes slot 0 and leaves 1 and 2.
    /// With two right options only the tapped one goes. With two options in all, the right one
    /// stands alone and a hint is given.
    /// </summary>
    [Theory]
    [InlineData("2-4RowTemplate", 4, new[] { 2 }, new[] { 1, 2 }, 0)]
    [InlineData("2-4RowTemplate", 4, new[] { 1, 2 }, new[] { 0, 1, 2 }, 0)]
    [InlineData("2-4ColumnTemplate", 2, new[] { 0 }, new[] { 0 }, 1)]
    [InlineData("ButtonTap", 4, new[] { 0 }, new[] { 0, 2 }, 0)]
    [InlineData("ButtonTap", 3, new[] { 0 }, new[] { 0, 1 }, 0)]
    public void A_first_wrong_tap_thins_out_the_options(string template, int count, int[] right, int[] left, int hints)
    {
        var asked = Ask(template, Options(count, right));

        // The last slot is wrong in all the rows. The right tap follows only 0.3 seconds later,
        // and Rights staying at 0 shows that it is not taken so soon after a mistake.
        Tap(asked, count - 1, thenWait: 0.3f);
        Tap(asked, right[0], thenWait: 2);

        Assert.Equal(left, SlotsLeft(asked));
        Assert.Equal((0, hints), (asked.Rights, asked.Hints));
    }

    /// <summary>
    /// Tapping slot 1 with 3 right leaves 2 and 3, and slot 2 comes to rest 235.5 off the middle
    /// along x. Leaving 0 and 2 instead sets them apart along y, with slot 2 at -261.5.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 2, -235.5f, 0)]
    [InlineData(0, 3, 2, 0, -261.5f)]
    public void What_is_left_of_the_grid_glides_to_its_middle(int right, int tapped, int other, float x, float y)
    {
        var asked = Ask("4_Button_Grid", Options(4, right));

        Tap(asked, tapped, thenWait: 3);
        Assert.Equal(((int[])[right, other]).Order(), SlotsLeft(asked));
        Assert.InRange(Vec2.Distance(new(x, y), PlaceOf(other)), 0, 1);

        // The second mistake leaves the right option alone, so it has to glide to the exact
        // middle, and the hint comes with it.
        Tap(asked, other, thenWait: 2);
        Assert.InRange(Vec2.Distance(Vec2.Zero, PlaceOf(right)), 0, 1);
        Assert.Equal(1, asked.Hints);

        Vec2 PlaceOf(int slot)
        {
            // The button's world position is turned into the space of its tween dummy's parent,
            // where the expected offsets are measured.
            var option = asked.Panel<ButtonTemplate>().options[slot];
            return option.m_tweenButton.dummy.Parent!.ToLocal(option.m_buttonObject.Position).XY;
        }
    }

    [Theory]
    [InlineData("2-4RowTemplate", 4)]
    [InlineData("4_Button_Grid", 4)]
    [InlineData("5-10ButtonGrid", 10)]
    [InlineData("ButtonTap", 4)]
    [InlineData("Color_3C", 6)]
    public void A_right_option_counts_once(string template, int count)
    {
        // Two options are right, so the first right tap cannot end the question and a repeated one
        // can be told from real progress.
        var asked = Ask(template, Options(count, 1, 3));
        // Colouring panels ignore taps until a crayon is picked; the other templates show none.
        if (Play.ShowsUi("Crayon1"))
        {
            Play.TapUi("Crayon1");
        }

        Tap(asked, 1);
        // Eight seconds leave room for a late second count or an early end to show.
        Tap(asked, 1, thenWait: 8);
        Assert.Equal((1, 0), (asked.Rights, asked.Ends));

        Tap(asked, 3);
        AssertEndsOnce(asked, right: true);
    }

    /// <summary>
    /// Mistakes are made only until the hint appears. Solving the question after that still gives a
    /// right verdict, and these panels play no hint voice.
    /// </summary>
    [Theory]
    [InlineData("2-4RowTemplate")]
    [InlineData("4_Button_Grid")]
    [InlineData("5-10ButtonGrid")]
    [InlineData("ButtonTap")]
    [InlineData("SBS")]
    [InlineData("Color_3C")]
    [InlineData("TapCard")]
    [InlineData("Keypad2")]
    public void A_child_who_follows_the_hint_solves_the_question(string template)
    {
        var asked = Ask(template);

        asked.AnswerWrong(until: () => asked.Hints > 0);
        asked.AnswerRight();

        AssertEndsOnce(asked, right: true);
        Assert.Equal((1, 0), (asked.Hints, asked.HintVoices));
    }

    [Fact]
    public void The_right_sign_is_counted_when_it_has_landed_in_the_gap()
    {
        var asked = Ask("SBS");
        var sign = ButtonAnswerer.Option(asked, ButtonAnswerer.Slots(asked, right: true)[0]);

        asked.AnswerRight();
        Play.Run(1.3f);

        // The sign is already within one unit of the gap while Rights is still 0, so the count
        // follows the movement and not the tap.
        Assert.Equal(0, asked.Rights);
        Assert.InRange(Vec3.Distance(sign.Position, Play.FindUi("Gap").Position), 0, 1);
        AssertEndsOnce(asked, right: true);
    }

    /// <summary>
    /// The third pair holds zero-based positions in the factor lists above it. "0 2" picks 1 and 3
    /// from "1 2 3 6", and "0 1" picks 1 and 3 from "1 3 9", which gives the four lit labels.
    /// </summary>
    [Fact]
    public void Shared_factors_light_up_before_the_options_come()
    {
        Start(
            "ButtonTap",
            layout: "Type5",
            change: question =>
                question.QuestionData = [
                    new() { Text1 = "6", Text2 = "9" },
                    new() { Text1 = "1 2 3 6", Text2 = "1 3 9" },
                    new() { Text1 = "0 2", Text2 = "0 1" },
                ]
        );
        var panel = Run.Next().Panel<ButtonMechanismPanel>();

        // Stops as soon as the first option shows, so labels that are lit by then were lit before
        // the child could choose.
        Play.RunUntil(() => Play.ShowsUi("Option1"));

        var lit = panel.boards.type5Panel.GetAllBelow<UiLabel>().Where(label => label.Colour == panel.whiteColor);
        Assert.Equal(["1", "3", "1", "3"], lit.Select(label => label.Text));
    }

    /// <summary>
    /// The option counts lie just outside what the panels accept, such as 5 for a row of two to
    /// four. With a single option, slot 4 does not exist and nothing is right.
    /// </summary>
    [Theory]
    [InlineData("2-4RowTemplate", 5)]
    [InlineData("5-10ButtonGrid", 1)]
    [InlineData("Color_1C", 11)]
    [InlineData("Keypad1", 11)]
    public void A_question_that_does_not_fit_is_skipped(string template, int options)
    {
        Start(template, Options(options, 4));

        var refusals = Play.ExpectExceptions(() => Play.Run(4));
        var next = Run.Next().Ready();
        next.AnswerRight();

        // One refusal is raised, and the only verdict belongs to the next question, so the skipped
        // one leaves none behind.
        Assert.IsType<FormatException>(Assert.Single(refusals));
        AssertEndsOnce(next, right: true);
    }

    /// <summary>
    /// Lists the slot numbers of options whose button object is still active, in ascending order,
    /// so expected arrays must be sorted too.
    /// </summary>
    private static int[] SlotsLeft(AskedQuestion asked) =>
        [
            .. asked
                .Panel<ButtonTemplate>()
                .options.Index()
                .Where(it => it.Item.m_buttonObject.IsActive)
                .Select(it => it.Index),
        ];
}
