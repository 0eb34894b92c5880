/*
 * Plays the slider panel through a question whose answer is 4, checking what a wrong stop takes
 * away and how the third mistake ends it. AskForFour writes the stops into the first option; the
 * tests then slide with SlideTo and read mistakes and remaining stops from the asked question.
 */
using Brindle.MathsTemplate;
using static Marrowvale.Playing.SliderAnswerer;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

public sealed class SliderTests : PanelFixture
{
    [Fact]
    public void A_wrong_stop_narrows_the_slider_which_is_still_meanwhile()
    {
        var asked = AskForFour("0 1 2 3 4 5 6");
        var panel = asked.Panel<SliderTemplate>();
        SlideTo(asked, 0);
        Assert.Empty(asked.Wrongs);

        SlideTo(asked, 3);
        Play.Run(0.9f);
        Assert.Equal(["0", "1", "2", "3", "4", "5", "6"], Stops(asked));
        // This slide comes while the panel is still reacting to 3, so it must count for nothing:
        // the mistakes asserted below hold a single entry.
        SlideTo(asked, 2);
        Assert.False(Play.ShowsUi("Handle/Bubble"));
        Assert.Equal(0, asked.Rights);
        Play.Run(2);

        Assert.Equal([1], asked.Wrongs);
        Assert.Equal(["0", "2", "4", "6"], Stops(asked));
        // Four of the seven stops remain, yet the expected width is 3/7 of the original, not 4/7.
        Assert.Equal(panel.sliderRectOriginal.X * 3 / 7, panel.m_sliderRect.Width, 0.1);
        asked.AnswerRight();
        Assert.True(Play.ShowsUi("Handle/Bubble"));
        AssertEndsOnce(asked, right: true);
    }

    [Fact]
    public void The_third_wrong_stop_leads_the_handle_to_the_answer_and_holds_it_there()
    {
        var asked = AskForFour("0 1 2 3 4 5 6 7 8");
        var panel = asked.Panel<SliderTemplate>();

        asked.AnswerWrong();
        Play.Run(1.2f);
        SlideTo(asked, 0);

        Assert.Equal([1, 2, 3], asked.Wrongs);
        Assert.Equal(["4"], Stops(asked));
        Assert.Equal("4", panel.m_sliderValueText.Text);
        Assert.Equal(
            panel.m_textParent.GetBelow<UiLabel>()!.Node.Position.X,
            panel.m_slider.Handle!.Node.Position.X,
            1.0
        );
        Assert.Equal(4, Play.Events.Count(name => name == "QuestionScreen_Slide_End"));
        AssertEndsOnce(asked, right: false);
    }

    private AskedQuestion AskForFour(string stops) =>
        Ask(
            "SliderTemplate",
            question =>
            {
                question.OptionData[0].Text1 = stops;
                question.CorrectAnswer = "4";
            }
        );
}
