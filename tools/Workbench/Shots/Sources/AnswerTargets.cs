/*
 * Makes six targets for each panel of QuestionSamples. MomentsOf picks the question for each and,
 * for two of them, what happens after it is asked; Screen signs in, asks the question through
 * AnswerRun and then plays on if there is more to do.
 */
using Brindle.Core.MathTemplate;
using Marrowvale.Services.Questions;
using Marrowvale.Workbench.Shots;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"screen:answer-TEMPLATE-LAYOUT-MOMENT": every answer panel, filled with real questions.</summary>
internal sealed class AnswerTargets : ITargetSource
{
    public IEnumerable<Target> List() => QuestionSamples.Panels.SelectMany(MomentsOf);

    /// <summary>
    /// Shortest and longest are the two ends of SamplesByLength, so a panel needs at least one
    /// sample in each language used.
    /// </summary>
    private static IEnumerable<Target> MomentsOf(Panel panel) =>
        [
            Screen(panel, "youngest", () => AnswerRun.Sample(panel)),
            Screen(panel, "shortest", () => AnswerRun.SamplesByLength(panel)[0]),
            Screen(panel, "longest", () => AnswerRun.SamplesByLength(panel)[^1]),
            Screen(panel, "es", () => AnswerRun.SamplesByLength(panel, "es")[^1]),
            Screen(panel, "right", () => AnswerRun.Sample(panel, 1), AnswerRight),
            Screen(panel, "hint", () => AnswerRun.Sample(panel, 2), ReachHint),
        ];

    /// <summary>
    /// The question comes as a function that is called only inside the play, so listing targets
    /// does not fetch samples.
    /// </summary>
    private static Target Screen(
        Panel panel,
        string moment,
        Func<QuestionDataJson> question,
        Action<AskedQuestion>? playOn = null
    ) =>
        Target.Played(
            $"answer-{panel.Template}-{panel.Layout}-{moment}",
            () => LearningPlaytest.SignedIn(),
            play =>
            {
                var asked = new AnswerRun(play, panel, question()).Next().Ready();
                playOn?.Invoke(asked);
            }
        );

    /// <summary>
    /// Waits for the right answer to be counted instead of guessing a time, then half a second
    /// more.
    /// </summary>
    private static void AnswerRight(AskedQuestion asked)
    {
        asked.AnswerRight();
        asked.Play.RunUntil(() => asked.Rights > 0);
        asked.Play.Run(0.5f);
    }

    /// <summary>
    /// Wrong answers go on until a hint is counted; the picture follows 1.3 seconds later.
    /// </summary>
    private static void ReachHint(AskedQuestion asked)
    {
        asked.AnswerWrong(until: () => asked.Hints > 0);
        asked.Play.Run(1.3f);
    }
}
