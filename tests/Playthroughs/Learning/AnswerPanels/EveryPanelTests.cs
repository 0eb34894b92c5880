using Marrowvale.Services.Questions;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

public sealed class EveryPanelTests
{
    public static IEnumerable<object[]> Panels =>
        QuestionSamples.Panels.Select(panel => new object[] { panel.Template, panel.Layout });

    /// <summary>One panel serves the whole run, so what a question leaves behind shows in the next.</summary>
    [Theory]
    [MemberData(nameof(Panels))]
    public void Each_question_fits_and_ends_once_with_the_right_verdict(string template, string layout)
    {
        using var play = LearningPlaytest.SignedIn();
        var panel = new Panel(template, layout);
        var samples = AnswerRun.SamplesByLength(panel);
        var run = new AnswerRun(
            play,
            panel,
            samples[^1],
            samples[0],
            samples[samples.Length / 2],
            AnswerRun.SamplesByLength(panel, "es")[^1]
        );
        bool[] verdicts = [true, false, true, false, true];

        var asked = verdicts.Select(right => Answer(run.Next(), right)).ToList();
        run.Next();

        Assert.All(asked, question => Assert.Equal(1, question.Ends));
        Assert.Equal(verdicts, run.Verdicts);
        Assert.Equal(verdicts, play.Services.Solutions.Select(solution => solution.Attempts == 0));
    }

    private static AskedQuestion Answer(AskedQuestion asked, bool right)
    {
        asked.Ready();
        Assert.Empty(asked.Play.ClippedTexts());
        if (right)
        {
            asked.AnswerRight();
        }
        else
        {
            asked.AnswerWrong();
            Assert.Empty(asked.Play.ClippedTexts());
        }

        asked.AwaitEnd();
        Assert.Equal(right, asked.Wrongs.Count == 0);
        Assert.Equal(!right && asked.HasHint, asked.Hints > 0);
        return asked;
    }
}
