/*
 * Runs the same two checks over all template and layout pairs listed in QuestionSamples. The first
 * answers at leisure, alternating right and wrong, and compares ends, verdicts and stored
 * solutions; the second lets a HastyChild answer at several paces. Both keep a single run going
 * through several questions and move on once more after the last before they read the verdicts.
 */
using Brindle.MathsTemplate;
using Marrowvale.Services.Questions;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

public sealed class EveryPanelTests
{
    /// <summary>
    /// xUnit takes the arguments of a case as an object array, so a pair becomes template and
    /// layout in the order of the test parameters.
    /// </summary>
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
        // Takes both ends and the middle of the samples sorted by length, then the last Spanish
        // one.
        var run = new AnswerRun(
            play,
            panel,
            samples[^1],
            samples[0],
            samples[samples.Length / 2],
            AnswerRun.SamplesByLength(panel, "es")[^1]
        );
        // Right and wrong alternate, so a right answer follows a lost question and the other way
        // round. There are five answers to four given questions, so the run also has to go on past
        // its list.
        bool[] verdicts = [true, false, true, false, true];

        // ToList makes the answers happen here; without it Select would put them off until after
        // the next call.
        var asked = verdicts.Select(right => Answer(run.Next(), right)).ToList();
        run.Next();

        Assert.All(asked, question => Assert.Equal(1, question.Ends));
        Assert.Equal(verdicts, run.Verdicts);
        // A stored solution has no attempts exactly when its question was answered without a
        // mistake.
        Assert.Equal(verdicts, play.Services.Solutions.Select(solution => solution.Attempts == 0));
    }

    [Theory]
    [MemberData(nameof(Panels))]
    public void A_child_who_waits_for_nothing_can_answer_at_once_or_after_a_mistake(string template, string layout)
    {
        using var play = LearningPlaytest.SignedIn();
        var run = new AnswerRun(play, new(template, layout));
        (float Pace, int Mistakes, bool RestsThumb)[] ways =
        [
            (0.05f, 0, true),
            (0.05f, 1, false),
            (0.4f, 1, true),
            (0.8f, 0, false),
            (1.2f, 1, true),
        ];
        foreach (var way in ways)
        {
            var asked = run.Next();

            // What is dragged follows a single finger only.
            var restsThumb = way.RestsThumb && !asked.Root.Has<DraggingTemplate>();
            // The thumb rests near the edge as finger 0, so the child has to answer with finger 1.
            if (restsThumb)
            {
                play.FingerDown(new(2, 300));
            }
            var child = new HastyChild(asked, way.Pace, finger: restsThumb ? 1 : 0);
            if (way.Mistakes > 0)
            {
                child.MakeMistake();
            }
            child.AnswerRight();
            play.FingerUp();

            // A wrong sign or shape that is tapped twice is two mistakes.
            var mistakes = template is "SBS" or "Color_3C" ? 2 * way.Mistakes : way.Mistakes;
            // The way stands on both sides of the comparison only so that a failure names the pace
            // and mistakes it happened with.
            Assert.Equal((way, mistakes, 1), (way, asked.Wrongs.Count, asked.Ends));
        }
        run.Next();
        // Mistakes that are made good still end in a right verdict.
        Assert.DoesNotContain(false, run.Verdicts);
    }

    private static AskedQuestion Answer(AskedQuestion asked, bool right)
    {
        asked.Ready();
        // Texts must fit before the answer, and again after mistakes, when the panel may show
        // more.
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
        // A hint is due only for a wrong answer on a question that has one; after a right answer
        // Hints must be 0.
        Assert.Equal(!right && asked.HasHint, asked.Hints > 0);
        return asked;
    }
}
