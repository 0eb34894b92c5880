/*
 * Covers the two colouring panels, one where a number of cells is coloured and one where the right
 * shapes are picked out, and the conversion of a colour to its code. A crayon has to be tapped
 * before cells respond, so tests tap once without it and then again with it. Colour is applied as
 * markup in a cell's text, and Coloured reads it back from there.
 */
using Brindle.MathsTemplate;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

public sealed class ColouringTests : PanelFixture
{
    [Fact]
    public void Counting_keeps_its_first_crayon_hints_at_what_is_missing_and_wipes_one_too_many()
    {
        var asked = Ask("Color_1C", question => question.CorrectAnswer = "3");
        var cells = asked.Panel<Color1CTemplate>().options;
        Tap(asked, 4, thenWait: 0);
        Assert.Empty(Coloured(asked));

        // The first crayon fixes the colour; picking the second afterwards changes nothing, as the
        // check against the first matching entry shows.
        Play.TapUi("Crayon1");
        Tap(asked, 0, thenWait: 0);
        Play.TapUi("Crayon2");
        Play.Run(6);
        // Three are wanted and cell 0 is done, so the sparks mark the next two. The pattern also
        // passes over cells that have no spark.
        Assert.Equal(
            [1, 2],
            cells.Index().Where(it => it.Item.m_tweenButton.hintSpark is { IsActive: true }).Select(it => it.Index)
        );

        Tap(asked, 1);
        Tap(asked, 2);
        Assert.All(cells[..3], cell => Assert.Contains(asked.Data.MatchingData[0].ColorCode, cell.m_buttonText.Text));
        // A fourth cell is one too many: it counts as a single mistake and clears all colour, back
        // to the cells' first texts.
        Tap(asked, 3);
        Assert.Equal([1], asked.Wrongs);
        Assert.Equal(asked.Data.OptionData[0].Text1, cells[0].m_buttonText.Text);

        asked.AnswerWrong();
        Play.Run(1.5f);
        Assert.Equal([0, 1, 2], Coloured(asked));
        AssertEndsOnce(asked, right: false);
    }

    [Fact]
    public void Wrong_shapes_only_flash_and_nothing_counts_before_a_crayon_is_picked()
    {
        var asked = Ask("Color_3C", Options(6, 5));
        Tap(asked, 0, thenWait: 0);
        Tap(asked, 5, thenWait: 0);
        Assert.Equal((0, 0), (asked.Rights, asked.Wrongs.Count));

        Play.TapUi("Crayon3");
        Tap(asked, 0, thenWait: 0);
        Tap(asked, 1, thenWait: 0);
        // The second wrong tap ends the flash of the first, so only the newer shape is coloured,
        // and half a second later none is.
        Assert.Equal([1], Coloured(asked));
        Play.Run(0.5f);
        Assert.Empty(Coloured(asked));

        asked.AwaitEnd();
        Run.Next().Ready();
        Play.TapUi("Crayon3");
        // The crayon is picked anew in the next question, which makes one event for each question.
        Assert.Equal(2, Play.Events.Count(name => name == "QuestionScreen_ColorPen_Selected"));
    }

    /// <summary>
    /// 1.4 is clamped to 1 and gives FF, 0.5 becomes 127.5 and is cut to 7F, and -1 gives 00. Alpha
    /// is left out.
    /// </summary>
    [Fact]
    public void A_colour_code_is_clamped_and_cut_short() =>
        Assert.Equal("#FF7F00", ColouringTemplate.ToRGBHex(new(1.4f, 0.5f, -1, 1)));

    /// <summary>
    /// Finds cells by the colour tag in their text, whatever the colour is.
    /// </summary>
    private static int[] Coloured(AskedQuestion asked) =>
        [
            .. asked
                .Panel<ButtonTemplate>()
                .options.Index()
                .Where(it => it.Item.m_buttonText.Text.Contains("color="))
                .Select(it => it.Index),
        ];
}
