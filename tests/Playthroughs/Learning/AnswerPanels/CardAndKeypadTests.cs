/*
 * Checks when card and keypad questions take a touch, what they report for a mistake and what they
 * show afterwards. Card tests depend on timing: they tap during the deal, after the question is
 * lost or after a pause. Keypad tests set the answer and the last key's text before asking, type
 * through KeypadAnswerer and read the field while a wrong key blinks and again later. Wrongs holds
 * the numbers passed with the reports, so its values matter as well as its length.
 */
using Brindle.MathsTemplate;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

public sealed class CardAndKeypadTests : PanelFixture
{
    /// <summary>
    /// A question is lost shortly after the second mistake or at once after the third; the waits of
    /// 2.4 and 0.2 seconds put the right tap beyond either point.
    /// </summary>
    [Theory]
    [InlineData(2, 2.4f)]
    [InlineData(3, 0.2f)]
    public void Cards_take_no_right_tap_once_the_question_is_lost(int mistakes, float wait)
    {
        var asked = Ask("TapCard");

        asked.AnswerWrong(until: () => asked.Wrongs.Count == mistakes);
        Play.Run(wait);
        asked.AnswerRight();

        AssertEndsOnce(asked, right: false);
        Assert.Equal(0, asked.Rights);
    }

    [Fact]
    public void A_wrong_card_tapped_while_cards_are_dealt_is_not_reported_but_counts()
    {
        // Start is used without waiting for the question to be ready, because the first tap must
        // fall within the deal.
        Start("TapCard");
        var asked = Run.Next();
        Play.Run(2);
        asked.TryMistake();
        Assert.Empty(asked.Wrongs);

        Play.Run(0.5f);
        asked.TryMistake();

        // The only report carries 2, which shows that the unreported tap was counted as the first
        // mistake.
        Assert.Equal([2], asked.Wrongs);
    }

    [Fact]
    public void A_hand_points_at_the_right_card_five_seconds_after_the_last_touch()
    {
        var asked = Ask("TapCard");
        Play.Run(3);
        asked.TryMistake();

        Play.Run(4);
        // At least seven seconds have passed since the cards were ready, but only about four since
        // the tap, so a touch must start the wait anew.
        Assert.False(Play.ShowsUi("Glove"));
        Play.Run(0.6f);

        Assert.True(Play.ShowsUi("Glove"));
        Assert.InRange(
            Vec3.Distance(Play.FindUi("HintHand").Position, CardAnswerer.Card(asked, right: true).Position),
            0,
            1
        );
    }

    /// <summary>
    /// Keypad2 fills from the right: for 42 the 2 stands, 7 goes before it as "72", and 9 is
    /// ignored during the blink. In Keypad3 a wrong 2 for "1,5" brings its comma along, and both
    /// are taken back. A comma typed after a right 1 goes alone and leaves the "1".
    /// </summary>
    [Theory]
    [InlineData("Keypad1", "42", "4", "4", "")]
    [InlineData("Keypad2", "42", "279", "72", "2")]
    [InlineData("Keypad3", "1,5", "2", "2,", "")]
    [InlineData("Keypad3", "125", "1,", "1,", "1")]
    [InlineData("Keypad3", "12", ",", ",", "")]
    public void A_wrong_key_blinks_and_only_what_it_added_is_taken_back(
        string template,
        string answer,
        string keys,
        string whileBlinking,
        string afterwards
    )
    {
        var asked = Ask(
            template,
            question =>
            {
                question.CorrectAnswer = answer;
                // The last option becomes the comma key, so that rows which type a comma find one.
                question.OptionData[^1].Text1 = ",";
            }
        );
        var field = asked.Panel<BrindleKeyBoardMech>().ValueHolderText;

        KeypadAnswerer.Type(asked, keys);
        Assert.Equal(whileBlinking, field.Text);
        Assert.True(Play.ShowsUi("WrongMark"));
        Play.Run(4.3f);

        Assert.Equal(afterwards, field.Text);
        Assert.Equal([2], asked.Wrongs);
    }

    /// <summary>
    /// For "6,1" the keys 6 and 1 are enough, as the comma is filled in after the 6, and typing it
    /// as well is no mistake. The point in "6.1" is typed as a key of its own.
    /// </summary>
    [Theory]
    [InlineData("6,1", "61")]
    [InlineData("6,1", "6,1")]
    [InlineData("6.1", "6.1")]
    public void A_decimal_comma_comes_by_itself_and_may_be_typed_as_the_point_must(string answer, string keys)
    {
        var asked = Ask(
            "Keypad3",
            question =>
            {
                question.CorrectAnswer = answer;
                // Takes the one character after the first digit, so the separator key matches the
                // answer in each row.
                question.OptionData[^1].Text1 = answer[1..2];
            }
        );

        KeypadAnswerer.Type(asked, keys);

        AssertEndsOnce(asked, right: true);
        Assert.Empty(asked.Wrongs);
    }

    [Fact]
    public void The_third_wrong_key_writes_the_answer_in()
    {
        var asked = Ask("Keypad3", question => question.CorrectAnswer = "1,5");

        asked.AnswerWrong(until: () => asked.Hints > 0);
        Assert.Contains("1,5", Play.ShownTexts());
        asked.AnswerWrong();

        Assert.False(Play.ShowsUi("Desk/Hint"));
        // The panel fills the field itself, so a complete answer there does not make the verdict
        // right.
        Assert.Equal("1,5", asked.Panel<BrindleKeyBoardMech>().ValueHolderText.Text);
        Assert.Equal([2, 3, 4], asked.Wrongs);
        AssertEndsOnce(asked, right: false);
    }
}
