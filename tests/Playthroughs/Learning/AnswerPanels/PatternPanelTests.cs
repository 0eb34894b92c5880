/*
 * Shows a pattern panel in a bare test world, without the question run that the other panels get,
 * and listens to its events directly. Build makes the panel and its four option slots,
 * SetupQuestion1 fills them, and the taps then have to produce the expected reports in order. The
 * handlers are added before the set-up, so nothing reported from then on is missed.
 */
using Brindle.MathsTemplate;
using Marrowvale.Content.Learning;
using Marrowvale.Content.Widgets;
using Marrowvale.Harness;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

/// <summary>The pattern panel binds nothing itself, so it is given the common set-up.</summary>
public sealed class PatternPanelTests
{
    /// <summary>
    /// Slot names count from 1, so Option2 is the second entry, the one marked true. Two wrong taps
    /// report their running number.
    /// </summary>
    [Theory]
    [InlineData("Option2", "right")]
    [InlineData("Option4 Option3", "wrong1 wrong2")]
    public void It_judges_and_closes_but_never_reports_an_end(string taps, string expected)
    {
        using var world = new TestWorld();
        var panel = world.ShowUi(Build).Get<ColorPatterButtonTemplate>()!;
        List<string> reports = [];
        panel.onCorrectAnswer.Add(() => reports.Add("right"));
        panel.onWrongAnswer.Add(count => reports.Add($"wrong{count}"));
        // Expected lists contain no "end", so a single call of this handler would fail the
        // comparison.
        panel.onTemplateComplete.Add(() => reports.Add("end"));

        panel.SetupQuestion1(
            new() { BubbleQuestionText = "Next?", OptionData = [new(), new() { IsTrue = true }, new(), new()] }
        );
        world.Run(2);
        Assert.Contains("Next?", world.ShownTexts());
        Assert.All(panel.options, option => Assert.Equal(0, option.m_buttonImage.Alpha));

        // The taps follow each other with no time run between them here; the five seconds
        // afterwards let the panel close, after a right answer and after two mistakes alike.
        Array.ForEach(taps.Split(' '), world.TapUi);
        world.Run(5);
        Assert.Equal(expected.Split(' '), reports);
        Assert.False(world.ShowsUi("LowerPanel"));
    }

    private static Node Build()
    {
        var panel = OptionSlots.NewPanel<ColorPatterButtonTemplate>("Pattern");
        panel.questionText = panel.AddHeading("Question", "").At(0, 400);
        // The rows go into the lower panel, which is why the options disappear together with it.
        var layouts = panel.AddLayouts(name => panel.lowerPanel.AddRow(name));
        // Four slots match the four options the test passes in.
        for (var i = 0; i < 4; i++)
        {
            panel.AddCardSlot(layouts, new(300, 300), fontSize: 100);
        }
        return panel.Node;
    }
}
